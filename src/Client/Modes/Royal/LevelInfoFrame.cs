/*
 * Turns a battle result into the score line and the grades shown at the settlement. F_SetInfo
 * looks up the grade for the score before and after the gain, and SetLevel shows one badge or two.
 * The lookup takes the last row whose minimum is reached, so the table must be sorted by rising
 * minimum score.
 */
namespace Fernreach.Client.Modes.Royal;

/// <summary>The player's score after a free-for-all, with the grade before it and, if that has changed, after it.</summary>
public sealed class LevelInfoFrame(SceneObject frame)
{
    private readonly LevelIconFrame m_CurrentLevel = new(frame.Child("CurrentLevel")),
        m_NextLevel = new(frame.Child("NextLevel"));
    private readonly Label m_FightScore = frame.Child<Label>("Info/Label_FightScore");

    private static List<JxLocalRoyalDataInfo> Grades =>
        JxUIRoyalPvpWindow.v_IsSD
            ? JxUserDataMgr.SharedInstance.GetAllRoyalSDInfo()
            : JxUserDataMgr.SharedInstance.GetAllRoyalInfo();

    /// <summary>The new score and its change, as after every other contest.</summary>
    public static string ScoreLine(PVPBattleResultItem info) =>
        $"{Localization.Format("BATTLE_RS_SCORE_TIP", info.score + info.gainScore)} "
        + $"{(info.gainScore > 0 ? "[00FF00](+" : "[FF0000](")}{info.gainScore})[-]";

    /// <returns>The grade's position in its table, from 0.</returns>
    public static int GetLevelByScore(int score) => Math.Max(Grades.FindLastIndex(row => row.m_minScore <= score), 0);

    public void F_SetInfo(PVPBattleResultItem info)
    {
        m_FightScore.Text = ScoreLine(info);
        // info.score is the score before the battle. With minimums of 0, 100 and 200, a score of
        // 90 and a gain of 20 lead from grade 0 to grade 1; an unchanged grade is passed on as -1.
        var (current, after) = (GetLevelByScore(info.score), GetLevelByScore(info.score + info.gainScore));
        SetLevel(current, after == current ? -1 : after);
    }

    public void SetLevel(int current, int next)
    {
        // Positions in the table count from 0 and badges from 1.
        m_CurrentLevel.F_SetInfo(PvpViews.BadgeOf(current + 1), Grades[current].m_name);
        if (next >= 0)
            m_NextLevel.F_SetInfo(PvpViews.BadgeOf(next + 1), Grades[next].m_name);
        // A single badge takes the place marked Alone; with two, it moves to Before.
        frame.Child("CurrentLevel").LocalPosition = frame.Child(next >= 0 ? "Before" : "Alone").LocalPosition;
    }

    private sealed class LevelIconFrame(SceneObject m_SelfTrans)
    {
        public void F_SetInfo(string strIcon, string strName)
        {
            m_SelfTrans.Child<Sprite>("Sprite_Icon").SpriteName = strIcon;
            m_SelfTrans.Child<Label>("Sprite_Name").Text = strName;
            m_SelfTrans.SetActive(true);
        }
    }
}
