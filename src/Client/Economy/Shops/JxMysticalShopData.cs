namespace Fernreach.Client.Economy.Shops;

/// <summary>How long the mystical shop stays open.</summary>
public partial class JxMysticalShopData
{
    private static JxMysticalShopData? m_self;

    public static JxMysticalShopData GetInstance() => m_self ??= new();

    public void ResetShopTime() => Pending.Feature();

    public void GetMysticalRemainTime(int remaining) => Pending.Feature();
}
