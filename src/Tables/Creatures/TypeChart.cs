namespace Fernreach.Tables.Creatures;

/// <summary>How well each element works against each other.</summary>
public static class TypeChart
{
    private const int TypeCount = 18;
    private const float H = 0.5f;

    /// <summary>One row per attacking type, one column per defending type.</summary>
    // csharpier-ignore
    private static readonly float[,] CST_ELEMENT_TYPE_RELATION =
    {
        { 1, 1, 1, 1, 1, H, 1, 0, H, 1, 1, 1, 1, 1, 1, 1, 1, 1 }, // normal
        { 2, 1, H, H, 1, 2, H, 0, 2, 1, 1, 1, 1, H, 2, 1, 2, H }, // fighting
        { 1, 2, 1, 1, 1, H, 2, 1, H, 1, 1, 2, H, 1, 1, 1, 1, 1 }, // flying
        { 1, 1, 1, H, H, H, 1, H, 0, 1, 1, 2, 1, 1, 1, 1, 1, 2 }, // poison
        { 1, 1, 0, 2, 1, 2, H, 1, 2, 2, 1, H, 2, 1, 1, 1, 1, 1 }, // ground
        { 1, H, 2, 1, H, 1, 2, 1, H, 2, 1, 1, 1, 1, 2, 1, 1, 1 }, // rock
        { 1, H, H, H, 1, 1, 1, H, H, H, 1, 2, 1, 2, 1, 1, 2, H }, // bug
        { 0, 1, 1, 1, 1, 1, 1, 2, 1, 1, 1, 1, 1, 2, 1, 1, H, 1 }, // ghost
        { 1, 1, 1, 1, 1, 2, 1, 1, H, H, H, 1, H, 1, 2, 1, 1, 2 }, // steel
        { 1, 1, 1, 1, 1, H, 2, 1, 2, H, H, 2, 1, 1, 2, H, 1, 1 }, // fire
        { 1, 1, 1, 1, 2, 2, 1, 1, 1, 2, H, H, 1, 1, 1, H, 1, 1 }, // water
        { 1, 1, H, H, 2, 2, H, 1, H, H, 2, H, 1, 1, 1, H, 1, 1 }, // grass
        { 1, 1, 2, 1, 0, 1, 1, 1, 1, 1, 2, H, H, 1, 1, H, 1, 1 }, // electric
        { 1, 2, 1, 2, 1, 1, 1, 1, H, 1, 1, 1, 1, H, 1, 1, 0, 1 }, // psychic
        { 1, 1, 2, 1, 2, 1, 1, 1, H, H, H, 2, 1, 1, H, 2, 1, 1 }, // ice
        { 1, 1, 1, 1, 1, 1, 1, 1, H, 1, 1, 1, 1, 1, 1, 2, 1, 0 }, // dragon
        { 1, H, 1, 1, 1, 1, 1, 2, 1, 1, 1, 1, 1, 2, 1, 1, H, H }, // dark
        { 1, 2, 1, H, 1, 1, 1, 1, H, H, 1, 1, 1, 1, 1, 2, 2, 1 }, // fairy
    };

    /// <summary>The chart's entry; 1 where either side is not one of the eighteen types.</summary>
    public static float Factor(JxRBElementType attack, JxRBElementType defender) =>
        (uint)attack < TypeCount && (uint)defender < TypeCount
            ? CST_ELEMENT_TYPE_RELATION[(int)attack, (int)defender]
            : 1;
}
