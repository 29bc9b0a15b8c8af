/*
 * Links the places sent by the server to the badges on screen. F_SetBattlePos colours the badge at
 * a position and registers its label under the battle index, by which F_SetRank later finds it.
 * F_SetVisible(false) forgets these links, so the sides must be registered again after each
 * hiding.
 */
namespace Fernreach.Client.Modes.Royal;

/// <summary>The badge beside each bar: the side's colour and, in a plain free-for-all, its place.</summary>
public sealed class JxUIRoyalRank : Component
{
    private const float FadeSeconds = 0.5f;
    private const int QuarterTurn = 90;

    private static readonly string[] Balls = ["NG_RedBall", "NG_BlueBall", "NG_GreenBall", "NG_YellowBall"];
    private static JxUIRoyalRank? m_Instance;

    /// <summary>The coloured marks on the ground, which are turned so that each lies under its side.</summary>
    public SceneObject? m_Trans;

    // By position.
    [Bound]
    private Dictionary<int, Label> m_RankDic = [];

    [Bound]
    private Dictionary<int, Sprite> m_RankBGDic = [];

    /// <summary>By battle index.</summary>
    private readonly Dictionary<int, Label> m_BattlePosLabelDic = [];

    public static JxUIRoyalRank? Instance => m_Instance.OrNull();

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    public void F_SetBattlePos(int posIndex, int BattlePos)
    {
        // A team PvE battle needs just the colour; no label is registered unless the battle is
        // also a free-for-all. There, a battle index registered before keeps its first label, and
        // the rest is skipped.
        if (Store.IsTeamPve())
            SetPveBG(posIndex, BattlePos);
        if (
            !Store.IsRoyalPvp()
            || !m_RankDic.TryGetValue(posIndex, out var label)
            || !m_BattlePosLabelDic.TryAdd(BattlePos, label)
        )
            return;
        SetBG(posIndex, BattlePos);
        // Position 1 decides the turn of the ground marks: battle index 1 gives 0 degrees and
        // index 3 gives 180.
        if (posIndex == 1)
            m_Trans?.EulerAngles = new(0, QuarterTurn * (BattlePos - 1), 0);
    }

    public void F_SetVisible(bool visible)
    {
        SetLableAndBox(Store.IsRoyalPvp() && !JxBattleDataMgr.Battle.m_IsSD);
        // Appears over half a second but vanishes at once.
        Object.TweenAlpha(visible ? 1 : 0, visible ? FadeSeconds : 0);
        if (!visible)
            m_BattlePosLabelDic.Clear();
    }

    public void F_SetRank(PVPBattleScoreRankingsSC msg)
    {
        F_SetVisible(true);
        // A battle index that was not registered is passed over.
        foreach (var place in msg.rankings)
            m_BattlePosLabelDic.GetValueOrDefault(place.battleIndex)?.Text = $"{place.ranking}";
    }

    /// <summary>The side at this position has left.</summary>
    public void Vacate(int posIndex) => m_RankBGDic.GetValueOrDefault(posIndex)?.SetActive(false);

    protected override void OnCreate()
    {
        m_Instance = this;
        F_SetVisible(false);
    }

    /// <summary>
    /// Battle indices count from 1, so 2 gives NG_BlueBall; outside 1 to 4 the sprite name becomes
    /// empty.
    /// </summary>
    private void SetBG(int posIndex, int BattlePos) =>
        m_RankBGDic.GetValueOrDefault(posIndex)?.SpriteName = Balls.ElementAtOrDefault(BattlePos - 1) ?? "";

    private void SetPveBG(int posIndex, int BattlePos) => SetBG(posIndex, BattlePos);

    private void SetLableAndBox(bool isVisible)
    {
        // Every position with a ball must also have a label, or the lookup throws.
        foreach (var (posIndex, ball) in m_RankBGDic)
            ball.Enabled = m_RankDic[posIndex].Enabled = isVisible;
    }
}
