namespace Fernreach.Dev.Sweeps;

/// <summary>What a player is in the middle of: an entry of the gallery, or something that leaves no picture.</summary>
public sealed record Situation(string Name, Action<Game> Enter, PreparedSave Save = PreparedSave.WellStocked)
{
    /// <summary>Longer than anything that happens meanwhile.</summary>
    private const int LongScene = 900;

    private static readonly Situation[] Unpictured =
    [
        new("Talk", game => game.TalkTo(TalkingSteps.TownNurse), PreparedSave.FirstRoute),
        new("Scene", game =>
            game.OnFoot()
                .Run(() =>
                    DialogueMgr.Instance.F_Start(
                        $"UICinema(true)\nExclamationMarkPlay(Self,{LongScene})\nUICinema(false)",
                        isFileName: false
                    )
                )
                .WaitFor(() => DialogueMgr.IsSceneOn)
        ),
        new("Search", game => game.FieldTeam(TeamType.E_TYPE_REAL_PVP).OpenContest("LMDS").Click("StartMatch")),
        new("Dungeon", game => game.EnterAlone().OnFoot()),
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
                .Select(entry => new Situation(entry.Name, game => entry.Play(game), entry.Settings.Save)),
        ];
}
