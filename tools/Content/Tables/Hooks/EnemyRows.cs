namespace Fernreach.Content.Tables.Hooks;

/// <summary>Completes enemy rows from their species, so that one needs no more than an id, a species and a level.</summary>
public sealed class EnemyRows : ITableHook
{
    /// <summary>After the hooks that add enemies, and those that say what a species learns.</summary>
    public int Order => 900;

    /// <summary>Whoever has been taught moves of its own is worth more: trainers bring few of them.</summary>
    private const float TaughtWorth = 1.4f;

    public void Derive(TableBuild build)
    {
        var pets = build.Tables.Pets;
        var shrewd = build
            .Tables.Scene.m_NpcList.Where(npc => npc.m_isNewAI)
            .SelectMany(npc => npc.m_petList)
            .ToHashSet();
        var trained = build.Tables.Scene.m_NpcList.SelectMany(npc => npc.m_petList).ToHashSet();
        foreach (var enemy in pets.m_enemyList)
        {
            if (pets.m_characterList.Find(row => row.m_id == enemy.m_petId) is not { } species)
                continue;
            if (enemy.m_name == "")
                enemy.m_name = species.m_name;
            if (enemy.m_modelName == "")
                enemy.m_modelName = enemy.m_iconName = species.m_modelName;
            if (enemy.m_type == 0)
                enemy.m_type = species.m_type;
            bool isTaught = enemy.m_skillIdList.Count > 0 && trained.Contains(enemy.m_id);
            if (enemy.m_exp == 0)
                enemy.m_exp = (int)((10 + 6 * enemy.m_lv) * (isTaught ? TaughtWorth : 1));
            if (enemy.m_skillIdList.Count == 0)
            {
                var moves = pets.LatestMoves(species, enemy.m_lv);
                // A trainer who picks the best move takes the first of several that work alike.
                enemy.m_skillIdList.AddRange(
                    shrewd.Contains(enemy.m_id)
                        ? moves.OrderByDescending(id => build.Tables.Move(id)!.StrengthFor(species))
                        : moves
                );
            }
            enemy.m_starLv = Math.Max(enemy.m_starLv, 1);
            enemy.m_quality = Math.Max(enemy.m_quality, (int)CreatureQuality.E_WHITE);
            build.Require(
                enemy.m_quality == (int)CreatureQuality.E_WHITE
                    || pets.m_upgradeAblityList.Exists(row => row.m_qualityLv == enemy.m_quality),
                enemy,
                $"quality {enemy.m_quality} is beyond the ladder, and would count for nothing"
            );
            enemy.m_abilityInfo ??=
                enemy.m_quality > (int)CreatureQuality.E_WHITE ? Refined(pets, species, enemy) : species.m_abilityInfo;
        }
    }

    /// <summary>Quality strengthens a foe as it does a creature of the player's.</summary>
    private static JxLocalAbilityInfo Refined(
        JxLocalCharacterList pets,
        JxLocalCharacterInfo species,
        JxLocalEnemyInfo enemy
    )
    {
        var card = new Card { quality = enemy.m_quality };
        return JxLocalAbilityInfo.Of(stat =>
            (int)((species.m_abilityInfo?.ValueOf(stat) ?? 0) * (1 + pets.GrowthShare(species, card, stat)))
        );
    }
}
