namespace Fernreach.Server.Modes.Ladders;

/// <summary>Changes to the copies of creatures that are sent into a contest.</summary>
public static class ContestCards
{
    /// <summary>Full health and moves, and no status.</summary>
    public static void Refresh(this Card copy, GameTables tables)
    {
        copy.hp = tables.StatsOf(copy).m_hp;
        copy.buff.Clear();
        foreach (var move in copy.skills)
            move.pp = tables.Move(move.skillId)?.m_ppVal ?? move.pp;
        // A special move has PP in the record only once it has been raised.
        if (
            copy.zSkillGrade == 0
            && tables.Species(copy.cardId) is { } species
            && tables.Species(JxLocalZMoveInfo.SpeciesFor(copy, species)) is { m_zSkillId: > 0 } form
        )
            copy.zSkillPP = tables.Move(form.m_zSkillId)?.m_ppVal ?? 0;
    }

    /// <summary>The contests of equal level offer an apex form to every species that has one.</summary>
    public static void LendApex(this Card copy, GameTables tables)
    {
        if (
            copy.megaCardId != 0
            || tables.Pets.m_characterList.Find(row => row.IsMega && row.m_prePetId == copy.cardId) is not { } apex
        )
            return;
        copy.megaCardId = apex.m_id;
        copy.megaInfo.Add(new() { megaCardId = apex.m_id });
    }

    /// <summary>Leaves what the creature was born with, its moves and what it holds.</summary>
    public static void LevelOut(this Card copy, int level)
    {
        copy.level = level;
        new GatheringBonuses(copy).WriteToCard();
        copy.hardAbility.Clear();
        copy.runes.Clear();
        copy.runeSuits.Clear();
        copy.battleAttributes.Clear();
    }
}
