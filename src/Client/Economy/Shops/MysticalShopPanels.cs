namespace Fernreach.Client.Economy.Shops;

/// <summary>The window of the mystical shop.</summary>
public class JxMysticalShopPanel : JxUIWindow;

/// <summary>The window of the champion tower's shop.</summary>
public class JxBlackShopPanel : JxUIWindow;
