using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

/// <summary>Something that happens to a player who is busy with something else.</summary>
/// <param name="Cause">Brings it about, and returns whether it could happen at all.</param>
/// <param name="Seconds">How long it takes to be felt.</param>
internal sealed record Intrusion(string Name, Func<Game, Company, bool> Cause, float Seconds = 3)
{
    /// <summary>A point of vigour or energy comes back after a few minutes.</summary>
    private static readonly TimeSpan UntilVigour = TimeSpan.FromMinutes(2);

    private static readonly TimeSpan ShortWhile = TimeSpan.FromMinutes(1),
        Evening = TimeSpan.FromHours(1),
        ShortSilence = TimeSpan.FromSeconds(10);

    /// <summary>In the order in which they happen: those that change the most come last.</summary>
    public static readonly Intrusion[] All =
    [
        new("a letter", (game, _) =>
        {
            game.Edit(player => player.Get<Mailbox>().Send("From the road", "The heather is out."));
            return true;
        }) { Trace = HasLetter("From the road") },
        new("a letter with a gift", (game, _) =>
        {
            var gift = new ItemMsg { itemId = (int)ItemId.E_GOLD, itemCount = 10 };
            game.Edit(player => player.Get<Mailbox>().Send("For the road", "Buy yourself a pie.", [gift]));
            return true;
        }) { Trace = HasLetter("For the road") },
        new("a friend's private line", (game, company) =>
            company.FriendAsks(E_SEND_CHATTING_MSG_5002, LineTo(game, "Are you about?"))
        )
        {
            Trace = (game, _) => HasLine(game, "Are you about?"),
        },
        new("a stranger's private line", (game, company) =>
            company.StrangerAsks(E_SEND_CHATTING_MSG_5002, LineTo(game, "Is that your boat?"))
        )
        {
            Trace = (game, _) => HasLine(game, "Is that your boat?"),
        },
        new("a friend request", (game, company) =>
            company.StrangerAsks(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = game.PlayerId })
        )
        {
            Trace = (game, _) => HasNewsOfFriends(game),
        },
        new("a new friend", (_, company) => company.Befriend())
        {
            Trace = (game, _) => game.Read(() => JxFriendDataManager.HasNews) && HasNewsOfFriends(game),
        },
        new("an outbid lot", (_, company) => company.Outbid()) { Trace = HasLetter("You were outbid") },
        new("a sold lot", (_, company) => company.BuyLot()) { Trace = HasLetter("Your lot has sold") },
        new("an applicant to the nest", (_, company) => company.ApplyToNest())
        {
            Trace = (game, _) => game.HasDot("6_StudyBtn"),
        },
        new("a hatched egg", (_, company) => company.HatchEgg())
        {
            Trace = (game, _) => game.HasDot("6_StudyBtn"),
            // Whoever looks at their own eggs sees it hatch.
            Ends = ["JxPetApplicationMatchPanel", "JxPetHatchSuccessPanel"],
        },
        new("an announcement", (game, _) =>
        {
            game.Edit(player => player.Get<Profile>().Call.Get<Ticker>().Announce(player.RealmId, "Larks are back."));
            return true;
        }) { Trace = (game, _) => game.Sees("Larks are back.") },
        // It stands for a minute only, so whoever is busy for longer hears that it was made.
        new("a challenge", (game, company) =>
            company.FriendAsks(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = game.PlayerId })
        )
        {
            // The button of the main screen stirs for as long as it waits.
            Trace = (game, _) =>
                game.Read(() => JxInteractionDataMgr.SharedInstance.HaveNewInvite() > 0)
                || game.Sees("challenges you")
                || game.Sees("challenged you"),
        },
        new("an invitation to Pair Duels", (game, company) =>
            company.FriendAsks(E_TEAM_PVP_INVITE_FRIEND_251043, new Team2PInviteCS { id = game.PlayerId })
        )
        {
            Trace = (game, _) => game.Sees("TeamInvite/Waiting"),
            // Whoever is in that room looks for a partner, and is asked at once.
            Ends = ["TeamPvpUIWindow", "BeInviteWin"],
        },
        new("an invitation to a party", (_, company) => company.InviteToParty())
        {
            Trace = (game, _) => game.Sees("TeamInvite/Waiting"),
        },
        new("an opponent who is ready", (_, company) => company.OpponentGetsReady()),
        new("an opponent who leaves", (_, company) => company.OpponentLeaves())
        {
            Trace = (game, _) =>
                game.Sees("Waiting for a challenger")
                || game.Sees("You are out of the ring")
                || game.Sees("Your opponent has left"),
        },
        new("a partner who changes their team", (_, company) => company.PartnerChangesTeam()),
        new("a partner who sends the player away", (game, company) =>
            company.IsPaired() && company.FriendAsks(E_TEAM_PVP_KICK_251046, new Team2PKickOffCS { id = game.PlayerId })
        )
        {
            Trace = (game, _) => game.Sees("The leader has sent you away"),
        },
        new("a partner who goes", (_, company) =>
            company.IsPaired() && company.FriendAsks(E_TEAM_PVP_CLOSE_PANEL_251045)
        )
        {
            Trace = (game, _) => game.Sees("Invite a partner"),
        },
        new("a late payment", (game, _) =>
        {
            // Whoever has just ordered something waits for the thanks.
            if (game.Read(() => JxSdkMgr.IsBuying))
                return false;
            game.Edit(player =>
                player.Push(
                    E_RECHARGE_DIAMOND_MSG_7101,
                    new PrepaidSC { crystal = 60, vipLv = player.Get<VipStanding>().Level }
                )
            );
            return true;
        }) { ReachesTheFree = true, Trace = (game, _) => game.Sees("60 crystals have been added") },
        new("the sign-in calendar", (game, _) =>
        {
            bool hasCalendar = false;
            game.Edit(player =>
            {
                hasCalendar = player.Get<EventCalendar>().Admits(Audience.Settled);
                if (!hasCalendar)
                    return;
                player.Get<DailySignIn>().State.LastDay = default;
                player.Push(E_RECHARGE_REGN_MSG_6301, new GetLoginCountSC { loginCount = 1 });
            });
            return hasCalendar;
        }) { ReachesTheFree = true, Trace = (game, _) => game.Sees("SignInWindow") },
        new("a new badge", (game, _) =>
        {
            var won = new BadgeInfo
            {
                badgeId = 11,
                progress = 1,
                needCount = 1,
            };
            game.Edit(player =>
                player.Push(E_GET_BADGE_INFO_2400, new BadgeInfoSyncS { badgeInfoSync = 1, badgeInfo = { won } })
            );
            return true;
        }) { ReachesTheFree = true, Trace = (game, _) => game.Sees("New badge") },
        new("the Wandering Trader", (game, _) =>
        {
            game.Edit(player =>
                player.Push(E_MYSTICAL_SHOP_OPEN_MSG_1221, new GetBlackMarketStateSC { remaining = 1200 })
            );
            return true;
        }) { Trace = (game, _) => game.Sees("O_MysticalShopButton") },
        new("a returning point of vigour", (game, company) =>
        {
            game.Edit(player => player.Get<Inventory>().Charge(ItemId.E_TIRED, 1));
            Spend(game, company, UntilVigour);
            return true;
        }),
        new("the party's end", (_, company) =>
            company.FormParty() && company.FriendAsks(E_TEAM_DISSOLVE_251023, new TeamOverCS())
        )
        {
            Ends = [TeamTab],
            Trace = (game, _) => game.Sees("The leader has gone"),
        },
        // It stands for a while only, and the leader is told that the mate is busy.
        new("the leader's wish to set out", (_, company) =>
            company.FormParty() && company.FriendAsks(E_TEAM_OPEN_ADVEN_251029)
        )
        {
            ReachesTheFree = true,
        },
        // The window stands for as long as both stay at the door, and the leader is told that the mate is busy.
        new("the leader at the dungeon's door", (_, company) => company.FormParty() && company.LeaderReachesDoor())
        {
            ReachesTheFree = true,
        },
        new("the leader's journey", (_, company) => company.FormParty() && company.LeaderTravels(), 8)
        {
            ReachesTheFree = true,
            Trace = (_, company) => company.IsWithLeader(),
            // Another map has other wild creatures.
            Ends = ["PetMeet/List"],
        },
        new("a partner who loses the link", (_, company) =>
        {
            if (!company.FormParty())
                return false;
            company.IsFriendThere = false;
            company.Wait(50);
            company.IsFriendThere = true;
            return true;
        }) { Ends = [TeamTab] },
        new(
            "the week's end",
            (game, company) =>
            {
                // It has come a little sooner, on the way here.
                if (UntilWeeksEnd(game) > Evening)
                    return false;
                Spend(game, company, UntilWeeksEnd(game));
                return true;
            },
            14
        )
        {
            Before = (game, wayThere) =>
            {
                if (UntilWeeksEnd(game) - wayThere - ShortWhile is { Ticks: > 0 } rest)
                    game.Skip(rest);
            },
            EndsDay = true,
            // Every day brings other bosses and missions, and other creatures to the dunes, whose list may end sooner.
            Ends =
            [
                "JxEveryDayBoss/Offers chosen",
                "JxEnterGameUI",
                "SendTaskMainPanel",
                "BranchMap_UI_Root/List scrolled",
                // Everybody leaves them at midnight.
                "SceneObj/CityUIRoot/Encounters/PetMeet/List scrolled",
            ],
        },
        new(
            "a restart of the server",
            (game, _) =>
            {
                // A search, a match or a fight of two ends with its server, and their own journeys see that the player is told.
                if (
                    game.Server.Edit(game.PlayerId, player => player.Get<Matchmaking>().IsBusy)
                    || game.Read(() => JxTeamPveMgr.Instance != null && JxTeamDataMgr.Instance.Partner != null)
                )
                    return false;
                game.Sandbox.RestartServer();
                return true;
            },
            14
        ),
        new("the server's closing", (game, _) =>
        {
            var closing = new ServerStopSC { count_down = SecondsToClosing };
            game.Edit(player => player.Push(E_SERVER_SHUT_DOWN_9201, closing)).FetchPushes();
            return true;
        }) { EndsSession = true },
    ];

    /// <summary>Long enough to see that the countdown itself takes nothing from the player.</summary>
    public const int SecondsToClosing = 8;

    /// <summary>The tracker's tab of the party, which is chosen by itself while there is one.</summary>
    private const string TeamTab = "TaskPanel/Slide chosen";

    /// <summary>Leads up to it, before the player sets out for the situation. It hears how long the way there takes.</summary>
    public Action<Game, TimeSpan>? Before { get; init; }

    /// <summary>What the player notices of it once they are free; nothing if it changes only numbers, or does not last.</summary>
    public Func<Game, Company, bool>? Trace { get; init; }

    /// <summary>Whoever is free may be thanked, asked, or taken along.</summary>
    public bool ReachesTheFree { get; init; }

    /// <summary>Parts of the screen that rightly end or change with it.</summary>
    public string[] Ends { get; init; } = [];

    /// <summary>Lets time pass in which nobody is taken for lost.</summary>
    private static void Spend(Game game, Company company, TimeSpan time)
    {
        if (game.Read(() => IntrusionSweep.IsInMatch))
        {
            // The link to the others is kept up frame by frame.
            company.Wait((float)time.TotalSeconds);
            return;
        }
        var end = game.Sandbox.Time.GetUtcNow() + time;
        while (end - game.Sandbox.Time.GetUtcNow() is { Ticks: > 0 } rest)
        {
            game.Sandbox.Time.Advance(rest < ShortSilence ? rest : ShortSilence);
            company.Wait(0.1f);
        }
    }

    private static TimeSpan UntilWeeksEnd(Game game)
    {
        var now = game.Sandbox.Time.GetUtcNow();
        int days = ((int)DayOfWeek.Monday - (int)now.DayOfWeek + 6) % 7 + 1;
        return now.Date.AddDays(days) - now.DateTime;
    }

    /// <summary>What belongs to the day ends with it.</summary>
    public bool EndsDay { get; init; }

    /// <summary>It counts down before the player's eyes, whatever they do, and then takes them to the login window.</summary>
    public bool EndsSession { get; init; }

    /// <summary>The dot is the same for all letters, so this one must be among those that the client knows of.</summary>
    private static Func<Game, Company, bool> HasLetter(string title) =>
        (game, _) =>
            game.HasDot("Mailbox") && game.Read(() => MailCases.Letters.Exists(letter => letter.title == title));

    /// <summary>The strip at the foot of the main screen has a dot for unread lines, and the chat has them.</summary>
    private static bool HasLine(Game game, string line) =>
        game.Sees(line)
        || game.Sees("Strip/RedDot")
            && game.Read(() =>
                JxChattingDataMgr.SharedInstance is { IsPrivateChatHaveRed: true } chat
                && chat.GetPrivateChattingList().Exists(unread => unread.chatStr == line)
            );

    /// <summary>A beginner has no friends' page yet, and meets the news with it.</summary>
    private static bool HasNewsOfFriends(Game game) =>
        game.Read(() => Attention.IsPlayerFree) && !game.CanClick("Company/Friends") || game.HasDot("Friends");

    private static SendChatCS LineTo(Game game, string line) =>
        new()
        {
            chatStr = line,
            chatType = (int)ChatChannel.Private,
            toplayerId = game.PlayerId,
        };
}
