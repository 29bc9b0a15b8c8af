namespace Fernreach.Client.Tests.Battle;

/// <summary>A battle in which units play moves of the real tables from start to finish, one action at a time.</summary>
public abstract class MoveTest : BattleTest
{
    private const float Frame = 1 / 30f;
    private const int MaxFramesPerAction = 300;

    protected static JxFieldBufferMgr Field => JxFieldBufferMgr.Instance;

    /// <summary>The unit's own record of a move, which it learns if need be.</summary>
    protected static JxSkillInfo Teach(JxCharacterEntity unit, SkillId id)
    {
        if (unit.GetSkillInfoById((int)id) is { } known)
            return known;
        var move = JxSkillDataMgr.SharedInstance.CreateSkillInfo((int)id)!;
        unit.m_activeSkillInfoList.Add(move);
        return move;
    }

    /// <summary>Plays one action and leaves the turn open.</summary>
    protected JxSkillInfo Use(JxCharacterEntity unit, SkillId id)
    {
        var move = Teach(unit, id);
        var waiting = (unit == Hero ? Foe : Hero).m_playerEntity;
        Store.m_characterPriorityQ = [unit.m_playerEntity, waiting];
        unit.SetBattleActionInfo(JxBattleActionType.USE_SKILL, move);
        unit.DoBattleAction();
        for (
            var frames = 0;
            unit.GetBattleState() == JxEntityBattleState.E_NORMAL_SKILL_ATTACK || Scene.Find<JxBullet>() != null;
            frames++
        )
        {
            Assert.True(frames < MaxFramesPerAction, $"{id} never ended");
            GameLoop.Step(Frame);
        }
        GameLoop.StepFor(0.1f);
        return move;
    }

    /// <summary>Ends turns, letting statuses start before each and say farewell after it.</summary>
    protected static void PassTurns(int count = 1)
    {
        for (var turn = 0; turn < count; turn++)
        {
            GameLoop.Step(Frame);
            EndTurn();
            GameLoop.StepFor(0.1f);
            JxBattleDataMgr.TurnStartProc();
        }
    }

    protected static void Lay(JxCharacterEntity creator, JxFieldBufferType effect, int turns = 5) =>
        Field.CreateFieldBuffer(creator.GetBattleIndex(), effect, turns, JxBattleDataMgr.m_staTurnCount, creator);

    protected static long Lost(JxCharacterEntity unit) => unit.GetDefaultHp() - unit.GetCurrHp();

    protected static int StageSum(JxCharacterEntity unit) =>
        StageStatus.Ordinary.Sum(stage => stage.Get(unit)) + unit.VitalLevel;

    protected static int Spent(JxSkillInfo move) => move.m_maxPPVal - move.m_currPPVal;

    /// <summary>How many numbers the action takes from the battle's generator.</summary>
    protected static int DrawsOf(Action action)
    {
        var twin = new JxGameRandom(1);
        JxGameUtils.CreateGameRandom(1);
        action();
        var draws = 0;
        for (; twin.v_seed != JxGameUtils.F_GetRandomSeed() && draws < 100; draws++)
            twin.nextInt();
        return draws;
    }

    /// <summary>A projectile of the hero as it is just before its hit and damage are settled.</summary>
    protected JxBullet.Info Aim(JxSkillInfo move, bool isCritical = false)
    {
        Hero.SetCurrUseSkillInfo(move);
        var hit = new JxBullet.Info { m_isHitVitalpart = isCritical };
        hit.SetInfo(new JxCharacterProfBulletInfo(), move, Hero);
        hit.m_damage = 100;
        return hit;
    }
}
