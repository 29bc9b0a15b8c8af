/*
 * Opens a window that lists moves and asks the player to choose between two answers. The static
 * Create loads the prefab and hands everything to Show, which sets the texts, wires both buttons
 * through Offer and builds one row per move. Either button closes the window after its callback
 * has run.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>A question about a list of moves, with two answers.</summary>
public class JxShowSkillWindow : BattleWindow
{
    [Bound]
    public Label m_tipsLabel = null!;

    [Bound]
    public Label m_windowLabel = null!;

    [Bound]
    public Button m_leftBtn = null!;

    [Bound]
    public Button m_rightBtn = null!;

    [Bound]
    public Grid m_skillItemNode = null!;

    [Bound]
    public SceneObject m_skillItem = null!;

    public static void Create(
        List<JxSkillInfo> skillList,
        string title,
        string content,
        string leftBtnContext,
        string rightBtnContext,
        Callback? leftCallBack,
        Callback? rightCallBack
    ) =>
        ResourceMgr
            .CreateUiPrefab<JxShowSkillWindow>("ShowSkillWindow_UIRoot")
            .Show(skillList, title, content, leftBtnContext, rightBtnContext, leftCallBack, rightCallBack);

    /// <summary>
    /// The title goes to m_tipsLabel and the content to m_windowLabel, which the field names do not
    /// make obvious.
    /// </summary>
    public void Show(
        List<JxSkillInfo> skillList,
        string title,
        string content,
        string leftBtnContext,
        string rightBtnContext,
        Callback? leftCallBack,
        Callback? rightCallBack
    )
    {
        (m_tipsLabel.Text, m_windowLabel.Text) = (title, content);
        Offer(m_leftBtn, leftBtnContext, leftCallBack);
        Offer(m_rightBtn, rightBtnContext, rightCallBack);
        // Each move gets its own copy of the m_skillItem template, which must carry a
        // JxShowSkillItem. The grid is arranged once, after the last copy is in place.
        skillList.ForEach(move =>
            m_skillItem.CopyUnder(m_skillItemNode.Object).Require<JxShowSkillItem>().Create(move)
        );
        m_skillItemNode.Arrange();
    }

    public void CloseWindow() => Object.Destroy();

    protected override void OnCreate()
    {
        base.OnCreate();
        // When the time to act runs out the window closes without calling either callback, so
        // callers cannot count on an answer.
        Listen(JxMacro.RTP_OP_TIME_OUT, CloseWindow);
    }

    private void Offer(Button button, string text, Callback? answer)
    {
        button.Text = text;
        button.OnClick(() =>
        {
            // A null callback makes the button a plain close. The answer runs first, so the window
            // still exists while the callback works.
            answer?.Invoke();
            CloseWindow();
        });
    }
}
