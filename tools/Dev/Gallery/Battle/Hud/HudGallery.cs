namespace Fernreach.Dev.Gallery.Battle.Hud;

/// <summary>The battle screen: its commands, its windows and its shows.</summary>
public static class HudGallery
{
    /// <summary>A trainer of the road, who costs energy.</summary>
    private const int Shelly = 110400301;

    private static JxCharacterEntity Hero => JxBattleEntityManager.GetCurrPlayerEntity()!;

    [Shown]
    public static void Commands(Game game) => game.FightWild(Sparring.Bracklope).Pass(1);

    [Shown(Seconds = 2)]
    public static void Weather(Game game) =>
        game.FightWild()
            .Run(() => WeatherMgr.Instance.ChangeToWeather(BattleWeatherType.BWRain, false, WeatherMgr.INFINIT_ROUND));

    /// <summary>One of the moves has no PP left.</summary>
    [Shown]
    public static void SpentMove(Game game) =>
        game.FightWild(Sparring.Bracklope)
            .Run(() =>
            {
                Hero.m_activeSkillInfoList[0].m_currPPVal = 0;
                Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_PP, Hero.GetId());
            });

    [Shown]
    public static void Team(Game game) => game.FightTrainer().Click("Switch");

    [Shown]
    public static void Orbs(Game game) => game.FightWild().Click("BagToggle").Click("Orbs");

    [Shown]
    public static void MoveInfo(Game game) => game.FightWild().Click("skillBtn00/DescBtn");

    [Shown]
    public static void WhoGoesIn(Game game) =>
        game.FightWild()
            .Run(() =>
                JxUICharacterChangeWindow.Create(
                    Hero,
                    JxBattleDataMgr.SharedInstance.GetHeroesList(),
                    null,
                    null,
                    Effectiveness.Opponent
                )
            );

    [Shown]
    public static void SendIn(Game game) =>
        game.FightWild()
            .Run(() =>
                JxUICharacterChangeWindow.Create(
                    null,
                    JxBattleDataMgr.SharedInstance.GetHeroesList()[2],
                    null,
                    null,
                    Effectiveness.Opponent
                )
            );

    [Shown]
    public static void CreatureInfo(Game game) =>
        game.FightWild().Run(() => JxCharacterInfoShortcutShowWindow.Create(Hero.m_cardInfo));

    [Shown(IsInert = true)]
    public static void MoveQuestion(Game game) =>
        game.FightWild()
            .Run(() =>
                JxShowSkillWindow.Create(
                    Hero.m_activeSkillInfoList,
                    "Copied moves",
                    "Keep these moves for the rest of the battle?",
                    "No",
                    "Keep",
                    null,
                    null
                )
            );

    [Shown]
    public static void Challenge(Game game) => game.MeetTrainer(Shelly).WaitFor("Click to begin");

    [Shown]
    public static void Versus(Game game) =>
        game.MeetTrainer()
            .WaitFor("Click to begin")
            .Run(() =>
                Scene.Find<JxTriggerRbScreenCombatShow>()!.Show(JxBattleEntityManager.GetInstance()!.StartBattle)
            );

    [Shown(HidesTexts = true)]
    public static void Illustration(Game game) =>
        game.FightTrainer()
            .Run(() =>
                ResourceMgr
                    .CreateUiPrefab<JxBattleNpcIllustration>("NpcIllustration_UI_Root")
                    .UpdateDialog("Show me what your team has learnt!")
            )
            .Pass(2);

    /// <summary>The displays that only other kinds of battle use.</summary>
    [Shown]
    public static void Gauges(Game game) =>
        game.FightWild()
            .Run(() =>
            {
                var team = JxBattleDataMgr.SharedInstance.GetHeroesList();
                Add<JxAtbBattleUICtrl>("AtbBattlePanel", -240, 150).InitAtbItemList([Hero, Effectiveness.Opponent!]);
                Add<JxBattleCombineGroupMgr>("CombineGroups", -480, -300).AddGroup(1, team[..2], true);
                Add<UIRoyalWeather>("RoyalWeather", 0, 240).F_SetWeather(BattleWeatherType.BWRain, 3);
            });

    [Shown]
    public static void Practice(Game game) => game.Click("Creatures").Click("Practise").Click("Strongest move");

    [Shown]
    public static void Emotes(Game game) =>
        game.FightWild()
            .Run(() =>
            {
                var menu = Add<JxBattleSeleFaceMgr>("SeleFaceRoot", 617, 8);
                menu.Init(JxPersonalityDataMgr.SharedInstance.Data.m_fightChatIdList);
                menu.BaseFaceBtn.SendClick();
                Messenger.Broadcast(JxMacro.E_BATTLE_CHAT_SHOW, new PVPChatSC { index = 1, type = 1 });
                Messenger.Broadcast(JxMacro.E_BATTLE_CHAT_SHOW, new PVPChatSC { index = 2, type = 4 });
            });

    [Shown]
    public static void Handicaps(Game game) =>
        game.Run(() =>
            {
                JxSceneDataMgr.SharedInstance.GetNpcInfo(Sparring.Coach)!.m_maxLv = 8;
                JxCharacterDataMgr
                    .SharedInstance.GetLocalEnemyInfo(Sparring.Frondeer)!
                    .m_immuneDebuffIdList.AddRange([(int)BuffType.Burn, (int)BuffType.Sleep]);
            })
            .FightTrainer()
            .Run(() => Scene.Find<JxBattleBalanceBuffItem>()!.OnClick());

    private static T Add<T>(string template, float x, float y)
        where T : Component
    {
        var display = ResourceMgr.CreateUiPrefab<T>(template, JxBattleUICtrl.SharedInstance!.m_battleUIPanel);
        display.Object.LocalPosition = new(x, y, 0);
        return display;
    }
}
