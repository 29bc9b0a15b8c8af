/*
 * Fills a sheet with a creature's nature, talents and whichever optional details its template has.
 * Show(null) draws the empty state, with "??" in place of values. The static helpers are shared:
 * JxHatchPanel takes its ribbon texts from TalentsOf and NatureOf, and JxHatchItemSlot marks an
 * egg's sex with ShowSex.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>What a creature can pass on: its nature and six talents. A template may add its name, sex, base total and the nature's effects.</summary>
public sealed class TalentSheet : Component
{
    public const int CST_PROPERTY_NUM = 6;
    public const string Unknown = "??";

    private static readonly Color Raised = new(0.14f, 0.6f, 0.1f),
        Lowered = new(0.85f, 0.25f, 0.2f);

    [Bound]
    public Label m_Character = null!;

    /// <summary>In the order of <see cref="PBCardAblityType"/>.</summary>
    [Bound]
    public List<JxHatchPropertyItem> m_propertyItemList = [];

    public Label? m_PetName,
        m_Race;
    public Sprite? m_Sex;
    public List<Label> m_natureEffects = [];

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>
    /// Stats are numbered from 1 but the list from 0, so index 0 holds stat 1 and index 5 holds
    /// stat 6.
    /// </summary>
    public static List<int> TalentsOf(Card card) =>
        [.. Enumerable.Range(1, CST_PROPERTY_NUM).Select(stat => Store.GetPbCardAblity(card, (PBCardAblityType)stat))];

    public static string NatureOf(Card card) => Localization.Get($"ELFPETINDEX_TYPE_{card.personalityId}");

    /// <summary>
    /// Zero shows no mark, and a value that is neither zero nor E_MALE shows the female one.
    /// </summary>
    public static void ShowSex(Sprite? mark, int sex) =>
        mark?.SpriteName =
            sex == 0 ? ""
            : sex == (int)SexType.E_MALE ? "male"
            : "female";

    /// <summary>
    /// The number is a factor: 1.1 reads "+10%" and 0.9 reads "-10%". Adding 0.5 before the cast
    /// rounds to the nearest whole percent.
    /// </summary>
    public static void SetLabel(Label label, float num, string ability) =>
        (label.Text, label.Color) = (
            $"{ability} {(num > 1 ? '+' : '-')}{(int)(Math.Abs(num - 1) * 100 + 0.5f)}%",
            num > 1 ? Raised : Lowered
        );

    public void Show(Card? card)
    {
        // A blank card stands in for null so that the six rows still get their names, while
        // isFirst hides its numbers. The template must therefore supply at least six rows.
        foreach (var (index, talent) in TalentsOf(card ?? new()).Index())
            m_propertyItemList[index].SetProperty(index, talent, isFirst: card == null);
        m_Character.Text = card == null ? Unknown : NatureOf(card);
        m_Race?.Text = card == null ? Unknown : $"{Store.GetLocalAbilityTotal(card)}";
        ShowSex(m_Sex, card?.gender ?? 0);
        // Cleared before the early return, so a reused sheet does not keep the last creature's
        // name or effects.
        m_PetName?.Text = "";
        m_natureEffects.ForEach(label => label.Text = "");
        if (card == null)
            return;
        if (m_PetName != null)
            JxCharacterDataMgr.SetNameByPetRank(card, m_PetName);
        // Zip stops at the shorter side; labels without an effect stay empty from the clearing
        // above.
        foreach (var (label, effect) in m_natureEffects.Zip(Store.GetCharacterItemList(card)))
            SetLabel(label, effect.m_num, effect.m_personAbility);
    }
}
