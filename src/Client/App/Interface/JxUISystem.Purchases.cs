namespace Fernreach.Client.App.Interface;

/// <summary>What is to happen once the player has agreed to pay.</summary>
public delegate void BuyGetMoneyBack();

// What the player is offered when gold or crystals run short.
public partial class JxUISystem
{
    private const int GuildRecharge = 4;
    private const int WheelRecharge = 5;

    public BuyGetMoneyBack? m_BuyGetMoneyBack;
    public int m_GetBuyDiamondNum;

    private static bool IsRechargeHidden =>
        JxAppManager.IsApCheck() && !JxPlatformDataMgr.SharedInstance.IsShowRechargeInReview();

    /// <summary>Whether the player has the gold; if not, gold is offered.</summary>
    public bool OpenRechargeGold(int NeedGold)
    {
        if (JxPlayer.sharedInstance.GetGold() >= NeedGold)
            return true;
        JxBuyGoldWindow._Create();
        return false;
    }

    /// <summary>Whether the player has the crystals; if not, the way to the shop is offered.</summary>
    public bool OpenRechargeDiamond(int NeedDiamond)
    {
        if (JxPlayer.sharedInstance.GetCrystal() >= NeedDiamond)
            return true;
        if (IsRechargeHidden)
            JxPopupWindow.ShowText("MAT_NOT_ENOUGH");
        else
            JxQueryWindow.Ask("DO_VISIT_SHOP", Localization.Get("ACTIVITY_TITLE_23"), GoToShopDiamond);
        return false;
    }

    public void GoToShopDiamond()
    {
        if (IsRechargeHidden)
            JxPopupWindow.ShowText("FUNC_NOT_OPEN");
        else
            GoToShop(ref m_isTopDiamond);
    }

    /// <summary>Asks whether to spend crystals, then runs <see cref="m_BuyGetMoneyBack"/> if the player has them.</summary>
    public void GetBuyDiamond(int Money, string str)
    {
        m_GetBuyDiamondNum = Money;
        JxQueryWindow.Ask("DO_PAY", str, GetBuyDiamondYes);
    }

    /// <summary>Asks for a number of crystals that may change before the player answers.</summary>
    /// <inheritdoc cref="QueryDialog{TSelf}.AskToPay"/>
    public void AskForCrystals(string deedKey, Func<int?> price, string questionKey, Callback pay) =>
        JxQueryWindow.AskToPay(
            deedKey,
            price,
            crystals => Localization.Format(questionKey, crystals),
            crystals =>
            {
                if (OpenRechargeDiamond(crystals))
                    pay();
            }
        );

    public void GetBuyDiamondYes()
    {
        var followUp = m_BuyGetMoneyBack;
        m_BuyGetMoneyBack = null;
        if (OpenRechargeDiamond(m_GetBuyDiamondNum))
            followUp?.Invoke();
    }

    /// <summary>Asks for the state of the feature for which the player has just recharged.</summary>
    public void SetResp(int id, int Data_1 = 0, int Data_2 = 0)
    {
        if (id == WheelRecharge)
            HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7120);
        else if (id == GuildRecharge)
            HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_GUILD_MSG_9007);
    }

    /// <summary>False when the shop is open already, or is locked, which the player is told.</summary>
    public bool MayOpenShop()
    {
        if (openingUI.Contains(ShopName))
            return false;
        bool isLocked = JxFunctionOpen.GetInstance().m_isOpenShop != 0;
        if (isLocked)
            JxPopupWindow.ShowText("FUNCTION_NOTOPEN");
        return !isLocked;
    }

    /// <summary>Opens the shop with an offer of one of the passes in front.</summary>
    public void GoToShopPass(MonthCardType pass)
    {
        m_isTopMonthCards = true;
        ShowUI(ShopName);
        if (openingUI.Contains(ShopName))
            JxMonthCardWindow.Create(pass);
    }

    /// <summary>Opens the shop on the page whose flag is given.</summary>
    public void GoToShop(ref bool pageOnTop)
    {
        if (!MayOpenShop())
            return;
        pageOnTop = true;
        ShowUI(ShopName);
    }
}
