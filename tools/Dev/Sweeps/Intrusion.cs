using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

/// <summary>Something that happens to a player who is busy with something else.</summary>
/// <param name="Cause">Brings it about, and returns whether it could happen at all.</param>
/// <param name="Seconds">How long it takes to be felt.</param>
internal sealed record Intrusion(string Name, Func<Game, Company, bool> Cause, float Seconds = 3)
{
    /// <summary>A point of vigour or energy comes back after a few minutes.</summary>
    private static readonly TimeSpan UntilVigour = TimeSpan.FromMinutes(2);

    /// <summary>In the order in which they happen: those that change the most come last.</summary>
    public static readonly Intrusion[] All =
    [
        new("a letter", (game, _) =>
        {
            game.Edit(player => player.Get<Mailbox>().Send("From the road", "The heather is out."));
            return true;
        }) { Trace = (game, _) => game.HasDot("Mailbox") },
        new("a letter with a gift", (game, _) =>
        {
            var gift = new ItemMsg { itemId = (int)ItemId.E_GOLD, itemCount = 10 };
            game.Edit(player => player.Get<Mailbox>().Send("For the road", "Buy yourself a pie.", [gift]));
            return true;
        }),
        new("a friend's private line", (game, company) =>
            company.FriendAsks(E_SEND_CHATTING_MSG_5002, LineTo(game, "Are you about?"))
        )
        {
            Trace = (game, _) => game.Sees("Are you about?"),
        },
        new("a stranger's private line", (game, company) =>
            company.StrangerAsks(E_SEND_CHATTING_MSG_5002, LineTo(game, "Is that your boat?"))
        ),
        new("a friend request", (game, company) =>
            company.StrangerAsks(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = game.PlayerId })
        )
        {
            // A beginner has no friends' page yet, and meets the request with it.
            Trace = (game, _) =>
                game.Read(() => Attention.IsPlayerFree) && !game.CanClick("Company/Friends") || game.HasDot("Friends"),
        },
        new("a new friend", (_, company) => company.Befriend()),
        new("an outbid lot", (_, company) => company.Outbid()),
        new("an announcement", (game, _) =>
        {
            game.Edit(player => player.Get<Profile>().Call.Get<Ticker>().Announce(player.RealmId, "Larks are back."));
            return true;
        }) { Trace = (game, _) => game.Sees("Larks are back.") },
        // It is told of by a passing line, and stands for a minute only.
        new("a challenge", (game, company) =>
            company.FriendAsks(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = game.PlayerId })
        ),
        new("an invitation to Pair Duels", (game, company) =>
            company.FriendAsks(E_TEAM_PVP_INVITE_FRIEND_251043, new Team2PInviteCS { id = game.PlayerId })
        )
        {
            Trace = (game, _) => game.Sees("TeamInvite/Waiting"),
        },
        new("an invitation to a party", (_, company) => company.InviteToParty()),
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
        new("a returning point of vigour", (game, _) =>
        {
            game.Edit(player => player.Get<Inventory>().Charge(ItemId.E_TIRED, 1));
            game.Skip(UntilVigour);
            return true;
        }),
        // It stands for a while only, and the leader is told that the mate is busy.
        new("the leader's wish to set out", (_, company) =>
            company.FormParty() && company.FriendAsks(E_TEAM_OPEN_ADVEN_251029)
        )
        {
            ReachesTheFree = true,
        },
        new("the leader's journey", (_, company) => company.FormParty() && company.LeaderTravels(), 8)
        {
            ReachesTheFree = true,
            Trace = (_, company) => company.IsWithLeader(),
        },
        new("the party's end", (_, company) =>
            company.FormParty() && company.FriendAsks(E_TEAM_DISSOLVE_251023, new TeamOverCS())
        )
        {
            Ends = [TeamTab],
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
                var time = game.Sandbox.Time;
                var sunday = time.GetUtcNow().Date.AddDays((7 - (int)time.GetUtcNow().DayOfWeek) % 7);
                var rest = new DateTimeOffset(sunday.AddDays(1), TimeSpan.Zero) - time.GetUtcNow();
                // Nobody may be taken for lost meanwhile.
                for (; rest > TimeSpan.Zero; rest -= TimeSpan.FromMinutes(30))
                {
                    time.Advance(rest < TimeSpan.FromMinutes(30) ? rest : TimeSpan.FromMinutes(30));
                    company.Wait(0.1f);
                }
                return true;
            },
            14
        )
        {
            // The leader is silent for too long.
            Ends = [TeamTab],
        },
        new(
            "a restart of the server",
            (game, _) =>
            {
                game.Sandbox.RestartServer();
                return true;
            },
            14
        ),
    ];

    /// <summary>The tracker's tab of the party, which is chosen by itself while there is one.</summary>
    private const string TeamTab = "TaskPanel/Slide chosen";

    /// <summary>What the player notices of it once they are free; nothing if it changes only numbers, or does not last.</summary>
    public Func<Game, Company, bool>? Trace { get; init; }

    /// <summary>Whoever is free may be thanked, asked, or taken along.</summary>
    public bool ReachesTheFree { get; init; }

    /// <summary>Parts of the screen that rightly end with it.</summary>
    public string[] Ends { get; init; } = [];

    private static SendChatCS LineTo(Game game, string line) =>
        new()
        {
            chatStr = line,
            chatType = (int)ChatChannel.Private,
            toplayerId = game.PlayerId,
        };
}
