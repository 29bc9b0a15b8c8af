namespace Fernreach.Client.Creatures.Hatching;

/// <summary>The page of hatching with others. It receives the player's finished entries, one at a time.</summary>
[ResearchTab(60, "NEST_TAB", "JxPetHatchPanel", News = Dot.Nests)]
public sealed class JxPetHatchPanel : JxUIResearchBase
{
    [Bound]
    private JxPetHatchLeftContent m_LeftContent = null!;

    private List<PetHatchInfo> m_Infos = [];
    private List<PetHatchInfo> m_FinshHatch = [];

    /// <summary>A hatchling has been asked for, or is on show.</summary>
    private bool isShowPet;

    /// <summary>The hatchling has found no room in the storage, so its egg stays in the nest.</summary>
    private bool _isKeptOut;

    public static void Receive(PetHatchInfo entry) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_GET_1475, new ReceiveHatchCardCS { hatchId = entry.m_Id });

    public static void AskForOwnEntries() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_GET_HATCHINFO_1483, new GetMyHatchInfoCS());

    protected override void OnEnable()
    {
        isShowPet = _isKeptOut = false;
        this.WhileEnabled.AddReplies(NetworkProc);
        AskForOwnEntries();
        Messenger.Broadcast(JxMacro.CASE_SHOW_HATCH, true);
    }

    protected override void OnDisable() => Messenger.Broadcast(JxMacro.CASE_SHOW_HATCH, false);

    private void CheckIsHatchFinsh()
    {
        if (isShowPet || m_FinshHatch is not [var first, ..])
            return;
        isShowPet = true;
        Receive(first);
    }

    private void OnConfrimBack()
    {
        isShowPet = false;
        CheckIsHatchFinsh();
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PET_HATCH_GET_HATCHINFO_1483 when msg.Accept(out GetMyHatchInfoSC own):
                m_Infos = own.myHatchCards.ConvertAll(PetHatchInfo.Of);
                m_FinshHatch = m_Infos.FindAll(entry => entry.m_HatachState == HatchState.HatchFinsh);
                if (msg.IsAnswer)
                    CheckIsHatchFinsh();
                ShowRooms();
                break;
            case ProtocolId.E_PET_HATCH_REDDOT_1481 when msg.Accept(out HatchRedPointSC news) && news.isSuccess:
                if (msg.Cause == ProtocolId.E_PET_HATCH_IMMEDIATE_1478)
                    AskForOwnEntries();
                else
                    Attention.Run(WhatHidesPage, () => this.OrNull()?.WelcomeHatchlings());
                break;
            case ProtocolId.E_PET_HATCH_GET_1475:
                isShowPet = msg.Accept(out ReceiveHatchCardSC received) && received.card != null;
                _isKeptOut = !isShowPet;
                if (isShowPet)
                    Present(received.card!);
                else
                    ShowRooms();
                break;
        }
    }

    private void ShowRooms() => m_LeftContent.SetData(_isKeptOut ? m_Infos : [.. m_Infos.Except(m_FinshHatch)]);

    /// <summary>An egg has got ready by itself: it does not hatch over whatever the player chooses or reads on the page.</summary>
    private void WelcomeHatchlings()
    {
        if (IsActiveAndEnabled)
            AskForOwnEntries();
    }

    /// <summary>Only their own eggs may lie over the page when they see one hatch.</summary>
    public static string? WhatHidesPage() =>
        Attention.WhatAsksPlayer()
        ?? Scene.FindAll<WindowPopupBase>().Find(popup => popup is not JxPetApplicationMatchPanel)?.Object.Name;

    private void Present(Card hatchling)
    {
        if (Scene.Find<JxPetHatchSuccessPanel>() is { } open)
            open.F_GetData().card.Add(hatchling);
        else
            WindowPopupBase.F_Create<JxPetHatchSuccessPanel>(
                new WP_PetHatchSuccessData { card = [hatchling], OnClickBack = OnConfrimBack }
            );
    }
}
