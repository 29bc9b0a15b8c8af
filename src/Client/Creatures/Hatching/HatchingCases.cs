namespace Fernreach.Client.Creatures.Hatching;

/// <summary>The messages about hatching, heard whichever window is open.</summary>
internal static class HatchingCases
{
    /// <summary>The server tells only of changes, and windows come and go between them.</summary>
    public static HatchRedPointSC News { get; private set; } = new();

    /// <summary>The applications to the player's nests of which they have been told.</summary>
    private static HashSet<long> s_known = [];

    [ForgetsPlayer]
    private static void ForgetPlayer() => s_known = [];

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PET_HATCH_SHOW_1484
                when msg.Accept(out OpenHatchShowSC shown) && shown.hatch is { } hatch:
                JxPetHatchRightContent.ShowCheckPet(PetHatchInfo.Of(hatch));
                break;
            case ProtocolId.E_PET_HATCH_REDDOT_1481 when msg.Accept(out HatchRedPointSC news):
                News = news;
                break;
            // The popup that sent it has closed, and one that was opened from the chat has no page under it.
            case ProtocolId.E_PET_HATCH_CREATE_1471:
                msg.Accept();
                break;
            case ProtocolId.E_PET_HATCH_APPLICATION_1472 when msg.Ok:
                JxPopupWindow.ShowText("NEST_APPLIED");
                break;
            // A refusal, or the news that a wait has come to nothing.
            case ProtocolId.E_PET_HATCH_APPLICATION_1472:
                Attention.InPassing(() => msg.Accept());
                break;
            case ProtocolId.E_PET_HATCH_APPLICATION_LIST_1473 when msg.Ok:
                var applications = msg.Read<GetHatchApplyListSC>().applyList;
                if (applications.Find(application => !s_known.Contains(application.applyId)) is { attr: { } fresh })
                    Tidings.Tell("NEST_APPLICANT", fresh.playerName);
                s_known = [.. applications.Select(application => application.applyId)];
                break;
            // It has a nest only for the applicant; the host gets a bare answer.
            case ProtocolId.E_PET_HATCH_ACCEPT_APPLICATION_1474
                when msg.Ok && msg.Read<HatchCard>() is { fAttr.playerName: { } host }:
                Tidings.Tell("NEST_ACCEPTED", host);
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
