namespace Fernreach.Dev.Gallery.Battle.Results;

/// <summary>What follows a battle, and the windows that present a creature.</summary>
public static class ResultsGallery
{
    private const int ReedOrb = 100200001,
        SecondWind = 100300011,
        Posy = 110400102,
        AnglerGaff = 110400302;

    /// <summary>Under the result, the team whose battle it was.</summary>
    private const string Team = "/SlotsGrid/";

    /// <summary>Whoever has played for a while has creatures that are on their way to the next level.</summary>
    public static Game BetweenLevels(this Game game) =>
        game.Edit(player =>
            {
                var roster = player.Get<Roster>();
                foreach (var card in roster.All)
                    card.exp = PartOf(roster.Call.Tables.Pets.ExpToLeave(card.level), card);
            })
            .Run(() =>
            {
                foreach (var card in JxTeamsData.SharedInstance.GetPveTeamCardList())
                    card.exp = PartOf(JxCharacterDataMgr.SharedInstance.GetCurrLvNeedExp(card.level), card);
            });

    private static int PartOf(int needed, Card card) => needed * (card.cardId % 5 + 2) / 8;

    private static Card Lead => JxTeamsData.SharedInstance.GetPveTeamCardList()[0];

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 3)]
    public static void WildWin(Game game) => game.FightWild().FightItOut();

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 3)]
    public static void FullBar(Game game) =>
        game.Edit(player => player.Get<Roster>().AddExp(player.Get<Roster>().All[0], int.MaxValue))
            .FightWild()
            .FightItOut();

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 0.4f)]
    public static void Levelled(Game game)
    {
        game.FightWild().Edit(player => player.Get<BattleReports>().State.Open!.CreatureExp = 5000);
        game.FightItOut().WaitFor("Level up!");
    }

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = [Team])]
    public static void Caught(Game game) => game.FightWild().CatchWithSureOrb();

    [Shown(Seconds = 3)]
    public static void TrainerWin(Game game) => game.FightTrainer(AnglerGaff).FightItOut();

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 3, OwnDeeds = [Team])]
    public static void Defeat(Game game) => game.FightWild(Sparring.Calderax).FightItOut();

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 3, OwnDeeds = [Team])]
    public static void TrainerDefeat(Game game) =>
        game.BetweenLevels().FightTrainer(Posy).Click("Give up").Click("Confirm");

    [Shown(Seconds = 2)]
    public static void LuredWin(Game game) => game.BetweenLevels().Run(ShowLuredWin);

    private static void ShowLuredWin() =>
        BattleResultWindow.Create(
            new()
            {
                gainExp = 240,
                monthCardAddExp = 48,
                gainExpCount = 3200,
                gainExpLimit = 81000,
                addExps =
                {
                    new() { cardPId = Lead.id, addExp = 240 },
                },
                reward =
                {
                    new() { itemId = 100200001, itemCount = 2 },
                    new() { itemId = 100500006, itemCount = 1 },
                    new() { itemId = (int)ItemId.E_GOLD, itemCount = 120 },
                },
            }
        );

    /// <summary>The HP bar that opens it in a battle also takes it away.</summary>
    [Shown(IsInert = true)]
    public static void LevelUp(Game game) =>
        game.FightWild()
            .Run(() =>
            {
                JxBattleDataMgr.SharedInstance.GetEnemyList()[0].Object.IsActive = false;
                JxCharacterLevelUpWindow.Create(Lead);
            });

    [Shown]
    public static void Obtained() => JxGetCharacterWindow.Create(Lead, null, null, null);

    [Shown]
    public static void Talents(Game game) =>
        game.Run(() =>
            {
                JxUIDataMgr.Instance.m_ShowName = "Brannoch";
                JxPetShow.Create(Lead, PetPanelType.PetShowPanel, false, false);
            })
            .Click("Talents");

    [Shown]
    public static void Preview() => JxUIItemBaseSlot.ShowSpecies(Lead.cardId);

    [Shown]
    public static void FromItem() => JxCharacterDropWindow.Create(Lead.cardId);

    [Shown]
    public static void BaseStats() => JxCharacterShowAbilityWindow.Create(Lead, false);

    [Shown]
    public static void Natures() => JxCharacterSetShowWindow.Create(1, Lead, false);

    [Shown]
    public static void Elements() => JxPropetyShowWindow.Create(1, Lead);

    [Shown]
    public static void Traits() =>
        WindowPopupBase.F_Create<JxUICharacterActivation>(new WP_CharacteristicData { v_Card = Lead });

    [Shown]
    public static void BuyOrbs() => JxPetBallBuyPanel.Create(JxRiskerShopDataMgr.SharedInstance.GetShopItem(ReedOrb)!);

    [Shown]
    public static void RefillMove(Game game) =>
        game.Run(() => JxUIBackUseItemWindow.Create(SecondWind)).Click("BackPackUseItemWindow_UIRoot/Row");

    [Shown]
    public static void Drops(Game game) =>
        game.FightWild()
            .Run(() =>
            {
                var hero = JxBattleEntityManager.GetCurrPlayerEntity()!;
                foreach (
                    var kind in new[]
                    {
                        JxBattleDroppingItem.DroppingType.E_GOLD,
                        JxBattleDroppingItem.DroppingType.E_ITEM,
                    }
                )
                    JxBattleDroppingItem.Create(kind, new() { itemId = ReedOrb, itemCount = 1 }, 50).Position =
                        hero.Object.Position + new Vector3(4, 0, 2 - 1.5f * (int)kind);
                ResourceMgr
                    .CreateUiPrefab<JxBattleResultCharacterItem>(
                        "BattleResultCharacterItem",
                        Scene.Find<JxBattleUICtrl>()!.Object
                    )
                    .SetInfo(hero, 120, 2);
                Scene.Find<JxBattleResultCharacterItem>()!.Object.LocalPosition = new(-200, 200, 0);
            });
}
