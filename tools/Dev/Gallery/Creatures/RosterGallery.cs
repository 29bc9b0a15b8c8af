/*
 * Takes the game to one view for each entry, either by clicking on from a window it has opened or
 * by creating a window straight from the cards in Owned. Run(Team) is the usual start, and some
 * entries go on from another one: Release from Storage, Comments from CommentEditor, GuideEnd from
 * Guide. Healed, RareColour and TeamAtLevel edit the player and then call Restart before they open
 * a window. TeamAtLevel serves the entries that differ only in their level.
 */
namespace Fernreach.Dev.Gallery.Creatures;

/// <summary>The creature window, the storage, and the windows that open from them.</summary>
public static class RosterGallery
{
    /// <summary>What follows from the level that an entry sets.</summary>
    private const string Window = "CharacterWindow/",
        Energy = "CurrencyBar/Ap/",
        News = "CorpsButton/RedPoint/";

    /// <summary>
    /// The rare form has a species id of its own, the plain id plus a fixed offset, so it can be
    /// granted like any other species.
    /// </summary>
    private const int RareKilnail = 170100004 + JxLocalCharacterInfo.FlashIdOffset;

    /// <summary>
    /// Asks for the list again at each use, so nothing is kept from before a restart. Entries pick
    /// cards by position, so changing the order or number of creatures in the save changes what
    /// they show.
    /// </summary>
    private static List<Card> Owned => JxCharacterDataMgr.SharedInstance.GetPbCharacterList();

