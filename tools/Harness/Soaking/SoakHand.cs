namespace Fernreach.Harness.Soaking;

/// <summary>Runs inside the client: gives the commands that a player's hand could give, by a script or at random.</summary>
/// <param name="script">For each turn a move, <see cref="Switch"/> or <see cref="Medicine"/>. An empty one leaves the hand free.</param>
internal sealed class SoakHand(int[] script, Random random)
{
    /// <summary>Commands of a script that are no moves.</summary>
    public const int Switch = -1,
        Medicine = -2;

    private const double SwitchChance = 0.12;
    private const double SignatureChance = 0.1;

    /// <summary>A command needs a frame to be taken, and searching the scene for a window costs time.</summary>
    private const int FramesPerAnswer = 5;
    private const int Tonic = 100300001;

    private int _choices;

    public bool IsFree => script.Length == 0;

    public JxCharacterEntity PickReplacement() => Pick(Bench());

    /// <summary>Answers whatever a battle against the computer asks the player.</summary>
    public void Answer(JxBattleEntityManager loop)
    {
        if (Clock.FrameCount % FramesPerAnswer != 0)
            return;
        if (Scene.Find<JxUICharacterChangeWindow>() is { IsDoomed: false } window)
        {
            window.ShowSkillPanel(PickReplacement(), null, null);
            window.ReplaceEvent();
        }
        else if (
            loop.m_isInSelectingSkill
            && JxBattleEntityManager.GetCurrPlayerEntity() is { } hero
            && Choose(hero) == JxBattleActionType.NONE
        )
            hero.SelectSkillByAuto(JxBattleEntityManager.GetCurrEnemyEntity());
    }

    /// <returns>The kind of the command; NONE when the creature has no move that it could be given.</returns>
    public JxBattleActionType Choose(JxCharacterEntity hero)
    {
        int wish = script.ElementAtOrDefault(_choices++);
        bool wantsSwitch = wish == Switch || (IsFree && random.NextDouble() < SwitchChance);
        if (wantsSwitch && hero.CanLeaveBattle(isCheckOnly: true) == null && Bench() is { Count: > 0 } bench)
        {
            Messenger.Broadcast(JxMacro.CST_BATTLE_CHANGE_RB, Pick(bench));
            return JxBattleActionType.CHANGE_RB;
        }
        if (wish == Medicine)
        {
            hero.UseItem(
                JxUIItemBaseItem.Of(new() { itemId = Tonic, itemCount = 2 })!,
                BattleUseType.E_HP_PP,
                isSkipTrun: true
            );
            return JxBattleActionType.USE_ITEM;
        }
        var moves = hero.m_activeSkillInfoList.FindAll(move => move.IsCanBeUsed() && hero.ChooseSkillIsOk(move, out _));
        if (hero.m_zSkillInfo?.IsCanBeUsed() == true && random.NextDouble() < SignatureChance)
            moves = [hero.m_zSkillInfo];
        if ((hero.GetSkillInfoById(wish) ?? (moves.Count > 0 ? Pick(moves) : null)) is not { } chosen)
            return JxBattleActionType.NONE;
        hero.SetBattleActionInfo(JxBattleActionType.USE_SKILL, chosen);
        Messenger.Broadcast(JxMacro.CST_BATTLE_DO_MANUAL_SKILL, hero);
        return JxBattleActionType.USE_SKILL;
    }

    private static List<JxCharacterEntity> Bench() =>
        JxBattleDataMgr
            .SharedInstance.GetHeroesList()
            .FindAll(unit => !unit.IsDead() && !unit.GetRoundState().isOnField);

    private T Pick<T>(List<T> choices) => choices[random.Next(choices.Count)];
}
