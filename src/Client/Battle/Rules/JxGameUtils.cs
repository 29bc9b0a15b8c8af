namespace Fernreach.Client.Battle.Rules;

/// <summary>Formulas and helpers of battles.</summary>
public static partial class JxGameUtils
{
    /// <summary>Gives every capture ball below an object another texture.</summary>
    public static void ReplacePetball(SceneObject go, string ballResPath) => Pending.Feature();

    public static void CreateGameRandom(long seed) => Pending.Feature();
}
