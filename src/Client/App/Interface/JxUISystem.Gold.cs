namespace Fernreach.Client.App.Interface;

// Gold, whose lack sends nobody to the shop unless they ask.
[Unused]
public partial class JxUISystem
{
    /// <summary>Whether the player has the gold; if not, a message says so.</summary>
    public bool OpenRechargeGoldNew(int NeedGold)
    {
        if (JxPlayer.sharedInstance.GetGold() >= NeedGold)
            return true;
        JxPopupWindow.ShowText("ACTIVITY_TITLE_36");
        return false;
    }

    public void GoToShopGold() => GoToShop(ref m_isTopGlod);
}
