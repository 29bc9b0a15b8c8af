/*
 * Handles the incubator's buttons and sends the actions on the selected egg. Each action goes
 * through Send, which leaves its kind in m_eggTypeHandle for the other half of the class to read
 * when the next list arrives. The name and sex panels open from here.
 */
namespace Fernreach.Client.Creatures.Breeding;

public sealed partial class JxHatchComputerPanel
{
    [Bound]
    private JxHatchChooseSexPanel m_sexPanel = null!;

    [Bound]
    private JxHatchModifyNamePanel m_modifyPanel = null!;

    /// <summary>Acts on the selected egg. The list that follows is read as the outcome.</summary>
    public void Send(EggActionType kind, IncubatorActionCS action)
    {
        if (m_currEggInfo == null)
            return;
        (m_eggTypeHandle, action.eggId) = (kind, m_currEggInfo.egg.id);
        // The kind is stored before the request goes out, since EggHandleType needs it to
        // interpret the reply.
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_HATCH_EGG_HANDLE_252092, action);
    }

    private static void AddPackBtnListen() => JxFunctionUpperLimitWindow.Create(UpperLimitType.Hatch);

    private void SelectSexBtnListen() => m_sexPanel.Show();

    private void ModifyBtnListen() => m_modifyPanel.Show();

    private void QuickHatchBtnListen()
    {
        // Hurrying needs a selected egg with a countdown that is still running.
        if (m_isTimeOut || GetRemainItem(m_currEggInfo) is not { } countdown)
        {
            JxPopupWindow.ShowText("CLICK_EGG");
            return;
        }
        var egg = m_currEggInfo;
        int perMinute = JxPersonalityDataMgr
            .SharedInstance.GetLocalTypeValueInfo(TypedConstant.QuickHatchGoldPerMinute)
            ?.Number
            ?? 0;
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("QUICK_HATCH"),
            Localization.Get("COST_QUICK_HATCH"),
            Localization.Get("INCUBATOR_HURRY"),
            null,
            QuickHatch,
            null,
            isOneBtn: false,
            isCost: true,
            Price(),
            JxQueryWindow.CostType.E_GOLD,
            ""
        );
        // The price is worked out anew on each call: at 2 gold per minute, 15 minutes left cost
        // 30. The result is null once another egg is selected or the time is up.
        JxQueryWindow.KeepPriceTrue(() => m_currEggInfo == egg && !countdown.IsTimeOut() ? Price() : null);

        int Price() => perMinute * countdown.GetRemainMin();
    }

    private void QuickHatch() => Send(EggActionType.GET_HATCH, new() { type = ActionType.GET_HATCH });

    private void OpenEggBtnListen()
    {
        // With no egg selected the call goes on to Send, which returns without a request.
        if (m_currEggInfo != null && !m_isTimeOut)
            JxPopupWindow.ShowText("NONE_TIME_OUT");
        else
            Send(EggActionType.OPEN_EGG, new() { type = ActionType.OPEN_EGG });
    }

    private void ComputerBtnListen() => CloseBtnListen();

    private void CloseBtnListen()
    {
        // Stored before the broadcast, so that listeners find the new value, and while the
        // countdowns it is computed from still exist.
        JxHatchRedPointMgr.GetInstance().IsShowRedPoint = IsHaveFinishHatchEgg();
        Messenger.Broadcast(JxMacro.E_HATCH_COMPUTER_RED_POINT);
        JxCharacterWindow.CreateForComputer();
        CloseThisWindow();
    }
}
