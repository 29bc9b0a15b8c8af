/*
 * Closes a battle once and sends its result in the form its kind requires. BattleEndProc records
 * the outcome and passes it to SendResult, which picks the message by Battle.m_type. The storage
 * helpers fill the reports with HP, PP, lasting statuses and used items. Several of them also
 * change the creatures and cards they read, so their order matters: level-cap scaling comes before
 * saving, and HP is read before a creature returns to its own form.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleEntityManager
{
    /// <summary>Stands in a report for the number of faints when the battle was lost or left.</summary>
    public const int NotWon = -1;

    /// <summary>The battle has been fought to its end and reported.</summary>
    public bool IsOver { get; private set; }

    private static int DamageDealt => Store.GetSelfPlayerEntity()?.GetDamageStatistics() ?? 0;

    /// <summary>
    /// Adds the items that were used and, unless the battle was fought at full health, the state in which the player's
    /// creatures leave it.
    /// </summary>
    public static void SetAllCardInfoForStorage(PassLevelCS report)
    {
        // A battle at full health reports neither creature states nor berries, only the list of
        // used items.
        if (!Battle.m_isFullHpAndState)
        {
            var units = GetHeroesList();
            // Must precede SaveForStorage, which reads the HP and level that this rewrites.
            if (Battle.m_type == E_TYPE_NPC)
                ResetNpcBattleBalanceCardInfo(units);
            report.currCard.AddRange(units.Select(SaveForStorage));
            report.usedItem.AddRange(EatenBerries());
        }
        report.usedItem.AddRange(
            Store
                .GetUsedItemList()
                .Select(item => new UsedItem
                {
                    itemId = item.itemId,
                    num = JxUIDataMgr.Instance.GetPbItemNum(item.itemId),
                })
        );
        // AddRange has already run the query, so the entries are in the report, and clearing keeps
        // them out of a later one.
        Store.GetUsedItemList().Clear();
    }

    /// <summary>
    /// The arena report takes berries only; the creatures' states are not saved and the list of
    /// used items is not cleared.
    /// </summary>
    public static void SetAllCardInfoForStorage(EndChallengeCS report) => report.usedItem.AddRange(EatenBerries());

    private void BattleEndProc(bool lost)
    {
        // IsOver is the latch: a second call returns before it can change the outcome or send
        // another report.
        if (IsOver)
            return;
        SetIsBattleStarted(false);
        (IsOver, m_isInSelectingSkill) = (true, false);
        // Set before SendResult, because the guild report overwrites it.
        Store.m_battleIsWin = !lost;
        BattleLog.End(lost ? "lost" : "won");
        // The gold zone pays for speed, which a quick defeat must not pass for.
        if (lost && Battle.m_type == E_GOLD)
            JxBattleDataMgr.m_staTurnCount = Battle.v_RoundFinish;
        Messenger.Broadcast(JxMacro.RTP_HIDE_COUNT_DOWN);
        SendResult(lost);
    }

    private void SendStageResult(bool lost)
    {
        int turns = JxBattleDataMgr.m_staTurnCount;
        // Despite its name, remainCardNum carries the number of faints: a win with two fainted
        // sends 2, a loss sends -1. The turn count fills both useTime and roundCount.
        var stage = new PassLevelCS
        {
            remainCardNum = lost ? NotWon : m_playerEntityDeadCount,
            useTime = turns,
            roundCount = turns,
            damageCount = DamageDealt,
        };
        SetAllCardInfoForStorage(stage);
        HttpMgr.HttpCmdRequest(ProtocolId.E_BATTLE_RESULT_1203, stage, needNetWait: true);
    }

    private void SendResult(bool lost)
    {
        switch (Battle.m_type)
        {
            case E_TYPE_NORMAL or E_TYPE_NPC or E_TYPE_DRAGON_CORRIDOR or E_STAR_PALACE:
                SendStageResult(lost);
                break;
            case E_PVP:
                // A lost arena battle reports no damage, whatever was dealt.
                var arena = new EndChallengeCS { isWin = !lost, damageCount = lost ? 0 : DamageDealt };
                SetAllCardInfoForStorage(arena);
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_ARENAS_MSG_1604, arena);
                break;
            case E_TYPE_MYTHICAL:
                SendMythicalAnimalResultMsg(!lost);
                break;
            case E_TYPE_GUILD:
                SendGuildAnimalResultMsg();
                break;
            case E_FIRST_BATTLE:
                // This kind sends no result; it closes the scene and loads the login scene.
                Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
                JxLoginWindow.m_staIsBackFromFirstBattle = true;
                AsyncLoadingScene.LoadingScene(JxAppManager.LoginSceneName, isloginFlash: true);
                break;
            case E_REAL_PVP or E_FairBattle:
                TcpLcMgr.SendCmdWaitingRequest(
                    ProtocolId.E_REAL_PVP_BATTLE_END_10021,
                    new PVPBattleEndCS { result = lost ? JxBattleUICtrl.PvpLost : JxBattleUICtrl.PvpWon }
                );
                break;
            case E_CHAMPION:
                SendChampionResultMsg(!lost);
                break;
            // Without boss info the guard fails and the battle falls through to the default, which
            // closes the scene without a report.
            case E_DAY_BOSS when Battle.v_DayBossInfo is { } boss:
                // The result is written into the battle's own info object, which is itself the
                // message.
                boss.isWin = !lost;
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DATLYBOSS_FIGHT_FINISH_251070, boss);
                break;
            case E_GOLD or E_EXP:
                SendGlodOrExpResultMsg();
                break;
            default:
                // No reply will come to bring a result screen.
                if (!lost)
                    Log.Error($"A battle of the kind {Battle.m_type} has no report.");
                Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
                break;
        }
    }

    private static CurrCard SaveForStorage(JxCharacterEntity unit)
    {
        var card = unit.m_cardInfo;
        // HP is taken here, before the form is undone, while the moves are read afterwards so that
        // they are the creature's own.
        var state = new CurrCard
        {
            cardId = card.id,
            hp = (int)unit.GetCurrHp(),
            level = card.level,
            exp = card.exp,
        };
        unit.ReturnToOwnForm();
        // A mimic that has become another move is still one of the creature's own.
        unit.DoActiveSkillToDefault();
        state.usedSkill.AddRange(
            unit.m_activeSkillInfoList.Select(skill => new UsedSkill
            {
                skillId = skill.m_id,
                times = skill.m_currPPVal,
            })
        );
        SavePP(unit, card);
        // The card ends with at most one status, the lasting one found below. A creature at 0 HP
        // keeps none, and the report then lists none either.
        card.buff.Clear();
        if (state.hp > 0 && unit.FindExpceptionDebuffer() is { } lasting)
        {
            card.buff.Add(new() { buffId = lasting.GetInfo().m_buffType, rounds = lasting.GetLeftTurnCount() });
            state.buff.AddRange(card.buff);
        }
        return state;
    }

    /// <summary>
    /// Matches moves by id. A move the card does not know is skipped, since the null-conditional
    /// assignment then does nothing.
    /// </summary>
    private static void SavePP(JxCharacterEntity unit, Card card)
    {
        foreach (var skill in unit.m_activeSkillInfoList)
            card.skills.Find(known => known.skillId == skill.m_id)?.pp = skill.m_currPPVal;
    }

    /// <summary>
    /// The query is lazy and runs when AddRange reads it. Each entry names the creature that ate
    /// the berry, whereas entries from the used-item list carry a number instead.
    /// </summary>
    private static IEnumerable<UsedItem> EatenBerries() =>
        GetHeroesList()
            .Where(unit => unit.BerriesHaveUsed)
            .Select(unit => new UsedItem { itemId = unit.GetBerryItemId(), cardId = unit.m_cardInfo.id });

    /// <summary>Gives creatures that fought under a level cap the same share of their real HP.</summary>
    private static void ResetNpcBattleBalanceCardInfo(List<JxCharacterEntity> units)
    {
        // Without an opponent's info, or with a cap below 1, there is nothing to scale back.
        if (Battle.m_npcInfo is not { m_maxLv: >= 1 } npc)
            return;
        var team = JxTeamsData.SharedInstance.GetPveTeamCardList();
        foreach (var unit in units)
        {
            // Creatures missing from the team, or whose real level is within the cap, keep their
            // HP as it is.
            if (team.Find(card => card.id == unit.m_cardInfo.id) is not { } real || real.level <= npc.m_maxLv)
                continue;
            // The divisor is the maximum HP at the level fought at, so the card's level may be
            // replaced only afterwards. With 60 of 120 HP left and a real maximum of 301, the
            // share is 0.5 and 150.5 rounds to 151; the default rounding would give 150.
            float share = (float)unit.GetCurrHp() / JxCharacterDataMgr.GetCharacterAbility(unit.m_cardInfo).m_hp;
            int hp = (int)
                MathF.Round(share * JxCharacterDataMgr.GetCharacterAbility(real).m_hp, MidpointRounding.AwayFromZero);
            unit.SetDefaultHp(hp);
            unit.SetCurrHp(hp, false, false);
            (unit.m_cardInfo.level, unit.m_cardInfo.hp) = (real.level, hp);
        }
    }

    private static void SendMythicalAnimalResultMsg(bool isWin) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_MYTHICAL_ANIMAL_BATTLE_RESULT_22011,
            new DogzTrialEndBattleCS { isWin = isWin }
        );

    private static void SendChampionResultMsg(bool isWin)
    {
        // Both sides are written back into the battle's own card lists, which are then sent whole,
        // so a card without a unit goes out unchanged.
        SaveCardInfoForChampion(Battle.m_playerCardList, Store.GetHeroesList());
        SaveCardInfoForChampion(Battle.m_enemyList, Store.GetEnemyList());
        var report = new EndChampionBattleCS
        {
            isWin = isWin,
            formation = Battle.m_formation,
            enterId = Battle.m_id,
        };
        report.myPetState.AddRange(Battle.m_playerCardList);
        report.enemyPetState.AddRange(Battle.m_enemyList);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHAMPION_BATTLE_END_2503, report);
    }

    /// <summary>
    /// Unlike SaveForStorage, this neither undoes a changed form nor touches the statuses on the
    /// card.
    /// </summary>
    private static void SaveCardInfoForChampion(List<Card> cards, List<JxCharacterEntity> units)
    {
        foreach (var unit in units)
        {
            if (cards.Find(candidate => candidate.id == unit.m_cardInfo.id) is not { } card)
                continue;
            card.hp = (int)unit.GetCurrHp();
            if (unit.m_zSkillInfo is { } zMove)
                card.zSkillPP = zMove.m_currPPVal;
            SavePP(unit, card);
        }
    }

    // Only the damage counts in a guild war, so its battles always show as won.
    private void SendGuildAnimalResultMsg()
    {
        // Replaces the outcome that BattleEndProc has just stored, even after a defeat.
        Store.m_battleIsWin = true;
        var report = new AddGuildWarRankInfoCS
        {
            checkPointId = Battle.m_id,
            hurtNum = DamageDealt,
            isForce = m_isForce,
        };
        report.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(JxUIDataMgr.Instance.GetCardsGulidWar()));
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GUILD_POINT_251109, report);
        // Cleared once it has been copied into the report, so that it counts for one report only.
        m_isForce = 0;
    }

    private static void SendGlodOrExpResultMsg()
    {
        bool isGold = Battle.m_type == E_GOLD;
        int zone = isGold ? JxLocalRewardInstanceInfo.GoldZone : JxLocalRewardInstanceInfo.ExperienceZone;
        // If several rows match the zone and enemy, the last one decides the level; if none does,
        // level 0 is sent.
        var row = JxSceneDataMgr
            .SharedInstance.GetLocalRewardInstanceList()
            .FindLast(row => row.sysType == zone && row.enemyId == Battle.m_id);
        // The message has no field set for victory or defeat, so SendResult passes none on.
        var report = new GoldExpZoneEndFightCS
        {
            type = zone,
            round = JxBattleDataMgr.ZoneRounds,
            level = row?.diffLevel ?? 0,
        };
        HttpMgr.HttpCmdRequest(ProtocolId.E_DUPCIONOREXP_OVER_251073, report, needNetWait: true);
    }
}
