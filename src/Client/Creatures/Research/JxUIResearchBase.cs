namespace Fernreach.Client.Creatures.Research;

/// <summary>A page that a window shows and hides as a whole.</summary>
public class JxUIResearchBase : Component
{
    public virtual void F_Open() => Object.SetActive(true);

    public virtual void F_Close() => Object.SetActive(false);
}
