/*
 * Joins the list of species on the left with the page of the chosen one on the right, and marks in
 * both which species the player has found. OnCreate builds the two frames and OnEnable asks the
 * server; the replies come to OnNetMeg, which stores the found ids in m_PetFind and their count in
 * _found, and ShowFound carries both to the screen. The list is first filled by the reply with the
 * found ids, at the species in _firstId. m_PetFind is static and is read directly by the list
 * entries and the page.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The handbook: every species, which of them the player has found, and where the others are.</summary>
public sealed class JxRbHandBookPanel : JxUIResearchBase
{
    /// <summary>The species that the player has found.</summary>
    public static List<int> m_PetFind = [];

    [Bound]
    private SceneObject m_collectAwardBtn = null!;

    [Bound]
    private SpeciesSources m_sources = null!;

    private JxUIRBListFrame m_RBListFrame = null!;
    private JxUICharacterFrame m_CharacterFrame = null!;
    /// <summary>
    /// The species whose page was opened last; 0 until one has been opened.
    /// </summary>
    private int m_LastId;
    private int _found;

    /// <summary>The species whose page is open first; 0 for the first of the list.</summary>
    private int _firstId;

    /// <summary>Opens the handbook at the page of a creature's species, of whatever colour it is.</summary>
    public static void OpenAt(Card card) =>
        JxUIWindowMgr
            .CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK)
            ?.Require<JxRbHandBookPanel>()._firstId = JxCharacterDataMgr.SpeciesOf(card)?.m_cid ?? 0;

    [Unused]
    public void F_Open(int showCardId)
    {
        F_Open();
        HttpMgr.HttpCmdRequest(ProtocolId.E_PLAYERINFO_251009, 0);
        F_Refresh(showCardId);
    }

    public void F_Refresh(int showCardId)
    {
        // An id of 0 keeps the page that was opened last.
        m_RBListFrame.F_SetRBInfo(
            JxCharacterDataMgr.SharedInstance.GetLocalCharacterList(),
            JxUIRBListFrame.RBSortType.ID,
            showCardId == 0 ? m_LastId : showCardId
        );
        // The count and the list may arrive in either order.
        m_RBListFrame.F_SetCollection(_found);
    }

    protected override void OnCreate()
    {
        m_RBListFrame = new(Object.Child("Left"), OnClickRB);
        m_CharacterFrame = new(Object.Child("Right/CharacterFrame")) { v_OnClickGetFragment = OnClickGetFrom };
        // The field is static and outlives the window, so what an earlier window left is dropped
        // until the reply comes.
        m_PetFind = [];
        m_collectAwardBtn.SetActive(!JxAppManager.m_staCurrEnterDeluxeVer);
    }

    protected override void OnEnable()
    {
        // The handler is attached before the requests go out, so that their replies find it.
        this.WhileEnabled.AddReplies(OnNetMeg);
        AskWhatIsFound();
        this.DrawFromStores(ShowFound);
        m_CharacterFrame.F_OnEnable();
    }

    private static void AskWhatIsFound()
    {
        HttpMgr.HttpCmdRequest(ProtocolId.E_ELF_CENTER_1660, new GetPetIllustrationsCS());
        HttpMgr.HttpCmdRequest(ProtocolId.E_PLAYERINFO_251009, 0);
    }

    private static void OnClickCollectBtn() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_HANDBOOKCOLLECT);

    private static void ShowGrid() =>
        JxUIWindowMgr.CreateWindow(
            JxWindowID.E_WINDOW_HANDBOOKCOLLECT,
            ResourceMgr.CreateUiPrefab("CharacterHandbookGrid")
        );

    private static void ClosePanel()
    {
        Messenger.Broadcast(JxMacro.CLOSE_CHARACTER_WINDOW_UPDATE_CITY_FORMATION);
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_RBHANDBOOK);
    }

    private void OnClickRB(int id)
    {
        // The list reports a species after each refill, even one that is already open; the check
        // spares loading its model again.
        if (id != m_LastId)
            m_CharacterFrame.F_SetRB(m_LastId = id);
    }

    private void ShowFound()
    {
        m_RBListFrame.UpdateAll();
        m_RBListFrame.F_SetCollection(_found);
        m_CharacterFrame.ShowFound();
    }

    private void OnClickGetFrom() => m_sources.Show(m_CharacterFrame.F_GetCurrentCard());

    private void OnNetMeg(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_ELF_CENTER_1660 when msg.Accept(out GetPetIllustrationsSC found):
                m_PetFind = found.petIds.ConvertAll(id => JxUtils.ParseInt(id));
                // Filled here only while the list is empty: later replies change just the marks,
                // through ShowFound, and leave the sorting, search and scroll position alone.
                if (!m_RBListFrame.F_IsHaveSetRBInfo())
                    F_Refresh(_firstId);
                break;
            case ProtocolId.E_PLAYERINFO_251009 when msg.Accept(out PersonalInfoSC record):
                _found = record.petBookCount;
                break;
            // An egg, or whatever else a link leads to, may have brought a new species.
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Ok:
                AskWhatIsFound();
                break;
            case ProtocolId.E_CHARACTER_SYNTHESIS_251007:
                msg.Accept();
                break;
        }
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => m_PetFind = [];
}
