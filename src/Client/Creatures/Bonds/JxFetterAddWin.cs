/*
 * Lists the bonuses that the server has added up, with the total power, once JxFetterWin has
 * passed the reply to Init. The writing of a single effect line is shared: JxFetterItem uses
 * SetEffectTxtShow for its own lines too.
 */
namespace Fernreach.Client.Creatures.Bonds;

/// <summary>What all active bonds add up to.</summary>
public class JxFetterAddWin : Component
{
    [Bound]
    public Grid ItemGrid = null!;

    [Bound]
    public SceneObject Item = null!;

    [Bound]
    public Label LbPower = null!;

    public static JxFetterAddWin CreateWin() => ResourceMgr.CreateUiPrefab<JxFetterAddWin>("FetterAddWin");

    /// <summary>Writes whom an effect concerns into a line's "title", and what it does into its "value".</summary>
    public static void SetEffectTxtShow(SceneObject line, int type, int element, float value)
    {
        // Types below MovePower have no key here and take a title picked by the element alone, so
        // element 3 reads FETTER_TYPE_EX_3. The others put the element's name into a sentence, and
        // a type without an arm of its own gets the FETTER_ADD_HURT one.
        var key = (BondEffect)type switch
        {
            < BondEffect.MovePower => null,
            BondEffect.MovePower => "FETTER_ADD_POWER",
            BondEffect.DamageTaken => "FETTER_REDUCE_HURT",
            _ => "FETTER_ADD_HURT",
        };
        line.Child<Label>("title").Text =
            key == null
                ? Localization.Get($"FETTER_TYPE_EX_{element}")
                : Localization.Format(key, Localization.Get($"ELEMENT_TYPE_EX_{element}"));
        line.Child<Label>("value").Text = Localization.Format($"FETTER_EFFECT_{type}", value);
    }

    public void Init(PetBookFettersAttrSC data)
    {
        // Rows of an earlier call go first, so Init can be repeated on an open window.
        ItemGrid.Object.DestroyChildren();
        foreach (var (index, bonus) in data.petBookFettersAttr.Index())
            SetEffectTxtShow(ItemGrid.AddRow(Item, $"Item{index}"), bonus.addType, bonus.petElement, bonus.addValue);
        LbPower.Text = $"{data.FightingCapacity}";
    }

    private void CloseWinClick() => Object.Destroy();
}
