namespace Fernreach.Client.Economy.Shops;

/// <summary>The time until the mystical shop closes, under its button on the main screen.</summary>
public sealed class MysticalShopClock : Component
{
    protected override void OnCreate() =>
        this.Follow(
            () => JxMysticalShopData.GetInstance().SecondsLeft,
            left => this.Require<Label>().Text = JxOnLineRewardBtn.Wording(left)
        );
}
