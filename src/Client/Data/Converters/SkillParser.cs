/*
 * Turns the XML text of two tables into records and appends them to lists the caller owns,
 * clearing nothing first. Each public method parses the whole text and makes one record per row.
 * Buff contexts refer to entries of the buff list, so that list must be filled before they are
 * loaded. Combination rows go through CombinedMove, which calls Side once for each of the two
 * sides.
 */
namespace Fernreach.Client.Data.Converters;

/// <summary>Reads rows of the move table from their XML form.</summary>
public static class SkillParser
{
    /// <summary>
    /// Columns are numbered from 1, so 6 covers buffId_1 to buffId_6 and their buffRate columns.
    /// </summary>
    private const int StatusSlots = 6;
    private const int TimedHits = 3;

    /// <summary>Every list gets all its slots, the empty ones included.</summary>
    [Unused]
    public static void LoadBuffContextData(
        List<JxLocalBuffContext> localbuffContextList,
        List<JxLocalBuffInfo> localbuffInfoList,
        string data
    )
    {
        foreach (var row in XmlRow.Root(data).Rows("rbBuffList"))
        {
            var context = new JxLocalBuffContext { m_contextId = row.Int("buffListId") };
            for (var slot = 1; slot <= StatusSlots; slot++)
            {
                var id = row.Int($"buffId_{slot}");
                // An id that no entry has leaves m_info null. The slot is added all the same, so
                // slot n stays at index n - 1.
                var status = localbuffInfoList.Find(info => info.m_id == id);
                context.m_buffList.Add(new() { m_info = status, m_trigRate = row.Float($"buffRate_{slot}") });
            }
            localbuffContextList.Add(context);
        }
    }

    [Unused]
    public static void LoadCombinationSkillData(List<JxLocalCombineSkillInfo> localcombineSkillList, string data) =>
        localcombineSkillList.AddRange(XmlRow.Root(data).Rows("combineSkillInfo").Select(CombinedMove));

    private static JxLocalCombineSkillInfo CombinedMove(XmlRow row)
    {
        var move = new JxLocalCombineSkillInfo
        {
            m_id = row.Int("oppositeSkill"),
            m_skillId = row.Int("oppositeSkill"),
            m_groupId = row.Int("combineSkillOrder"),
            m_name = row.Text("combineSkillName"),
            m_desc = row.Text("combineSkillDescription"),
            m_sameQualityDmgBonus = row.Float("characterSyncIncrease"),
            m_intimacyNeed = row.Int("friendshipValueNeed"),
            m_trigRate = row.Float("basicTriggerRate"),
            m_trigRateInc = row.Float("triggerRatePerValue"),
            m_improveLvNeed = row.Int("strengthenLvNeed"),
            m_starLvNeed = row.Int("starNumNeed"),
            m_combineValueNeed = row.Float("combineValueNeed"),
            m_normalAtkAddFury = row.Float("normalAtkAdd"),
            m_superSkillAddFury = row.Float("specialSkillAdd"),
            m_killAddFury = row.Float("killAdd"),
            m_intimacyAddFury = row.Float("perfriendshipAdd"),
        };
        move.m_firstCharacterInfoList.AddRange(Side(row, 1));
        move.m_secondCharacterInfoList.AddRange(Side(row, 2));
        move.m_qteDamageList.AddRange(
            Enumerable.Range(1, TimedHits).Select(hit => row.Float($"qteDamageIncrease_{hit}"))
        );
        return move;
    }

    /// <summary>
    /// The id column can list several characters, while the attribute column holds one number for
    /// the whole side: "12,15" with attribute 3 gives two entries, both with m_attrId 3.
    /// </summary>
    private static IEnumerable<JxLocalCombineSkillInfo.CharacterInfo> Side(XmlRow row, int side) =>
        TableText
            .Numbers(row.Text($"characterId_{side}"), ',')
            .Select(id => new JxLocalCombineSkillInfo.CharacterInfo
            {
                m_id = id,
                m_attrId = row.Int($"attributeType_{side}"),
            });
}
