/*
 * Turns NPC rows, server replies and card lists into one Info record and launches the battle it
 * describes. Each launching overload starts from NewInfo, fills in teams, names and rules, and
 * ends in GoBattle(Info), which puts the record in the shared JxBattleDataMgr and then broadcasts
 * that combat opens. NewChallenge stops one step earlier and returns its record. Enemies travel as
 * waves, as cards in m_enemyList or inside whole teams, depending on the mode. The record must be
 * complete before GoBattle(Info) is called.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

/// <summary>Builds the launch record from what each mode has at hand, and opens the battle.</summary>
public static partial class JxInstanceItem
{
    /// <summary>The id of every battle that is not a stage.</summary>
    public const int NoLevelId = 110109999;

    private static JxTeamsData Teams => JxTeamsData.SharedInstance;
    private static JxPlayer Player => JxPlayer.sharedInstance;

    /// <summary>
    /// The id goes into both the record and its level info, so the two agree from the start;
    /// callers without a stage leave it at NoLevelId.
    /// </summary>
    public static Info NewInfo(JxInstanceType type, bool isFullHpAndState = false, int id = NoLevelId) =>
        new()
        {
            m_id = id,
            m_type = type,
            m_isFullHpAndState = isFullHpAndState,
            m_localLevelInfo = new() { m_id = id },
        };

    /// <summary>A battle at full health against rows of the enemy table, one after the other.</summary>
    public static Info NewChallenge(JxInstanceType type, int id, List<Card> team, List<int> enemyIds)
    {
        var info = NewInfo(type, isFullHpAndState: true, id);
        // The record gets what CloneCardInfo returns for each card, not the entries of the
        // caller's list.
        info.m_playerCardList.AddRange(team.Select(card => JxCharacterDataMgr.CloneCardInfo(card)));
        foreach (int enemyId in enemyIds)
            AddWave(info, new() { m_id = enemyId, m_personalAbility = new() });
        return info;
    }

    /// <summary>
    /// The early return drops the record without telling the caller, and leaves the stored record
    /// and the turn count as they were.
    /// </summary>
    public static void GoBattle(Info info)
    {
        // A presentation or a late reply may come to its battle while the player is already signing out.
        if (AsyncLoadingScene.mStaIsLoadingNow && AsyncLoadingScene.CurrentLoadScene == JxAppManager.LoginSceneName)
            return;
        JxLockScreenWindow.Create(10);
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_TEAMS);
        // Reads the type, the teams and the target's names, so the caller must have filled them by
        // now.
        info.v_EntityModeList = GetEntityMode(info);
        // Record and turn count are set before the broadcast, so that whoever answers it finds the
        // new battle and not the last one.
        JxBattleDataMgr.SharedInstance.m_currInstanceInfo = info;
        JxBattleDataMgr.m_staTurnCount = 1;
        if (info.m_type == E_TYPE_DRAGON_CORRIDOR)
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_INSTANCE_DESC);
        Messenger.Broadcast(JxMacro.CST_BATTLE_OPEN_COMBAT);
    }

    /// <summary>
    /// A null NPC opens nothing and reports nothing, so a caller may pass on a failed lookup as it
    /// is.
    /// </summary>
    public static void GoBattle(JxLocalNpc? npcInfo, JxInstanceType type)
    {
        if (npcInfo is null)
            return;
        // Whether the NPC is one of the kings decides m_isFullHpAndState, and isFirst below reads
        // that flag again as its test for a king.
        var info = NewInfo(type, JxBattleDataMgr.IsFourKing(npcInfo.m_NpcResName), npcInfo.m_id);
        info.m_npcInfo = npcInfo;
        info.m_targetAvatarName = npcInfo.m_NpcResName;
        info.m_targetName = npcInfo.m_name;
        info.m_playerCardList.AddRange(Teams.GetBalancePveTeamCardList(npcInfo));
        // One wave per entry: three ids give three waves with one enemy each, even if an id
        // repeats.
        foreach (int enemyId in npcInfo.m_petList)
            AddWave(info, new() { m_id = enemyId, m_personalAbility = new() });
        // A king is no stage, and keeps no stars.
        info.isFirst = !info.m_isFullHpAndState && !JxInstanceDataMgr.SharedInstance.IsPassLevel(npcInfo.m_id);
        GoBattle(info);
    }

    public static void GoBattle(EnemyAppearedSC enemyData, int grassId)
    {
        var info = NewInfo(E_TYPE_NORMAL);
        info.m_currGrassId = grassId;
        info.m_isCanCatch = true;
        info.m_playerCardList.AddRange(Teams.GetPveTeamCardList());
        foreach (var enemy in enemyData.enemy)
        {
            AddWave(
                info,
                new()
                {
                    m_id = enemy.enemyId,
                    m_personalityId = enemy.personalityId,
                    m_sex = enemy.gender,
                    m_personalAbility = JxCharacterDataMgr.GetPersonalAbility(enemy.individualAbility),
                }
            );
        }
        GoBattle(info);
    }

    /// <summary>A battle against one creature that was met in the world.</summary>
    public static void GoBattle(Enemy enemyData, bool fullState, bool canCatch, bool isMythAnimalBattle)
    {
        var info = NewInfo(isMythAnimalBattle ? E_TYPE_NPC : E_TYPE_NORMAL, fullState);
        if (isMythAnimalBattle)
        {
            info.m_npcInfo = JxSceneDataMgr.SharedInstance.GetNpcInfo(enemyData.enemyId);
            info.m_targetAvatarName = info.m_npcInfo?.m_NpcResName;
        }
        info.m_isCanCatch = canCatch;
        info.m_isMythAnimalBattle = isMythAnimalBattle;
        info.m_playerCardList.AddRange(Teams.GetPveTeamCardList());
        info.m_enemyList.Add(JxCharacterDataMgr.CreateCardInfo(enemyData));
        info.m_localEnemyInfoList.Add(RowOf(enemyData.enemyId));
        GoBattle(info);
    }

    public static void GoBattle(DogzTrialStartBattleSC instance)
    {
        var info = NewInfo(E_TYPE_MYTHICAL, isFullHpAndState: true);
        info.v_animalTrailBuffIDList.AddRange(instance.buffIds);
        info.m_playerCardList.AddRange(JxUIDataMgr.Instance.GetCardsAnimat());
        info.m_enemyList.AddRange(
            instance.enemy.Select(enemy => JxCharacterDataMgr.CreateAniamlTrialCardInfo(enemy, RowOf(enemy.enemyId)))
        );
        GoBattle(info);
    }

    public static void GoBattleByGuild(Enemy? enemy, int guildPointId)
    {
        if (enemy is null)
            return;
        var info = NewInfo(E_TYPE_GUILD, isFullHpAndState: true, guildPointId);
        var row = RowOf(enemy.enemyId);
        info.m_playerCardList.AddRange(JxUIDataMgr.Instance.GetCardsGulidWar());
        info.m_enemyList.Add(JxCharacterDataMgr.CreateAniamlTrialCardInfo(enemy, row));
        info.m_localEnemyInfoList.Add(row);
        GoBattle(info);
    }

    public static void GoBattle(List<Card> playerCardList, ChampionTarget targetInfo, int levelId)
    {
        var info = NewInfo(E_CHAMPION, id: levelId);
        info.m_formation = new JxTeamsData.TeamInfo(TeamType.E_TYPE_CHAMPION).PackData(playerCardList);
        info.m_targetName = targetInfo.name;
        info.m_targetAvatarName = targetInfo.modelUrl;
        info.m_playerCardList.AddRange(playerCardList);
        info.m_enemyList.AddRange(targetInfo.defCards);
        info.v_Level = targetInfo.level;
        GoBattle(info);
    }

    /// <param name="prize">What the result says that a win has brought, where it shows no score.</param>
    public static void GoBattle(PVPGetBattleSC instance, bool isPrivatePvp, bool isFairBattle, string prize = "")
    {
        var info = NewInfo(isFairBattle ? E_FairBattle : E_REAL_PVP, isFullHpAndState: true);
        (info.m_isPrivatePvp, info.m_prize) = (isPrivatePvp, prize);
        // Each player other than the own one overwrites the opponent's fields, so with several of
        // them the last in team order counts.
        foreach (var player in instance.teams.SelectMany(team => team.players))
        {
            if (player.playerId == Player.GetId())
                info.m_playerStandPos = player.battleIndex;
            else
                (info.m_opponentStandPos, info.m_targetName, info.m_targetAvatarName, info.v_Level) = (
                    player.battleIndex,
                    player.name,
                    player.modelName,
                    player.level
                );
        }
        // FindLastIndex gives -1 when no team holds the player, and Max turns that into team 0.
        // The opponent is then team 1, while for own team 1 it is team 0. Both teams must exist
        // and have a player, since [^1] throws on an empty list. The card and talent lists taken
        // from them replace the record's own and stay shared with the reply.
        int ownTeam = Math.Max(0, instance.teams.FindLastIndex(HoldsPlayer));
        var own = instance.teams[ownTeam].players[^1];
        var opponent = instance.teams[ownTeam == 1 ? 0 : 1].players[^1];
        (info.m_playerCardList, info.m_playerPotencyTalentList) = (own.defCards, own.talents);
        (info.m_enemyList, info.m_enemyPotencyTalentList) = (opponent.defCards, opponent.talents);
        GoBattle(info);
    }

    public static void GoTeamPVEBattle(DoubleZoneChallengeSC instance, JxLocalNpc? npcData)
    {
        var info = NewInfo(E_PVE_DOUBLE, isFullHpAndState: true);
        info.m_pvePlayerList.AddRange(instance.players);
        info.m_npcInfo = npcData;
        info.m_Difficulty = instance.diff;
        GoBattle(info);
    }

    /// <summary>The teams keep their places around the field, counted from the player's.</summary>
    public static void GoRoyalBattle(PVPGetBattleSC instance, bool isSD)
    {
        var info = NewInfo(E_PVP_ROYAL, isFullHpAndState: true);
        int ownTeam = Math.Max(0, instance.teams.FindIndex(HoldsPlayer));
        // Rotates the list instead of sorting it: with teams A, B, C, D and the player in C the
        // result is C, D, A, B. A player in no team counts as index 0, which keeps the reply's
        // order.
        info.m_allPlayerList = [.. instance.teams[ownTeam..], .. instance.teams[..ownTeam]];
        info.m_dmScores.AddRange(instance.dmScores);
        info.m_IsSD = isSD;
        GoBattle(info);
    }

    public static void GoTeamPvpBattle(PVPGetBattleSC instance)
    {
        var info = NewInfo(E_PVP_MULTY, isFullHpAndState: true);
        // True sorts above false, so the player's team comes first; the sort is stable and leaves
        // the others in the reply's order.
        info.m_teamPVpPlayerList = [.. instance.teams.OrderByDescending(HoldsPlayer)];
        GoBattle(info);
    }

    /// <summary>The two sides of the versus picture; none for the kinds of battle that show no such picture.</summary>
    public static List<EntityMode> GetEntityMode(Info info)
    {
        // The type decides where the player's cards come from; types not named here give null and
        // so an empty preview.
        var team = info.m_type switch
        {
            E_TYPE_NPC => Teams.GetPveTeamCardList(),
            E_PVP => Teams.GetPVPTeamCaraList(),
            E_CHAMPION or E_REAL_PVP or E_FairBattle => info.m_playerCardList,
            _ => null,
        };
        if (team is null)
            return [];
        // NPC battles keep their enemies in waves, so the preview takes the first enemy of each:
        // three waves show three cards. A wave without an enemy would throw on [0]; AddWave puts
        // one in.
        var enemies =
            info.m_type == E_TYPE_NPC
                ? info.m_localLevelInfo.m_waveList.ConvertAll(wave =>
                    JxCharacterDataMgr.CreateCardInfo(wave.m_enemyList[0])
                )
                : info.m_enemyList;
        return
        [
            new()
            {
                v_Cards = team,
                v_EntityMode = Player.m_avatarName ?? "",
                v_Name = Player.GetName(),
                v_Level = Player.GetLv(),
            },
            new()
            {
                v_Cards = enemies,
                v_EntityMode = info.m_targetAvatarName ?? "",
                v_Name = info.m_targetName ?? "",
                v_Level = info.v_Level,
            },
        ];
    }

    private static bool HoldsPlayer(PVPTeam team) => team.players.Exists(player => player.playerId == Player.GetId());

    /// <summary>
    /// Throws on an unknown id instead of returning null, which stops a launch while its record is
    /// still being built.
    /// </summary>
    private static JxLocalEnemyInfo RowOf(int enemyId) =>
        JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(enemyId)
        ?? throw new KeyNotFoundException($"No enemy {enemyId}.");

    /// <summary>
    /// The row is fetched before the wave is added, so an unknown id leaves the list unchanged.
    /// Wave ids count from 1: an empty list gives 0 + 1, the next wave gets 2.
    /// </summary>
    private static void AddWave(Info info, JxLocalWaveInfo.EnemyInfo enemy)
    {
        var waves = info.m_localLevelInfo.m_waveList;
        enemy.m_localEnemyInfo = RowOf(enemy.m_id);
        waves.Add(new() { m_id = waves.Count + 1, m_enemyList = { enemy } });
    }
}
