namespace Fernreach.Client.World.Maps;

/// <summary>A fishing spot, and the directions in which a line can be cast from it.</summary>
public sealed class JxFishPlatform : Component
{
    private List<EditorNPCDir> FishDirList = [];

    [Unused]
    public void SetDir(List<int>? directions) =>
        FishDirList = directions?.ConvertAll(value => (EditorNPCDir)value) ?? FishDirList;

    [Unused]
    public List<EditorNPCDir> GetDir() => FishDirList;
}
