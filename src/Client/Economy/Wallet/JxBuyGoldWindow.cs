namespace Fernreach.Client.Economy.Wallet;

/// <summary>Sells gold for crystals.</summary>
public class JxBuyGoldWindow : WinPopupBase
{
    public static void Create() => Pending.Feature();
}
