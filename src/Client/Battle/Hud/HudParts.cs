/*
 * Writes the values of units and moves into sprites, labels and grids that the caller passes in.
 * The helpers keep no state, so a call paints what the unit or move holds at that moment and has
 * to be repeated after a change. For statuses, BadgedStatuses tells which ones to show, and
 * AddStatusBadge adds a badge for one and paints it with ShowStatus.
 */
using System.Globalization;

namespace Fernreach.Client.Battle.Hud;

/// <summary>The small displays that several battle panels share.</summary>
public static class HudParts
{
    private const string NoValue = "--";

    public static string HpText(JxCharacterEntity unit) => $"{unit.GetCurrHp()}/{unit.GetDefaultHp()}";

    public static string LevelText(int level) => $"Lv.{level}";

    /// <summary>
    /// The invariant culture keeps the decimal point the same under any system language; zero and
    /// below show as dashes.
    /// </summary>
    public static string PowerText(float power) => power > 0 ? power.ToString(CultureInfo.InvariantCulture) : NoValue;

    /// <summary>
    /// The cast cuts off instead of rounding, so 0.456 shows as 45%.
    /// </summary>
    public static string AccuracyText(float rate) => rate > 0 ? $"{(int)(rate * 100)}%" : NoValue;

    public static void ShowPp(JxSkillInfo move, Label label, Slider? bar)
    {
        label.Text = $"{move.m_currPPVal}/{move.m_maxPPVal}";
        // The cast keeps the fraction, as in 5 of 20 giving 0.25, and Max avoids dividing by zero
        // when the maximum is 0.
        bar?.Value = (float)move.m_currPPVal / Math.Max(move.m_maxPPVal, 1);
    }

    /// <summary>Paints a move's card and the large symbol on it.</summary>
    public static void ShowMoveFace(int element, Sprite card, Sprite symbol) =>
        (card.SpriteName, symbol.SpriteName) = ($"skill_ele_type_{element}", $"skill_ele_type_icon_{element}");

    public static void ShowSex(Sprite sprite, JxCharacterEntity unit)
    {
        JxCharacterDataMgr.SetSexSprite(sprite, unit.GetGender(), unit.IsNullSex());
        // Comes after SetSexSprite, so that the empty name is what remains for a unit without a
        // sex.
        if (unit.IsNullSex())
            sprite.SpriteName = "";
    }

    public static void ShowPortrait(Sprite sprite, string modelName, bool isFlash = false) =>
        (sprite.Atlas, sprite.SpriteName) = (
            JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(modelName, isFlash),
            modelName
        );

    public static void ShowElementBadges(JxCharacterEntity unit, SceneObject template, Grid grid)
    {
        // Old badges go first, or repeated calls would pile them up. A unit whose second element
        // is E_NONE gets one badge.
        grid.Object.DestroyChildren();
        foreach (
            var element in new[] { unit.GetElement1(), unit.GetElement2() }.Where(element =>
                element != JxRBElementType.E_NONE
            )
        )
        {
            var badge = template.CopyUnder(grid.Object);
            JxCharacterDataMgr.SetElementSet(
                badge.Child<Sprite>("EleTypeSprite"),
                badge.Child<Sprite>("smalltypespt"),
                badge.Child<Label>("EleTypeLabel"),
                (int)element
            );
        }
        grid.Arrange();
    }

    /// <summary>Shows a status mark; none is 0.</summary>
    public static void ShowStatusMark(Sprite mark, int status)
    {
        if (status > 0)
            JxCharacterDataMgr.SetStatusSet(mark, status);
        else
            mark.SetActive(false);
    }

    /// <summary>The statuses that a unit wears as badges.</summary>
    public static IEnumerable<BuffType> BadgedStatuses(JxCharacterEntity unit)
    {
        // The major status comes first and confusion second, and a unit can wear both.
        if (unit.FindExpceptionDebufferType() is > 0 and var major)
            yield return major;
        if (unit.Has(BuffType.Confused))
            yield return BuffType.Confused;
    }

    public static void ShowStatus(Sprite plate, Label label, BuffType status)
    {
        JxCharacterDataMgr.SetDebuffBgSpriteName(plate, status);
        label.Text = JxLocalization.Get($"BUFF_TYPE_{(int)status}");
        (label.Effect, label.EffectColor) = (TextEffect.Outline, JxCharacterDataMgr.GetBuffTextColor(status));
    }

    public static SceneObject AddStatusBadge(SceneObject template, Grid grid, BuffType status, string name)
    {
        var badge = template.CopyUnder(grid.Object, name);
        ShowStatus(badge.Require<Sprite>(), badge.GetInChildren<Label>(true)!, status);
        grid.Arrange();
        return badge;
    }
}
