namespace Fernreach.Client.World.Models;

/// <summary>The model of a person or creature, and the factory that builds it.</summary>
public class JxEntityAppearence : Component
{
    public static JxEntityAppearence? CreateAppearence(string modlename, bool isUI) =>
        Pending.Feature<JxEntityAppearence?>(null);
}
