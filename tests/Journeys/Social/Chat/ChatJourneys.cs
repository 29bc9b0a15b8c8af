/*
 * Plays conversations between real clients, and between a client and bots, through the chat
 * window: world, private and all-server lines, drafts, unread marks, shared items and creatures,
 * and the notices that run across the screen. A second player joins the first one's game, so both
 * talk to the same server. Unplug and PlugIn hold a line in flight, Restart shows what has been
 * kept, and Pieces reads the world channel's rows back as a flat list of texts and emoticon names.
 * Several tests set the server's state first, to reach a limit without playing up to it.
 */
namespace Fernreach.Journeys.Social.Chat;

public sealed class ChatJourneys
{
    /// <summary>
    /// The world channel's rows. The player's own lines are found below it as OwnRow, those of
    /// others as OtherRow; private lines hang under PrivateChat instead.
    /// </summary>
    private const string Rows = "WorldChat/View/Lines";

    [Fact]
    public void Two_players_talk_in_the_world_with_emoticons_and_a_bubble_and_share_an_item()
    {
        // Filled in while the save is prepared, and needed at the end for the name on the shared
        // link.
        var rare = new JxLocalItemInfo();
        using var tamsin = Game.Start(PreparedSave.WellStocked, player =>
        {
            var inventory = player.Get<Inventory>();
            // Empties the bag of whatever takes room, so that the orb granted next is the item
            // that the bag offers to share. The list is copied first because the loop removes from
            // the dictionary that it reads.
            inventory
                .State.Counts.Keys.Where(id => inventory.Row(id).TakesRoom)
                .ToList()
                .ForEach(id => inventory.State.Counts.Remove(id));
            rare = inventory.Call.Tables.Items.m_itemList.First(item => item.m_name == "Sure Orb");
            inventory.Grant(rare.m_id, 1);
        });
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");

        odo.OnFoot()
            .Click("Chat")
            .WaitUntil(() => odo.CanClick("Foot/ChatInput"), "the chat")
            .Type("Hello")
            .Click("Foot/Faces")
            .Click("FacePicker/Hide")
            .Click("Foot/Faces");
        Assert.Equal(20, odo.Read(() => Scene.Find("FacePicker/Grid")!.ChildCount));
        // A face that is deleted goes as a whole.
        odo.Click("FacePicker/Grid/{7}").Click("FacePicker/Grid/{12}").WaitFor("ChatInput/Label/Face");
        // Backspace has to remove the whole of {12}, and Left and Right have to step over {7} as
        // one piece. The "a" then lands behind the face. Closing and reopening the chat shows that
        // the draft keeps its face.
        odo.Press(Key.Backspace)
            .Press(Key.Left)
            .Press(Key.Right)
            .Type("a")
            .CloseChat()
            .Click("Chat")
            .WaitFor("ChatInput/Label/Face");
        // "gain" completes the "a" from before, so the line reads Hello, {7}, again.
        odo.Click("Foot/ChatInput").Press(Key.End).Type("gain").Click("Foot/SendButton").WaitFor(Rows + "/OwnRow");
        tamsin.WaitFor("Odo:").Click("Strip/Open").WaitFor(Rows + "/OtherRow");
        // Receiver and sender must have the same three pieces in the same order.
        Assert.Equal(["Hello", "{7}", "again"], Pieces(tamsin));
        Assert.Equal(["Hello", "{7}", "again"], Pieces(odo));

        odo.Click("Chat/Bubbles").Click("BubblePicker/Grid/2");
        int odoId = odo.PlayerId;
        // The bubble chosen by Odo has to reach the other client, where it is recognised by the
        // sprite beside his name in the world.
        tamsin.WaitFor(() =>
            JxSceneMgr
                .Instance!.GetControllerById(odoId)!
                .GetNameController!.Object.GetAllInChildren<Sprite>()
                .Exists(sprite => sprite.SpriteName.StartsWith("heart"))
        );

        tamsin.CloseChat().Click("Bag").Click("AttrPanel/Show").WaitFor(Rows + "/OwnRow");
        // The item's name is a link in the receiver's chat, and opens the window that shows the
        // item.
        odo.WaitFor("Look at my").Click(rare.m_name).WaitFor(() => Scene.Find<JxItemShortcutShowWindow>() != null);
    }

