namespace Fernreach.Client.World.Scenes;

/// <summary>The store of the world's state.</summary>
public partial class JxSceneDataMgr
{
    /// <summary>How many other players the world shows.</summary>
    public static int playerDisplayCount;
}
