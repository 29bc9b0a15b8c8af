namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The one or two element plates of a species, in a grid that closes the gap.</summary>
public sealed class UIPropertyFrame(SceneObject trans)
{
    public void F_SetProperty(int elementType1, int elementType2)
    {
        foreach (var (index, element) in new[] { elementType1, elementType2 }.Index())
        {
            var plate = trans.Child<Sprite>($"property_{index}");
            plate.SetActive(element >= 0);
            if (element >= 0)
                plate.ShowElement(element);
        }
        trans.Require<Grid>().Arrange();
    }
}
