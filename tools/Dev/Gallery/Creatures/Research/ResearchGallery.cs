/*
 * Opens the research pages, bonds, guides and hub, with one entry for each view. Most entries call
 * OpenResearch, naming a page where they need a particular one, and click on from there; edits to
 * the player come first, so that the page opens on the changed state. OpenOlderGuide and Hub
 * instead create a template through OpenUnderHolder and supply data themselves. Entries with a
 * common start share it by running Bonds, ChooseDormo or OpenOlderGuide.
 */
namespace Fernreach.Dev.Gallery.Creatures.Research;

public static class ResearchGallery
{
    private const int Dormo = 170100012,
        Vialeech = 170100059,
        Tuftle = 170100010;

    [Shown]
    public static void Slates(Game game) => game.Edit(StudySome).OpenResearch().Click("Fine");

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void LockedSlates(Game game) => game.OpenResearch().Click("Superb");

    [Shown]
    public static void SlateFilter(Game game) => game.OpenResearch().Click("SearchButton");

    [Shown]
    public static void HeldSlate(Game game) => game.OpenResearch().Click("100100001");

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void LockedSlate(Game game) => game.OpenResearch().Click("Radiant").Click("100100066");

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void SlateSources(Game game) => game.OpenResearch().Click("100100002").Click("JxOneCompoundNeedItem");

    /// <summary>
    /// The edit replaces the whole list of benches with three open ones, and only the first is
    /// given a rough stone. It has to come before OpenResearch, since the clicks that follow count
    /// on these benches.
    /// </summary>
    [Shown(OwnDeeds = ["JxPropertyStudy/Times"])]
    public static void Benches(Game game) =>
        game.Edit(player =>
                player.Get<StoneStudy>().State.Benches = [
                    new() { IsOpen = true, RoughId = 100500021 },
                    new() { IsOpen = true },
                    new() { IsOpen = true },
                ]
            )
            .OpenResearch("Stones")
            .Click("100500690/OverBtn")
            .Click("Column2/StartBtn")
            .Click("100500691/OverBtn");

    [Shown]
    public static void MakeStones(Game game) => game.OpenResearch("Stones").Click("Make stones");

    [Shown]
    public static void FindStone(Game game) =>
        game.OpenResearch("Stones").Click("Make stones").Click("Recipe").Click("SearchBtn");

    [Shown]
    public static void BreakStones(Game game) => game.OpenResearch("Stones").Click("Make stones").Click("Break stones");

    [Shown]
    public static void BreakCount(Game game) =>
        game.OpenResearch("Stones").Click("Make stones").Click("Break stones").Click("BreakBtn").Click("UpBtn");

    /// <summary>
    /// Goes on from the chooser that ChooseDormo leaves open, so it depends on the creatures
    /// granted there.
    /// </summary>
    [Shown]
    public static void Groups(Game game) => ChooseDormo(game).Click("List/Grid/BgSprite1").Click("YesBtn").Pass(1);

    [Shown]
    public static void LargeGroup(Game game) =>
        game.OpenResearch("Groups").Click("AttackBtn").Click("Storm Front").Click("RightBtn");

    [Shown(OwnDeeds = ["JxFettersUpElf/Body/List/"])]
    public static void GroupChooser(Game game) => ChooseDormo(game);

    [Shown]
    public static void Bonds() => JxFetterWin.CreateWin();

    [Shown]
    public static void LastBonds(Game game) => game.Run(Bonds).Click("Old Tales");

    [Shown]
    public static void BondTotals(Game game) => game.Run(Bonds).Click("All bonuses");

    [Shown]
    public static void Guide() => JxLearningMachineNew.Create(GuideType.StrengthenPet);

    [Shown]
    public static void MoveGuide(Game game) =>
        game.Run(() => JxLearningMachineNew.Create(GuideType.SkillDesc)).Fill("Search", "Fl").Click("SearchBtn");

    [Shown(IsInert = true)]
    public static void OlderGuide(Game game) => game.Run(OpenOlderGuide).Click("DownBtn");

    [Shown(IsInert = true)]
    public static void OlderSlates(Game game) => game.Run(OpenOlderGuide).Click("ZyBtn");

    /// <summary>
    /// The id is set before the page is activated, so that the page comes up with it already in
    /// place.
    /// </summary>
    [Shown]
    public static void Homes(Game game) =>
        game.Run(OpenOlderGuide)
            .Run(() =>
            {
                JxUIDataMgr.Instance.m_ElfHomeFindid = Tuftle;
                Scene.Find<JxLearningMachine>()!.m_homePage.SetActive(true);
            });

