/*
 * Picks the units that a target rule aims at. FindCharacterList takes the camp's units from the
 * current instance and hands them to FindCharacterListByPriority, which lets a taunting enemy go
 * first for some rules, splits the list into two rows and applies the rule, with Draw for the
 * random ones. The result may be the very list passed in, which can be the side's own, so copy it
 * before changing it.
 */
using static Fernreach.Tables.Profiles.AttackPriority;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    /// <summary>
    /// Places up to 2 form the front row, higher ones the back row.
    /// </summary>
    private const int LastFrontPlace = 2;

    [Unused]
    public static List<JxCharacterEntity>? FindCharacterList(
        int myPos,
        CampType camp,
        AttackPriority priority,
        bool isFindEnemy
    ) => FindCharacterList(myPos, camp, priority, false, isFindEnemy);

    /// <summary>
    /// Reads m_self and not SharedInstance, so that a query after Release returns null instead of
    /// creating a new instance.
    /// </summary>
    public static List<JxCharacterEntity>? FindCharacterList(
        int myPos,
        CampType camp,
        AttackPriority priority,
        bool withoutSelf,
        bool isFindEnemy
    ) =>
        m_self is null
            ? null
            : FindCharacterListByPriority(
                m_self.GetCharacterListByCamp(camp),
                myPos,
                priority,
                withoutSelf,
                isFindEnemy
            );

    /// <summary>The target that a move would most likely have, taunts aside.</summary>
    [Unused]
    public static List<JxCharacterEntity>? FindProbablyCharacterList(
        int myPos,
        CampType camp,
        AttackPriority priority,
        bool withoutSelf = false
    )
    {
        // Passing isFindEnemy as false is what keeps taunts out of the answer.
        if (priority == E_FRONT)
            return FindCharacterList(myPos, camp, priority, withoutSelf, isFindEnemy: false);
        Log.Error($"Companions cannot be found by {priority}.");
        return null;
    }

    /// <summary>The units that a target rule picks; null when the rule picks nobody.</summary>
    public static List<JxCharacterEntity>? FindCharacterListByPriority(
        List<JxCharacterEntity> entityList,
        int myPos,
        AttackPriority priority,
        bool withoutSelf,
        bool isFindEnemy
    )
    {
        if (entityList.Count == 0)
            return null;
        // Under these four rules the first taunting unit in the list replaces the normal pick when
        // enemies are sought.
        if (
            isFindEnemy
            && priority is E_FRONT or E_BACK_REVERSE or E_BACK_RAND or E_ALL_RAND
            && entityList.Find(unit => unit.IsInTaunt()) is { } taunter
        )
            return [taunter];

        // The two rows split a list that is not empty, so at least one has a unit. That is why a
        // rule for one row can fall back on the other and still find somebody.
        var front = entityList.FindAll(unit => unit.m_standPos <= LastFrontPlace);
        var back = entityList.FindAll(unit => unit.m_standPos > LastFrontPlace);
        var others = entityList.FindAll(unit => unit.m_standPos != myPos);
        // A front unit faces the place with its own number, a back unit place 1: from 2 the target
        // is 2, from 4 it is 1. If nobody stands there, E_FRONT takes the first unit.
        int facingPlace = myPos <= LastFrontPlace ? myPos : 1;
        // When nobody else is there, E_ALL_WITHOUT_SELF, and E_ALL_RAND without self, give an
        // empty list, while E_FRONT without self gives null.
        return priority switch
        {
            E_FRONT when withoutSelf => others.Count > 0 ? [others[0]] : null,
            E_FRONT => [entityList.Find(unit => unit.m_standPos == facingPlace) ?? entityList[0]],
            E_FRONT_RAND => Draw(front.Count > 0 ? front : back, 1),
            E_FRONT_ALL => front.Count > 0 ? front : back,
            E_BACK_RAND => Draw(back.Count > 0 ? back : front, 1),
            E_BACK_ALL => back.Count > 0 ? back : front,
            E_ALL_RAND => Draw(withoutSelf ? others : entityList, 1),
            E_ALL_RAND_TWO => Draw(entityList, 2),
            E_ALL_RAND_THREE => Draw(entityList, 3),
            E_ALL_WITHOUT_SELF => others,
            E_ALLS => entityList,
            E_LESS_LIFE => [FindTheLessHpRateCharacter(entityList) ?? entityList[0]],
            _ => null,
        };
    }

    /// <summary>The unit with the smallest share of its HP left; the later one of two that are level.</summary>
    public static JxCharacterEntity? FindTheLessHpRateCharacter(List<JxCharacterEntity> entityList) =>
        Enumerable.Reverse(entityList).MinBy(unit => (double)unit.GetCurrHp() / unit.GetDefaultHp());

    /// <summary>
    /// Draws without putting back, from a copy, so the caller's list stays whole. Asked for 3 out
    /// of 2 candidates, it returns both.
    /// </summary>
    private static List<JxCharacterEntity> Draw(List<JxCharacterEntity> candidates, int count)
    {
        List<JxCharacterEntity> left = [.. candidates],
            drawn = [];
        while (drawn.Count < count && left.Count > 0)
        {
            drawn.Add(left[Rng.Range(0, left.Count)]);
            left.Remove(drawn[^1]);
        }
        return drawn;
    }
}
