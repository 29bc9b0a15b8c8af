namespace Fernreach.Dev.Gallery.Economy.Gifts;

/// <summary>The sign-in, the gifts for time played, the paid packs and the mystical shop's widgets.</summary>
public static class GiftsGallery
{
    private const int StarOrb = 100200003;

    [Shown]
    public static void SignIn(Game game) =>
        game.Edit(player =>
                (player.Get<DailySignIn>().State.Days, player.Get<DailySignIn>().State.LastDay) = (9, default)
            )
            .Restart()
            .WaitFor("10/28");

    [Shown(OwnDeeds = ["OnLineRewardWindow_UIRoot/Frame/Receive"])]
    public static void PlayTime(Game game) => game.Click("99999");

    [Shown]
    public static void DailyPacks(Game game) =>
        game.Edit(player => player.PayForCrystals()).Click("Got it").Restart().Click("Packs");

    [Shown(OwnDeeds = ["JxMysticgGiftSan/Show"])]
    public static void Mystic(Game game) =>
        game.Click("Mystery").Click("Buy for $1").Click("Pay nothing").WaitFor("Buy for $2").Pass(3);

    [Shown(IsInert = true)]
    public static void MysticalRows()
    {
        var page = ShopsGallery.EmptyPage();
        foreach (int stock in (int[])[0, 5])
        {
            var row = ResourceMgr.CreateUiPrefab<JxMysticalItem>("MysticalItem", page);
            row.SetInfo(
                new()
                {
                    itemId = StarOrb,
                    num = stock,
                    price = 100,
                    discountPrice = 80,
                },
                false
            );
            row.Object.LocalPosition = new(stock == 0 ? 200 : -200, 0, 0);
        }
    }

    [Shown]
    public static void MysticalEntry()
    {
        JxMysticalShopData.GetInstance().GetMysticalRemainTime(3725);
        JxMysticalEnterWindow.Create();
    }
}
