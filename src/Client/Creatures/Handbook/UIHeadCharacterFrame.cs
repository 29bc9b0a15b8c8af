namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The name above a species' model.</summary>
public sealed class UIHeadCharacterFrame(SceneObject trans)
{
    private readonly Label m_Name = trans.Child<Label>("NameLabel");

    public Label F_GetNameLabel() => m_Name;
}
