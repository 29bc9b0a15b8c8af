/*
 * Static helpers for showing stat changes, power changes and short effects. CreateChangeAblityItem
 * appends rows in the order of StatLine.All, and ChangeAbilityData later fills them by position,
 * so the list must keep that order between the two calls. LoadEff and PlayEff are a pair as well:
 * the first makes a hidden effect, the second shows it for a moment and can be called again.
 */
namespace Fernreach.Client.Creatures.Details;

public partial class JxCharacterWindow
{
    private const float EffectSeconds = 0.8f;
    private static readonly Vector3 EffectPlace = new(0, 0, -900);

    public static void AddPowerWindow(int oldPowerValue) =>
        JxCombatPowerUpdateWindow.Create(oldPowerValue, JxTeamsData.TeamPower);

    /// <summary>Adds a row for each stat to a grid. A row is 36 high and 340 wide, or 480 when it is long.</summary>
    public static void CreateChangeAblityItem(
        SceneObject parent,
        List<JxUICharacterAbilityChangeItem> rows,
        bool isLength
    )
    {
        foreach (var stat in StatLine.All)
        {
            var row = ResourceMgr.CreateUiPrefab<JxUICharacterAbilityChangeItem>(
                isLength ? "StatChangeRowLong" : "StatChangeRow",
                parent
            );
            (row.m_abilityNameLabel.Text, row.m_iconSprite.SpriteName) = (Localization.Get(stat.Key), stat.Icon);
            rows.Add(row);
        }
        parent.Get<Grid>()?.Arrange();
    }

    public static void ChangeAbilityData(
        JxCharacterAbility before,
        JxCharacterAbility after,
        List<JxUICharacterAbilityChangeItem> rows
    )
    {
        // Zip stops at the shorter side, so an empty list does nothing and rows beyond the number
        // of stats are left as they are. A stat going from 50 to 62 passes 12, one going from 50
        // to 45 passes -5.
        foreach (var (row, stat) in rows.Zip(StatLine.All))
        {
            row.Object.SetActive(true);
            row.Create(stat.Of(before), stat.Of(after), stat.Of(after) - stat.Of(before));
        }
    }

    /// <summary>Makes a hidden copy of a built-in effect, for <see cref="PlayEff"/>.</summary>
    public static SceneObject? LoadEff(string path, SceneObject parent)
    {
        var effect = BuiltInAssets.Load<Template>(path)?.Instantiate().AttachTo(parent);
        effect?.LocalPosition = EffectPlace;
        effect?.SetActive(false);
        return effect;
    }

    /// <summary>
    /// Takes null, so the result of a failed LoadEff can be passed straight in. The timer belongs
    /// to the window, so hiding the effect relies on a window being there. OrNull covers an effect
    /// destroyed before the 0.8 seconds are over.
    /// </summary>
    public static void PlayEff(SceneObject? effect)
    {
        if (effect == null)
            return;
        effect.SetActive(true);
        GetInstance()?.CallLater(() => effect.OrNull()?.SetActive(false), EffectSeconds);
    }

    public static bool IsRepeatSerdId(long id, List<Card> cards) => cards.Exists(card => card.id == id);
}
