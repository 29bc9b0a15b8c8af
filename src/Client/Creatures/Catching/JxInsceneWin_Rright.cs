/*
 * Uses the lure window's row and cost panel to catch a whole grass patch at once. F_Init supplies
 * the grass id on which both the drawing and the request depend. When the shop's goods arrive, the
 * base class calls F_UpdateInterface, which here lists the patch. An accepted catch marks the
 * listed creatures as caught and draws the patch anew after a pause.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>The lure's panel, turned to catching all the creatures of a patch.</summary>
public sealed class JxInsceneWin_Rright : JxInscenseWin
{
    private const float CaughtSeconds = 1.5f;

    [Bound]
    private Sprite m_CostIcon = null!;

    [Bound]
    private Label m_CostLabel = null!;

    [Bound]
    private SceneObject m_CostObj = null!,
        m_ConfirmBtnTrans = null!;

    private Action? m_OnclickClose;
    private int m_GrassId;
    /// <summary>
    /// The creatures as last listed; the caught marks are made from this list and not from a fresh
    /// look at the patch.
    /// </summary>
    private List<Enemy> m_Mode = [];

    private bool m_IsHaveEnought => m_CostBallInfoPanel.HasEnough;

    public void F_Init(Action onClickClose, int grassId) => (m_OnclickClose, m_GrassId) = (onClickClose, grassId);

    public void SetPetShowPanel(int grassId)
    {
        m_Mode = GroupCatch.InPatch(grassId);
        m_row.CreateItem(m_Mode, canClick: false);
        m_CostBallInfoPanel.F_SetMode(GroupCatch.NeedingOrbsInPatch(m_Mode), m_AdventurerShop);
        SetConfirmBtn(GroupCatch.GetCost(m_Mode));
    }

    public void SetConfirmBtn(int cost)
    {
        m_ConfirmBtnTrans.SetActive(true);
        // A cost of 0 hides only the price, while the button stays.
        m_CostObj.SetActive(cost > 0);
        (m_CostIcon.SpriteName, m_CostLabel.Text) = ("coin", $"{cost}");
    }

    /// <summary>There is no incense to ask about.</summary>
    protected override void OnStart() =>
        m_NullTipObj.IsActive = m_HaveTipObj.IsActive = m_NullMeetPetTip.IsActive = false;

    protected override void CloseWin() => m_OnclickClose?.Invoke();

    protected override void F_UpdateInterface() => SetPetShowPanel(m_GrassId);

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        if (msg.msgType != ProtocolId.E_CATCHGRASSCARD_2020 || !msg.Accept())
            return;
        // The button stays hidden until the redraw reaches SetConfirmBtn, so the patch is not
        // confirmed again during the pause.
        m_ConfirmBtnTrans.SetActive(false);
        m_row.UpdateItem(GroupCatch.AsCaught(m_Mode));
        CallLater(F_UpdateInterface, CaughtSeconds);
    }

    private void OnClickConfirm()
    {
        if (m_IsHaveEnought)
            HttpMgr.HttpCmdRequest(ProtocolId.E_CATCHGRASSCARD_2020, new CatchGrassCardCS { grassId = m_GrassId });
        else
            JxPopupWindow.ShowText("BRIGHT_TIPS_1");
    }
}
