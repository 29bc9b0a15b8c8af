/*
 * Looks up the moves a species gains by level (the grow lists) and those it can study (the study
 * lists). A list id selects rows from the flat tables m_characterGrowSkillList and
 * m_characterStudySkillList, and the level overloads narrow that result by m_demandLevel. Methods
 * that take a species go through Table instead. The search also runs backwards, from a move to the
 * species that study it and on to the owned creatures.
 */
namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>
    /// FindAll builds a new list in table order, empty for an unknown id, so callers can reorder it
    /// without touching the table.
    /// </summary>
    public List<JxLocalCharacterGrowSkillInfo> GetGrowSkillList(int growId) =>
        m_characterGrowSkillList.FindAll(row => row.m_growSkillId == growId);

    /// <summary>
    /// Together with GetUnLockGrowSkillList this splits the list without overlap: at level 10 a
    /// move that demands 10 is unlocked and one that demands 11 is locked.
    /// </summary>
    public List<JxLocalCharacterGrowSkillInfo> GetLockGrowSkillList(int growId, int cardLv) =>
        GetGrowSkillList(growId).FindAll(row => row.m_demandLevel > cardLv);

    public List<JxLocalCharacterGrowSkillInfo> GetUnLockGrowSkillList(int growId, int cardLv) =>
        GetGrowSkillList(growId).FindAll(row => row.m_demandLevel <= cardLv);

    /// <summary>The moves that the creature unlocked on its way from <paramref name="oldLv"/> to its level.</summary>
    public List<JxLocalCharacterGrowSkillInfo> GetUnLockCardLevelUpSkillList(int oldLv, Card card) =>
        SpeciesOf(card) is { } species ? Table.MovesUnlocked(species, oldLv, card.level) : [];

    /// <summary>
    /// A miss is logged as well as returned as null, so this is not meant for testing whether a
    /// move is there.
    /// </summary>
    [Unused]
    public JxLocalCharacterGrowSkillInfo? GetGrowSkillBySkillId(int growId, int skillId)
    {
        var found = GetGrowSkillList(growId).Find(row => row.m_skillId == skillId);
        if (found == null)
            Log.Error($"The list of moves {growId} does not hold the move {skillId}.");
        return found;
    }

    [Unused]
    public bool GetGrowSkillForCardId(JxLocalCharacterInfo info, int skillId) =>
        Table.LevelMoves(info).Exists(row => row.m_skillId == skillId);

    public List<JxLocalCharacterStudySkillInfo> GetStudySkillList(int studyId) =>
        m_characterStudySkillList.FindAll(row => row.m_studySkillId == studyId);

    [Unused]
    public List<JxLocalCharacterStudySkillInfo> GetStudySkillList(int studyId, int cardLv) =>
        GetStudySkillList(studyId).FindAll(row => row.m_demandLevel <= cardLv);

    [Unused]
    public bool GetStudySkillForCardId(JxLocalCharacterInfo info, int skillId) =>
        Table.MachineMoves(info).Exists(row => row.m_skillId == skillId);

    /// <summary>The species that can study a move.</summary>
    public List<int> GetCardIdList(int skillId) =>
        [
            .. from row in m_characterStudySkillList
            where row.m_skillId == skillId
            join species in m_localCharacterList on row.m_studySkillId equals species.m_studySkillReference
            select species.m_id,
        ];

    /// <summary>The first owned creature of each species that can study a move; null when there is none.</summary>
    public List<Card>? GetCardListBySkillId(int skillId) =>
        GetCardIdList(skillId).Select(GetPbCardByPetId).OfType<Card>().ToList() is { Count: > 0 } cards ? cards : null;
}
