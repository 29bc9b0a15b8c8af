/*
 * Maps constant names to the sprite names they stand for, as plain strings that the compiler
 * cannot check against the art. A misspelt value still builds and shows only once the sprite is
 * looked up, so a renamed sprite must be changed here as well.
 */
namespace Fernreach.Client.Util.Constants;

// The names of sprites.
public static partial class JxGlobalConst
{
    // Sprite names.
    public const string STAR_LOCKED_EASY = "Star_Locked_Easy";
    /// <summary>
    /// Opened and passed stars have a name for each of Easy, Normal and Hard, while the locked star
    /// has Easy alone.
    /// </summary>
    public const string STAR_OPENED_EASY = "Star_Opened_Easy";
    public const string STAR_OPENED_NORMAL = "Star_Opened_Normal";
    public const string STAR_OPENED_HARD = "Star_Opened_Hard";
    public const string STAR_PASSED_EASY = "Star_Passed_Easy";
    public const string STAR_PASSED_NORMAL = "Star_Passed_Normal";
    public const string STAR_PASSED_HARD = "Star_Passed_Hard";
    public const string LIGHTTEMLE_PETCHOSE = "LightTemple_PetChoose";
    public const string LIGHTTEMLE_PETDISAPPEAR = "LightTemple_PetDisappear";
    public const string LIGHTTOWER_YELLOW = "TowerYellow";
    public const string LIGHTTOWER_RED = "TowerRed";
    public const string LIGHTTOWER_GREEN = "TowerGreen";
    public const string LIGHTTOWER_BLUE = "TowerBlue";
    public const string LIGHTTOWER_PURPLE = "TowerPurple";
    public const string LIGHTTOWER_SELECT = "TowerSelect";

    // The shop art is filed the other way round: the diamond offers use the "Gold" sprites.
    public const string SHOP_DIAMOND_1 = "Gold_01";
    public const string SHOP_DIAMOND_2 = "Gold_02";
    public const string SHOP_DIAMOND_3 = "Gold_03";
    public const string SHOP_DIAMOND_4 = "Gold_04";
    public const string SHOP_DIAMOND_5 = "Gold_05";
    public const string SHOP_DIAMOND_6 = "Gold_06";
    /// <summary>
    /// The mirror of the group above: SHOP_GolD_3 gives "Diamond_03". C# tells case apart, so
    /// callers must write GolD exactly so.
    /// </summary>
    public const string SHOP_GolD_1 = "Diamond_01";
    public const string SHOP_GolD_2 = "Diamond_02";
    public const string SHOP_GolD_3 = "Diamond_03";
    public const string SHOP_GolD_4 = "Diamond_04";
    public const string SHOP_GolD_5 = "Diamond_05";
    public const string SHOP_GolD_6 = "Diamond_06";
}
