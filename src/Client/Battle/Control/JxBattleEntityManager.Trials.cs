using static Fernreach.Client.Battle.Control.JxBattleWaveInfo;

namespace Fernreach.Client.Battle.Control;

// Ways for a developer to field creatures that the launch record does not list.
public partial class JxBattleEntityManager
{
    private const int LooseHeroSlots = 5;

    public string[] testHeroes =
    [
        "rb_monster_frondeer",
        "rb_monster_kilnail",
        "rb_monster_puddlit",
        "rb_monster_puddlit",
    ];

    /// <summary>Gives a side the creatures of <see cref="testHeroes"/>, a wave each.</summary>
    [Unused]
    public void CreateHeroWaveInfos(JxBattlePlayerEntity side) =>
        CreateHeroWavePool(
            [.. testHeroes.Select((model, i) => Of(i, Property.DescribeTrial(model, i + 1, standPos: 1)))],
            side
        );

    /// <summary>Makes a unit of the player's side that belongs to no pool.</summary>
    [Unused]
    public JxCharacterEntity CreateHero(Card card, JxLocalCharacterInfo species, int standPos, string modelName)
    {
        var creature = Property.CreateFromMem(species);
        creature.SetAbilityInfo(card, species);
        (creature.m_standPos, creature.m_prefabName, creature.m_iconName) = (standPos, modelName, modelName);
        var side = Store.GetSelfPlayerEntity()!;
        return side.CreateUnit(creature, m_characterLayer, side.m_playerName);
    }

    [Unused]
    public void CreateHeroes(Dictionary<int, Card> cardsBySlot)
    {
        for (int slot = 0; slot < LooseHeroSlots; slot++)
        {
            if (cardsBySlot.TryGetValue(slot, out var card) && JxCharacterDataMgr.SpeciesOf(card) is { } species)
                m_heroEntityList.Add(CreateHero(card, species, 1, species.m_modelName));
        }
    }

    [Unused]
    public static void ShowWaveHero(int poolIndex) =>
        ShowWavePool(Store.GetWavesPoolListByCamp(CampType.E_PLAYER)[poolIndex]);

    [Unused]
    public void DestroyAllEntities()
    {
        m_heroEntityList.Clear();
        m_enemyEntityList.Clear();
        m_waveInfoList.Clear();
    }
}
