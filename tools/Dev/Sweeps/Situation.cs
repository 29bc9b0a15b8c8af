/*
 * Supplies the states that the intrusion sweep disturbs, each as a name, a save and an action that
 * leads there. The sweep prepares the save, signs the player in and calls Enter with a new
 * Company, then settles the game, chooses something and looks. It does so again whenever an
 * intrusion has changed anything, so Enter has to reach the same state each time from a fresh
 * sign-in. Find joins the hand-written situations to those made from gallery entries.
 */
namespace Fernreach.Dev.Sweeps;

/// <summary>What a player is in the middle of: an entry of the gallery, or something that leaves no picture.</summary>
public sealed record Situation(string Name, Action<Game, Company> Enter, PreparedSave Save = PreparedSave.WellStocked)
{
    /// <summary>Longer than anything that happens meanwhile.</summary>
    private const int LongScene = 900;

    /// <summary>It is about something that ends with the day: a request, a wheel, a walk on a day's pass.</summary>
    public bool IsForToday { get; private init; }

    /// <summary>
    /// IsForToday stays false for all of these, so intrusions that end the day are tried on them
    /// too. Whatever Enter throws at the first start is reported as "cannot be shown".
    /// </summary>
    private static readonly Situation[] Unpictured =
    [
        new("Talk", (game, _) => game.TalkTo(TalkingSteps.TownNurse), PreparedSave.FirstRoute),
        new("Scene", (game, _) =>
            game.OnFoot()
                .Run(() =>
                    DialogueMgr.Instance.F_Start(
                        $"UICinema(true)\nExclamationMarkPlay(Self,{LongScene})\nUICinema(false)",
                        isFileName: false
                    )
                )
                .WaitFor(() => DialogueMgr.IsSceneOn)
        ),
        new("Search", (game, _) => game.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch")),
        new("Dungeon", (game, _) => game.EnterAlone().OnFoot()),
        new("Duel", (game, _) =>
            game.WithBots().FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch").AtCommand()
        ),
        new("RingHost", (game, _) =>
            game.FieldTeam(TeamType.E_TYPE_REAL_PVP)
                .OpenRings()
                .Click("Rings/Open")
                .ConfirmRingDialog()
                .Click("RingPvpWindow/ChangeTeam")
        ),
        new("RingGuest", (game, company) =>
        {
            // The ring has to be there first, or the player would have none to enter.
            company.OpenRing();
            game.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenRings().Click("Enter").Click("RingPvpWindow/ChangeTeam");
        }),
        new("ChallengeRoom", (game, company) =>
        {
            // Accept needs a waiting challenge, so the company makes it before the list is opened.
            company.Challenge();
            game.FieldTeam(TeamType.E_TYPE_REAL_PVP)
                .OpenChallenges()
                .Click("Accept")
                .Click("PrivatePvpWindow/ChangeTeam");
        }),
        new("PairCaptain", (game, company) =>
        {
            // The text shows that the captain's room is open, and only then can somebody join it.
            game.FieldTeam(TeamType.E_TYPE_TEAM_PVP, 4).OpenContest("TEAM_PVP").WaitFor("Invite a partner");
            company.JoinPair();
            // The partner's arrival reaches the client as a push, so it is fetched before the wait
            // for the right-hand place.
            game.FetchPushes().WaitFor("Right/NoPrepareState").Click("Left/Adjust");
        }),
        new("PairMate", (game, company) =>
        {
            // The invitation carries the player's own id and must be sent before TeamInvite is
            // clicked, since Agree answers it.
            company.FriendAsks(ProtocolId.E_TEAM_PVP_INVITE_FRIEND_251043, new Team2PInviteCS { id = game.PlayerId });
            game.FieldTeam(TeamType.E_TYPE_TEAM_PVP, 4)
                .Click("TeamInvite")
                .Click("invites0/Agree")
                .WaitFor("I'm ready")
                .Click("Right/Adjust");
        }),
    ];

    /// <summary>Those of some areas, features or names; all when none is given.</summary>
    public static List<Situation> Find(params string[] names) =>
        [
            .. Unpictured.Where(each =>
                names.Length == 0 || names.Contains(each.Name, StringComparer.OrdinalIgnoreCase)
            ),
            .. GalleryEntry
                .SignedIn(names)
                .Where(entry => !entry.Settings.IsInert)
                .Select(entry => new Situation(entry.Name, (game, _) => entry.Play(game), entry.Settings.Save)
                {
                    IsForToday = entry.Settings.NotOvernight != "",
                }),
        ];
}
