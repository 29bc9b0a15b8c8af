namespace Fernreach.Dev.Gallery.Creatures.Growth;

/// <summary>Evolution, mega forms, awakening, quality, stars and improvement.</summary>
public static class GrowthGallery
{
    private const int Kilnail = 170100004;
    private const int Furnasc = 170100005;
    private const int Calderax = 170100006;
    private const int Gourdle = 170100043;
    private const int KilnailFragment = 102800004;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    [Shown]
    public static void Evolution(Game game) => Open(game, Kilnail, "TransferToggle");

    [Shown]
    public static void LastEvolution(Game game)
    {
        game.Edit(player =>
            player.Get<Server.Creatures.Roster>().All.First(card => card.cardId == Kilnail).cardId = Furnasc
        );
        Open(game.Restart(), Furnasc, "TransferToggle");
    }

    [Shown]
    public static void Paths(Game game) => Open(game, Gourdle, "TransferToggle").Click("BranchBtn");

    [Shown]
    public static void PathMoves(Game game) =>
        Open(game, Gourdle, "TransferToggle").Click("BranchBtn").Click("SkillBtn");

    [Shown]
    public static void PathStats(Game game) =>
        Open(game, Gourdle, "TransferToggle").Click("BranchBtn").Click("RaceBtn");

    [Shown(Seconds = 2)]
    public static void Evolving(Game game) => Open(game, Kilnail, "TransferToggle").Click("EvolutionBtn");

    [Shown]
    public static void Evolved(Game game) =>
        Open(game, Kilnail, "TransferToggle").Click("EvolutionBtn").WaitFor("Continue");

    [Shown]
    public static void Gifts() => JxEvoSpecialMegaWin.Create(Calderax);

    [Shown]
    public static void MegaLocked(Game game) => Open(game, Calderax, "MegaToggle");

    [Shown(Seconds = 3)]
    public static void MegaFeeding(Game game) => FeedMega(game);

    /// <summary>They depend on how much there was to feed.</summary>
    [Shown(OwnDeeds = ["MegaEvoAttrPanel/"])]
    public static void MegaBonuses(Game game) => FeedMega(game).Click("Feeding/Confirm").Pass(1).Click("Level bonuses");

    [Shown]
    public static void Awakening(Game game) => Open(game, Calderax, "AwakeToggle");

    [Shown]
    public static void AwakeningMeal(Game game) =>
        Open(game, Calderax, "AwakeToggle").Click("Feed").Click("Select all");

    [Shown]
    public static void AwakeningNodes(Game game)
    {
        game.Edit(player =>
        {
            var card = player.Get<Server.Creatures.Roster>().All.First(card => card.cardId == Calderax);
            (card.awakenLevel, card.awakenExp) = (2, 300);
        });
        Awakening(game.Restart());
    }

    [Shown]
    public static void AwakeningOffer(Game game) =>
        Open(game, Calderax, "AwakeToggle")
            .Run(() =>
                (
                    (JxCharacterAwakePanel)JxCharacterWindow.GetInstance()!.m_AllPanel[enCharacterWindowsType.Awake]
                ).SetChooseSlot(Store.GetPbCardByPetId(Kilnail)!)
            );

    [Shown]
    public static void AwakeningSpares(Game game)
    {
        AwakeningOffer(game);
        game.Click("Offered");
    }

    [Shown]
    public static void Quality(Game game) => Open(game, Kilnail, "QualityToggle");

    [Shown]
    public static void Stars(Game game) => Open(game, Kilnail, "StarToggle");

    [Shown]
    public static void Morsels(Game game) => Open(game, Kilnail, "ImproveToggle");

    [Shown]
    public static void Improvement(Game game) => Open(game, Kilnail, "ImproveToggle").Click("Tasty").Click("Sort");

    [Shown]
    public static void ImprovementReview(Game game) =>
        Open(game, Kilnail, "ImproveToggle").Click("Plain").Click("Improve now");

    [Shown]
    public static void NewNature()
    {
        var card = Store.GetPbCardByPetId(Kilnail)!;
        ResourceMgr
            .CreateUiPrefab<JxAwakenSuccPanel>("AwakenSuccPanel")
            .Show(
                GrowthViews.Preview(card, copy => copy.personalityId = 2),
                GrowthViews.Preview(card, copy => copy.personalityId = 8)
            );
    }

    [Shown]
    public static void Synthesis(Game game)
    {
        game.Edit(player => player.Get<Server.Items.Inventory>().Grant(KilnailFragment, 5));
        Open(game.Restart(), Calderax, "AwakeToggle").Click("Make kin");
    }

    [Shown]
    public static void Improved()
    {
        var card = Store.GetPbCardByPetId(Kilnail)!;
        JxUICharacterImproveSuccPanel
            .Create(null, Vector3.Zero)
            .Show(StatsOf(card), StatsOf(GrowthViews.Preview(card, copy => copy.strengthenLevel += 2)));
    }

    [Shown]
    public static void Transferred()
    {
        var after = Store.GetPbCardByPetId(Calderax)!;
        var before = GrowthViews.Preview(after, copy => copy.cardId = Furnasc);
        ResourceMgr
            .CreateUiPrefab<JxUICharacterTransferSuccPanel>("TransferSuccPanel")
            .Show(JxUICharacterBaseItem.F_CreateBaseItem(after), before, StatsOf(before), StatsOf(after));
    }

    /// <summary>The small pieces that no window places yet.</summary>
    [Shown(IsInert = true)]
    public static void Pieces()
    {
        var root = JxPopupFrame.F_CreateDont("Cancel", "OK", null, null);
        JxUtils.ActiveGameObjects(root.Children.Where(child => child.Get<Camera>() == null), false);
        root.Add<Sprite>(backdrop =>
            (backdrop.SpriteName, backdrop.Size) = ("backdrop", new(Screen.DesignWidth, Screen.DesignHeight))
        );
        root.Add<HitBox>();
        var card = Store.GetPbCardByPetId(Kilnail)!;
        var list = Place<JxUICharacterCollectedPanel>("CharacterCollectedPanel", 0, 60);
        list.m_characterSlotList.Add(JxUICharacterShinningMatSlot.CreateSlot(list.m_gridScript.Object, card));
        JxUICharacterShinningExcSlot.CreateSlot(list.m_gridScript.Object, Vector3.Zero).Object.Name = "slot999";
        list.SortByLv();
        var form = Place<JxEvolutionAvtarItem>("EvolutionAvatarItem", 60, 20);
        form.Create(Kilnail);
        form.SetArrow(Kilnail, 0, [Kilnail, Calderax]);
        var stat = Place<JxUpgradeStarAttrItem>("UpgradeStarAttrItem", -180, 215);
        stat.F_Init(0);
        stat.F_SetData(80, 83);

        T Place<T>(string template, float x, float y)
            where T : Component
        {
            var piece = ResourceMgr.CreateUiPrefab<T>(template, root);
            piece.Object.LocalPosition = new(x, y, 0);
            return piece;
        }
    }

    private static JxCharacterAbility StatsOf(Card card) => JxCharacterDataMgr.GetCharacterAbility(card);

    private static Game FeedMega(Game game) =>
        Open(game, Calderax, "MegaToggle").Click("Unlock").Click("Feed").Click("Max");

    /// <summary>By way of the star page, which also shows a creature that is not in the team.</summary>
    private static Game Open(Game game, int species, string tab) =>
        game.Run(() => JxCharacterWindow.Create(enCharacterWindowsType.UpgradeStar, Store.GetPbCardByPetId(species)!))
            .Click(tab);
}
