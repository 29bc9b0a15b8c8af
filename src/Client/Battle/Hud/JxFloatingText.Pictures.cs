/*
 * Adds ready-made floating texts to the class: one plain text for windows and several that carry a
 * picture. Each method spawns a template through Spawn and then fills it, either with Show or by
 * setting the fields directly. Movement, fading and removal stay with the shared update code.
 */
namespace Fernreach.Client.Battle.Hud;

// Texts with a picture, and those of a window. Battles show numbers and words only.
public partial class JxFloatingText
{
    /// <summary>
    /// The values serve as indexes into ColorNames, so both must keep the same order. E_MAX is 5,
    /// one past the last name.
    /// </summary>
    public enum TextColor
    {
        E_ORANGE,
        E_RED,
        E_GREEN,
        E_PURPLE,
        E_GRAY,
        E_MAX,
    }

    private static readonly string[] ColorNames = ["Orange", "Red", "Green", "Purple", "Gray"];

    [Unused]
    public static void CreateUiText(
        SceneObject? parent,
        string text,
        Vector3 startPos,
        float flyingTime,
        Color fontColor
    )
    {
        // Spawn sizes and turns the text for the battlefield, so a window's text has its scale and
        // rotation put back. Setting m_isUi makes OnUpdate swell it from 1 and not from 0.01.
        var floating = Spawn<JxFloatingText>(PlainTemplate, parent, startPos, flyingTime);
        (floating.m_isUi, floating.Object.LocalScale, floating.Object.LocalEulerAngles) = (
            true,
            Vector3.One,
            Vector3.Zero
        );
        (floating.m_textLabel!.Text, floating.m_textLabel.FontSize) = (text, 40);
        // A colour is applied only when it is fully opaque; with any other alpha the template
        // keeps its own.
        if (fontColor.A == 1)
            floating.m_textLabel.Color = fontColor;
    }

    /// <summary>
    /// Lives for 0.3 seconds, which is shorter than HoldSeconds, so the picture swells but is gone
    /// before it would rise.
    /// </summary>
    [Unused]
    public static void CreateAttackModeText(SceneObject? parent, string spriteName, Vector3 startPos) =>
        Spawn<JxFloatingText>("AttackModeText", parent, startPos, 0.3f).Show(spriteName, "");

    [Unused]
    public static void CreateBattleStateText(SceneObject? parent, int id, Vector3 startPos, float flyingTime) =>
        CreateBattleStateText(parent, $"{id}", startPos, flyingTime);

    [Unused]
    public static void CreateBattleStateText(SceneObject? parent, string name, Vector3 startPos, float flyingTime) =>
        Spawn<JxFloatingText>("BattleStateText", parent, startPos, flyingTime).Show(name, "");

    [Unused]
    public static void CreateBattleStateValueText(
        SceneObject? parent,
        int id,
        string val,
        Vector3 startPos,
        float flyingTime,
        TextColor color
    )
    {
        // E_RED loads "BattleStateValueText(Red)". A value outside the names, E_MAX included,
        // gives null and spawns nothing.
        if (ColorNames.ElementAtOrDefault((int)color) is { } name)
            Spawn<JxFloatingText>($"BattleStateValueText({name})", parent, startPos, flyingTime).Show($"{id}", val);
    }
}
