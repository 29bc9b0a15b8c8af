/*
 * Lays creature icons out in a grid on an empty screen, so that their states can be compared side
 * by side. Icons numbers its cells from 0 and PlaceOf turns each number into a position: a row of
 * fresh cards, a row that Worn has altered, a state slot, then the element plates. Both entries
 * begin with EmptyScreen, which loads the data that the widgets draw on.
 */
namespace Fernreach.Dev.Gallery.Creatures.Icons;

/// <summary>The creature icon in its states, and the marks that go with it.</summary>
public static class CreaturesGallery
{
    private const int Columns = 10;

    [Shown(GalleryStart.Empty)]
    public static void Icons()
    {
        var screen = EmptyScreen();
        // Takes the species at index 0, 2, 4 and so on; the loop uses the first 20 of them, or
        // fewer if the list is shorter.
        var species = JxCharacterDataMgr.SharedInstance.GetLocalCharacterList().Where((_, index) => index % 2 == 0);
        foreach (var (n, row) in species.Take(2 * Columns).Index())
        {
            var card = new Card
            {
                cardId = row.m_id,
                level = 5 * n + 5,
                gender = n % 3,
                star = n % 8 + 1,
                hp = 999,
            };
            var icon = JxUICharacterReviewSlot.CreateByCardInfo(
                n < Columns ? card : Worn(card, n - Columns),
                false,
                screen
            );
            icon.LocalPosition = PlaceOf(n);
            var slot = icon.Require<JxUICharacterBaseSlot>();
            slot.ShowHpBar(n >= Columns);
            slot.HideStars(n % 4 != 3);
            slot.SetSelectState(n == 1);
            slot.GreyIconSet(n == 4);
            slot.GrayIcon(n == 5);
        }
        JxUICharacterStateSlot.CreateByCardInfo(null).Object.AttachTo(screen).LocalPosition = PlaceOf(2 * Columns);
        var stars = ResourceMgr.CreateUiPrefab<UIStarFrame>("UIStarFrame", screen);
        stars.Object.LocalPosition = new(-200, -220, 0);
        stars.F_SetStar(3, 4);

        // The bound is inclusive, so E_FAIRY gets a plate too. Cells start at 30, the fourth row,
        // and element 10 would open the fifth.
        for (var element = 0; element <= (int)JxRBElementType.E_FAIRY; element++)
        {
            var plate = new SceneObject("Plate", screen).Add<Sprite>(sprite => sprite.Size = new(84, 26));
            var symbol = new SceneObject("Symbol", plate.Object).Add<Sprite>(sprite => sprite.Size = new(40));
            var name = new SceneObject("Name", plate.Object).Add<Label>(label =>
                (label.Size, label.FontSize, label.Bold, label.Color) = (plate.Size, 15, true, Color.White)
            );
            plate.Object.LocalPosition = PlaceOf(3 * Columns + element);
            symbol.Object.LocalPosition = new(0, 40, 0);
            JxCharacterDataMgr.SetElementSet(plate, symbol, name, element);
        }
    }

    [Shown(GalleryStart.Empty)]
    public static void Mercenaries() =>
        ResourceMgr.CreateUiPrefab<JxUICharacterMercenaryPanel>("UICharacterMercenaryPanel", EmptyScreen());

    /// <summary>
    /// Changes the given card itself and returns it. The levels are set before the ability is read,
    /// so hp is worked out from the altered card: none at n = 0, four ninths at n = 4, all of it at
    /// n = 9.
    /// </summary>
    private static Card Worn(Card card, int n)
    {
        (card.awakenLevel, card.strengthenLevel, card.locked, card.inHatch) = (n % 8, n % 6, n % 2 == 0, n % 3 == 0);
        card.hp = JxCharacterDataMgr.GetCharacterAbility(card).m_hp * n / (Columns - 1);
        card.buff.Add(new() { buffId = (int)BuffType.Burn + n - 1 });
        return card;
    }

    /// <summary>
    /// Ten cells to a row, by integer division: n = 23 is column 3 of row 2, which gives x = -180
    /// and y = 0.
    /// </summary>
    private static Vector3 PlaceOf(int n) => new(-540 + n % Columns * 120, 280 - n / Columns * 140, 0);

    private static SceneObject EmptyScreen()
    {
        WidgetAssets.EnsureTexts();
        JxCharacterDataMgr.SharedInstance.LoadLocalCharacterData();
        JxAtlasResMgr.SharedInstance.LoadAllAtlasRes();
        return BlankScreen.Create("Creatures");
    }
}