    [Shown]
    public static void Team() => JxCharacterWindow.Create();

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = [Window, Energy, News])]
    public static void TeamAtLevel1(Game game) => TeamAtLevel(game, 1);

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = [Window, Energy, News])]
    public static void TeamAtLevel6(Game game) => TeamAtLevel(game, 6);

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = [Window, Energy, News])]
    public static void TeamAtLevel12(Game game) => TeamAtLevel(game, 12);

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = [Window, Energy, News])]
    public static void TeamAtLevel24(Game game) => TeamAtLevel(game, 24);

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = [Window, Energy, News])]
    public static void TeamAtLevel50(Game game) => TeamAtLevel(game, 50);

    [Shown]
    public static void Talents(Game game) => game.Run(Team).Click("Talents");

    /// <summary>
    /// One creature is brought down to 1 hp first, so that there is something for the recover
    /// button to restore.
    /// </summary>
    [Shown(Seconds = 0.2f)]
    public static void Healed(Game game)
    {
        game.Edit(player => player.Get<Roster>().All[0].hp = 1);
        game.Restart().Run(Team).Click("TreamIcon/RecoverBtn").Click("Confirm");
    }

    [Shown]
    public static void Rename(Game game) => game.Run(Team).Click("Rename");

    [Shown]
    public static void Potions(Game game) => game.Run(JxCharacterWindow.CreateForEatExp).Click("slot100800002");

    [Shown]
    public static void HeldItem(Game game) => game.Run(Team).Click("Take2").Click("Give").Click("Held2").Click("Gear");

    /// <summary>The creature that stands in that place is the player's choice.</summary>
    [Shown(OwnDeeds = ["MyComputerPanel/PetInfo/", "CharacterShowPanel/"])]
    public static void Storage(Game game) =>
        game.Run(JxCharacterWindow.CreateForComputer).Click("List/5").Click("List/6");

    /// <summary>Those that were ticked in the storage stand first.</summary>
    [Shown(OwnDeeds = ["CharacterShowPanel/", "JxPetDecomposeAll_UIRoot/PetGrid/"])]
    public static void Release(Game game)
    {
        // Leaves the storage open after its clicks on List/5 and List/6, and the release below
        // acts on that state.
        Storage(game);
        game.Click("Release");
    }

    /// <summary>One is shown, and marked in the list.</summary>
    [Shown(OwnDeeds = ["MyComputerPanel/", "CharacterShowPanel/"])]
    public static void RareColour(Game game)
    {
        game.Edit(player => player.Get<Roster>().Grant(RareKilnail, 49));
        game.Restart().Run(JxCharacterWindow.CreateForComputer).Click("List/0");
    }

    [Shown]
    public static void RareColourPresented(Game game)
    {
        // Filled in by the edit and read by the lambda below when that runs, so the edit must come
        // first. The null is only there until then.
        Card card = null!;
        game.Edit(player => card = player.Get<Roster>().Grant(RareKilnail, 5));
        game.Run(() => JxPetShow.Create(card, PetPanelType.PetShowPanel, false, true));
    }

    /// <summary>
    /// The end of the range is exclusive: this takes the two cards at index 8 and 9, so the player
    /// must own at least ten.
    /// </summary>
    [Shown]
    public static void ReleaseFew() =>
        WindowPopupBase.F_Create<JxPetDecomposeOnePanel>(new WP_PropertyDeComposeData { cards = Owned[8..10] });

    [Shown]
    public static void CommentEditor(Game game) =>
        game.Run(Team)
            .Click("Comments")
            .Click("Write")
            .Fill("CommentPanel/Text", "Slow, but nothing gets through its shell.")
            .Click("ChooseItem")
            .Click("Give");

    /// <summary>
    /// Waits for the message to appear and then to go. Waiting only for it to be gone could succeed
    /// before it had come up.
    /// </summary>
    [Shown]
    public static void Comments(Game game)
    {
        CommentEditor(game);
        game.Click("Post").Click("Like").WaitFor("You voted").WaitForGone("You voted");
    }

    [Shown(IsInert = true)]
    public static void Formation() =>
        JxUIDataMgr.Instance.OpenGoGameUI(
            GoGameStyle.GOGAME_ATTACK,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            Formationtype.FORMATION_PVE
        );

    [Shown(OwnDeeds = ["JxEnterGameUI/", "PveRbCardStatePanel/"])]
    public static void TrialFormation()
    {
        // The window's input is placed on the shared manager before OpenGoGameUI is called. Ten
        // cards are offered, and the formation is a text of two ids with a comma between them,
        // those of the second and third card.
        var hub = JxUIDataMgr.Instance;
        (hub.m_GoGameCard, hub.m_Pvp3Formation) = (Owned[..10], $"{Owned[1].id},{Owned[2].id}");
        (Owned[0].hp, Owned[1].hp) = (0, Owned[1].hp / 3);
        hub.OpenGoGameUI(GoGameStyle.GOGAME_DEFEND, GoGameOpenStyle.GOGAMEOPEN_YES, Formationtype.FORMATION_PVP3);
    }

    [Shown]
    public static void FairFormation(Game game) =>
        game.Run(() => JxFormationChangeWindow.CreateFormationChangeFairPvp(null)).Click("List/Pet", 1);

    [Shown]
    public static void LeaveTeams() => JxDownFormationWindow.Create(Owned[1]);

    [Shown]
    public static void PlainRename() => JxRenameWindow.Create(Owned[0].id, "Ember", null, null, null);

    [Shown]
    public static void Models() => JxNewCharacterChecker.Create();

    [Shown]
    public static void Guide() => ExplainSpeGuideWindow.Create((int)SpeGuideType.E_HATCH);

    [Shown]
    public static void GuideEnd(Game game) => game.Run(Guide).Click("ExplainWindow/Right");

    [Shown(OwnDeeds = ["CharacterAbilityDetail/"])]
    public static void StatSheet() =>
        ResourceMgr
            .CreateUiPrefab<JxCharacterAbilityDetail>("CharacterAbilityDetail")
            .ShowAttrItems(JxCharacterDataMgr.GetCharacterAbility(Owned[0]), JxCharacterDataMgr.SpeciesOf(Owned[0])!);

    [Shown(Seconds = 0.8f)]
    public static void Pieces()
    {
        // The notice is also the parent of every other piece, as At attaches them to it, so it has
        // to be created first.
        var notice = ResourceMgr.CreateUiPrefab<JxCombatPowerUpdateWindow>("CombatPowerUpdateWindow");
        BlankScreen.Behind(notice.Object);
        notice.Show(4200, 4530);
        // At runs before the constructor, so the list frame is built around an object that already
        // has its parent and position.
        var list = new JxUIRBListFrame(At(-400, 0, ResourceMgr.CreateUiPrefab("HandbookList")!), _ => { });
        list.F_SetRBInfo(JxCharacterDataMgr.SharedInstance.GetLocalCharacterList(), JxUIRBListFrame.RBSortType.ID, 0);
        list.F_SetCollection(0);
        At(200, 80, JxUICharacterSummonedItem.Create(Owned[1], notice.Object, "Summoned").Object);
        At(60, -80, ResourceMgr.CreateUiPrefab("ChamPetItem")!).Require<jxChamPetItem>().Init(Owned[2]);
        At(200, -66, JxUIRBItem.F_CreateRBItem(JxUIRBItem.enStateType.RB, notice.Object, Owned[3], null).Object);
        At(340, -66, JxUIExpPotionSlot.CreateByInfo(new ItemMsg { itemId = 100800001, itemCount = 3 }).Object);

        // Returns the piece it has placed, so that a call can go straight on with it, as the one
        // that ends in Init does.
        SceneObject At(float x, float y, SceneObject piece)
        {
            piece.AttachTo(notice.Object).LocalPosition = new(x, y, 0);
            return piece;
        }
    }

    /// <summary>With the functions, and creatures of the level, that a player has by then.</summary>
    private static void TeamAtLevel(Game game, int level) =>
        game.Edit(player =>
            {
                player.Get<Profile>().State.Level = level;
                // The table starts at index 0 for level 1, so level 24 reads row 23, and a level
                // of 0 would be out of range. The player's energy becomes the maximum of that row.
                player.Get<Inventory>().State.Counts[(int)ItemId.E_ACTION_POWER] = player
                    .Get<Levels>()
                    .Call.Tables.UserData.m_apInfoList[level - 1]
                    .m_currLvMaxAp;
                var roster = player.Get<Roster>();
                // Loops over a copy, so that edits to the roster cannot disturb the enumeration.
                foreach (var card in roster.All.ToList())
                {
                    // Only ever raises a level: for level 12, a creature at 5 becomes 12 and one
                    // at 20 stays at 20. Healing follows, so that it comes after the change of
                    // level.
                    roster.Edit(card.id).level = Math.Max(card.level, level);
                    roster.Heal(card);
                }
            })
            .Restart()
            .OnFoot()
            .Run(Team);
}
