/*
 * Shows the bag, item dialogs, chests and loose cells. Many pictures run Bag first, as Slot and
 * the panels inside the bag need its window to be open. Others create a dialog directly from an
 * item id, and the sheets lay out parts on the page from BlankSheet. Some change the client's own
 * data before a window opens, which then reads it.
 */
namespace Fernreach.Dev.Gallery.Items;

/// <summary>The backpack, its dialogs, the chest windows and every item icon.</summary>
public static class ItemsGallery
{
    private const int Tonic = 100300001;
    private const int TravellersPack = 100700001;
    private const int BerryBasket = 100700104;
    private const int OrbCase = 100700101;
    private const int EmberOrb = 100200015;
    private const int TicketScrap = 100210046;
    private const int TraitStone = 100500023;

    /// <summary>
    /// An odd number, so that one column stands exactly in the middle of the sheet.
    /// </summary>
    private const int IconColumns = 23;
    private const float IconScale = 0.58f;
    /// <summary>
    /// The distance between the centres of neighbouring icons, both across and down.
    /// </summary>
    private const float IconPitch = 55;

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    [Shown]
    public static void Bag() => JxBackpackWindow.Create();

    [Shown(OwnDeeds = ["BackpackWindow/"])]
    public static void EmptyBag()
    {
        // Empties only the client's list, and has to come before the bag is opened and filled from
        // it.
        Store.ClearPbItemList();
        Bag();
    }

    [Shown]
    public static void Sources(Game game) => game.Run(Bag).Click("slot008").Click("Where to find");

    [Shown]
    public static void Sell(Game game) => game.Run(Bag).Click("Chests").Click("Sell").Click("Max");

    /// <summary>
    /// The statuses are set on the client's cards by place in the team: the first has no health,
    /// the second gets Burn, the third the BuffType after it. A member without a card is passed
    /// over but still uses up its number.
    /// </summary>
    [Shown(OwnDeeds = ["Row/Status"])]
    public static void UseOnCreature(Game game) =>
        game.Run(Bag)
            .Click("Supplies")
            .Run(() =>
            {
                // One has fainted, and each of the others has another status.
                foreach (var (n, serId) in JxTeamsData.SharedInstance.GetPveTeamInfo().m_heroList.Values.Index())
                    if (JxCharacterDataMgr.SharedInstance.GetPbCharacter(serId) is not { } card)
                        continue;
                    else if (n == 0)
                        card.hp = 0;
                    else
                        card.buff.Add(new() { buffId = (int)BuffType.Burn + n - 1 });
                // Created last, so that its rows are built from the changed cards.
                JxUIBackUseItemWindow.Create(Tonic);
            });

    [Shown]
    public static void Capacity(Game game) => game.Run(Bag).Click("Enlarge");

    [Shown]
    public static void ChestChoice(Game game) =>
        game.Run(() => JxDynamicChestViewWindow.Create(BerryBasket, JxDynamicChestViewWindow.ShowType.E_TYPE_OPEN))
            .Click("UIItemRewardSlot", 1)
            .Click("UIItemRewardSlot", 3);

    /// <summary>
    /// Carries on from the two choices made in ChestChoice, since the chest can be opened only
    /// after them.
    /// </summary>
    [Shown]
    public static void ChestOutcome(Game game)
    {
        ChestChoice(game);
        game.Click("Open").WaitFor("Got it");
    }

    [Shown]
    public static void ChestPreview() => JxBoxShow.Create(OrbCase);

    [Shown]
    public static void ChestsOfAnItem() => JxChestPanel.ShowChestsOf(Store.GetLocalItemInfo(EmberOrb)!);

    /// <summary>
    /// The bag is opened in a step of its own, before Slot and the panel are fetched from its
    /// instance.
    /// </summary>
    [Shown]
    public static void PlainChest(Game game) =>
        game.Run(Bag)
            .Run(() => JxBackpackWindow.GetInstance()!.m_showAttrPanel.m_chestContents.Show(Slot(TravellersPack)));

    [Shown(Seconds = 2)]
    public static void Rewards() => JxShowBoxReward.CreatWindow([.. Store.GetListedStacks().Take(7)]);

    [Shown(HidesTexts = true)]
    public static void Tip() => JxItemShortcutShowWindow.Create(Tonic, Screen.Width / 2f, Screen.Height / 2f, false);

    [Shown]
    public static void Information() => JxShowItemInfoWindow.Create(Store.GetPbItemInfo(TicketScrap));

    [Shown]
    public static void InformationOnSources(Game game) => game.Run(Information).Click("Find");

    [Shown]
    public static void Details(Game game) =>
        game.Run(Bag)
            .Run(() =>
                JxItemShowDetailPanel.Create(JxBackpackWindow.GetInstance()!.Object, Slot(TicketScrap), Vector3.Zero)
            );

    [Shown]
    public static void Made() =>
        WindowPopupBase.F_Create<JxGainItemWindow>(new WP_jxGainItemWindowData { ItemId = EmberOrb });

