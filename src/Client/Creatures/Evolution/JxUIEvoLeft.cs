/*
 * Draws a fork from the scene objects under root, with the creature on one side and up to four
 * branches in a column. F_ShowCard fills the places, fits the spacing, scale and bar to the number
 * of branches, and ends by marking the selected one through F_OnClickCard. Each CPointCard wraps
 * one place, and its ShowSpecies draws the icons of both sides.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>A fork drawn as a tree: the creature, and a column of the forms that it can take.</summary>
public sealed class JxUIEvoLeft(SceneObject root)
{
    /// <summary>
    /// The scene needs a child Point_0 to Point_3 for these places.
    /// </summary>
    private const int Points = 4;
    private const float BarEnds = 18;

    private readonly CPointCard[] m_AllCard =
    [
        .. Enumerable.Range(0, Points).Select(i => new CPointCard(root.Child($"Line/Grid/Point_{i}"))),
    ];
    private readonly Sprite m_UpBar = root.Child<Sprite>("Line/Sprite_up");
    private readonly Grid m_Grid = root.Child<Grid>("Line/Grid");
    private readonly JxUICharacterBaseSlot m_LeftItem = root.Child<JxUICharacterBaseSlot>("Line/Card_0/ChooseCardItem");

    public void F_ShowCard(int self, List<int> branches, int selected)
    {
        CPointCard.ShowSpecies(m_LeftItem, self);
        if (branches.Count > Points)
        {
            Log.Error($"The evolution window has no room for {branches.Count} branches.");
            return;
        }
        (m_Grid.CellHeight, var scale) = branches.Count switch
        {
            4 => (110f, 0.7f),
            3 => (140, 0.8f),
            2 => (170, 0.9f),
            _ => (m_Grid.CellHeight, 1f),
        };
        // Zip stops at the shorter list, so with two branches the last two places are left
        // untouched.
        foreach (var (point, species) in m_AllCard.Zip(branches))
            point.F_SetCard(species, new(scale));
        // The bar spans the gaps between places, one fewer than the branches: three branches give
        // 140 * 2 + 18 = 298.
        m_UpBar.Height = m_Grid.CellHeight * (branches.Count - 1) + BarEnds;
        m_Grid.Arrange();
        F_OnClickCard(selected);
    }

    public void F_OnClickCard(int selected)
    {
        // Places without a card are passed over; of the others, those that don't match lose their
        // mark.
        foreach (var point in m_AllCard.Where(point => point.F_IsHaveSetCard()))
            point.F_SetSelection(point.F_GetCardId() == selected);
    }
}

/// <summary>One place of a fork's column.</summary>
public sealed class CPointCard(SceneObject root)
{
    private readonly JxUICharacterBaseSlot m_Item = root.Child<JxUICharacterBaseSlot>("Card_Point/ChooseCardItem");

    public void F_SetCard(int species, Vector3 scale)
    {
        root.SetActive(true);
        ShowSpecies(m_Item, species);
        m_Item.Object.LocalScale = scale;
    }

    public void F_SetSelection(bool isSelected) => m_Item.SetSelectState(isSelected);

    public int F_GetCardId() => m_Item.GetCardId();

    public bool F_IsHaveSetCard() => !m_Item.IsEmpty();

    internal static void ShowSpecies(JxUICharacterBaseSlot icon, int species)
    {
        // The slot draws a creature, so it gets a temporary card with just a species and 1 hp.
        // Level and stars would say nothing about a species and are hidden below.
        icon.Create(new Card { cardId = species, hp = 1 });
        icon.HideStatusSprite();
        icon.HideLvLabel(true);
        icon.HideStars(true);
    }
}