    [Shown(IsInert = true, OwnDeeds = ["ElfCenter/"])]
    public static void Hub()
    {
        // The template is put on the screen before ElfCenter is constructed, because the lines
        // below reach its parts through the hub's members.
        OpenUnderHolder("ElfCenter");
        var hub = new ElfCenter();
        // The order of the team decides the places: index 0 goes to Pos1, index 1 to Pos2. The
        // template needs a Pos child for each card, and the team needs at least one card, as
        // team[0] is read below.
        var team = JxTeamsData.SharedInstance.GetPveTeamCardList();
        var body = hub.m_CloseButton.Parent!;
        foreach (var (index, card) in team.Index())
            JxUICharacterBaseSlot.Create(card, body.Child($"MyComputer/Left/Pos{index + 1}"));
        // Except keeps the team's cards from being shown a second time. The remaining cards, up to
        // 12, fill rows of three: index 7 is the middle column of the third row, so x = 0 and y =
        // 156 - 208 = -52.
        foreach (
            var (index, card) in JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Except(team).Take(12).Index()
        )
            JxUICharacterReviewSlot.CreateByCardInfo(card, true, hub.m_Tran[0]).LocalPosition = new(
                112 * (index % 3 - 1),
                156 - 104 * (index / 3),
                0
            );
        var shown = body.Child("MyComputer/Between");
        // The position is assigned only if ShowModel returns a model; on null the assignment is
        // skipped and the rest of the page is still filled in.
        GrowthViews
            .ShowModel(shown.Child("PetShow"), team[0].cardId, enScaleUI.scalePetAttribute, scale: 100)
            ?.LocalPosition = new(0, -95, 0);
        (string Path, string Text)[] facts =
        [
            ("TitleName", "Kilnail"),
            ("MapHomeNum", "Mirage Dunes"),
            ("CharacterNum", "Dreamy"),
            ("PropertyBlue1", "Fire"),
            ("Lv", "30"),
            ("Power/Label", $"{JxCharacterDataMgr.GetCombatPowerValue(team[0].id)}"),
            ("ZzzNum/Label", "320"),
        ];
        foreach (var (path, text) in facts)
            shown.Child<Label>(path).Text = text;
        shown.Child("Bg/Property3").SetActive(true);
        shown.Child<Sprite>("Bg/Property3").SpriteName = "element_type_9";
    }

    /// <summary>
    /// Adds to what has been studied and removes nothing. The range yields 100100001 to 100100006,
    /// and three single ids follow it.
    /// </summary>
    private static void StudySome(Player player) =>
        player
            .Get<MoveTutor>()
            .State.Studied.AddRange([.. Enumerable.Range(100100001, 6), 100100028, 100100033, 100100040]);

    /// <summary>
    /// Grants two Dormo and one Vialeech at level 20, one for each id in the array, so an id listed
    /// twice gives two creatures. The restart comes after the grants and before the page is opened.
    /// </summary>
    private static Game ChooseDormo(Game game) =>
        game.Edit(player =>
                Array.ForEach([Dormo, Dormo, Vialeech], id => player.Get<Roster>().Grant(id, 20, present: false))
            )
            .Restart()
            .OpenResearch("Groups")
            .Click("Pos1");

    /// <summary>The content has no categories for this page, so it borrows the tabs of the guide.</summary>
    private static void OpenOlderGuide()
    {
        var table = JxUIDataMgr.Instance.m_JxPropertyInfo;
        // The names are copied to an array before the loop below adds rows, as a list must not
        // grow while it is being enumerated. Six names are borrowed and one is added, so the new
        // ids run from 190300001 to 190300007.
        string[] names = [.. table.m_HelpGuideList.Take(6).Select(row => row.m_helpGuideName), "Outfits"];
        foreach (var (index, name) in names.Index())
            table.m_HelpGuideList.Add(new() { m_helpGuideId = 190300001 + index, m_helpGuideName = name });
        // Runs after the new rows are in, so that they get the same level as the older ones.
        table.m_HelpGuideList.ForEach(row => row.m_helpGuideLv = 3);
        // Both rows point to 190300001, the first category added above, so that is the only one of
        // the new categories to get entries here.
        table.m_HelpGuideLogicList.AddRange([
            new()
            {
                m_indexesId_1 = 190300001,
                m_indexesId_2 = 190200101,
                m_indexesId_3_1 = 190200104,
                m_indexesId_3_2 = 190200206,
            },
            new() { m_indexesId_1 = 190300001, m_indexesId_2 = 190200103 },
        ]);
        OpenUnderHolder("JxLearningMachine");
    }

    /// <summary>
    /// Both templates are registered under the same window id. The object is then moved to the
    /// parent that JxUISystem holds and takes the template's name, so a path can begin with that
    /// name.
    /// </summary>
    private static void OpenUnderHolder(string template)
    {
        var window = ResourceMgr.CreateUiPrefab(template)!;
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ROAD_LEARNMACHINE, window);
        window.AttachTo(JxUISystem.Instance.parentTran).Name = template;
    }
}
