namespace Fernreach.Harness;

/// <summary>Opponents that stand on no map: rows of the enemy table, and a trainer who has the first three.</summary>
public static class Sparring
{
    public const int Frondeer = 171900001,
        Puddlit = 171900002,
        Kilnail = 171900003;

    /// <summary>A fair match for the lead of the well-stocked team.</summary>
    public const int Bracklope = 171900004;

    /// <summary>Too strong for anybody.</summary>
    public const int Calderax = 171900005;
    public const int Coach = 110900028;
}

/// <summary>Steps that launch a battle wherever the player is, and play it without its buttons.</summary>
public static class BattleSteps
{
    /// <summary>Long enough for the longest turn: a faint on each side and both replacements.</summary>
    public const float TurnPatience = 60;

    private const string ClosingArrow = "NpcIllustration_UI_Root/Arrow";

    /// <summary>Opens a battle with a wild creature on both ends, and waits for the first command.</summary>
    public static Game FightWild(this Game game, int enemyId = Sparring.Frondeer, long seed = 1) =>
        game.MeetWild(enemyId, seed).AtCommand();

    public static Game MeetWild(this Game game, int enemyId = Sparring.Frondeer, long seed = 1)
    {
        EnemyAppearedSC encounter = new();
        game.Edit(player => encounter = player.Get<WildBattles>().Open([player.Get<WildBattles>().Roll(enemyId)]));
        return game.Seed(seed).Launch(encounter);
    }

    public static Game FightTrainer(this Game game, int npcId = Sparring.Coach, long seed = 1) =>
        game.MeetTrainer(npcId, seed).PastIntro().AtCommand();

    public static Game MeetTrainer(this Game game, int npcId = Sparring.Coach, long seed = 1) =>
        game.Seed(seed).Run(() => JxBattleManager.OnNpcBattle(JxSceneDataMgr.SharedInstance.GetNpcInfo(npcId)));

    /// <summary>Taps the opponent's challenge away.</summary>
    public static Game PastIntro(this Game game) => game.Click("CloseBg");

    /// <summary>Waits until the player is asked for a command, or the battle is over.</summary>
    public static Game AtCommand(this Game game) =>
        game.WaitFor(
            () => JxBattleEntityManager.GetInstance() is { } loop && (loop.m_isInSelectingSkill || loop.IsOver),
            TurnPatience
        );

    /// <summary>Commands the move in a place, counted from 0, and plays the turn.</summary>
    public static Game UseMove(this Game game, int index = 0) =>
        game.Run(() =>
            {
                var hero = JxBattleEntityManager.GetCurrPlayerEntity()!;
                hero.SetBattleActionInfo(JxBattleActionType.USE_SKILL, hero.m_activeSkillInfoList[index]);
            })
            .PlayTurn();

    /// <summary>Plays the turn whose command has just been given.</summary>
    public static Game PlayTurn(this Game game) =>
        game.WaitFor(() => JxBattleEntityManager.GetInstance()?.m_isInSelectingSkill != true).AtCommand();

    /// <summary>Lets auto-play fight to the end.</summary>
    public static Game FightItOut(this Game game) => game.Run(() => JxBattleDataMgr.SetIsAutoPlay(true)).AtBattleEnd();

    /// <summary>Waits until the server has answered the battle's report.</summary>
    public static Game AtBattleEnd(this Game game) =>
        game.WaitFor(() => JxBattleEntityManager.GetInstance()?.IsOver != false && !HttpMgr.IsBusy, 10 * TurnPatience);

    /// <summary>Waits for the result screen, and goes on from it to the world.</summary>
    public static Game LeaveBattle(this Game game) =>
        game.HearOpponentOut().Click("BackToCity").WaitFor(() => !JxBattleManager.IsInBattleScene());

    /// <summary>Waits for the result screen, before which an opponent of rank may have something to say.</summary>
    private static Game HearOpponentOut(this Game game) =>
        game.WaitUntil(
            () =>
            {
                if (game.CanClick(ClosingArrow))
                    game.Click(ClosingArrow);
                return game.Sees("BackToCity");
            },
            "the result",
            TurnPatience
        );

    private static Game Seed(this Game game, long seed) => game.Run(() => JxBattleEntityManager.FixedSeed = seed);

    private static Game Launch(this Game game, EnemyAppearedSC encounter) =>
        game.Run(() => JxInstanceItem.GoBattle(encounter, 0));

    /// <summary>Asks for the next floor of the trial of beasts, and waits for the first command there.</summary>
    public static Game EnterTrial(this Game game) => game.Run(TrialRing.Enter).Click("Confirm").AtCommand();

    /// <summary>Throws the orb that cannot fail and waits for the choice between keeping and releasing.</summary>
    public static Game CatchWithSureOrb(this Game game) =>
        game.Click("Bag").Click("Orbs").Click("Sure Orb").Click("Confirm").WaitFor("Keep", TurnPatience);
}
