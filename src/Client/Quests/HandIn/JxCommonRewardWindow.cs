/*
 * Shows a drop with a title, a text and a claim button whose state the caller chooses. Create
 * makes the dialog, keeps it in m_self and fills it through Show. Claiming runs the caller's
 * callback, and m_isClose decides whether claiming or closing destroys the dialog. A kept dialog
 * still occupies m_self, so it is brought back with Show, and Create gives null until
 * DestroyWindow has run.
 */
namespace Fernreach.Client.Quests.HandIn;

/// <summary>A dialog that shows a drop and lets it be claimed. There is one at a time.</summary>
public sealed class JxCommonRewardWindow : Component
{
    private static JxCommonRewardWindow? m_self;

    [Bound]
    private Label m_titleDesLabel = null!;

    [Bound]
    private Label m_contentLabel = null!;

    [Bound]
    private Button m_ConfirmBtn = null!;

    [Bound]
    private Grid m_rewardGrid = null!;

    private Callback? m_rewardCallBack;
    private bool m_isClose = true;

    public enum RewardState
    {
        NotReceive,
        CanReceive,
        AlreadyReceive,
    }

    /// <param name="isClose">False keeps the dialog, hidden, when it is closed.</param>
    /// <returns>Null while there is one already.</returns>
    public static JxCommonRewardWindow? Create(
        int dropId,
        string titleTex,
        string content,
        RewardState rewardState,
        Callback? rewardCallBack,
        bool isClose
    )
    {
        if (m_self != null)
            return null;
        m_self = ResourceMgr.CreateUiPrefab<JxCommonRewardWindow>("RewardWindow_UI Root");
        m_self.Show(dropId, titleTex, content, rewardState, rewardCallBack, isClose);
        return m_self;
    }

    public static void DestroyWindow()
    {
        m_self.OrNull()?.Object.Destroy();
        // Create refuses to make another dialog until this is cleared.
        m_self = null;
    }

    public void Show(
        int dropId,
        string titleTex,
        string content,
        RewardState rewardState,
        Callback? rewardCallBack,
        bool isClose
    )
    {
        // Brings back a dialog that CloseWindow has only hidden.
        Object.SetActive(true);
        m_rewardGrid.ShowDrop(dropId, 1);
        (m_titleDesLabel.Text, m_contentLabel.Text) = (titleTex, content);
        (m_rewardCallBack, m_isClose) = (rewardCallBack, isClose);
        // Claiming is enabled for CanReceive alone; the last arm covers NotReceive.
        m_ConfirmBtn.ShowClaim(
            rewardState == RewardState.CanReceive,
            rewardState switch
            {
                RewardState.CanReceive => "TASK_CANGET",
                RewardState.AlreadyReceive => "JxDRAGONCORRIDOR_TITLE_29",
                _ => "TASK_UNENABLE",
            }
        );
    }

    private void ConfirmReward()
    {
        // The callback runs while the dialog still exists. A dialog that is kept stays on the
        // screen, so its button is switched off against a second claim until Show sets it again.
        m_rewardCallBack?.Invoke();
        m_ConfirmBtn.Interactable = false;
        if (m_isClose)
            DestroyWindow();
    }

    private void CloseWindow()
    {
        if (m_isClose)
            DestroyWindow();
        else
            Object.SetActive(false);
    }
}
