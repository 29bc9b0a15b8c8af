/*
 * Turns a creature's name, quality and rarity into label texts, colours, badges and frames.
 * Quality is a fine grade with steps inside a colour, looked up in QualityBands; rarity belongs to
 * the species and is looked up in RarityLooks, or in NameColors for the name itself. Overloads
 * that take a Card first find the species and then call those that take plain numbers. LookOf is
 * the shared way into RarityLooks, and ExpectedLook adds a logged error for callers that have no
 * fallback of their own.
 */
using static Fernreach.Tables.Creatures.CreatureQuality;

namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    private const float NameOutline = 2;

    /// <summary>
    /// Both ends of a band belong to it, and the distance from its first grade is the number shown
    /// after the plus sign, so the grades of a colour must stay consecutive.
    /// </summary>
    private static readonly QualityBand[] QualityBands =
    [
        new(E_WHITE, E_WHITE, "WHITE", Color.Black),
        new(E_GREEN, E_GREEN_1, "GREEN", new(0.37f, 0.75f, 0)),
        new(E_BLUE, E_BLUE_2, "BLUE", new(0.1f, 0.66f, 0.87f)),
        new(E_PURPLE, E_PURPLE_3, "PURPLE", new(0.79f, 0.12f, 1)),
        new(E_ORANGE, E_ORANGE_4, "ORANGE", new(0.99f, 0.55f, 0.03f)),
        new(E_RED, E_RED_5, "RED", new(0.99f, 0.55f, 0.03f)),
    ];

    /// <summary>From rarity 1 on.</summary>
    private static readonly (Color Bottom, Color Outline)[] NameColors =
    [
        (new(0.86f, 0.87f, 0.83f), new(0.44f, 0.39f, 0.39f)),
        (new(0.39f, 1, 0.64f), new(0, 0.34f, 0.25f)),
        (new(0.68f, 1, 0.99f), new(0, 0.13f, 0.34f)),
        (new(0.98f, 0.71f, 1), new(0.66f, 0.19f, 0.74f)),
        (new(1, 0.89f, 0.71f), new(0.74f, 0.4f, 0.19f)),
        (new(1, 0.71f, 0.71f), new(0.74f, 0.27f, 0.19f)),
    ];

    /// <summary>From rarity 2 on: the lowest has no label.</summary>
    private static readonly RarityLook[] RarityLooks =
    [
        new("COMMON", new(0.015f, 0.909f, 0.015f), Color.Black, "pet_common", E_GREEN),
        new("RARE", new(0, 0.658f, 1), Color.FromBytes(12, 87, 172), "pet_rare", E_BLUE),
        new("RARITY", new(0.721f, 0.2f, 0.964f), Color.FromBytes(198, 31, 204), "pet_epic", E_PURPLE),
        new("HIGHEST", new(0.945f, 0.619f, 0.047f), Color.FromBytes(225, 81, 12), "pet_legend", E_ORANGE),
        new("GOD_PET", new(0.89f, 0.16f, 0.015f), Color.FromBytes(225, 12, 52), "pet_extreme", E_RED),
    ];

    /// <summary>The nickname, or without one the name of the species.</summary>
    public static string GetNameByCard(Card card, JxLocalCharacterInfo? info) =>
        string.IsNullOrEmpty(card.name) ? info?.m_name ?? "" : card.name;

    /// <summary>
    /// Same result with the arguments swapped.
    /// </summary>
    public static string GetNameByCard(JxLocalCharacterInfo? info, Card card) => GetNameByCard(card, info);

    public static string GetNameByCard(Card card) => GetNameByCard(card, SpeciesOf(card));

    public static string GetNameByQuality(JxLocalCharacterInfo info) => GetNameByQuality(info.m_name, info.m_quality);

    /// <summary>
    /// Colours the name by markup inside the text, where SetNameByQuality uses the label's outline.
    /// A quality without an arm returns the name without markup.
    /// </summary>
    public static string GetNameByQuality(string name, int quality) =>
        (CreatureQuality)quality switch
        {
            E_WHITE => $"[ffffff]{name}[-]",
            >= E_GREEN and < E_BLUE => $"[50ff48]{name}[-]",
            >= E_BLUE and < E_PURPLE => $"[004BFFFF]{name}[-]",
            >= E_PURPLE and < E_ORANGE => $"[fc57fa]{name}[-]",
            >= E_ORANGE and <= E_ORANGE_2 => $"[ffc954]{name}[-]",
            _ => name,
        };

    public static void SetNameByQuality(Card card, JxLocalCharacterInfo? info, Label label) =>
        SetNameByQuality(GetNameByCard(card, info), card.quality, label);

    /// <summary>Outlines a name in its quality's colour and adds the steps above that colour. No name shows the colour's own.</summary>
    public static void SetNameByQuality(string? name, int quality, Label label)
    {
        label.Effect = TextEffect.Outline;
        var band = Array.Find(QualityBands, band => quality >= (int)band.First && quality <= (int)band.Last);
        if (band != null)
        {
            label.EffectColor = band.Outline;
            // Has to happen before the steps are added, so that a nameless label two grades above
            // E_PURPLE shows the colour's own word followed by +2.
            name = string.IsNullOrEmpty(name) ? JxLocalization.Get(band.Key) : name;
        }
        // Counts from the first grade of the band: E_BLUE gives 0 and no suffix, the grade after
        // it gives +1.
        var steps = quality - (int)(band?.First ?? 0);
        label.Text = steps > 0 ? $"{name}+{steps}" : name ?? "";
    }

    /// <summary>Writes a creature's name in the colours of its rarity.</summary>
    public static void SetNameByPetRank(Card card, Label label)
    {
        var species = SpeciesOf(card);
        // The subtraction binds before the fallback. An unknown species therefore gets index 0,
        // the colours of rarity 1, while a species of rarity 0 gets -1 and falls to black below.
        var index = species?.m_rare - 1 ?? 0;
        (label.GradientBottom, label.EffectColor) =
            index >= 0 && index < NameColors.Length ? NameColors[index] : (Color.Black, Color.Black);
        label.Effect = TextEffect.Outline;
        label.EffectDistance = NameOutline;
        label.Gradient = true;
        label.Text = GetNameByCard(card, species);
    }

    [Unused]
    public static void SetPetRareLabel(Card card, Label label) => SetPetRareLabel(RarityOf(card), label);

    /// <summary>
    /// An unknown rarity is logged, and the label keeps its old text and colour with the outline
    /// switched on.
    /// </summary>
    public static void SetPetRareLabel(int rare, Label label)
    {
        label.Effect = TextEffect.Outline;
        if (ExpectedLook(rare) is { } look)
            (label.EffectColor, label.Text) = (look.Color, JxLocalization.Get(look.Key));
    }

    /// <summary>The name of a rarity.</summary>
    public static string? SetPetRareLabel(int rare) =>
        ExpectedLook(rare) is { } look ? JxLocalization.Get(look.Key) : null;

    [Unused]
    public static Color GetPetRareColor(int rate) => ExpectedLook(rate)?.Color ?? Color.White;

    /// <summary>
    /// Differs from SetPetRareLabel in three ways: it uses the look's Outline colour, leaves the
    /// label's effect alone, and shows an unknown rarity as the lowest look without logging.
    /// </summary>
    public static void SetRareLabelName(Label label, int rare)
    {
        var look = LookOf(rare) ?? RarityLooks[0];
        (label.EffectColor, label.Text) = (look.Outline, JxLocalization.Get(look.Key));
    }

    /// <summary>The sprite of a rarity's badge.</summary>
    public string GetPetRankName(int rare)
    {
        if (LookOf(rare) is { } look)
            return look.Badge;
        Log.Error($"There is no badge for the rarity {rare}.");
        return "";
    }

    [Unused]
    public string GetPetRankName(Card card) => GetPetRankName(RarityOf(card));

    [Unused]
    public string GetPetRankName(JxLocalEnemyInfo info) => GetPetRankNameByLocalInfo(GetLocalCharacter(info.m_petId));

    /// <summary>
    /// A missing species counts as rarity 0, which has no badge, so it ends in the logged error and
    /// an empty name.
    /// </summary>
    public string GetPetRankNameByLocalInfo(JxLocalCharacterInfo? info) => GetPetRankName(info?.m_rare ?? 0);

    /// <summary>
    /// Reads m_petRank, a different number from the m_rare that GetPetRankName works with; the two
    /// must not be swapped.
    /// </summary>
    public int GetPetRankLv(Card card) => SpeciesOf(card)?.m_petRank ?? 0;

    public static int GetPveSlotByQualityBg(Card card) => FrameGradeOf(RarityOf(card));

    /// <summary>The quality grade whose frame stands for a rarity.</summary>
    public static int FrameGradeOf(int rare) => (int)(LookOf(rare)?.Frame ?? E_WHITE);

    /// <summary>
    /// The zero is fixed text and not padding: 3 gives rare_03, but 10 would give rare_010.
    /// </summary>
    public static string GetPetBGByRare(int rare) => $"rare_0{rare}";

    private static int RarityOf(Card card) => SpeciesOf(card)?.m_rare ?? 0;

    /// <summary>
    /// The table starts at PetRare.NORMAL, so that rarity has index 0. Rarities below or above the
    /// table give null instead of throwing, which the callers' fallbacks rely on.
    /// </summary>
    private static RarityLook? LookOf(int rare) => RarityLooks.ElementAtOrDefault(rare - (int)PetRare.NORMAL);

    private static RarityLook? ExpectedLook(int rare)
    {
        var look = LookOf(rare);
        if (look == null)
            Log.Error($"There is no rarity {rare}.");
        return look;
    }

    private sealed record QualityBand(CreatureQuality First, CreatureQuality Last, string Key, Color Outline);

    /// <summary>
    /// Color and Outline both end up as a label's effect colour, the first in SetPetRareLabel and
    /// the second in SetRareLabelName.
    /// </summary>
    private sealed record RarityLook(string Key, Color Color, Color Outline, string Badge, CreatureQuality Frame);
}
