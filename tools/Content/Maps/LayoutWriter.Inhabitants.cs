namespace Fernreach.Content.Maps;

// People and wild creatures. The ids of their lines, teams and enemy rows follow from the last digits of their own.
internal sealed partial class LayoutWriter
{
    private const int FirstChat = 121000000,
        FirstWildEnemy = 171000000,
        FirstTrainerEnemy = 171500000;
    private const int LinesPerChat = 10;
    private const int UnlimitedAttempts = -1;
    private const int TrainerRestSeconds = 1800;
    private const float RoadBlockDepth = 2f;

    /// <summary>A defender's box is solid, and must let the player come near enough to talk.</summary>
    private const float TowerWallDepth = 0.5f;
    private const string FoundInGrass = "1";
    private const int LegendaryRarity = 6;

    /// <summary>A hint stands to the right of its area's marker, in pixels, with its arrow turned towards it.</summary>
    private const int HintGap = 84,
        HintSize = 56,
        Leftwards = 90;

    /// <summary>A keeper's level brings more energy than its stages take, so only repeats ever run it down.</summary>
    private const int StageEnergy = 5,
        EliteEnergy = 10;

    private static readonly Extent ShopCounter = new() { Width = 3, Depth = 3 };

    /// <summary>
    /// Whoever brings more matters to the story: they always take the move that works best, and switch when it helps. The others
    /// fight on with whom they have sent in.
    /// </summary>
    private const int ErrandTeam = 4;

    private void WriteNpc(NpcSource npc)
    {
        var row = npc.Row;
        (row.m_areaId, row.m_checkPointId) = (Id, Id);
        var firstLine = FirstChat + row.m_id % 100_000 * 3 * LinesPerChat;
        int Chat(int written, int place, List<string> lines) =>
            written != 0 ? written : ChatRows.Add(build, npc, firstLine + place * LinesPerChat, lines);
        row.m_normalChatId = Chat(row.m_normalChatId, 0, npc.Says);
        row.m_battleChatId = Chat(row.m_battleChatId, 1, npc.Challenge);
        row.m_battleFailChatAfter = Chat(row.m_battleFailChatAfter, 2, npc.Gloat);
        if (npc.Team.Count > 0)
            WriteTrainer(npc);
        else if (npc.Tiers.Count > 0)
            WriteDungeonFoe(npc);
        _scene.m_NpcList.Add(row);
        if (npc.ChestAt is { } chest)
            PlaceTowerChest(grid.PointOf(chest));

        var placement = new RbMapNpcInfo
        {
            m_npcId = row.m_id,
            m_localPosition = grid.PointOf(npc.At).Text(),
            m_localEulerAngle = (Vector3.Up * npc.Facing).Text(),
            m_localScale = Records.One,
            m_subLocalScale = Vector3.One.Stored(),
        };
        if (npc.Blocks is { } back)
            BarRoad(placement, npc, back);
        else if (row.IsStage || row.IsDungeonFoe())
            // Only an NPC with a box battles without a task, so one beside the road guards just the spot they stand on.
            placement.m_subColliderSize = new Vector3(RoadBlockDepth, TriggerHeight, RoadBlockDepth).Stored();
        _layout.m_mapNpcList.Add(placement);
        if (row.m_id == map.Area.m_shopNpc)
            WriteZone(
                new()
                {
                    Kind = ZoneKind.FriendShop,
                    At = npc.At,
                    Size = ShopCounter,
                }
            );
    }

    /// <summary>The chests are placed from the lowest floor up.</summary>
    private void PlaceTowerChest(Vector3 point) =>
        build
            .Tables.Personality.m_championChestList.Find(row => row.m_chestPos == "")
            ?.m_chestPos = FormattableString.Invariant($"{point.X};0;{point.Z}");

    private void WriteTrainer(NpcSource npc)
    {
        var row = npc.Row;
        row.m_type = (int)NpcType.NpcType_Battle;
        if (row.m_ChallengeTimesPerDay == 0)
            row.m_ChallengeTimesPerDay = UnlimitedAttempts;
        if (row.m_refreshTime == 0)
            row.m_refreshTime = TrainerRestSeconds;
        if (row.m_apCost == 0 && map.Area.m_areaType == (int)AreaType.SceneType_Field)
            row.m_apCost = row.m_ChallengeTimesPerDay == UnlimitedAttempts ? StageEnergy : EliteEnergy;
        if (row.m_dropListId == 0)
            row.m_dropListId = AddDrop(npc, row.m_id, npc.Prize);
        row.m_isNewAI |= npc.Team.Count > ErrandTeam;

        var team = build.From(npc, new JxLocalNpcPet { m_petListId = row.m_petListId = row.m_id });
        foreach (var (place, member) in npc.Team.Index())
            team.m_pet.Add(
                AddEnemy(
                    npc,
                    FirstTrainerEnemy + row.m_id % 10_000 * 10 + place,
                    member.Species,
                    member.Level,
                    quality: npc.Quality,
                    moves: member.Moves
                )
            );
        row.m_petList.AddRange(team.m_pet);
        _scene.m_NpcPetList.Add(team);
    }

