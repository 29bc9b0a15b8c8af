/*
 * Presents the boss last passed to Show and remembers it, so that a click can hand its ward number
 * to Challenged. The owner adds team and difficulty and sends the request.
 */
namespace Fernreach.Client.Modes.Bosses;

/// <summary>The chosen boss on its stand, with its ward and the challenge button.</summary>
public sealed class UIPetControl : Component
{
    private const float ModelScale = 128;

    [Bound]
    private SceneObject _stand = null!;

    [Bound]
    private Label _name = null!,
        _wardText = null!,
        _challengeLabel = null!;

    [Bound]
    private Sprite _wardIcon = null!,
        _challengeFace = null!;

    private DailyBossInfo? _boss;

    /// <summary>Gets the ward of the boss that is shown.</summary>
    public Action<int>? Challenged { get; set; }

    public void Show(DailyBossInfo boss)
    {
        _boss = boss;
        _name.Text = JxLocalDataMgr.Instance.F_GetDailyBossInfo(boss.bossid)?.m_bossName ?? "";
        // The last member of the lineup stands for the boss. Difficulty is fixed at 1, so the
        // model does not depend on the tab chosen in the details. A missing or empty lineup does
        // not match the pattern and skips the call.
        if (BossViews.LineupOf(boss.bossid, difficulty: 1)?.m_pet is [.., var leader])
            GrowthViews.ShowModel(_stand, BossViews.CardOf(leader).cardId, enScaleUI.scaleInstance, ModelScale);
        if (BossViews.Table.m_LocalDailyBuff.Find(row => row.m_buffId == boss.buff) is { } ward)
            (_wardIcon.SpriteName, _wardText.Text) = (ward.m_buffIcon, ward.m_buffDesc);
        else
            Log.Error($"There is no ward {boss.buff}.");
        (_challengeLabel.Key, _challengeFace.Grey) = (boss.die ? "NG_BEKILL" : "ARENA_TITLE_12", boss.die);
    }

    private void OnClickChallenge()
    {
        // Before the first Show there is no boss, and a click does nothing.
        if (_boss != null)
            Challenged?.Invoke(_boss.buff);
    }
}
