namespace Fernreach.Tables.World;

/// <summary>The two models that a new player chooses from.</summary>
public static class HeroModels
{
    public const string Male = "rbg_hero_rowan";
    public const string Female = "rbg_hero_tamsin";
}
