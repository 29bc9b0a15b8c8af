/*
 * Keeps the list of chosen creatures and sends the requests that act on it. Slots report their
 * presses to SelectPetShow, and the tick chooses all free slots at once. Both end in AskForCosts,
 * which requests new prices and redraws the orb panel without waiting for the answer. The answers
 * arrive in NetworkProc, which hands the prices to InitCost.
 */
namespace Fernreach.Client.Creatures.Catching;

// The selection, and what the buttons do with it.
public partial class JxInscenseWin
{
    private bool HasFreeSlot => m_row.m_curPetList.Exists(slot => slot.IsFree);
    private List<int> SelectedIds => m_selectPetList.ConvertAll(slot => slot.MEnemy.id);

    public void SelectPetShow(JxInsPetItem slot)
    {
        // Remove reports whether the slot was in the list, so a chosen slot is taken out here and
        // only an unchosen one is added below.
        bool wasSelected = m_selectPetList.Remove(slot);
        if (!wasSelected)
            m_selectPetList.Add(slot);
        slot.ShowCheck(!wasSelected);
        AskForCosts();
    }

    /// <summary>
    /// Takes the marks off before emptying the list, since the list is what leads to the marked
    /// slots. It asks for no new prices; OnClickAllSelect does that itself afterwards.
    /// </summary>
    public void ClearSelectedPetList()
    {
        m_selectPetList.ForEach(slot => slot.ShowCheck(false));
        m_selectPetList.Clear();
        m_allSelectTick.SetActive(false);
        SetCostBallInfoPanel(GetEnemyFormCache(m_selectPetList));
    }

    protected virtual void CloseWin()
    {
        // Closing needs a yes only while a free creature would be left behind.
        if (HasFreeSlot)
            JxQueryWindow.Ask("DO_PUT_OUT", Localization.Get("INSCENSE_CLOSE_TIP"), CloseTrue);
        else
            CloseTrue();
    }

    protected void OnClickAllSelect()
    {
        // Read before ClearSelectedPetList, which switches the tick off; read afterwards, it would
        // come out true on each press and the tick could not be undone.
        bool selects = !m_allSelectTick.IsActive;
        ClearSelectedPetList();
        m_allSelectTick.SetActive(selects);
        if (selects)
            m_selectPetList.AddRange(m_row.m_curPetList.Where(slot => slot.IsFree));
        m_selectPetList.ForEach(slot => slot.ShowCheck(true));
        AskForCosts();
    }

    protected void OneKillBtnClick()
    {
        var request = new IncenseKillAllCS();
        request.enemyPids.AddRange(SelectedIds);
        if (HasSelection("INSCENSE_NOPET_KILL", "NG_IncenseNew13"))
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INSCENSE_ONEKILL_1463, request);
    }

    protected void OneCatchBtnClick()
    {
        var request = new IncenseCatchAllCS();
        request.enemyPids.AddRange(SelectedIds);
        if (HasSelection("INSCENSE_NOPET_CATCH", "NG_IncenseNew14"))
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INSCENSE_ONECATCH_1464, request);
    }

    protected void OneMeetBtnClick()
    {
        m_allSelectTick.SetActive(false);
        if (m_curInfo is not { } info)
            return;
        if (!info.pets.Exists(pet => pet.distance < NearestBand))
        {
            JxPopupWindow.ShowText("INSCENSE_NO_PET_MEET");
            return;
        }
        // A single ticket pays if the bag holds one; otherwise the price is the crystals named in
        // the latest info.
        var (itemId, count) = !JxItemDataMgr.SharedInstance.IsBackpackItemExist(FindTicket)
            ? ((int)ItemId.E_CRYSTAL, info.findCostCrystal)
            : (FindTicket, 1);
        JxWastageWindow.AskToBurn([new() { itemId = itemId, itemCount = count }], ClickTrue);
    }

    protected void OnClickEnterBattle()
    {
        // The order of choosing decides: if B was chosen before A and both are free, B is fought.
        if (m_selectPetList.Find(slot => slot.IsFree) is { } first)
            first.BeInBattle();
        else
            JxPopupWindow.ShowText(m_row.m_curPetList.Count == 0 ? "INSCENSE_NOPET_BATTLE" : "INSCENSE_ALL_PET_KILLED");
    }

    private static void ClickTrue() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INSCENSE_USEITEM_1462, 0);

    private static void CloseTrue()
    {
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_INSCENSE_WIN);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INSCENSE_CLOSE_1466, 0);
    }

    /// <summary>
    /// Also tells the player why nothing happens: noneSelectedKey while a free creature could still
    /// be chosen, noneFreeKey when there is none.
    /// </summary>
    private bool HasSelection(string noneFreeKey, string noneSelectedKey)
    {
        if (m_selectPetList.Count == 0)
            JxPopupWindow.ShowText(HasFreeSlot ? noneSelectedKey : noneFreeKey);
        return m_selectPetList.Count > 0;
    }

    /// <summary>
    /// Runs for an emptied selection too, so that taking out the last creature also renews the
    /// prices and the orb panel.
    /// </summary>
    private void AskForCosts()
    {
        var request = new IncenseGetOneClickCostCS();
        request.enemyPids.AddRange(SelectedIds);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INSCENSE_COST_14611, request);
        SetCostBallInfoPanel(GetEnemyFormCache(m_selectPetList));
    }

    private static List<Enemy> GetEnemyFormCache(List<JxInsPetItem> slots) => slots.ConvertAll(slot => slot.MEnemy);

    private void SetCostBallInfoPanel(List<Enemy> enemies) => m_CostBallInfoPanel.F_SetMode(enemies, m_AdventurerShop);
}
