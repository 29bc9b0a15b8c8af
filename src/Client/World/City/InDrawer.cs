namespace Fernreach.Client.World.City;

/// <summary>Keeps a button of the main screen in a drawer, wherever it hangs in the tree.</summary>
public sealed class InDrawer : Component, IClickHandler
{
    public ButtonDrawer Drawer = null!;

    void IClickHandler.OnClick() => Drawer.Close();
}
