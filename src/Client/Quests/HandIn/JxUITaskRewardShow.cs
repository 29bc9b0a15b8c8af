/*
 * SetData fills the grid and starts RewardAni, which locks the close button, pops the icons in one
 * by one and then unlocks it. A click reaches F_Close only after that, and F_Close may first open
 * the level-up window. While the popup is enabled it marks the task panel as active, and on
 * disabling it clears the mark and sends the tutorial message.
 */
namespace Fernreach.Client.Quests.HandIn;

/// <summary>Reveals a finished task's rewards one after another.</summary>
public sealed class JxUITaskRewardShow : WindowPopupBase
{
    private const float RevealSeconds = 0.2f;
    private const float IconInterval = 0.1f;
    private const float RestSeconds = 1f;
    private const float IconStartScale = 2f;

    /// <summary>The effects over the title, with their heights.</summary>
    private static readonly (string Id, float Y)[] Effects = [("3100011", 150), ("3100012", 200)];

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private Button _closeButton = null!;

    /// <summary>The reveal has finished. Until then nobody closes it unseen.</summary>
    private bool isAniAccomplish
    {
        // The button's own state is the flag, so anything else that switches the button also
        // changes whether a click may close.
        get => _closeButton.Interactable;
        set => _closeButton.Interactable = value;
    }

    public override void SetData(WindowPopupModeBase data)
    {
        // Data of another type throws here.
        var shown = (WP_TaskRewardShowData)data;
        JxCommon.CreateRewardItem(shown.v_DropItemList, m_Grid, nameVisible: true);
        m_Grid.Pivot = Pivot.Center;
        m_Grid.Arrange();
        m_Grid.Require<RewardShelf>().Fit(shown.v_DropItemList.Count);
        StartRoutine(RewardAni);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_QUEST_COMPLETE);
    }

    public override void F_Close()
    {
        // A level above the one noted in TaskBeforeLastLv, such as 10 against 9, means that the
        // player has risen. The check for a finished reveal is in OnClickClose, so a direct call
        // closes at once.
        if (JxPlayer.sharedInstance.GetLv() > JxTaskController.GetInstance().TaskBeforeLastLv)
            JxUserAccountUpgradeWindow.Create();
        base.F_Close();
    }

    protected override void OnStart()
    {
        foreach (var (id, y) in Effects)
            ResourceMgr.LoadUIEffect(id)?.AttachTo(Object).LocalPosition = new(0, y, 0);
    }

    protected override void OnEnable() => JxTaskController.GetInstance().IsActiveTaskPanel = true;

    // The task that follows may have a tutorial.
    protected override void OnDisable()
    {
        JxTaskController.GetInstance().IsActiveTaskPanel = false;
        // Null stands for no particular tutorial.
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
    }

    private IEnumerator RewardAni()
    {
        isAniAccomplish = false;
        // The icons are shrunk to nothing after the grid has arranged them, so their places are
        // already set.
        var icons = m_Grid.Object.Children.ToList();
        icons.ForEach(icon => icon.LocalScale = Vector3.Zero);
        // Icons start 0.1 seconds apart but take 0.2 to shrink from double size, so neighbours
        // overlap. Three of them start at 0.2, 0.3 and 0.4, and closing is unlocked at 1.5.
        yield return Wait.Seconds(RevealSeconds);
        foreach (var icon in icons)
        {
            icon.LocalScale = new Vector3(IconStartScale);
            icon.TweenScale(Vector3.One, RevealSeconds);
            yield return Wait.Seconds(IconInterval);
        }
        yield return Wait.Seconds(RestSeconds);
        isAniAccomplish = true;
    }

    private void OnClickClose()
    {
        if (isAniAccomplish)
            F_Close();
    }
}