    /// <summary>Stretches the NPC's box across the road, to the first solid cell on either hand.</summary>
    private void BarRoad(RbMapNpcInfo placement, NpcSource npc, Compass back)
    {
        var (column, row) = MapGrid.CellOf(npc.At);
        var (across, down) = back is Compass.North or Compass.South ? (1, 0) : (0, 1);
        Vector3 WallTowards(int sign)
        {
            var (x, y) = (column, row);
            while (grid.Holds(x, y) && !grid[x, y].Solid)
                (x, y) = (x + sign * across, y + sign * down);
            return grid.PointOf(across == 0 ? npc.At.Column : x, down == 0 ? npc.At.Row : y);
        }
        var (from, to) = (WallTowards(-1), WallTowards(1));
        var offset = (from + to) / 2 - grid.PointOf(npc.At);
        var intoOwnFrame = Quaternion.CreateFromAxisAngle(Vector3.Up, -float.DegreesToRadians(npc.Facing));
        placement.m_subLocalPosition = Vector3.Transform(offset, intoOwnFrame).Stored();
        placement.m_subLocalEulerAngle = (Vector3.Up * ((int)back - npc.Facing)).Stored();
        placement.m_subColliderSize = new Vector3(
            Vector3.Distance(from, to) - MapGrid.CellSize,
            TriggerHeight,
            npc.ChestAt == null ? RoadBlockDepth : TowerWallDepth
        ).Stored();
    }

    private void WriteWild(GrassSource grass)
    {
        build.Require(grass.Wild.Count > 0, grass, "nothing lives in this grass");
        foreach (var (place, wild) in grass.Wild.Index())
        {
            var row = new JxLocalAppearPet
            {
                m_id = AddEnemy(grass, WildId(grass, place), wild.Species, wild.Level, JxLocalEnemyInfo.WildType),
                m_areaId = Id,
                m_appearWeight = wild.Habit,
                m_groupingId = wild.Group,
                m_dropListId = map.Spoils.Count > 0 ? Id : 0,
                m_grassId = { grass.Id },
            };
            _scene.m_AppearPetList.Add(build.From(grass, row));
            if (build.Tables.Pets.m_characterList.Find(species => species.m_id == wild.Species) is { } resident)
                NoteHabitat(resident, grass.Id);
        }
    }

    private static int WildId(GrassSource grass, int place) => FirstWildEnemy + grass.Id % 1000 * 100 + place;

    /// <summary>What the world map shows of a legendary creature that lives in a patch.</summary>
    private JxMythicalAnimalsInfo? HintAt(GrassSource grass) =>
        (
            from wild in grass.Wild.Index()
            join species in build.Tables.Pets.m_characterList on wild.Item.Species equals species.m_id
            where species.m_rare >= LegendaryRarity
            select new JxMythicalAnimalsInfo
            {
                mTipsPos = (Vector3.Right * HintGap).Stored(),
                m_enemyId = WildId(grass, wild.Index),
                m_arrowDir = Leftwards,
                m_arowLength = HintGap / 2,
                m_iconSize = HintSize,
                m_iconName = species.m_modelName,
                m_grassId = grass.Id,
            }
        ).FirstOrDefault();

    private void NoteHabitat(JxLocalCharacterInfo species, int grassId)
    {
        if (species.m_AttributeAreaIdList.Count == 0)
            species.m_activityGetWay = $"{species.m_activityGetWay},{FoundInGrass}".TrimStart(',');
        if (!species.m_AttributeAreaIdList.Contains(Id))
            species.m_AttributeAreaIdList.Add(Id);

        // Grass is numbered in the order of travel, so the lowest is the first that a player comes to.
        if (species.m_belongGrassId == 0 || grassId < species.m_belongGrassId)
            species.m_belongGrassId = grassId;
    }

    private int AddEnemy(
        object source,
        int id,
        int species,
        int level,
        int type = 0,
        int quality = 0,
        IEnumerable<int>? moves = null
    )
    {
        var enemy = new JxLocalEnemyInfo
        {
            m_id = id,
            m_petId = species,
            m_lv = level,
            m_type = type,
            m_quality = quality,
        };
        enemy.m_skillIdList.AddRange(moves ?? []);
        build.Tables.Pets.m_enemyList.Add(build.From(source, enemy));
        return id;
    }

    /// <returns>The drop's id, or 0 if there is nothing to drop.</returns>
    private int AddDrop(object source, int id, List<JxLocalItemDrop.DropInfo> items)
    {
        if (items.Count == 0)
            return 0;
        var drop = build.From(source, new JxLocalItemDrop { m_dropId = id });
        drop.m_dropInfoList.AddRange(items);
        build.Tables.Items.m_dropList.Add(drop);
        return id;
    }
}
