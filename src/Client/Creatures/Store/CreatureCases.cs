namespace Fernreach.Client.Creatures.Store;

/// <summary>The messages about the player's creatures, heard whichever window is open.</summary>
internal static class CreatureCases
{
    [CasesOf<JxAppManager>]
    private static void CharacterDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept(out GetCardsSC owned):
                TellNewMoves(owned.cards);
                JxCharacterDataMgr.SharedInstance.SetPbCharacterList(owned.cards);
                break;
            // A move can be taught from several windows.
            case ProtocolId.E_STUDY_SKILL_1423 when msg.Accept():
                JxPopupWindow.ShowText("REPLACE_SUCC");
                break;
            case ProtocolId.E_CHARACTER_RENAME_1424 when msg.Accept(out CardChangeNameSC renamed):
                JxCharacterDataMgr
                    .SharedInstance.GetPbCharacterList()
                    .Find(card => card.id == renamed.cardId)
                    ?.name = renamed.name ?? "";
                break;
            case ProtocolId.E_CHARACTER_DATA_1400 when msg.Accept(out CardDataSC used):
                JxCharacterRecoverData.GetInstance().SetUseReciverTimes(used);
                break;
        }
    }

    /// <summary>
    /// An update leaves the mark of a new move as it is, but a creature may have risen with its keeper and not in a battle, or have a new form.
    /// </summary>
    private static void TellNewMoves(List<Card> cards)
    {
        foreach (var card in cards)
            if (
                JxCharacterDataMgr.SharedInstance.GetPbCard(card.id) is { } held
                && (held.level < card.level || held.cardId != card.cardId)
            )
                held.skillRedPoint |= card.skillRedPoint;
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PET_RECOVER_1422 when msg.Accept():
                city.OnHealed();
                break;
        }
    }
}
