namespace Fernreach.Client.Creatures.Hatching;

/// <summary>The messages about hatching, heard whichever window is open.</summary>
internal static class HatchingCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PET_HATCH_SHOW_1484
                when msg.Accept(out OpenHatchShowSC shown) && shown.hatch is { } hatch:
                JxPetHatchRightContent.ShowCheckPet(
                    new PetHatchInfo
                    {
                        m_Id = hatch.hatchId,
                        m_HatachState = hatch.state,
                        m_Time = hatch.time,
                        matchPet = hatch.fAttr,
                        applicationPet = hatch.mAttr,
                    }
                );
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PET_HATCH_REDDOT_1481 when msg.Accept(out HatchRedPointSC hatch):
                city.OnHatchNews(hatch);
                break;
        }
    }
}
