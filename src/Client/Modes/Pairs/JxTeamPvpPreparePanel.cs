/*
 * Shows who is in the match while a room searches, with a clock that runs as long as the panel is
 * enabled. SetData fills one place per call: indices 0 and 1 are the own pair, higher ones the
 * opponents.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>Lies over a room while it searches: the own pair, a clock, and the opponents once they are known.</summary>
public sealed class JxTeamPvpPreparePanel : Component
{
    private const int FirstOpponent = 2;

    [Bound]
    private List<Label> m_nameLabels = [],
        m_socreLabels = [];

    [Bound]
    private List<SceneObject> m_transforms = [],
        m_games = [];

    [Bound]
    private Label m_timeLabel = null!;

    private int time;

    public void SetData(int index, string name, int socre, string avatacrName)
    {
        ShowLabels(index, name, socre);
        JxUIPvpRoleItem.CreateAvatar(avatacrName, m_transforms[index]);
        // Setting an own player brings the placeholders back and empties the opponents' places, so
        // the own pair must be set before the opponents.
        m_games.ForEach(placeholder => placeholder.SetActive(index < FirstOpponent));
        for (int opponent = FirstOpponent; index < FirstOpponent && opponent < m_transforms.Count; opponent++)
        {
            ShowLabels(opponent, Localization.Get("D_FIGHT_TITLE_19"), score: 0);
            m_transforms[opponent].DestroyChildren();
        }
    }

    protected override void OnEnable()
    {
        time = 0;
        CallRepeating(SetTime, 0.1f, 1);
    }

    /// <summary>
    /// Without this, the next enabling would add a second repeat and the clock would count double.
    /// </summary>
    protected override void OnDisable() => CancelCall(SetTime);

    private void ShowLabels(int index, string name, int score) =>
        (m_nameLabels[index].Text, m_socreLabels[index].Text) = (name, Localization.Format("D_FIGHT_TITLE_21", score));

    private void SetTime()
    {
        time++;
        // 75 ticks read as "01:15".
        m_timeLabel.Text = $"{time / 60:D2}:{time % 60:D2}";
    }
}
