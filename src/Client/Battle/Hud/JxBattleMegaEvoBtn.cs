/*
 * Runs the mega evolution button from offer to transformation. CST_BATTLE_UPDATE_CURR_ENTITY
 * brings the unit, and SetCharacterEntity keeps it only if it can evolve. A click checks the
 * limits and sends the request, and NetworkProc transforms the unit once the server accepts. Two
 * flags in Store tell the rest of the battle that an evolution is under way, so each way out has
 * to reset them.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>Offers the mega evolution of the player's creature, which the server has to grant.</summary>
public class JxBattleMegaEvoBtn : BattleListener
{
    [Bound]
    public SceneObject m_btnEff = null!;

    [Bound]
    private JxUIItemBaseSlot m_price = null!;

    private JxCharacterEntity? m_characterEntity;
    /// <summary>
    /// How many evolutions this button allows in its lifetime; m_currMegaAmount counts those
    /// granted and is never set back.
    /// </summary>
    private int m_maxMegaAmount = 1;
    private int m_currMegaAmount;

    public static SceneObject Create(SceneObject parent, Vector3 localPos)
    {
        // It wakes before it joins the bar, which is hidden, so that it hears of the first unit.
        var button = ResourceMgr.CreateUiPrefab<JxBattleMegaEvoBtn>("MegaEvoButton").Object;
        button.AttachTo(parent);
        button.LocalPosition = localPos;
        button.SetActive(false);
        return button;
    }

    public void SetCharacterEntity(JxCharacterEntity? unit)
    {
        // Units of other players leave the button as it is.
        if (unit is null || !JxBattleBottomRightBarPanel.IsOwnUnit(unit))
            return;
        // Null stands for "nothing to offer": it hides the button and also makes clicks and server
        // replies return early.
        m_characterEntity = unit.CanBeMega() ? unit : null;
        JxUtils.ActiveGameObjects([Object, m_btnEff], m_characterEntity is not null);
        ShowPrice();
    }

    /// <summary>A lent creature pays nothing, nor does anybody in a fair battle, which lends the form.</summary>
    private void ShowPrice()
    {
        // Only the first item of the cost list is shown. Null, also from an empty list, hides the
        // price slot.
        var price =
            m_characterEntity is { } unit
            && Store.GetCurrInstanceType() != JxInstanceType.E_FairBattle
            && JxCharacterDataMgr.SharedInstance.GetPbCard(unit.m_cardInfo.id) != null
                ? unit.GetMegaEvoCostInfo()?.m_battleCostItemList.FirstOrDefault()
                : null;
        m_price.Object.SetActive(price != null);
        if (price == null)
            return;
        m_price.Create(new ItemMsg { itemId = price.m_itemId, itemCount = price.m_amount });
        m_price.SetAmountLabelText($"{price.m_amount}");
    }

    public void OnClickEvent()
    {
        // Once a command is given for the turn, a click does nothing and shows no message.
        if (m_characterEntity is not { } unit || JxBattleEntityManager.IsDuelCommandGiven)
            return;
        if (unit.IsExistStiffBuffType())
            JxPopupWindow.ShowText("MEGA_EVO_TIP_12");
        else if (m_currMegaAmount >= m_maxMegaAmount)
            JxPopupWindow.ShowText("MEGA_EVO_TIP_14", m_maxMegaAmount);
        else
            DoMegaEvoReq(unit);
    }

    protected override void OnCreate()
    {
        this.OnClick(OnClickEvent);
        // A configured amount of zero or less counts as one.
        m_maxMegaAmount = Math.Max(JxUtils.ParseInt(JxLocalization.Get("MEGA_EVO_AMOUNT")), 1);
        Listen<JxCharacterEntity?>(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, SetCharacterEntity);
        Listen<bool>(JxMacro.CST_BATTLE_FINISHED, BattleFinished);
        Listen<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);
        Listen<int>(JxMacro.CST_BATTLE_TURN_END, TurnEnd);
        Listen(JxMacro.RTP_OP_TIME_OUT, RealPvpOpTimeOutProc);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Store outlives the button, so a flag left set would carry over into the next battle.
        Store.m_isMegaEvoThisTurn = false;
    }

    /// <summary>
    /// The flags are set before the request goes out, so they already hold while the reply is
    /// awaited. A refusal puts them back.
    /// </summary>
    private static void DoMegaEvoReq(JxCharacterEntity unit)
    {
        (Store.m_isMegaEvoThisTurn, Store.m_isSelfMegaEvoAnimFin) = (true, false);
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_MEGA_EVO_3001,
            new BattleUseItemForMegaCS { cardId = unit.m_cardInfo.id }
        );
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // This broadcast carries replies to other requests too, so the type is checked before the
        // message is read.
        if (msg.msgType != ProtocolId.E_MEGA_EVO_3001 || m_characterEntity is not { } unit)
            return;
        if (!msg.Accept(out BattleUseItemForMegaSC reply))
        {
            (Store.m_isMegaEvoThisTurn, Store.m_isSelfMegaEvoAnimFin) = (false, true);
            return;
        }
        // This only tells the player that the form's level is below the level in the reply. The
        // evolution goes ahead regardless.
        if (unit.GetMegaEvoInfo() is { } form && form.megaLevel < reply.nowLevel)
            JxPopupWindow.ShowText("MEGA_EVO_TIP_13", unit.GetMegaEvoName(), form.megaLevel, reply.nowLevel);
        DoMegaEvoNow(unit);
    }

    private void DoMegaEvoNow(JxCharacterEntity unit)
    {
        // Counting here, not at the click, means that a refused request does not use up the
        // allowance.
        m_currMegaAmount++;
        unit.DoMegaEvo();
        Object.SetActive(false);
    }

    private void TurnEnd(int turn) => Store.m_isMegaEvoThisTurn = false;

    private void BattleFinished(bool isLost) => Object.SetActive(false);

    /// <summary>
    /// When the time to act runs out, a query window still open is closed.
    /// </summary>
    private void RealPvpOpTimeOutProc() => JxConsumeQueryWindow.HideWindowProc();
}
