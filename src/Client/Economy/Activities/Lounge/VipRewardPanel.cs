/*
 * Lists an activity's reward tiers as rows and sends the claim for the one pressed.
 * UpdateInterface builds a row for each tier and leaves its title and note to Describe and the
 * heading to ShowHeading, which the derived panels supply. SetItemList of the base class draws the
 * rows and passes presses to OnClickGetBtn.
 */
using static Fernreach.Client.Economy.Activities.UIRewardItemMode;

namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>A panel of the lounge that lists tiers. The kinds differ in what their rows and their heading say.</summary>
public abstract class VipRewardPanel : UIActivityPanelBase
{
    protected override ProtocolId ClaimId => ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6505;

    protected abstract (string Title, string Note) Describe(ActivityIngXml_3 state, int tier, int need);

    protected abstract void ShowHeading(ActivityState state);

    protected static string ClaimsLeft(int left, int limit) =>
        Localization.Format("ACTIVITY_LEFT", Localization.Format("TASK_TARGET_01", left, limit));

    protected override void UpdateInterface(ActivityState state)
    {
        // The record holds what each tier needs, and progress holds how far the player has come; a
        // tier's state takes both.
        var (record, progress) = (new ActivityIngXml_1(m_CurrentMode, 0), new ActivityIngXml_3(state));
        SetItemList([.. m_CurrentMode.rewardDrops.Take(ActivityIngXml_1.AwardSlots).Select(Row)], OnClickGetBtn);
        ShowHeading(state);

        // The tier is the reward's position and also indexes XnlDate_17. Claimed and used-up tiers
        // look the same in the row.
        UIRewardItemMode Row(DropItems reward, int tier)
        {
            var (title, note) = Describe(progress, tier, record.XnlDate_17[tier]);
            return new()
            {
                v_Title = title,
                v_IsNeedExchange = true,
                v_ExchangeContent = note,
                v_ItemList = reward.rewardItems,
                v_ActivityMode = m_CurrentMode,
                v_State = progress.StateOf(record, tier) switch
                {
                    ClaimState.Ready => enBtnState.CanGet,
                    ClaimState.Claimed or ClaimState.UsedUp => enBtnState.HaveGet,
                    _ => enBtnState.DontGet,
                },
            };
        }
    }

    /// <summary>
    /// Rows are counted from 0 and awards from 1, so the first row requests award 1.
    /// </summary>
    private void OnClickGetBtn(UIRewardItemMode mode, int awardIndex)
    {
        if (JxUIVIPActivityPopup.IsLocked(m_CurrentMode))
            JxPopupWindow.ShowText("ACTIVITY_TITLE_745");
        else
            ActivityClaims.RequestAward(m_CurrentMode.activityId, awardIndex + 1);
    }
}
