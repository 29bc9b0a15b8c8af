namespace Fernreach.Client.Creatures.Details;

/// <summary>What a creature's elements are strong and weak against.</summary>
public partial class JxPropetyShowWindow : Component
{
    public static void Create(int openStyle, Card? card) => Pending.Feature();
}
