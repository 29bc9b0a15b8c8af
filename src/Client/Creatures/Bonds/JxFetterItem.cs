/*
 * Joins the server's state of a bond, its level and the card in each slot, with the table rows for
 * that level and the next. Which of the two rows exist decides what is shown: without a next one
 * TopTip replaces UnTop, and with both the present and the coming effect appear together.
 * JxFetterWin calls Init again on the same card when newer data arrives, so Init rebuilds the
 * icons each time.
 */
namespace Fernreach.Client.Creatures.Bonds;

/// <summary>The card of one bond: its members, what its next level asks for, and what it gives.</summary>
public class JxFetterItem : Component
{
    [Bound]
    public Sprite SpBg = null!;

    [Bound]
    public Grid IconGrid = null!;

    [Bound]
    public SceneObject IconItem = null!;

    [Bound]
    public SceneObject TopTip = null!;

    [Bound]
    public SceneObject UnTop = null!;

    [Bound]
    public SceneObject CurState = null!;

    [Bound]
    public SceneObject NextState = null!;

    [Bound]
    public Label LbTitle = null!;

    [Bound]
    public Label LbName = null!;

    [Bound]
    public Label LbLv = null!;

    [Bound]
    public Label LbConditionTip = null!;

    private FettersInfo m_data = new();

    public FettersInfo GetCurData() => m_data;

    public void Init(FettersInfo data)
    {
        // Kept before the lookups can fail, because JxFetterWin finds a card by the bond id in
        // this record.
        m_data = data;
        var table = JxUIDataMgr.Instance.m_JxPropertyInfo;
        var (current, next) = (
            table.BondLevel(data.fettersId, data.fettersLv),
            table.BondLevel(data.fettersId, data.fettersLv + 1)
        );
        // Goes on only with the bond's own row and at least one level row. SetEffectShow relies on
        // that when it takes whichever of the two is not null.
        if (
            table.m_PetBookFettersList.Find(row => row.m_fettersId == data.fettersId) is not { } bond
            || (current ?? next) == null
        )
        {
            Log.Info($"There is no bond {data.fettersId}.");
            return;
        }
        (SpBg.SpriteName, SpBg.Grey) = ($"{bond.m_picId}", data.fettersLv < 1);
        (LbName.Text, LbLv.Text) = (bond.m_fettersName, Localization.Format("FETTER_LV_TIP", data.fettersLv));
        SetNeedPets(data, bond);
        UnTop.SetActive(next != null);
        TopTip.SetActive(next == null);
        LbTitle.Key = data.fettersLv < 1 ? "FETTER_ACTIVE_CONDITION" : "FETTER_UPGRADE_CONDITION";
        if (next != null)
            SetConditionTip(next);
        SetEffectShow(current, next);
    }

    private static void SetEffectTxtShow(SceneObject block, JxPetBookFettersSysData level)
    {
        float.TryParse(
            Localization.Get("MONEY_TYPE_FACTOR"),
            System.Globalization.CultureInfo.InvariantCulture,
            out float scale
        );
        // With a condition above 0 the number is shown as it stands, without its fraction.
        // Otherwise it is a factor turned into a percentage: at scale 1, 1.05 gives 5 and 0.9
        // gives 10, as Abs drops the sign. Without Round, the float result just under 5 would be
        // cut to 4.
        int value =
            level.m_fettersEffectCondition > 0
                ? (int)level.m_fettersEffectNumber
                : (int)Math.Abs(MathF.Round((level.m_fettersEffectNumber * scale - 1) * 100));
        JxFetterAddWin.SetEffectTxtShow(block, level.m_fettersEffectType, level.m_petElement, value);
    }

    private void SetNeedPets(FettersInfo data, JxPetBookFettersData bond)
    {
        IconGrid.Object.DestroyChildren();
        // Index runs before Where, so a slot keeps its position in Species and still matches
        // cardIds when an unused place is skipped. With species 5, 0 and 9, the second icon reads
        // cardIds at 2.
        foreach (var (slot, species) in bond.Species.Index().Where(entry => entry.Item > 0))
            SetConditionIcon(data.cardIds.ElementAtOrDefault(slot), species);
        IconGrid.Arrange();
    }

    private void SetConditionIcon(long cardId, int speciesId)
    {
        // An id below 1, which is also what a too short cardIds yields, means that the place is
        // unfilled: the cover goes on and the species is shown instead of a creature.
        var slot = CreateSolt(isHide: cardId < 1);
        if (cardId < 1)
            slot.ShowSpecies(speciesId, named: true);
        else if (JxCharacterDataMgr.SharedInstance.GetPbCard(cardId) is { } card)
            slot.Create(card);
        else
            Log.Info($"The player has no creature {cardId}, which a bond names.");
    }

    private JxUICharacterBaseSlot CreateSolt(bool isHide)
    {
        var slot = IconGrid.AddCopy<JxUICharacterBaseSlot>(IconItem);
        slot.Object.Child("black").SetActive(isHide);
        return slot;
    }

    private void SetConditionTip(JxPetBookFettersSysData level)
    {
        // A condition type without an arm gives null, and the tip then falls back to the general
        // text that names no requirement.
        var need = (BondCondition)level.m_fettersType switch
        {
            BondCondition.Quality => ResearchViews.QualityName(level.m_fettersNumber),
            BondCondition.Star => Localization.Format("FETTER_CONDITION_STAR", level.m_fettersNumber),
            BondCondition.Level => Localization.Format("FETTER_CONDITION_LV", level.m_fettersNumber),
            _ => null,
        };
        LbConditionTip.Text =
            need == null
                ? Localization.Get("FETTER_CONDITION_TIP1")
                : $"{Localization.Get("FETTER_CONDITION_TIP2")} {need}";
    }

    private void SetEffectShow(JxPetBookFettersSysData? current, JxPetBookFettersSysData? next)
    {
        NextState.SetActive(current != null && next != null);
        // Reads what the line above has just set, so the order of the two matters.
        CurState.SetActive(!NextState.IsActive);
        if (current == null || next == null)
        {
            SetEffectTxtShow(CurState, (current ?? next)!);
            return;
        }
        SetEffectTxtShow(NextState.Child("Tip1"), current);
        SetEffectTxtShow(NextState.Child("Tip3"), next);
    }
}
