/*
 * Routes server messages about bonds and groups into the stores that other code reads, through one
 * switch attached to JxAppManager and one to JxUISystem. A message is used only if the guard of
 * its case holds.
 */
namespace Fernreach.Client.Creatures.Bonds;

/// <summary>The messages about groups of creatures, heard whichever window is open.</summary>
internal static class BondCases
{
    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_FETTER_UPDATE_CHARACTER_LIST_251108 when msg.Accept(out GetCardsSC changed):
                JxCharacterDataMgr.SharedInstance.UpdateCardByFetter(changed.cards);
                break;
        }
    }

    [CasesOf<JxUISystem>]
    private static void OnSystem(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_FETTERS_MSG_1741 when msg.Accept(out GroupsInfoSC fetters):
                Hub.StoreGroups(fetters.groups);
                break;
            // JxFetterWin draws the same reply; this case only lets BondNews compare the list with
            // the one before.
            case ProtocolId.E_FETTER_SYSTEM_INFO_251104 when msg.Ok:
                BondNews.Hear(msg.Read<PetBookFettersInfoSC>());
                break;
        }
    }
}
