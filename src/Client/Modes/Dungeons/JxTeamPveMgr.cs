/*
 * Builds the sides of a dungeon fight and gives them their seats. CreateAllWave creates the
 * players first, then the foe's two teams from the NPC's lists for the chosen difficulty, and
 * links team mates once all sides exist. Building draws from a generator with a fixed seed;
 * DoPrepareProc replaces it with the server's seed, which the relay has stored by then. Clients
 * must go through the same draws in the same order to stay in step.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>Runs a fight of the dungeon: one or two players against the two teams of a foe. This file holds the set-up.</summary>
public sealed partial class JxTeamPveMgr : ManySidedDriver
{
    /// <summary>Until the server's seed arrives.</summary>
    private const int SetUpSeed = 11;
    private const int PlainPersonality = 1;

    /// <summary>Degrees by which the arena is turned.</summary>
    private const float ArenaTurn = 48.5f;

    /// <summary>As the camera sees them: the players on the left, the captain in front.</summary>
    private static readonly (Vector3 Position, float Yaw)[] Seats =
    [
        (new(-3.5f, 0, -2.6f), 270),
        (new(-3.5f, 0, 2.6f), 270),
        (new(3.5f, 0, 2.6f), 90),
        (new(3.5f, 0, -2.6f), 90),
    ];

    /// <summary>
    /// Null while no fight runs or while the running driver is of another kind.
    /// </summary>
    public static JxTeamPveMgr? Instance => Running as JxTeamPveMgr;

    public override void F_BattleInit()
    {
        SetDupTypeUi(JxDupMgr.IsSingleMode);
        base.F_BattleInit();
    }

    protected override void CreateAllWave()
    {
        int ownId = JxPlayer.sharedInstance.GetId();
        // The first player in the list is the captain. Someone who plays alone is first as well,
        // and so takes the captain's side.
        int ownIndex = Battle.m_pvePlayerList[0].playerId == ownId ? DungeonRules.CaptainSide : DungeonRules.MateSide;
        m_model.F_SetSelfPos(ownIndex);
        // A fixed seed gives both clients the same draws while they build the sides, whenever the
        // server's seed arrives.
        JxGameUtils.CreateGameRandom(SetUpSeed);
        foreach (var (place, player) in Battle.m_pvePlayerList.Index())
        {
            player.battleIndex = place == 0 ? DungeonRules.CaptainSide : DungeonRules.MateSide;
            CreatePlayer(player, CampType.E_PLAYER, player.battleIndex);
        }
        CreateAI(Battle.m_npcInfo!, Battle.m_Difficulty);
        // Each side of the players' camp has taken itself for the own one.
        m_model.F_SetSelfBattleindex(ownIndex);
        m_selfPlayerEntity = m_model.F_GetPlayerByBattleIndex(ownIndex)!;
        // Needs all sides to exist already. Someone who plays alone finds no other side in the
        // camp and gets null.
        foreach (var side in Sides)
            side.m_teamMatePlayerEntity = Sides.Find(other => other != side && other.m_campType == side.m_campType);
    }

    protected override (Vector3 Position, float Yaw) SeatAt(int posIndex)
    {
        // Seats are counted from 1: index 1 takes the first entry, and its yaw of 270 becomes
        // 318.5 with the arena's turn.
        var (position, yaw) = Seats[posIndex - 1];
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Up, float.DegreesToRadians(ArenaTurn));
        return (Vector3.Transform(position, turn), yaw + ArenaTurn);
    }

    /// <summary>The seed may have come before the sides were built, which draws from the generator.</summary>
    protected override void DoPrepareProc()
    {
        // Starting the generator afresh drops whatever the set-up has drawn, so the fight begins
        // from the server's seed alone.
        JxGameUtils.CreateGameRandom(_seed);
        base.DoPrepareProc();
    }

    private static Card? GetCardInfo(int enemyId)
    {
        if (JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(enemyId) is not { } enemy)
        {
            Log.Error($"There is no enemy {enemyId} for the dungeon.");
            return null;
        }
        var card = new Card
        {
            cardId = enemy.m_petId,
            level = enemy.m_lv,
            star = enemy.m_starLv,
            quality = enemy.m_quality,
            personalityId = PlainPersonality,
        };
        // The creature is worked out from the bare card first, because its HP and its known skills
        // are needed to complete that card.
        var creature = JxBattleWaveInfo.Property.Describe(card, standPos: 0);
        card.hp = creature.m_ability.m_hp;
        // Keeps the order of the enemy's list and takes each skill with full PP. An id the
        // creature does not know is dropped: from 5 and 9, with only 9 known, one skill remains.
        card.skills.AddRange(
            enemy
                .m_skillIdList.SelectMany(id => creature.m_skillInfoList.Where(skill => skill.m_id == id).Take(1))
                .Select(skill => new Skill
                {
                    skillId = skill.m_id,
                    pp = skill.m_maxPPVal,
                    @using = true,
                })
        );
        return card;
    }

    private void SetDupTypeUi(bool isSingleType)
    {
        if (!isSingleType)
            return;
        Object.FindDeep("EnemyHpBar_2")?.SetActive(false);
        JxUIRoyalRank.Instance?.Vacate(DungeonRules.MateSide);
    }

    private void CreateAI(JxLocalNpc npc, int difficulty)
    {
        var (first, second, _) = npc.AtDifficulty(difficulty);
        // Both teams are needed, so a single missing id means that neither is created.
        if (first == 0 || second == 0)
        {
            Log.Error($"{npc.m_name} has no two creatures at this difficulty: {first} and {second}.");
            return;
        }
        CreatePlayerByNPCId(first, CampType.E_ENEMY, DungeonRules.FirstEnemySide, DungeonRules.FirstEnemySide);
        CreatePlayerByNPCId(second, CampType.E_ENEMY, DungeonRules.SecondEnemySide, DungeonRules.SecondEnemySide);
    }

    private void CreatePlayerByNPCId(int petListId, CampType campType, int battleIndex, int posIndex)
    {
        var team = new PVPPlayer { battleIndex = battleIndex, name = Battle.m_npcInfo!.m_name };
        // An unknown pet list counts as empty, and the side is then created without cards.
        foreach (var (place, enemyId) in (JxSceneDataMgr.SharedInstance.GetNpcPetList(petListId) ?? []).Index())
        {
            if (GetCardInfo(enemyId) is not { } card)
                continue;
            // The id is the place in the list, gaps included: if the second of three enemies is
            // unknown, the cards get 0 and 2. The relay names an incoming creature by this id, so
            // it must be unique within the team and equal on both clients.
            card.id = place;
            team.defCards.Add(card);
        }
        CreatePlayer(team, campType, posIndex);
    }
}