    [Fact]
    public void Private_chats_are_deleted_only_after_a_question_and_for_good()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.BotSays(1, "Hello", ChatChannel.Private).OnFoot().Click("Strip/Open").Click("Private").WaitFor("1/20");
        // The conversation must survive a cancelled question, hence 1/20 once more.
        game.Click("Partners/Clear").Click("Cancel").WaitFor("1/20");
        game.Click("Partners/Clear").Click("Delete all").WaitFor("0/20");

        // After a restart the lines come from what was stored, so a deletion in the window alone
        // would show here. The pause gives old lines time to turn up.
        game.Restart().OpenChat().Click("Chat/Private").Pass(1).WaitFor("0/20");
        // The same bot writes again, which must not bring its deleted line back.
        game.BotSays(1, "Anybody there?", ChatChannel.Private).WaitFor("1/20");
        Assert.False(game.Sees("Hello"));

        // What comes while the question is open has not been read.
        game.Click("Partners/Clear")
            .BotSays(2, "Wait!", ChatChannel.Private)
            .FetchPushes()
            .Pass(1)
            .Click("Delete all");
        // One conversation is left, that of the second bot. The answer to the question covers what
        // was there when it was asked.
        game.WaitFor("1/20").WaitFor("Unread").Click("Partners/List/Grid/0").WaitFor("Wait!");
    }

    [Fact]
    public void A_private_line_waits_for_an_absent_player_and_a_newcomer_does_not_become_the_receiver()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked).WithBots();
        // Odo's account exists but is not signed in, so the line has to wait on the server.
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo").Restart(signIn: false);

        // The name is written in small letters on purpose and must still find Odo.
        tamsin.WriteTo("odo", "Are you there?").WaitFor("PrivateChat/View/Lines/OwnRow");
        odo.SignIn()
            .OnFoot()
            .Click("Strip/Open")
            .Click("Private")
            .WaitFor("Are you there?")
            .WaitFor("PrivateChat/View/Lines/OtherRow");

        // A new conversation raises the count to two, but the partner of the open one stays.
        // Otherwise the secret typed below would go to a stranger.
        tamsin.BotSays(3, "Is that your boat?", ChatChannel.Private).WaitFor("2/20");
        Assert.Equal("Odo", tamsin.TextOf("PrivateInput/Partner"));
        tamsin.Fill("Foot/ChatInput", "a secret");
        odo.Fill("Foot/ChatInput", "I am now.").Press(Key.Enter).WaitFor("Lines/OwnRow");
        // Sending with Enter leaves the input focused, so the player can type on.
        Assert.True(odo.Read(() => TextInput.Current != null));
        // Odo and the bots 3, 1 and 2 make four conversations. They arrive while a draft is in the
        // input.
        tamsin
            .BotSays(1, "One", ChatChannel.Private)
            .BotSays(2, "Two", ChatChannel.Private)
            .WaitFor("4/20")
            .WaitFor("I am now.")
            .WaitFor("Unread");
        // Of more conversations than there is room for, the player's own goes last.
        for (int bot = 4; bot <= 20; bot++)
            tamsin.BotSays(bot, "Me too", ChatChannel.Private);
        // Seventeen more bots would make 21 conversations, one more than there is room for. Odo's
        // must not be the one that goes.
        tamsin.WaitFor("20/20");
        Assert.Equal("Odo", tamsin.TextOf("PrivateInput/Partner"));

        // Blocking asks for suggestions, none of whom becomes the partner.
        tamsin.Click("PrivateChat/View/Lines/OtherRow/Portrait").Click("Block").Pass(2);
        Assert.Equal("Odo", tamsin.TextOf("PrivateInput/Partner"));

        // Whoever was not read meanwhile still waits when the chat is closed.
        tamsin.CloseChat().WaitFor("Strip/RedDot");
    }

    [Fact]
    public void An_answer_that_comes_while_one_reads_another_channel_stays_unread_and_a_draft_stays_with_its_receiver()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        // Nobody has been chosen as the receiver, so the line is refused and its text has to stay
        // in the input.
        odo.OpenChat()
            .Click("Chat/Private")
            .Fill("Foot/ChatInput", "Hello?")
            .Press(Key.Enter)
            .WaitFor("Choose somebody");
        Assert.Equal("Hello?", odo.Read(() => JxChatPanel.GetInstance()!.m_chatInput.Text));
        odo.CloseChat();

        tamsin.WriteTo("Odo", "Are you there?").WaitFor("PrivateChat/View/Lines/OwnRow");
        tamsin.Fill("Foot/ChatInput", "Just between us").Click("Chat/World").Pass(1);
        // The draft belongs to the private conversation. Shown in the world channel, it could be
        // sent to everybody.
        Assert.Equal("", tamsin.Read(() => JxChatPanel.GetInstance()!.m_chatInput.Text));

        int tamsinId = tamsin.PlayerId;
        // Sent without the window, by the player's number, while the receiver is looking at the
        // world channel.
        odo.Run(() => JxChatPanel.Send(ChatChannel.Private, "I am", tamsinId)).Settle();
        tamsin.FetchPushes().Pass(1);
        // Arriving is not enough to count as read. The mark goes when the private channel is
        // opened, and the draft comes back with it.
        Assert.True(tamsin.Read(() => JxChattingDataMgr.SharedInstance.HasUnreadPartner));
        tamsin.Click("Chat/Private").Pass(1);
        Assert.Equal("Just between us", tamsin.Read(() => JxChatPanel.GetInstance()!.m_chatInput.Text));
        Assert.False(tamsin.Read(() => JxChattingDataMgr.SharedInstance.HasUnreadPartner));

        // It has arrived, and been seen by nobody.
        tamsin.CloseChat();
        odo.Pass(1).Run(() => JxChatPanel.Send(ChatChannel.Private, "Still there?", tamsinId)).Settle();
        // The pushes are fetched before the restart, so the line has reached the client once. It
        // must still count as unread afterwards, since the chat was closed.
        tamsin.FetchPushes().Pass(10).Restart().OnFoot();
        tamsin.WaitFor(() => JxChattingDataMgr.SharedInstance.HasUnreadPartner).WaitFor("Strip/RedDot");
        // The strip is the world's, and stays empty while that is silent.
        Assert.False(tamsin.Sees("Strip/Line"));
    }

    [Fact]
    public void An_all_server_line_reaches_another_realm_and_shows_once_for_its_sender()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        // The account is prepared in realm 1 on the same server. Its world channel must be a
        // different one, while the all-server channel is shared.
        tamsin.Server.Prepare(PreparedSave.WellStocked, "Odo", Game.Password, realm: 1);
        using var odo = new Game(tamsin.Sandbox, "Odo").Boot().SignIn().OpenChat().Say("Only here");

        // This channel has an input of its own, named Input. One of the five free lines is now
        // used.
        odo.Click("Chat/All").Say("Across the sea", "Input").WaitFor("Free lines today: 4 of 5");
        // Sending again at once meets the waiting time, even before the text matters.
        odo.Click("Foot/SendButton").WaitFor("Wait a moment");
        odo.CloseChat().OpenChat().Click("Chat/All");
        Assert.True(odo.Sees("Across the sea"));
        tamsin.OpenChat();
        Assert.False(tamsin.Sees("Only here"));
        // The sender's realm is put before the name, as the line comes from elsewhere.
        tamsin.Click("Chat/All").WaitFor("Amber Coast-Odo").WaitFor("Across the sea").Pass(6);
        // Six seconds have passed by now, time enough for the poll to bring the sender's own line
        // back. It must not be added to the row that is already there.
        Assert.Single(odo.VisibleTexts, text => text == "Across the sea");

        // A link has no row yet when it is accepted, so its sender gets it from the poll.
        tamsin.Edit(player => player.Get<Conversations>().ShareHatch("Help me hatch ", "Tuftle", 2, hatchId: 7));
        tamsin.WaitFor("OwnRow/Bubble/Runs/Link");
        // The draft of this channel also survives closing the chat.
        tamsin.Click("Foot/Input").Type("Later").CloseChat().OpenChat().Click("Chat/All").WaitFor("Later");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_typed_while_a_line_hangs_waits_for_the_next_one_and_the_line_is_no_draft(bool isClosed)
    {
        // Without a connection the line that Enter sends gets no answer, and so hangs until
        // PlugIn.
        using var game = Game.Start(PreparedSave.WellStocked).OpenChat().Fill("Foot/ChatInput", "Hello").Unplug();
        game.Press(Key.Enter).Pass(0.5f).Type("Again").Pass(0.5f);
        if (isClosed)
            game.Run(() => JxChatPanel.GetInstance()!.CloseThisWindow()).Pass(0.5f).Run(JxChatPanel.Create).Pass(1);
        // In the open chat the hanging line still stands in the input and the new text follows it:
        // HelloAgain. A reopened chat holds just what was typed since, as "Hello" is already on
        // its way.
        Assert.Equal(isClosed ? "Again" : "HelloAgain", Typed());

        game.PlugIn().WaitFor(Rows + "/OwnRow", 60);
        // Once the line is accepted, its own part leaves the input and the rest remains for the
        // next one.
        Assert.Equal("Again", Typed());

        // Accepted while the chat is closed, it has been said all the same.
        game.Pass(2).Unplug().Run(() => JxChatPanel.Send(ChatChannel.World, "Again")).Pass(0.5f);
        game.Run(() => JxChatPanel.GetInstance()!.CloseThisWindow()).PlugIn().Settle().Pass(10);
        game.Run(JxChatPanel.Create).WaitFor(Rows + "/OwnRow").Pass(1);
        // One row each, in the order of sending: the hanging line was neither lost nor repeated.
        Assert.Equal(["Hello", "Again"], Pieces(game));
        Assert.Equal("", Typed());

        string Typed() => game.Read(() => JxChatPanel.GetInstance()!.m_chatInput.Text);
    }

    [Fact]
    public void A_private_line_that_hangs_stays_private_if_the_chat_is_opened_anew()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.WriteTo("Odo", "Hello").WaitFor("PrivateChat/View/Lines/OwnRow").Pass(2).Unplug();
        // The line hangs when the chat is closed and opened anew, so the new window has to learn
        // its channel from the line, not from the tab that is showing.
        tamsin.Fill("Foot/ChatInput", "A secret").Press(Key.Enter).Pass(0.2f);
        tamsin.Run(() => JxChatPanel.GetInstance()!.CloseThisWindow()).Pass(0.5f).Run(JxChatPanel.Create).Pass(1);

        tamsin.PlugIn().Settle().Pass(10);
        // The reopened chat does not show the line where it stands after opening; it appears under
        // the private tab.
        Assert.False(tamsin.Sees("A secret"));
        tamsin.Click("Chat/Private").WaitFor("A secret");
    }

    [Fact]
    public void A_slow_double_click_sends_one_line()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OpenChat().Fill("Foot/ChatInput", "Hello");
        // The first click empties the input. A second one that counted would try to send nothing
        // and bring up the message checked below.
        game.DoubleClick("Foot/SendButton", secondsBetween: 0.5f).Pass(0.3f);
        Assert.False(game.Sees("Write something first."));
    }

    [Fact]
    public void An_all_server_line_that_is_refused_starts_no_wait()
    {
        // No crystals, and below no free lines left: the next all-server line has to be paid for
        // and cannot be.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Own(((int)ItemId.E_CRYSTAL, 0)));
        game.Edit(player => player.Get<Conversations>().State.FreeLinesUsed = ChatRules.FreeLines);

        game.OpenChat().Click("Chat/All").Fill("Foot/Input", "Hello").Press(Key.Enter).WaitFor("Not enough");

        // The waiting time belongs to a line that was sent. After a refusal the player may try
        // again at once.
        Assert.Equal(0, game.Pass(1).Read(() => JxChattingDataMgr.SharedInstance.m_allSrvChattingCD));
    }

    [Fact]
    public void Escape_closes_the_question_about_a_paid_line_at_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // With the free lines used up, sending asks for 10 crystals first. The restart lets the
        // client start from the changed state.
        game.Edit(player => player.Get<Conversations>().State.FreeLinesUsed = ChatRules.FreeLines).Restart().OpenChat();
        game.Click("Chat/All").Fill("Foot/Input", "Hello").Press(Key.Enter).WaitFor("for 10 crystals");

        // Escape takes away the question alone. The chat stays open and the text is still in the
        // input.
        game.Press(Key.Escape).WaitForGone("for 10 crystals").WaitFor("Hello");
    }

    [Fact]
    public void Rare_catches_and_the_prizes_of_others_run_across_the_screen()
    {
        const int Umbrax = 170100150,
            WheelNotice = 100;
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // Raises the event of a catch directly on the server, without playing the battle.
        game.Edit(player => player.Raise(new CreatureCaught(new Card { cardId = Umbrax }, new Enemy(), 0, 0)))
            .WaitFor("Tamsin has caught a wild Umbrax!");

        game.Edit(player =>
        {
            var ticker = player.Get<Profile>().Call.Get<Ticker>();
            // Three notices differ in winner and in number of times, and the last carries the
            // player's own name. They are announced with a comma that the screen does not show.
            foreach (var (winner, times) in new[] { ("Odo", 1), ("Wren", -1), (player.Name, 1) })
                ticker.Announce(player.RealmId, $"{winner}, won a prize", WheelNotice, times);
        });
        game.WaitFor("Odo won a prize", seconds: 60).Pass(30);
        // Thirty seconds after Odo's line has appeared, none of the three may be running,
        // whichever winner it names.
        Assert.False(game.Sees("won a prize"));
    }

    [Fact]
    public void Tags_braces_pictures_and_the_widest_line_stay_plain_and_inside_their_rows()
    {
        // A family is one character of five code points, and a leaf one of two units.
        const string Pictures = "\U0001F468\u200D\U0001F469\u200D\U0001F467\U0001F343";
        using var game = Game.Start(PreparedSave.WellStocked).OpenChat();

        // The second line is exactly 100 characters long: the family, the leaf and 98 times W. The
        // empty one is refused and leaves no row.
        game.Say("[ff0000]red[-] {x} {0 OK")
            .Say(Pictures + new string('W', 98))
            .Say("last")
            .Say("")
            .WaitFor("Write something first.");
        // One character more than the 100 accepted above brings up the message.
        game.Fill("Foot/ChatInput", new string('x', 101))
            .WaitFor("Your line is full.")
            .WaitForGone("Your line is full.");
        // After 99 letters a face no longer fits, so it takes more than the one place that is
        // left.
        game.Fill("Foot/ChatInput", new string('x', 99)).Click("Foot/Faces").Click("FacePicker/Grid/{7}");
        game.WaitFor("Your line is full.").Click("FacePicker/Hide");
        game.Fill("Foot/ChatInput", Pictures + "[b]").Click("Foot/Faces").Click("FacePicker/Grid/{7}");
        game.Click("FacePicker/Hide").WaitFor("ChatInput/Label/Face");
        // Compares where the printed text ends with the right edge of the face, which is its
        // middle plus half its width. They agree if pictures and brackets before the face are
        // measured as they are drawn.
        var (textEnd, faceEnd) = game.Read(() =>
        {
            var (text, face) = (Scene.Find("ChatInput/Label")!.Require<Label>(), Scene.Find("ChatInput/Label/Face")!);
            return (text.LocalRect.Min.X + text.PrintedSize.X, face.LocalPosition.X + face.Require<Box>().Width / 2);
        });
        Assert.Equal(textEnd, faceEnd, tolerance: 1);

        // Square brackets come out as round ones, so they cannot act as colour tags, while braces
        // without a known face stay as typed.
        Assert.Equal("(ff0000)red(-) {x} {0 OK" + Pictures + new string('W', 98) + "last", string.Concat(Pieces(game)));
        Assert.DoesNotContain(game.TextProblems, problem => problem.Contains(Rows));
        // Both corners of each run of text must lie within its row's bubble. A missing rectangle
        // fails the check as well.
        Assert.True(
            game.Read(() =>
                Scene
                    .Find(Rows)!
                    .Children.All(row =>
                        row.Child("Bubble/Runs")
                            .GetAllInChildren<Label>()
                            .TrueForAll(run =>
                                ScreenQuery.RectOf(row.Child("Bubble/Back")) is { } bubble
                                && ScreenQuery.RectOf(run.Object) is { } text
                                && bubble.Contains(text.Min)
                                && bubble.Contains(text.Max)
                            )
                    )
            )
        );
    }

    [Fact]
    public void A_bot_shares_a_creature_that_can_be_opened_and_answers_a_private_line_by_saying_what_it_is()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OpenChat();

        // Bots speak in their own time. A turn skips about a minute in two halves, with a second
        // of play after each, for at most 60 turns.
        for (var minutes = 0; minutes < 60 && !game.Sees("Meet my"); minutes++)
            game.Skip(TimeSpan.FromSeconds(30)).Pass(1).Skip(TimeSpan.FromSeconds(30)).Pass(1);
        game.Click("Runs/Link").WaitFor("(bot)").Click("JxPetShow/BackButton");

        game.Click("OtherRow/Portrait").Click("Talk").Say("Hello?").WaitFor("I am a bot").Pass(12);
        // Twelve seconds later there is still one answer, so the bot does not repeat itself.
        Assert.Single(game.VisibleTexts, text => text.StartsWith("I am a bot"));
    }

    [Fact]
    public void A_refused_share_does_not_let_the_next_line_open_the_chat()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot();
        // Setting the last spoken line to now makes the server refuse the share as too early. The
        // creature is one that CanShare accepts, so that nothing else stands in the way.
        var rare = game.Server.Edit(game.PlayerId, player =>
        {
            player.Get<Conversations>().State.LastSpoke = player.Get<Conversations>().Call.Now;
            return player.Get<Roster>().All.First(player.Get<Conversations>().CanShare).id;
        });

        game.Run(() => JxUIDataMgr.Instance.ShowElf(rare)).WaitFor("Not so fast").BotSays(1, "News").WaitFor("News");
        // A share that succeeds may open the chat. After a refusal that intention must be dropped,
        // or the bot's line would be taken for the shared one.
        Assert.False(game.Sees("ChatWindow"));
    }

    /// <summary>The texts and emoticons of the world channel's rows, in order.</summary>
    private static List<string> Pieces(Game game) =>
        game.Read(() =>
            Scene
                .Find(Rows)!
                .Children.SelectMany(row => row.Child("Bubble/Runs").GetAllInChildren<Widget>())
                .Select(piece => piece is Label label ? label.PlainText : ((Sprite)piece).SpriteName)
                .ToList()
        );
}
