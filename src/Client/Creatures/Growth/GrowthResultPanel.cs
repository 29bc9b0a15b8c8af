/*
 * Draws a table of stats in which each rise is marked, under the power before and after. The
 * derived panels only supply the two sets of stats: both pass them to Compare, which shows the
 * panel, clears the old rows and adds new ones through AddRow. The transfer panel then also
 * announces the power and fills two slots with the creature. HidePanel keeps the object, so the
 * same panel can be shown again.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>Compares a creature's power and twelve stats before and after a change.</summary>
public abstract class GrowthResultPanel : Component
{
    [Bound]
    public Grid m_itemsGrid = null!;

    [Bound]
    public Label m_oldCombatPowerLabel = null!;

    [Bound]
    public Label m_newCombatPowerLabel = null!;

    [Bound]
    public SceneObject m_attrItemPrefab = null!;

    public void HidePanel() => Object.SetActive(false);

    /// <summary>
    /// If the weights have no record, an empty one is used in their place, so the power is still
    /// computed.
    /// </summary>
    protected static int PowerOf(JxCharacterAbility stats) =>
        StatModel.Power(stats, JxUserDataMgr.SharedInstance.GetGameDataValueInfo(StatModel.PowerWeightsId) ?? new());

    /// <summary>A value that has not risen shows only what it was.</summary>
    protected void Compare(JxCharacterAbility before, JxCharacterAbility after)
    {
        Object.SetActive(true);
        (m_oldCombatPowerLabel.Text, m_newCombatPowerLabel.Text) = ($"{PowerOf(before)}", $"{PowerOf(after)}");
        // Removes the rows of an earlier showing, which would otherwise stay above the new ones.
        m_itemsGrid.Object.DestroyChildren();
        foreach (var stat in StatLine.All)
            AddRow(stat.Key, stat.Of(before), stat.Of(after), "");
        // Rates are held as shares, so 0.05 becomes 5 with a percent sign.
        foreach (var (key, rateOf) in StatLine.Rates)
            AddRow(key, rateOf(before) * 100, rateOf(after) * 100, "%");
        m_itemsGrid.Arrange();
    }

    private void AddRow(string key, float before, float after, string unit)
    {
        var row = m_attrItemPrefab.Instantiate().AttachTo(m_itemsGrid.Object);
        row.Child<Label>("Name").Text = Localization.Get(key);
        // Going from 120 to 132.5 reads "120 (+12.5)" with the rise in green, while going from 120
        // to 110 reads just "120". At most one decimal is shown.
        row.Child<Label>("Value").Text =
            $"{before:#0.#}{unit}" + (after > before ? $" [00ff00](+{after - before:#0.#}{unit})[-]" : "");
        row.SetActive(true);
    }
}

/// <summary>What an improvement has changed.</summary>
public class JxUICharacterImproveSuccPanel : GrowthResultPanel
{
    public static JxUICharacterImproveSuccPanel Create(SceneObject? parent, Vector3 pos)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxUICharacterImproveSuccPanel>("ImproveSuccPanel", parent);
        panel.Object.LocalPosition = pos;
        return panel;
    }

    public void Show(JxCharacterAbility ability, JxCharacterAbility newOne) => Compare(ability, newOne);
}

/// <summary>What a transfer has changed, with the creature as it was and as it is.</summary>
public class JxUICharacterTransferSuccPanel : GrowthResultPanel
{
    [Bound]
    public JxUICharacterReviewSlot m_oldSlot = null!;

    [Bound]
    public JxUICharacterReviewSlot m_newSlot = null!;

    /// <summary>
    /// The old card must still hold the values from before the transfer, because the new slot reads
    /// the creature's current record from the item.
    /// </summary>
    public void Show(
        JxUICharacterBaseItem characterSlotData,
        Card oldCardInfo,
        JxCharacterAbility ability,
        JxCharacterAbility newOne
    )
    {
        Compare(ability, newOne);
        JxCombatPowerUpdateWindow.Create(PowerOf(ability), PowerOf(newOne));
        m_oldSlot.Create(oldCardInfo);
        m_newSlot.Create(characterSlotData.m_pbCharacter);
        m_oldSlot.HideNameLabel(true);
        m_newSlot.HideNameLabel(true);
    }
}
