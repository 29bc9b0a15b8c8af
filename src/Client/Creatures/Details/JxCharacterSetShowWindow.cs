namespace Fernreach.Client.Creatures.Details;

/// <summary>What the natures do.</summary>
public partial class JxCharacterSetShowWindow : Component
{
    public static void Create(int openStyle, Card? card, bool isHatch) => Pending.Feature();
}
