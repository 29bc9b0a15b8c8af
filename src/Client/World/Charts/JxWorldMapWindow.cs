namespace Fernreach.Client.World.Charts;

public enum MapWindowOpenType
{
    WorldMap,
    AreaMap,
}

/// <summary>The maps of the world and of the current area.</summary>
public partial class JxWorldMapWindow : JxUIWindow
{
    public static void Create(MapWindowOpenType openType) => Pending.Feature();
}
