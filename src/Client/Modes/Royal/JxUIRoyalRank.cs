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

    private readonly Dictionary<int, Label> m_BattlePosLabelDic = [];

    public static JxUIRoyalRank? Instance => m_Instance.OrNull();

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    public void F_SetBattlePos(int posIndex, int BattlePos)
    {
        if (Object.Find($"Sprite_{posIndex}") is not { } badge || m_BattlePosLabelDic.ContainsKey(BattlePos))
            return;
        badge.Require<Sprite>().SpriteName = Balls.ElementAtOrDefault(BattlePos - 1) ?? "";
        if (!Store.IsRoyalPvp())
            return;
        m_BattlePosLabelDic[BattlePos] = badge.Child<Label>("Label");
        if (posIndex == 1)
            m_Trans?.EulerAngles = new(0, QuarterTurn * (BattlePos - 1), 0);
    }

    public void F_SetVisible(bool visible)
    {
        SetLableAndBox(Store.IsRoyalPvp() && !JxBattleDataMgr.Battle.m_IsSD);
        Object.TweenAlpha(visible ? 1 : 0, visible ? FadeSeconds : 0);
        if (!visible)
            m_BattlePosLabelDic.Clear();
    }

    public void F_SetRank(PVPBattleScoreRankingsSC msg)
    {
        F_SetVisible(true);
        foreach (var place in msg.rankings)
            m_BattlePosLabelDic.GetValueOrDefault(place.battleIndex)?.Text = $"{place.ranking}";
    }

    /// <summary>The side at this position has left.</summary>
    public void Vacate(int posIndex) => Object.Find($"Sprite_{posIndex}")?.SetActive(false);

    protected override void OnCreate()
    {
        m_Instance = this;
        F_SetVisible(false);
    }

    private void SetLableAndBox(bool isVisible)
    {
        foreach (var badge in Object.Children)
            badge.Require<Sprite>().Enabled = badge.Child<Label>("Label").Enabled = isVisible;
    }
}
