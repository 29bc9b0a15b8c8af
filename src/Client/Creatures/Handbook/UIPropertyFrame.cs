namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The one or two element plates of a species, in a grid that closes the gap.</summary>
public sealed class UIPropertyFrame(SceneObject trans)
{
    private readonly PropertyMode[] m_AllProperty =
    [
        new(trans.Child<Sprite>("property_0")),
        new(trans.Child<Sprite>("property_1")),
    ];
    private readonly Grid m_Trans = trans.Require<Grid>();

    public void F_SetProperty(int elementType1, int elementType2)
    {
        m_AllProperty[0].F_SetProperty(elementType1);
        m_AllProperty[1].F_SetProperty(elementType2);
        m_Trans.Arrange();
    }

    private sealed class PropertyMode(Sprite plate)
    {
        /// <param name="elementType">-1 for none.</param>
        public void F_SetProperty(int elementType)
        {
            F_SetVisible(elementType >= 0);
            if (elementType >= 0)
                plate.ShowElement(elementType);
        }

        private void F_SetVisible(bool isVisible) => plate.SetActive(isVisible);
    }
}
