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
                // Whoever has just forged the material is told at once, at the place where it is used.
                if (msg.Cause == ProtocolId.E_FORGING_EQUIPMENT_1141)
                    Attention.AfterBattle(Tell);
                else
                    Attention.WhenFree(Tell);
                break;

                void Tell() =>
                    WindowPopupBase.F_Create<JxFormulaDeblockingPanel>(
                        new WP_FormulaDeblockingData { itemIds = formulas.id }
                    );
        }
    }
}
