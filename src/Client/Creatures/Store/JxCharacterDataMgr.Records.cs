namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    /// <summary>The record of an enemy in a battle wave. Its id is that of the enemy row.</summary>
    public static Card CreateCardInfo(JxLocalWaveInfo.EnemyInfo waveEnemyInfo)
    {
        var row = waveEnemyInfo.m_localEnemyInfo ?? new();
        var card = new Card
        {
            id = row.m_id,
            cardId = row.m_petId,
            level = row.m_lv,
            star = row.m_starLv,
            quality = row.m_quality,
            personalityId = waveEnemyInfo.m_personalityId,
            gender = waveEnemyInfo.m_sex,
            megaCardId = row.m_megaId,
        };
        // An enemy gains no mega experience, so that field carries the turn on which it transforms.
        if (row.m_megaId > 0)
            card.megaInfo.Add(
                new()
                {
                    megaCardId = row.m_megaId,
                    megaLevel = row.m_megaLv,
                    megaExp = row.m_megaStartTurn,
                }
            );
        card.individualAbility.AddRange(GetPersonalAbilityList(waveEnemyInfo.m_personalAbility ?? new()));
        return Teach(card, row.m_skillIdList);
    }

    /// <summary>The record of an enemy that the server describes: it knows the moves of its row, or else the latest of its species.</summary>
    public static Card CreateCardInfo(Enemy enemyData)
    {
        var card = CardOf(enemyData);
        if (SharedInstance.GetLocalEnemyInfo(enemyData.enemyId) is { m_skillIdList.Count: > 0 } row)
            return Teach(card, row.m_skillIdList.Take(JxLocalCharacterList.MaxMoves));
        return Teach(card, SpeciesOf(card) is { } species ? SharedInstance.Table.LatestMoves(species, card.level) : []);
    }

    /// <summary>The record of a trial or guild enemy, as strong as its floor makes it.</summary>
    public static Card CreateAniamlTrialCardInfo(Enemy enemyData, JxLocalEnemyInfo? enemyinfo)
    {
        var card = CardOf(enemyData);
        if (enemyData.dogzTrialFloor > 0)
        {
            card.hpMaxAdd = card.speedAdd = enemyData.dogzTrialFloor;
            card.physicalDamageAdd = card.specialDamageAdd = enemyData.dogzTrialFloor;
            card.physicalDefenceAdd = card.specialDefenceAdd = enemyData.dogzTrialFloor;
        }
        if (enemyinfo == null)
            JxPopupWindow.ShowPopupWindow($"enemyInfo is Null, please fix, enmeyId={enemyData.id}");
        return Teach(card, enemyinfo?.m_skillIdList ?? []);
    }

    /// <summary>An unlocked copy with lists of its own, whose elements it shares. The awakening experience is always copied.</summary>
    public static Card CloneCardInfo(Card cardInfo, bool isCloneAwakenExp = true)
    {
        var clone = new Card { id = cardInfo.id, gender = cardInfo.gender };
        CardState.Copy(cardInfo, clone);
        clone.runeSuits.AddRange(cardInfo.runeSuits);
        return clone;
    }

    private static Card CardOf(Enemy enemy)
    {
        var card = new Card
        {
            id = enemy.id,
            cardId = enemy.petId,
            level = enemy.level,
            star = enemy.star,
            quality = enemy.quality,
            personalityId = enemy.personalityId,
            gender = enemy.gender,
            hp = 1,
        };
        card.individualAbility.AddRange(GetPersonalAbilityList(GetPersonalAbility(enemy.individualAbility)));
        return card;
    }

    private static Card Teach(Card card, IEnumerable<int> skillIds)
    {
        foreach (var skillId in skillIds)
        {
            if (JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skillId) is { } move)
                card.skills.Add(
                    new()
                    {
                        skillId = move.m_id,
                        pp = move.m_ppVal,
                        @using = true,
                    }
                );
            else
                Log.Error($"There is no move {skillId} for a creature to know.");
        }
        return card;
    }
}
