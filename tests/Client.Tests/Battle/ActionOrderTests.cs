/*
 * Checks how the battle store orders two units' actions within a turn, and the odds of escaping.
 * Each ordering case first gives both units a move, then lets Apply work through a space-separated
 * list of conditions, sorts the queue and looks at who stands first. The conditions take effect in
 * the order written, and a switch clears the very move that a priority condition writes to, so a
 * unit's priority has to come before its switch.
 */
namespace Fernreach.Client.Tests.Battle;

public sealed class ActionOrderTests : BattleTest
{
    // The hero's side has the lower battle index, so it is the one that starts ahead.
    [Theory]
    [InlineData("", true)]
    [InlineData("foe-faster", false)]
    [InlineData("foe-faster hero-priority", true)]
    [InlineData("hero-priority foe-switches", false)]
    [InlineData("foe-faster hero-switches", true)]
    [InlineData("foe-faster hero-switches foe-switches", false)]
    [InlineData("foe-faster room", true)]
    [InlineData("hero-faster room", false)]
    [InlineData("hero-faster hero-stalls", false)]
    [InlineData("hero-faster hero-stalls hero-priority", true)]
    [InlineData("foe-faster hero-stalls foe-stalls room", false)]
    [InlineData("foe-faster hero-strikes-first", true)]
    [InlineData("hero-faster foe-strikes-first", false)]
    [InlineData("foe-faster hero-strikes-first foe-strikes-first", false)]
    [InlineData("foe-priority hero-strikes-first", false)]
    public void Switches_go_first_then_priority_then_items_then_speed(string conditions, bool heroFirst)
    {
        Hero.SetBattleActionInfo(JxBattleActionType.USE_SKILL, Learn(Hero));
        Foe.SetBattleActionInfo(JxBattleActionType.USE_SKILL, Learn(Foe));
        // Splitting at the first dash only keeps "strikes-first" whole: "hero-strikes-first" gives
        // the hero "strikes-first". A bare "room" has no side and goes to the hero.
        foreach (string condition in conditions.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Apply(condition.Split('-', 2)[^1], condition.StartsWith("foe") ? Foe : Hero);
        // An unchanged seed after sorting proves that the order was settled without a draw. Rows
        // with a first-strike item are left out of that check.
        long generator = JxGameUtils.F_GetRandomSeed();

        Store.SortAttacksQueue();

        Assert.Equal(heroFirst, Store.GetCharacterQList()[0] == Hero.m_playerEntity);
        Assert.Equal((!heroFirst, heroFirst), (Hero.m_isLastAttacker, Foe.m_isLastAttacker));
        if (!conditions.Contains("strikes-first"))
            Assert.Equal(generator, JxGameUtils.F_GetRandomSeed());
    }

    [Fact]
    public void A_side_that_skips_its_turn_is_not_queued()
    {
        Hero.SetSkipThisTurn(true);

        Store.SortAttacksQueue();

        Assert.Same(Foe.m_playerEntity, Assert.Single(Store.GetCharacterQList()));
    }

    /// <summary>
    /// The rows agree with speed * 128 / enemySpeed + 30 * attempt: 128 + 30 = 158, 128 + 90 = 218
    /// and 225 + 30 = 255.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 1, 158)]
    [InlineData(100, 100, 3, 218)]
    [InlineData(225, 128, 1, 255)]
    public void Escaping_gets_surer_with_speed_and_attempts(int speed, int enemySpeed, int attempt, float odds) =>
        Assert.Equal(odds, JxBattleEntityManager.EscapeOdds(speed, enemySpeed, attempt));

    private static JxSkillInfo Learn(JxCharacterEntity unit)
    {
        unit.m_activeSkillInfoList.Add(Move());
        return unit.m_activeSkillInfoList[^1];
    }

    private void Apply(string condition, JxCharacterEntity unit)
    {
        switch (condition)
        {
            case "faster":
                unit.m_speed = 150;
                break;
            case "priority":
                unit.GetCurrUseSkillInfo()!.m_skillPriority = 1;
                break;
            case "stalls":
                unit.m_currCharacteristicId = Characteristic.Stall;
                break;
            case "strikes-first":
                Hold(unit, EquipmentType.E_ATTACK_FIRST, 1);
                break;
            case "room":
                JxFieldBufferMgr.Instance.CreateFieldBuffer(0, JxFieldBufferType.JxFieldBuffer_TrickRoom, 5, 2, unit);
                break;
            // "switches" ends up here, and so would a condition without a case of its own. The
            // unit loses its move and changes to a fresh recruit of its own side.
            default:
                unit.SetCurrUseSkillInfo(null);
                unit.SetBattleActionInfo(JxBattleActionType.CHANGE_RB, -1, Recruit(unit.m_eCamp));
                break;
        }
    }
}
