/*
 * Fills a freshly made page with one cell for each entry and lays them out; SetData only adds
 * cells, so a new list needs a new page.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>One page of the public list.</summary>
public sealed class JxPetHatchMatchContent : Component
{
    [Bound]
    private Grid Grid = null!;

    public static JxPetHatchMatchContent Create(SceneObject parent, List<PetHatchInfo> infos)
    {
        var page = ResourceMgr.CreateUiPrefab<JxPetHatchMatchContent>("JxPetHatchMatchContent", parent);
        page.SetData(infos);
        return page;
    }

    public void SetData(List<PetHatchInfo> infos)
    {
        foreach (var (index, info) in infos.Index())
            JxOnePetHatchInfo.Create(Grid.Object, info).Object.Name = $"Entry{index}";
        // Arranging waits until the loop has put the last cell in.
        Grid.Arrange();
    }
}
