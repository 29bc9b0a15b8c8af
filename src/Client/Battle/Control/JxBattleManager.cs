namespace Fernreach.Client.Battle.Control;

/// <summary>The way into every battle: one entry for each mode, and the opening and closing of the battle scene.</summary>
public partial class JxBattleManager : Component
{
    private static JxBattleManager? m_self;

    /// <summary>Set from the news of an unfinished wild battle until the player has said whether to go on with it.</summary>
    private static bool m_staIsContinueFieldBattle;

    private EnemyAppearedSC? m_currAppearedRbInfo;
    private int m_currGrassId;

    /// <summary>The trainer whose start request is on its way.</summary>
    private JxLocalNpc? m_currBattleNpc;
    private JxLocalNpc? m_balanceBattleNpcInfo;
    private bool m_isFishing;

    /// <summary>The species of the visible grass creature that began this battle, or 0.</summary>
    public static int v_GrassPetId { get; set; }
    public static float v_LastGrassFinishTime { get; set; }

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;
    private static JxSceneDataMgr Scenes => JxSceneDataMgr.SharedInstance;

    /// <summary>The player is about to be asked whether to go on with an unfinished wild battle. Another question may push this one aside.</summary>
    public static bool IsContinueFieldBattle() =>
        m_staIsContinueFieldBattle
        && m_self is { } self
        && (
            self.IsRoutineRunning(self.DelayToShowLastFieldBattleQuery)
            || JxQueryWindow.IsAsking(self.ContinueLastFieldBattle)
        );

    [Unused]
    public static JxLocalNpc? GetCurrBattleNpc() => m_self?.m_balanceBattleNpcInfo;

