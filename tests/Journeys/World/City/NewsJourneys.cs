/*
 * Sends server messages to a running client and checks what the main screen then shows: red dots,
 * the friend request list, the activity buttons, the encounter panel and a chat line. Most tests
 * queue a message through Push, which also makes the client send a request so that the message
 * arrives, and then read the client's managers or the screen itself. Game time has to be advanced
 * with Pass or WaitFor between a change and its check, because the client reacts over later
 * frames.
 */
using static Fernreach.Journeys.World.WorldSteps;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Journeys.World.City;

/// <summary>What the server's pushes do to the main screen.</summary>
public sealed class NewsJourneys
{
    [Fact]
    public void A_second_application_of_one_player_replaces_the_first_and_the_friend_dot_follows_the_list()
    {
        // The client starts from an empty push history here, so the first message sets the whole
        // list and the later ones change it one application at a time.
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);

        Push(game, E_WAIT_FRIEND_MSG_5204, new GetFriendMsgSC { msgList = { Application(1, 7), Application(2, 8) } });
        // Message 3 comes from player 7, who already holds message 1, so it takes over that place
        // instead of joining the end. Message 4 comes from the new player 9 and is appended, which
        // gives 3, 2, 4.
        Push(game, E_GET_RECVFRIEND_MSG_5210, new RecvFriendMsgSC { friendMsg = Application(3, 7) });
        Push(game, E_GET_RECVFRIEND_MSG_5210, new RecvFriendMsgSC { friendMsg = Application(4, 9) });

        Assert.Equal(
            [3, 2, 4],
            game.Read(() =>
                JxFriendDataManager.GetInstance().m_waitReceiveFriendList.ConvertAll(application => application.msgId)
            )
        );
        game.WaitFor(() => JxCityMainUICtrl.GetInstance()!.m_friendBtnRedPoint != null);

        // An empty list must also take the dot away. GetFriendsMsg is called afterwards, and the
        // dot is then awaited rather than read at once.
        Push(game, E_WAIT_FRIEND_MSG_5204, new GetFriendMsgSC());
        game.Run(() => JxFriendDataManager.GetInstance().GetFriendsMsg())
            .WaitFor(() => JxCityMainUICtrl.GetInstance()!.m_friendBtnRedPoint == null);

        // This push carries no application, only a state. The dot must come back from that alone,
        // and the state 2 must be stored in the preferences.
        Push(game, E_FRIEND_REDPOINT_MSG_5213, new FriendPush { pushState = 2 });
        Assert.Equal(2, game.Read(() => Preferences.GetInt(JxPerferKeys.SocalKeyRedPoint)));
        Assert.True(game.Read(() => JxCityMainUICtrl.GetInstance()!.m_friendBtnRedPoint != null));

        static FriendMsg Application(long id, int from) =>
            new()
            {
                msgId = id,
                friendId = from,
                friendInfo = new() { name = "Brannoch" },
            };
    }

    [Fact]
    public void The_dot_of_new_mail_moves_to_the_next_areas_screen()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);

        Push(game, E_RECHARGE_MAILBOX_MSG_5106, new NewMailSC { mail = new() { mailType = 8 } });
        // The push by itself lights nothing while no letter lies in the mailbox. Only the letter
        // sent on the next line brings the dot.
        Assert.False(game.HasDot("Mailbox"));
        game.Edit(player => player.Get<Mailbox>().Send("A line", "See you there.")).FetchPushes();
        Assert.True(game.HasDot("Mailbox"));
        Assert.True(game.TravelTo(FirstRoute).HasDot("Mailbox"));
    }

    [Fact]
    public void Switches_order_the_activity_buttons_and_the_mystical_shop_leaves_when_its_time_is_up()
    {
        const string Trader = "O_MysticalShopButton";
        using var game = Game.Start(PreparedSave.FirstRoute).InArea(Town);
        game.Run(() =>
        {
            // The shop gets 5 seconds counted from the current real time, and the countdown is
            // started by hand. About one second is used up before the first check, half in Push
            // and half after the click, so the button is still there; the later Pass(5) carries
            // the clock beyond the limit.
            var shop = JxMysticalShopData.GetInstance();
            (shop.m_mysticalRemainTime, shop.m_lastMysticalTime) = (5, Clock.RealTime);
            JxCityMainUICtrl.GetInstance()!.CountDownMysticalShopTime();
        });

        Push(
            game,
            E_ACTIVITY_SWITCH_7140,
            new ActSwitchSC
            {
                actSwitchInfo =
                {
                    Switch(ActivityType.E_PetShop, 3, true),
                    Switch(ActivityType.E_LIMIT_MYTHICAL, 1, true),
                    Switch(ActivityType.E_RANK_RECHARGE, 2, false),
                    Switch(ActivityType.E_InvitationCode, 0, false),
                },
            }
        );

        game.Click("Today").Pass(0.5f);
        // The trader's button is taken out first because its place in the row is not part of this
        // check; its presence is asserted separately.
        Assert.Equal(["20001", "20003"], Shown().Except([Trader]));
        Assert.Contains(Trader, Shown());
        game.Pass(5);
        Assert.Equal(["20001", "20003"], Shown());

        // Reads the active buttons from left to right by their X position, since the order of the
        // children need not match what the player sees.
        string[] Shown() =>
            game.Read(() =>
                Column()
                    .Children.Where(button => button.IsActive)
                    .OrderBy(button => button.Position.X)
                    .Select(button => button.Name)
                    .ToArray()
            );
        static SceneObject Column() => JxCityMainUICtrl.GetInstance()!.Object.Child("Anchor-Top/Rechargebtns");
        static ActSwitchInfo Switch(ActivityType type, int order, bool isOpen) =>
            new()
            {
                type = (int)type,
                order = order,
                isOpen = isOpen,
            };
    }

    [Fact]
    public void The_encounter_panel_comes_back_when_the_screen_was_hidden_during_a_banner()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Whereabouts>().MoveTo(FirstRoute))
            .OnFoot()
            .Pass(3);

        game.Run(() => JxCheckPointTips.SharedInstance!.ShowTips(FirstRoute)).Pass(1);
        // One second into the banner the panel cannot be clicked, which proves that the screen is
        // switched off and on in the middle of the banner.
        Assert.False(game.CanClick("PetMeet/Fold"));
        game.Run(() =>
        {
            JxCityMainUICtrl.GetInstance()!.Object.SetActive(false);
            JxCityMainUICtrl.GetInstance()!.Object.SetActive(true);
        });

        // This click is the check itself: it needs the panel to be clickable again.
        game.Click("PetMeet/Fold");
    }

    [Fact]
    public void The_name_of_an_item_shared_in_chat_opens_its_tip()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        var line = new ChatMsg
        {
            msgType = 1,
            itemId = 100200001,
            chatStr = "Look: +my orb+1",
            playerInfo = new() { name = "Brannoch" },
        };

        Push(game, E_GET_CHATTING_MSG_5001, new GetChatSC { worldChatList = { line } });

        game.Click("Start/Show").WaitFor("Reed Orb");
    }

    /// <summary>A push rides on the next reply, so the client is made to ask something.</summary>
    private static void Push(Game game, ProtocolId id, object message)
    {
        game.Edit(player => player.Push(id, message));
        // The request must follow the queued message, as the reply to it brings the push. Half a
        // second then lets the client handle it before the caller looks.
        game.Run(() => JxCityMainUICtrl.SetResp(JxCityMainUICtrl.Refresh.Mail)).Pass(0.5f);
    }
}
