/*
 * Introduces the matched players one after another and then starts their battle. The F_Create that
 * takes a battle reply keeps it and the SD flag in static fields, builds the prefab and hands over
 * the players of its teams in order. F_SetPlayers fills the frames and starts PlayerEnterScene,
 * which ends in Clear, where the stored reply goes to JxInstanceItem.GoRoyalBattle and the object
 * is destroyed. The F_Create that takes a list leaves the static fields as they are, so they must
 * be set before Clear runs.
 */
namespace Fernreach.Client.Modes.Royal;

/// <summary>Presents the players of a free-for-all, and then launches it.</summary>
public sealed class JxUIRoyalBeforeFight : Component
{
    private const string Template = "Effects/UI/RB2_Eff_UI_RoyalBattleBin";
    private const float OpeningSeconds = 3,
        FlightSeconds = 0.5f,
        BetweenFrames = 0.2f,
        ClosingSeconds = 0.8f,
        AvatarScale = 118,
        IconScale = 0.7f;

    private static readonly Vector3[] Places =
    [
        new(-271, 107, 0),
        new(321, 107, 0),
        new(-271, -173, 0),
        new(320, -173, 0),
    ];

    private static PVPGetBattleSC? m_battleInfo;
    private static bool m_IsSD;

    [Bound]
    private SceneObject m_effect = null!;

    [Bound]
    private List<SceneObject> m_frames = [];

    private PlayerInfoControl[] m_AllInfo = [];

    public static JxUIRoyalBeforeFight F_Create(PVPGetBattleSC mode, bool isSD)
    {
        (m_battleInfo, m_IsSD) = (mode, isSD);
        return F_Create([.. mode.teams.SelectMany(team => team.players)]);
    }

    public static JxUIRoyalBeforeFight F_Create(List<PVPPlayer> modeName)
    {
        var show = ResourceMgr.CreateBuiltIn(Template)!.Require<JxUIRoyalBeforeFight>();
        show.F_SetPlayers(modeName);
        return show;
    }

    /// <summary>There will be no battle after all.</summary>
    public static void Cancel() => Scene.Find<JxUIRoyalBeforeFight>()?.Object.Destroy();

    public void F_SetPlayers(List<PVPPlayer> modeNames)
    {
        CreatePlayerMode(modeNames);
        m_effect.SetActive(true);
        // A repeated call restarts the sequence; two running routines would each end in Clear and
        // launch the battle.
        StopRoutine(PlayerEnterScene);
        StartRoutine(PlayerEnterScene);
    }

    public void Clear()
    {
        m_effect.SetActive(false);
        JxInstanceItem.GoRoyalBattle(m_battleInfo!, m_IsSD);
        Object.Destroy();
    }

    /// <summary>
    /// Zip stops at the shorter list: with three players the fourth frame is not initialised and
    /// takes no part in the flights.
    /// </summary>
    private void CreatePlayerMode(List<PVPPlayer> modeNames) =>
        m_AllInfo = [.. m_frames.Zip(modeNames, (frame, player) => new PlayerInfoControl(frame).Init(player))];

    /// <summary>
    /// With four frames the flights start at 3.0, 3.2, 3.4 and 3.6 seconds and overlap. The avatars
    /// are animated at 3.8, while the last frame is still flying until 4.1, and Clear runs at 4.6.
    /// </summary>
    private IEnumerator PlayerEnterScene()
    {
        yield return Wait.Seconds(OpeningSeconds);
        foreach (var (frame, place) in m_AllInfo.Zip(Places))
        {
            frame.GetSelf().TweenPosition(place, FlightSeconds);
            yield return Wait.Seconds(BetweenFrames);
        }
        foreach (var frame in m_AllInfo)
            JxUtils.PlayAnimation(frame.GetAvatar(), "provoke", false);
        yield return Wait.Seconds(ClosingSeconds);
        Clear();
    }

    private sealed class PlayerInfoControl(SceneObject m_Self)
    {
        private SceneObject? m_avatar;

        public PlayerInfoControl Init(PVPPlayer info)
        {
            m_Self.Child("Model").ShowHero(info.modelName);
            // The hero's model is looked up as the last child after ShowHero; without any child it
            // stays null and the scaling is skipped.
            m_avatar = m_Self.Child("Model").Children.LastOrDefault();
            m_avatar?.LocalScale = new(AvatarScale);
            m_Self.Child<Label>("Name").Text = info.name;
            m_Self.Child("PetGrid").LocalScale = new(IconScale, IconScale, 1);
            m_Self.Child<Grid>("PetGrid").ShowCreatures(info.defCards, info.defCards.Count);
            return this;
        }

        public SceneObject GetSelf() => m_Self;

        public SceneObject? GetAvatar() => m_avatar;
    }
}