    [Shown]
    public static void StudiedStone()
    {
        // The prefab is created without arguments and takes its item from the shared manager, so
        // this must be set first.
        JxUIDataMgr.Instance.m_GetWindItem = new() { itemId = TraitStone, itemCount = 1 };
        ResourceMgr.CreateUiPrefab("jxGetItemWind");
    }

    [Shown]
    public static void FormulaFilter() =>
        WindowPopupBase.F_Create<JxMaterialsSearchPanel>(new WP_CompoundMaterialData());

    /// <summary>
    /// The same window as Tip, but with a weather's number in place of an item id; the last
    /// argument tells the two apart.
    /// </summary>
    [Shown(HidesTexts = true)]
    public static void WeatherTip() =>
        JxItemShortcutShowWindow.Create((int)BattleWeatherType.BWRain, Screen.Width / 2f, Screen.Height / 2f, true);

    /// <summary>The cells that show a material against a need, and the small parts of the mount windows.</summary>
    [Shown(IsInert = true)]
    public static void Cells()
    {
        var sheet = BlankSheet();
        // Counts the places given out; Next raises it by one at each call.
        int placed = 0;
        // Four to a row, 300 apart across and 200 down. The first place is at (-450, 200) and the
        // sixth at (-150, 0). The count goes up in the second coordinate, after the first has been
        // worked out, so both use the same number.
        SceneObject Next() =>
            new("Place", sheet) { LocalPosition = new(300 * (placed % 4 - 1.5f), 200 * (1 - placed++ / 4), 0) };

        JxOneCompoundNeedItem.Create(Next()).SetData(Tonic, 2, null);
        JxOneCompoundNeedItem.Create(Next()).SetData(EmberOrb, 500, null);
        JxOneDecomposeMaterialItem.Create(Next(), TraitStone, 40, "1,3");
        JxOneDecomposeMaterialItem.OnCreate(Next(), TraitStone, 6);
        // One cell for each state, so a new state gets its cell without a change here.
        foreach (var state in Enum.GetValues<CompoundItemInfo.CompoundState>())
            JxOneMaterialItem
                .Create(Next(), Vector3.Zero, Vector3.One)
                .SetDate(new() { itemId = TraitStone, m_CompoundState = state });

        var debris = ResourceMgr.CreateUiPrefab<MountDebrisItem>("MountDebrisItem", Next());
        debris.Init(TicketScrap);
        debris.SetNumOfCur(3, 10);
        ResourceMgr.CreateUiPrefab<MountAttrItem>("MountAttrItem", Next()).ShowAttr(6, false, 2);
        ResourceMgr.CreateUiPrefab<MountTipItem>("MountTipItem", Next()).Init("Reach level 10", true);
        ResourceMgr.CreateUiPrefab<MountNode>("MountNode", Next()).Show(false, "Speed +1%");
    }

    /// <summary>
    /// The prefab as it comes, with the script that BlankSheet removes.
    /// </summary>
    [Shown(IsInert = true)]
    public static void Browser() => ResourceMgr.CreateUiPrefab("ItemIconCheck");

    /// <summary>One slot for each icon but the creatures' portraits.</summary>
    [Shown(IsInert = true)]
    public static void Icons()
    {
        var sheet = BlankSheet();
        // Items that share an icon are shown once, by the first of them in the list.
        foreach (
            var (index, item) in Store
                .GetLocalItemList()
                .Where(item => !item.PicturesSpecies)
                .DistinctBy(item => item.m_iconName)
                .Index()
        )
        {
            var slot = JxUIItemBaseSlot.F_Create(new() { itemId = item.m_id }, null, sheet, new(IconScale), false);
            // Whole-number division centres the 23 columns: index 0 is at (-605, 330), index 22 at
            // x 605, and index 23 starts the next row at y 275.
            slot.Object.LocalPosition = new(
                IconPitch * (index % IconColumns - IconColumns / 2),
                IconPitch * (6 - index / IconColumns),
                0
            );
        }
    }

    private static SceneObject BlankSheet()
    {
        var sheet = ResourceMgr.CreateUiPrefab<WindowRoot>("ItemIconCheck").Object;
        // Removed at once, before it can fill the sheet with a content of its own.
        sheet.Require<JxItemIconCheck>().DestroyNow();
        // The first child and those with a camera stay active; the rest are hidden to leave room.
        JxUtils.ActiveGameObjects(sheet.Children.Skip(1).Where(child => child.Get<Camera>() == null), false);
        return sheet;
    }

    /// <summary>
    /// Refills the bag's one data slot and returns it, so a second call changes what the first one
    /// gave. The bag must be open. StackOrEmpty lets it work for an item that the player does not
    /// hold.
    /// </summary>
    private static JxUIItemBaseSlot Slot(int itemId)
    {
        var slot = JxBackpackWindow.GetInstance()!.m_dataSlot;
        slot.CreateSlotData(Store.StackOrEmpty(itemId));
        return slot;
    }
}
