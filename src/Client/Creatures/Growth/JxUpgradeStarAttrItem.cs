/*
 * Fills one stat row: F_Init sets its icon and name from the stat's index, F_SetData its two
 * values.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>A stat at the present star and at the next.</summary>
public class JxUpgradeStarAttrItem : Component
{
    private static readonly int[] IconNumbers = [7, 4, 2, 6, 5, 8];

    public void F_Init(int num)
    {
        // Index 0 takes icon 7 and the text PERSON_1. An index outside the table leaves the icon
        // as it is.
        if (num >= 0 && num < IconNumbers.Length)
            Object.Child<Sprite>("LeftIcon").SpriteName = $"NG_Pet_Left_BG_{IconNumbers[num]}";
        Object.Child<Label>("Name").Text = Localization.Get($"PERSON_{num + 1}");
    }

    public void F_SetData(int curValue, int nextValue) =>
        (Object.Child<Label>("CurNum").Text, Object.Child<Label>("NextNum").Text) = ($"{curValue}", $"{nextValue}");
}
