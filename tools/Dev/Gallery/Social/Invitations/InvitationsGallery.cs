/*
 * Shows the windows for invitation codes, party invitations and the gifts tied to them. Code
 * scenes go through the game with a bot redeeming the player's code, while party windows are
 * filled by hand with invented members. Those hand-filled windows are opened through Unasked,
 * which holds back requests to the server while they are created and initialised.
 */
namespace Fernreach.Dev.Gallery.Social.Invitations;

public static class InvitationsGallery
{
    [Shown]
    public static void EnterCode(Game game) => game.OnFoot().Click("Enter code");

    /// <summary>
    /// Bot 2 sends in the player's own code before the inviter page opens, so the page has an
    /// invitee to count.
    /// </summary>
    [Shown]
    public static void Rewards(Game game) =>
        game.WithBots()
            .AsBot(2, ProtocolId.E_INVITE_REWARD_252080, _ => new InCodeCS { code = InvitationCode.Of(game.PlayerId) })
            .OpenInviterPage();

    [Shown]
    public static void Invitees(Game game)
    {
        Rewards(game);
        game.Click("Invited players");
    }

    /// <summary>Only the leader of a party gets to this list.</summary>
    [Shown]
    public static void Party(Game game) => game.FormParty().Run(ShowFriends);

    /// <summary>
    /// One of the two rows has invite set and the other has not, so both states of a row appear
    /// together.
    /// </summary>
    private static void ShowFriends()
    {
        var list = new TeamInvitePlayerListSC();
        list.friendInfos.Add(new() { player = Member("Brannoch") });
        list.friendInfos.Add(new() { player = Member("Wagtail"), invite = true });
        // Creation and Init both belong inside the lambda, as either might otherwise send a
        // request.
        Unasked(() => JxInviteWin.CreateWin()!.Require<JxInviteWin>().Init(list));
    }

    /// <summary>
    /// The first invitation carries a type and no checkpoint, the second a checkpoint and the
    /// default type 0, so the list shows both kinds.
    /// </summary>
    [Shown]
    public static void Received() =>
        Unasked(() =>
            JxBeInviteWin
                .CreateWin()!
                .Require<JxBeInviteWin>()
                .Init([
                    new() { type = 1, players = { Member("Brannoch") } },
                    new() { checkPointId = WorldIds.FirstArea, players = { Member("Wagtail") } },
                ])
        );

    [Shown(IsInert = true)]
    public static void PairRow() =>
        ResourceMgr
            .CreateUiPrefab<JxUIInviteFriendItem>(
                JxUIInviteFriendItem.Template,
                BlankScreen.Behind(ResourceMgr.CreateUiPrefab("Map/MarkerRoot")!)
            )
            .Show(
                new()
                {
                    name = "Brannoch",
                    level = 23,
                    score = 1240,
                    dailyTimes = 4,
                }
            );

    [Shown(IsInert = true)]
    public static void FriendGifts() => ResourceMgr.CreateUiPrefab("InvitationPanel");

    [Shown(IsInert = true)]
    public static void GrowingTogether(Game game) => game.Run(FriendGifts).Click("Growing together");

    private static TeamPlayer Member(string name) =>
        new()
        {
            name = name,
            level = 23,
            fight = 3120,
            vip = 2,
        };

    /// <summary>Opens a window without letting it ask the server, whose answer would replace what it is given.</summary>
    private static void Unasked(Action open)
    {
        // The switch is static and so affects all commands while it is off. Only what open does
        // before it returns is covered; work it puts off to a later frame runs with commands
        // allowed again.
        HttpMgr.m_canSendCmd = false;
        open();
        HttpMgr.m_canSendCmd = true;
    }
}
