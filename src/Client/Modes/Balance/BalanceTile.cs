/*
 * Keeps the draft cup's tile up to date with its opening time and remaining entries, and decides
 * where entering leads: to the cup's window without an entry, otherwise to the steward.
 */
namespace Fernreach.Client.Modes.Balance;

public sealed class BalanceTile() : PvpTile(GameSystem.DraftCup)
{
    /// <summary>Offers an entry, or leads whoever holds one to the steward.</summary>
    public static void EnterOrSeekSteward()
    {
        if (JxJdlsWindow.Stage == DraftStage.NoEntry)
            JxJdlsWindow.CreatWindow();
        else
        {
            // The window is not opened for a player who holds an entry; a notice is shown and the
            // character is sent to the NPC.
            JxPopupWindow.ShowText("DRAFT_WAITS");
            JxMainPlayerController.SharedInstance?.SeekNpc(JxNpcControllerBase.CST_BALANCE_PVP_NPC_ID, true);
        }
    }

    public override void Refresh(JxEnterWinInfo tile)
    {
        tile.m_jdlsOpenTimeTip.Text = $"{Localization.Get("ACTIVITY_TITLE_905")} {JxJdlsWindow.Rules.m_timeInDay}";
        // The padlock stands in the same place.
        tile.m_jdlsOpenTimeTip.Object.Parent!.SetActive(tile.m_UnLock.IsActive);
        tile.m_TotallLabel.Text = Localization.Format("ACTIVITY_TITLE_906", JxJdlsWindow.EntriesLeft);
    }

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        // The record's arrival matters to the tile only while its m_UnLock object is active.
        if (msg.msgType == ProtocolId.E_JDLS_PVP_251124 && tile.m_UnLock.IsActive)
            JxAllPlayPanel.UpdatePvPJdlsData();
    }
}
