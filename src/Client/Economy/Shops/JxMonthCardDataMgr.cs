/*
 * Serves as the shared point of contact for month card state. JxMonthCardWindow.OfferFor asks it
 * which card to offer for a perk, and uses that answer for both the window and the tip.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The month cards and what they unlock.</summary>
public partial class JxMonthCardDataMgr : JxSingleton<JxMonthCardDataMgr>
{
    public void LoadData() => Pending.Feature();

    public void ClearData() => Pending.Feature();

    public void SetGiftBtnShow(List<int> receivedGiftIds) => Pending.Feature();

    public void SetFunctionOpenList(List<int> functionIds) => Pending.Feature();

    public bool MonthCardFunctionIsOpen(Tables.Economy.MonthCardFunction function) => Pending.Feature(false);

    public MonthCardType GetMonthCardType(Tables.Economy.MonthCardFunction function) =>
        Pending.Feature(MonthCardType.PassImpeded);
}
