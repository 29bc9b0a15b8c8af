namespace Fernreach.Client.Creatures.Breeding;

/// <summary>An egg of the incubator, as the server last reported it.</summary>
public sealed class EggInfo(Egg first)
{
    public Egg egg = first;

    /// <summary>It is the selected one.</summary>
    public bool isCheck;
}
