namespace Fernreach.Client.Quests.HandIn;

/// <summary>Reveals a finished task's rewards one after another.</summary>
public sealed class JxUITaskRewardShow : WindowPopupBase
{
    private const float RevealSeconds = 0.2f;

    [Bound]
    private Grid m_Grid = null!;

    private bool isAniAccomplish;

    public override void SetData(WindowPopupModeBase data)
    {
        JxCommon.CreateRewardItem(((WP_TaskRewardShowData)data).v_DropItemList, m_Grid, nameVisible: true);
        m_Grid.Pivot = Pivot.Center;
        m_Grid.Arrange();
        StartRoutine(RewardAni);
    }

    protected override void OnEnable() => JxTaskController.GetInstance().IsActiveTaskPanel = true;

    // The task that follows may have a tutorial.
    protected override void OnDisable()
    {
        JxTaskController.GetInstance().IsActiveTaskPanel = false;
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
    }

    private IEnumerator RewardAni()
    {
        var icons = m_Grid.Object.Children.ToList();
        icons.ForEach(icon => icon.LocalScale = Vector3.Zero);
        foreach (var icon in icons)
        {
            icon.TweenScale(Vector3.One, RevealSeconds, Ease.OutBack);
            yield return Wait.Seconds(RevealSeconds);
        }
        isAniAccomplish = true;
    }

    private void OnClickClose()
    {
        if (isAniAccomplish)
            F_Close();
    }
}
