/*
 * Shows what refreshing a grass patch costs and sends the request once the player confirms.
 * SetData stores the patch and has UpdateInterface draw it, which also sets m_Condition and
 * m_IsHaveGoodBest. OnClickConfirm relies on those two values instead of checking again, and puts
 * a second question first if a rare creature would be lost.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>Asks before the creatures of a grass patch are driven out. A refusal is shown by <see cref="CatchingCases"/>.</summary>
public sealed class JxInsceneWin_Refresh : ListeningPopup
{
    /// <summary>The preference that says not to ask again. It lasts until the next login.</summary>
    public const string BRIGHT_KEY = "JxInsceneWin_Refresh";

    [Bound]
    private SceneObject m_Grid = null!;

    [Bound]
    private Toggle m_dontRemind = null!;

    [Bound]
    private Label m_itemName = null!;

    [Bound]
    private Label m_question = null!;

    private int m_GrassId;

    /// <summary>The player has the item that it costs.</summary>
    private bool m_Condition;
    private bool m_IsHaveGoodBest;

    private bool m_IsSelect => m_dontRemind.Value;

    /// <summary>
    /// The comparison is strict, so a patch whose best creature is exactly EPIC gives false.
    /// </summary>
    public static bool IsHaveCardBest(int grassId) =>
        GroupCatch.InPatch(grassId).Exists(enemy => GroupCatch.RarityOf(enemy) > (int)PetRare.EPIC);

    public override void SetData(WindowPopupModeBase data)
    {
        m_GrassId = ((WP_BrightRefreshData)data).v_GrassId;
        this.DrawFromStores(UpdateInterface);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_BUY_TIRED_INFO_9104)
            msg.Accept();
    }

    private void UpdateInterface()
    {
        m_Grid.DestroyChildren();
        if (JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.GrassRefreshCost) is not { } cost)
        {
            Log.Error("There is no price for refreshing a patch.");
            return;
        }
        var owned = JxItemDataMgr.SharedInstance.StackOrEmpty(cost.Id);
        // Having exactly the price is enough. With a price of 3 and 5 owned the label reads 3/5 in
        // green; with 2 owned it reads 3/2 in red.
        m_Condition = owned.itemCount >= cost.Number;
        m_IsHaveGoodBest = IsHaveCardBest(m_GrassId);
        m_question.Key = GroupCatch.InPatch(m_GrassId).Count > 0 ? "PATCH_CLEAR_QUESTION" : "PATCH_CALL_QUESTION";
        m_itemName.Text = Localization.Format("PATCH_CLEAR_ITEM", JxItemDataMgr.SharedInstance.GetItemName(cost.Id));
        JxUIItemBaseSlot
            .F_Create(owned, null, m_Grid, Vector3.One, true)
            .SetAmountLabelText($"{(m_Condition ? "[00FF00]" : "[FF0000]")}{cost.Number}/{owned.itemCount}[-]");
    }

    private void OnClickConfirm()
    {
        if (!m_Condition)
        {
            JxPopupWindow.ShowText("BRIGHT_TIPS_2");
            return;
        }
        // The tick and the request are taken now because Send may run later, from the second
        // question, when F_Close has already been called on this popup.
        bool dontRemind = m_IsSelect;
        var request = new RefreshGrassCardCS { grassId = m_GrassId };
        if (m_IsHaveGoodBest)
            JxQueryWindow.Ask("DO_DRIVE_AWAY", Localization.Get("BRIGHT_TIPS_4"), Send);
        else
            Send();
        F_Close();

        void Send()
        {
            // Written only when the request goes out, so turning down the second question does not
            // switch the reminder off.
            if (dontRemind)
                Preferences.SetString(BRIGHT_KEY, "test");
            HttpMgr.HttpCmdRequest(ProtocolId.E_REFRESHGRASSCARD_2019, request);
        }
    }
}
