namespace Fernreach.Client.Items.Forging;

/// <summary>The messages about formulas, heard whichever window is open.</summary>
internal static class ForgingCases
{
    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MATERIALCOMPOUND_DEBLOCKING_260002 when msg.Accept(out FormulaUnlockCS formulas):
                // Whoever has just forged the material is told at once.
                if (msg.Cause == null)
                    Attention.WhenFree(Tell);
                else
                    Attention.AfterBattle(Tell);
                break;

                void Tell() =>
                    WindowPopupBase.F_Create<JxFormulaDeblockingPanel>(
                        new WP_FormulaDeblockingData { itemIds = formulas.id }
                    );
        }
    }
}
