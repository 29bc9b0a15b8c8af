/*
 * Shows the training windows, mostly by opening the creature window through Creatures and clicking
 * on from it. That helper returns the game, so that each entry can add its own clicks. The potency
 * entries, SpecialMove and MoveForComment open their own windows instead, and Intimacy puts its
 * page together from a template. Where a single creature is needed, it is the one that Leader
 * returns.
 */
namespace Fernreach.Dev.Gallery.Creatures;

/// <summary>The windows in which creatures learn and train.</summary>
public static class TrainingGallery
{
    /// <summary>
    /// Looked up at each use, not stored, so it follows changes to the team. The team must have at
    /// least one creature, or the index fails.
    /// </summary>
    private static Card Leader => JxTeamsData.SharedInstance.GetPveTeamCardList()[0];

    [Shown]
    public static void MoveOrder(Game game) => Creatures(game).Click("SkillInfo/Grid/1/Sprite");

    [Shown]
    public static void MoveDetails(Game game) => Creatures(game).Click("DescButton");

    [Shown]
    public static void MovesByLevel(Game game) => Creatures(game).Click("New moves");

    [Shown]
    public static void MovesBySlate(Game game) => Creatures(game).Click("Use a slate");

    [Shown]
    public static void MoveSorting(Game game) => Creatures(game).Click("Use a slate").Click("Usual order");

    [Shown]
    public static void Replace(Game game) => Creatures(game).Click("Use a slate").Click("Learn");

    [Shown]
    public static void MoveForComment(Game game) =>
        game.Run(() => JxPetCommentPanel.Create([], Leader.cardId))
            .Click("Write")
            .Click("Replace0")
            .Click("Soot Cloud");

    [Shown]
    public static void Advice(Game game) => Creatures(game).Click("Recommended");

    [Shown]
    public static void SpeciesMoves(Game game) =>
        Creatures(game).Click("TransferToggle").Click("EvolutionShowItem/Moves", 1);

    /// <summary>
    /// Time is allowed to pass after each upgrade, so the second click does not follow at once on
    /// the first.
    /// </summary>
    [Shown]
    public static void SpecialMove(Game game) =>
        game.Run(() => ZSkillWin.CreatWindow(Leader)).Click("Upgrade").Pass(1).Click("Upgrade").Pass(1);

    [Shown(Seconds = 4)]
    public static void Effort(Game game) => Creatures(game).Click("Effort").Hold("Effort2/Add", 2);

    [Shown]
    public static void EffortSources(Game game) => Creatures(game).Click("Effort").Click("How to earn");

    [Shown]
    public static void Reroll(Game game) => Creatures(game).Click("Reroll").Click("AblityMode/SpecialDef");

    /// <summary>
    /// The clicks must come first, as the code in Run fetches the reset window that they have
    /// opened. It then starts the effects by hand, creating one on the panel's spark node and
    /// passing it to EffFly.
    /// </summary>
    [Shown(Seconds = 0.33f)]
    public static void RerollSparks(Game game) =>
        Creatures(game)
            .Click("Reroll")
            .Click("Reroll")
            .Pass(3)
            .Run(() =>
            {
                var panel = JxUICharacterResetPanel.GetResetWindow()!;
                panel.CheckResetRedPoint(Leader);
                panel.AddLeftEff();
                panel.EffFly(
                    JxEffectProperty.CreateUiEffect(panel.m_sparkNode, "Effects/UI/RB_Eff_UIEff_RbUI_Individual04")
                );
            });

    [Shown]
    public static void SavedTalents(Game game) =>
        Creatures(game).Click("Reroll").Click("Save or restore").Click("Save copy").Click("Confirm").Pass(2);

    [Shown]
    public static void PotencyTree(Game game) => game.Run(JxPetPotencyWindow.Create).Click("Upgrade");

    [Shown]
    public static void PotencyElements(Game game) => game.Run(JxPetPotencyWindow.Create).Click("Elements");

    [Shown]
    public static void PotencyBonds(Game game) => game.Run(JxPetPotencyWindow.Create).Click("Mastery");

    [Shown]
    public static void PotencyExchange(Game game) =>
        game.Run(JxPetPotencyWindow.Create).Click("Exchange").Click("Spare2");

    [Shown(IsInert = true)]
    public static void Intimacy()
    {
        // The creature window is created as an argument, so it exists before the page and serves
        // as its parent. Its team panel is then hidden through that parent, and the page is filled
        // last, with the leader's data.
        var page = ResourceMgr.CreateUiPrefab<JxUICharacterIntimacyPanel>(
            "IntimacyPanel",
            JxCharacterWindow.Create()!.Object
        );
        page.Object.LocalPosition = new(-109, -36, 0);
        page.Object.Parent!.Find("Node/AttrSubWindow/TeamPanel")!.SetActive(false);
        page.F_Update(Leader);
    }

    [Shown]
    public static void IntimacyDetails(Game game) => game.Run(Intimacy).Click("BtnCheckOut");

    /// <summary>
    /// Common start for the entries that click in the creature window. It returns what Run gives
    /// back, so that clicks can be chained to it.
    /// </summary>
    private static Game Creatures(Game game) =>
        game.Run(() =>
        {
            JxCharacterWindow.Create();
        });
}