    /// <summary>Asks the server for an encounter in a patch of grass, with the given creature if one was touched.</summary>
    /// <returns>Whether the server has been asked.</returns>
    public static bool OnTriggerRB(int grassId, GrassCard? grassCardMode = null)
    {
        if (m_self == null || grassId == 0)
            return false;
        if (!JxPlayer.sharedInstance.IsEnoughTiredTrigRB())
        {
            JxPopupWindow.ShowText("VIGOUR_USED_UP");
            return false;
        }
        m_self.m_currAppearedRbInfo = null;
        m_self.m_currGrassId = grassId;
        v_GrassPetId = grassCardMode?.cardId ?? 0;
        Store.m_isNeedToCheckLastFieldBattle = false;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_APPEAR_PET_2007,
            new EnemyAppearedCS { grassId = grassId, grassCardId = grassCardMode?.id ?? 0 }
        );
        return true;
    }

    public static void OnInscenseBattle(Enemy enemy)
    {
        if (m_self != null && CheckTeam())
            FightInTheOpen(enemy, isMythical: false);
    }

    [Unused]
    public static void OnNpcBattleWithTansition(JxLocalNpc? npc) => OnNpcBattle(npc);

    /// <summary>Asks the server to start a trainer's battle. False when the player cannot fight it now.</summary>
    public static bool OnNpcBattle(JxLocalNpc? npc)
    {
        if (m_self == null || npc is null || !CheckTeam(closesScene: true))
            return false;
        if (JxPlayer.sharedInstance.GetAp() < npc.m_apCost)
        {
            JxPopupWindow.ShowText("BATTLE_CHALLENGE_TICKET_NOT_ENOUGH", npc.m_apCost);
            return false;
        }
        m_self.m_currBattleNpc = m_self.m_balanceBattleNpcInfo = npc;
        StartNpcBattleReq(npc);
        return true;
    }

    private static void StartNpcBattleReq(JxLocalNpc npc)
    {
        var request = new StartLevelCS { levelId = npc.m_id };
        request.fights.AddRange(
            JxGameEntityUtils.GetCharacterPowerList(JxTeamsData.SharedInstance.GetBalancePveTeamCardList(npc))
        );
        HttpMgr.HttpCmdRequest(ProtocolId.E_START_BATTLE_1202, request, needNetWait: true);
    }

    public static void OnNormalPvpBattle(
        List<Card> playerCards,
        List<Card> enemyCards,
        int targetId,
        string targetName,
        string targetModelName,
        int level
    )
    {
        var info = Store.m_currInstanceInfo = JxInstanceItem.NewInfo(JxInstanceType.E_PVP, isFullHpAndState: true);
        (info.m_playerCardList, info.m_enemyList) = ([.. playerCards], [.. enemyCards]);
        (info.m_targetId, info.m_targetName, info.m_targetAvatarName, info.v_Level) = (
            targetId,
            targetName,
            targetModelName,
            level
        );
        var request = new StartChallengeCS { targetId = targetId };
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(playerCards));
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_ARENAS_MSG_1603, request);
    }

    public static void OnChampionBattle(int opponentId, List<Card> playerCards, ChampionTarget target)
    {
        JxInstanceItem.GoBattle(playerCards, target, opponentId);
        var request = new EnterChampionBattleCS { enterId = opponentId };
        request.petIs.AddRange(playerCards.Select(card => card.id));
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(playerCards));
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHAMPION_BATTLE_START_2502, request);
    }

    public static void OnGuildBattle(Enemy? enemy, int guildPointId)
    {
        JxInstanceItem.GoBattleByGuild(enemy, guildPointId);
        var request = new StartGuildWarCS { checkPointId = guildPointId };
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(JxUIDataMgr.Instance.GetCardsGulidWar()));
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GUILD_POINT_251114, request);
    }

    protected override void OnCreate()
    {
        m_self = this;
        Object.KeepAcrossScenes();
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_COMBAT, OpenScene)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, CloseScene)
            .AddReplies(NetworkProc)
            .Add(JxMacro.Open_CombatScence, OpenGrassScene);

        // Turn events are heard in the order of registration, and the weather must come first in every battle.
        _ = WeatherMgr.Instance;
    }

    protected override void OnDestroy() => m_self = null;

    public static bool CheckTeam(bool closesScene = false)
    {
        if (JxTeamsData.IsPveFormationUsable())
            return true;
        JxPopupWindow.ShowText("BATTLE_TIP_017");
        if (closesScene)
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
        JxCityMainUICtrl.RecoverCharacter();
        return false;
    }

    private static void FightInTheOpen(Enemy enemy, bool isMythical)
    {
        // A catch names this species when it is set, and it is still that of the last grass encounter.
        v_GrassPetId = 0;
        JxSoundMgr.PlayBgMsc(BgMusicType.E_FIELD_BATTLE);
        JxInstanceItem.GoBattle(enemy, fullState: isMythical, canCatch: !isMythical, isMythical);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_APPEAR_PET_2007 when msg.Accept(out EnemyAppearedSC encounter):
                m_currAppearedRbInfo = encounter;
                if (Store.m_isNeedToCheckLastFieldBattle)
                {
                    Store.m_isNeedToCheckLastFieldBattle = false;
                    StopRoutine(DelayToShowLastFieldBattleQuery);
                    StartRoutine(DelayToShowLastFieldBattleQuery);
                }
                else
                    OnTriggerRbFlashScreenFin();
                break;
            case ProtocolId.E_START_BATTLE_1202 when msg.Accept(out StartLevelSC stage):
                OnNpcFlashScreenFin(stage);
                break;
            case ProtocolId.E_RECHARGE_ARENAS_MSG_1603
            or ProtocolId.E_START_PLUNDER_MSG_1623
            or ProtocolId.E_PLUNDER_FIGHT_BACK_START_1632 when msg.Accept():
                JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_INSTANCE_DESC);
                JxInstanceItem.GoBattle(JxBattleDataMgr.Battle);
                break;
            case ProtocolId.E_GUILD_POINT_251114 when msg.Accept(out StartGuildWarSC war):
                JxUIDataMgr.Instance.m_gulidWartime = war.remainNum;
                break;

            // These battles are open by the time of the reply; only a refusal is news.
            case ProtocolId.E_CHAMPION_BATTLE_START_2502
            or ProtocolId.E_HUNTDETECT_BATTLE_2022:
                msg.Accept();
                break;
        }
    }

    private void OnTriggerRbFlashScreenFin()
    {
        if (m_currAppearedRbInfo is not { } encounter)
            return;
        m_currAppearedRbInfo = null;
        Messenger.Broadcast(JxMacro.GrassCaution, true);
        JxSoundMgr.PlayBgMsc(BgMusicType.E_FIELD_BATTLE);
        JxInstanceItem.GoBattle(encounter, m_currGrassId);
    }

    private void OnNpcFlashScreenFin(StartLevelSC stage)
    {
        if (m_currBattleNpc is not { } npc)
            return;
        m_currBattleNpc = null;
        if (stage.enemyId.Count > 0)
        {
            npc.m_petList.Clear();
            npc.m_petList.AddRange(stage.enemyId);
        }
        JxInstanceItem.GoBattle(npc, JxInstanceType.E_TYPE_NPC);
    }

    private IEnumerator DelayToShowLastFieldBattleQuery()
    {
        m_staIsContinueFieldBattle = true;
        yield return null;
        yield return Wait.While(() => AsyncLoadingScene.mStaIsLoadingNow);
        yield return null;
        var species = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(
            m_currAppearedRbInfo?.enemy.FirstOrDefault()?.petId ?? 0
        );
        if (species is null)
            CancelLastFieldBattle();
        else
            JxQueryWindow.Ask(
                "DO_GO_BACK",
                Localization.Format("BATTLE_TIP_0020", species.m_name),
                ContinueLastFieldBattle,
                CancelLastFieldBattle
            );
    }

    private void ContinueLastFieldBattle()
    {
        // The last grass creature that was touched may have been another account's.
        (m_staIsContinueFieldBattle, v_GrassPetId) = (false, 0);
        Scene.Find<JxFirstRechargeWindow>()?.Object.Destroy();
        OnTriggerRbFlashScreenFin();
    }

    private static void CancelLastFieldBattle() => m_staIsContinueFieldBattle = false;
}
