using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

/// <summary>Tells the log of each battle: one line when it opens, and one when it has been decided or left.</summary>
internal static class BattleLog
{
    private static bool _isUndecided,
        _hasCaught;

    public static void Begin(JxInstanceItem.Info battle)
    {
        (_isUndecided, _hasCaught) = (true, false);
        Log.Info($"Began a battle ({KindOf(battle)}) against {FoesIn(battle)}.");
    }

    /// <param name="outcome">Such as "won". Only the first one counts: a result may be followed by the page that shows it.</param>
    public static void End(string outcome)
    {
        if (_isUndecided)
            Log.Info(
                $"The battle ends in turn {JxBattleDataMgr.m_staTurnCount}: {outcome}{(_hasCaught ? " with a catch" : "")}."
            );
        _isUndecided = false;
    }

    /// <summary>Live battles are decided by the server, also for somebody who has left them.</summary>
    [CasesOf<JxAppManager>]
    private static void NoteResult(RspMsgCntx msg)
    {
        if (!msg.Ok)
            return;
        int? result = msg.msgType switch
        {
            ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904 => msg.Read<PVPBattleResult>().result,
            ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905 => msg.Read<PVPBattleResult2>()
                .items.Find(JxUIRoyalSettlement.IsOwn)
                ?.result,
            _ => null,
        };
        if (result != null)
            End(result == JxBattleUICtrl.PvpWon ? "won" : "lost");
    }

    /// <summary>A new creature alone proves no catch: it may be a gift that arrives meanwhile.</summary>
    [CasesOf<JxAppManager>]
    private static void NoteCatch(RspMsgCntx msg) =>
        _hasCaught |= msg is { msgType: ProtocolId.E_CATCH_PET_2006, Ok: true } && msg.Read<CatchPetSC>().catchRs;

    private static string KindOf(JxInstanceItem.Info battle) =>
        battle.m_type switch
        {
            E_TYPE_NORMAL => "in the wild",
            E_TYPE_NPC => $"stage {battle.m_id}",
            E_PVP => "arena",
            E_REAL_PVP => "live duel",
            E_FairBattle => "league",
            E_CHAMPION => "tower",
            E_PVP_ROYAL => "free-for-all",
            E_PVP_MULTY => "pairs",
            E_PVE_DOUBLE => "dungeon",
            E_DAY_BOSS => "daily boss",
            E_GOLD => "gold ground",
            E_EXP => "experience ground",
            E_FIRST_BATTLE => "first battle",
            var other => $"{other}",
        };

    private static string FoesIn(JxInstanceItem.Info battle)
    {
        var players = battle.m_allPlayerList.Concat(battle.m_teamPVpPlayerList).SelectMany(team => team.players);
        string[] names =
        [
            .. players.Select(player => player.name).Where(name => name != JxPlayer.sharedInstance.GetName()),
            battle.m_targetName ?? battle.m_npcInfo?.m_name ?? "",
            .. battle.m_localLevelInfo.m_waveList.SelectMany(wave => wave.m_enemyList).Select(foe => Describe(foe)),
            .. battle.m_enemyList.Select(card => Describe(card.cardId, card.level)),
        ];
        return string.Join(", ", names.Where(name => name.Length > 0));
    }

    private static string Describe(JxLocalWaveInfo.EnemyInfo foe) =>
        foe.m_localEnemyInfo is { } row ? Describe(row.m_petId, row.m_lv) : $"enemy {foe.m_id}";

    private static string Describe(int speciesId, int level) =>
        $"{JxCharacterDataMgr.SharedInstance.GetLocalCharacter(speciesId)?.m_name ?? $"species {speciesId}"} ({level})";
}
