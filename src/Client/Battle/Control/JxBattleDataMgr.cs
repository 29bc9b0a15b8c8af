using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

/// <summary>The state of the battle: its launch record, its sides, the turn's queue and the flags that the loop polls.</summary>
public partial class JxBattleDataMgr
{
    public const float CST_BATTLE_START_ILLU_TIME = 2f;
    public const float CST_BATTLE_END_ILLU_WIN_TIME = 1.7f;
    public const float CST_BATTLE_END_ILLU_LOST_TIME = 2.1f;
    public const float CST_MEGA_EVO_ANIM_LENS = 5.5f;
    public const float CST_BATTLE_ITEM_FOCUS_BAND_RANDVAL = 0.15f;
    public const float CST_BATTLE_ITEM_ATK_FIRST_RANDVAL = 0.25f;
    public const float CST_MUST_BE_HITTED_HIT_RATE = 10f;

    private static JxBattleDataMgr? m_self;
    public static bool m_staIsAutoPlay;
    public static bool m_staBattleStarted;
    public static bool m_staBattleFinished;

    /// <summary>Advances as a turn starts, so while turn n is played it reads n + 1.</summary>
    public static int m_staTurnCount = 1;
    public static ChangeRbType m_changeRBType;

    public List<ItemMsg>? m_battleRewardList;

    /// <summary>The last battle launched; it stays when the battle is over.</summary>
    public JxInstanceItem.Info? m_currInstanceInfo;
    public bool m_battleIsWin;
    public bool m_isInSkillReview;
    public bool m_isLastTimeUsePetball;
    public bool m_isAddingExp;
    public bool m_isEscapeBattle;

    /// <summary>Why a battle that neither side has won is over; null for all others.</summary>
    public string? m_brokenOffReason;

    /// <summary>The player has asked for no encounter yet, so one that arrives is left over from the last visit.</summary>
    public bool m_isNeedToCheckLastFieldBattle = true;
    public bool m_isHunting;
    public readonly List<UsedItem> m_usedItemList = [];

    /// <summary>All sides, by battle index.</summary>
    public List<JxBattlePlayerEntity> m_playerEntityList = [];

    /// <summary>Something at the turn's end needs time to be seen.</summary>
    public bool m_delayStartNextRound;

    /// <summary>A turn has started, and its end has yet to be announced.</summary>
    public bool m_waitingForTurnEnd;
    public int m_SelfBattleIndex;

    /// <summary>The player's seat in the two-player dungeon.</summary>
    public int m_SelfPos;
    public bool m_isUseIonDeluge;
    public int m_isUseAfterYouCount;
    public bool m_isBatonPass;
    public bool m_isMegaEvoThisTurn;
    public bool m_isSelfMegaEvoAnimFin;

    public static JxBattleDataMgr SharedInstance => m_self ??= new();

    public static JxInstanceType CurrType => SharedInstance.GetCurrInstanceType();

    /// <summary>The launch record, for code that only runs once a battle has been launched.</summary>
    public static JxInstanceItem.Info Battle =>
        SharedInstance.m_currInstanceInfo ?? throw new InvalidOperationException("No battle has been launched.");

    [ForgetsPlayer]
    public static void Release() => m_self = null;

    public JxInstanceType GetCurrInstanceType() => m_currInstanceInfo?.m_type ?? E_TYPE_NORMAL;

    [Unused]
    public int GetCurrInstanceGrassId() => m_currInstanceInfo?.m_currGrassId ?? 0;

    public JxLocalNpc? GetCurrNpcInfo() => m_currInstanceInfo?.m_npcInfo;

    [Unused]
    public int GetRealPvpSelfPlayerIndex() => Battle.m_playerStandPos;

    public void F_SetSelfBattleindex(int index) => m_SelfBattleIndex = index;

    public int F_GetSelfBattleIndex() => IsTeamPve() ? m_SelfPos : m_SelfBattleIndex;

    public int F_GetSelfPos() => m_SelfPos;

    public void F_SetSelfPos(int pos) => m_SelfPos = pos;

    public bool IsPveCurrInstance() =>
        GetCurrInstanceType()
            is E_TYPE_NORMAL
                or E_TYPE_NPC
                or E_TYPE_DRAGON_CORRIDOR
                or E_TYPE_MYTHICAL
                or E_TYPE_GUILD
                or E_STAR_PALACE;

    public bool IsMegaPveCurrInstance() =>
        IsPveCurrInstance()
        || GetCurrInstanceType()
            is E_PVP
                or E_CHAMPION
                or E_SAFARI_TYPE
                or E_DAY_BOSS
                or E_GOLD
                or E_EXP
                or E_GUILD_BOSS;

    /// <summary>The battle runs in lock-step with other clients.</summary>
    public bool IsRealPvp() => IsMultyPvp() || GetCurrInstanceType() is E_REAL_PVP or E_FairBattle;

    public bool IsMultyPvp() => IsRoyalPvp() || IsTeamPvp() || IsTeamPve();

    public bool IsRoyalPvp() => GetCurrInstanceType() == E_PVP_ROYAL;

    public bool IsTeamPvp() => GetCurrInstanceType() == E_PVP_MULTY;

    public bool IsTeamPve() => GetCurrInstanceType() == E_PVE_DOUBLE;

    public bool IsGuildBattlePve() => GetCurrInstanceType() == E_TYPE_GUILD;

    public bool IsEnemyUseNewAi() =>
        GetCurrInstanceType() switch
        {
            E_TYPE_NPC => GetCurrNpcInfo()?.m_isNewAI == true,
            E_PVP => true,
            E_CHAMPION => JxUtils.ParseInt(JxLocalization.Get("CHAMPION_BT_IS_NEW_AI")) != 0,
            E_TYPE_NORMAL => m_currInstanceInfo?.m_isCanCatch == false,
            _ => false,
        };

    public void SetRewardList(List<ItemMsg>? rewards) => m_battleRewardList = rewards;

    public List<ItemMsg>? GetRewardList() => m_battleRewardList;

    [Unused]
    public int GetPlayerRewardExp() => RewardOf(ItemId.E_PLAYER_EXP);

    [Unused]
    public int GetRewardGold() => RewardOf(ItemId.E_GOLD);

    private int RewardOf(ItemId item) => m_battleRewardList?.Find(reward => reward.itemId == (int)item)?.itemCount ?? 0;

    public void UpdateUsingItem(int itemId, int amount)
    {
        if (m_usedItemList.Find(item => item.itemId == itemId) is { } used)
            used.num += amount;
        else
            m_usedItemList.Add(new() { itemId = itemId, num = amount });
    }

    public List<UsedItem> GetUsedItemList() => m_usedItemList;

    public void SetDelayStartNextRound(bool delay) => m_delayStartNextRound = delay;

    public bool GetDelayStartNextRound() => m_delayStartNextRound;

    public void SetWaitingForTurnEnd(bool waiting) => m_waitingForTurnEnd = waiting;

    public bool IsWaitingForTurnEnd() => m_waitingForTurnEnd;

    public static void SetIsAutoPlay(bool isAuto) => m_staIsAutoPlay = isAuto;

    public static bool GetIsAutoPlay() => m_staIsAutoPlay;

    public static void SetBattleStarted(bool started) => m_staBattleStarted = started;

    public static bool GetBattleStarted() => m_staBattleStarted;

    public static void SetBattleFinished(bool finished) => m_staBattleFinished = finished;

    public static bool GetBattleFinished() => m_staBattleFinished;

    public static void SetChangeRBType(ChangeRbType type) => m_changeRBType = type;

    public static ChangeRbType GetChangeRBType() => m_changeRBType;

    public static void TurnStartProc()
    {
        // The units do this as a turn ends, but none may have been left standing.
        SharedInstance.EndOneTurnEffects();
        Messenger.Broadcast(JxMacro.CST_BATTLE_TURN_START, m_staTurnCount);
        m_staTurnCount++;
        SharedInstance.SetWaitingForTurnEnd(true);
        BattlePace.Stir();
    }

    /// <summary>
    /// Ends the turn, once. Only a battle's own loop asks for it, when the queue is empty and the field at rest, so no
    /// action needs a rule of its own for it.
    /// </summary>
    public static void TurnEndProc()
    {
        if (!SharedInstance.IsWaitingForTurnEnd())
            return;
        SharedInstance.SetWaitingForTurnEnd(false);
        Messenger.Broadcast(JxMacro.CST_BATTLE_TURN_END, m_staTurnCount);
        BattlePace.Stir();
    }

    public void EndOneTurnEffects()
    {
        m_isUseAfterYouCount = 0;
        if (!m_isUseIonDeluge)
            return;
        m_isUseIonDeluge = false;
        Messenger.Broadcast(JxMacro.E_Skill_IonDeluge_Change, false);
    }

    /// <summary>
    /// Nothing is in flight or about to take effect, and everybody on the field is at rest. A networked round takes
    /// each of its steps only then, so that no two race each other.
    /// </summary>
    public bool IsFieldSettled() =>
        BattlePace.IsCalm && m_playerEntityList.TrueForAll(side => side.m_currEntityList.TrueForAll(IsAtRest));

    public bool AddAndSortPlayerEntity(JxBattlePlayerEntity side)
    {
        if (m_playerEntityList.Contains(side))
            return false;
        m_playerEntityList.Add(side);
        m_playerEntityList.Sort((a, b) => a.m_battleIndex.CompareTo(b.m_battleIndex));
        return true;
    }

    public List<JxBattlePlayerEntity> GetPlayerEntityList() => m_playerEntityList;

    public JxBattlePlayerEntity? GetPlayerEntityByBattleIndex(int battleIndex) =>
        m_playerEntityList.Find(side => side.m_battleIndex == battleIndex);

    public JxBattlePlayerEntity? F_GetPlayerByBattleIndex(int battleIndex) => GetPlayerEntityByBattleIndex(battleIndex);

    public JxBattlePlayerEntity? GetSelfPlayerEntity() => GetPlayerEntityByBattleIndex(m_SelfBattleIndex);

    public JxBattlePlayerEntity? GetEnemyPlayerEntity() =>
        m_playerEntityList.Find(side =>
            side.m_battleIndex != m_SelfBattleIndex && (!IsTeamPve() || side.m_campType == CampType.E_ENEMY)
        );

    /// <summary>Whether a side is the player's own or that of a team mate.</summary>
    public bool IsOnOwnSide(int battleIndex) =>
        battleIndex == m_SelfBattleIndex
        || (IsTeamPve() && GetPlayerEntityByBattleIndex(battleIndex)?.m_campType != CampType.E_ENEMY);

    public JxBattlePlayerEntity? GetPlayerEntityByCamp(CampType camp) =>
        camp == CampType.E_PLAYER ? GetSelfPlayerEntity() : GetEnemyPlayerEntity();

    public void ReleasePlayerEntityList() => m_playerEntityList = [];

    public void ReleaseAllEntities()
    {
        ReleaseHeroSharedBuffList();
        ReleaseEnemySharedBuffList();
        ReleaseCharacterQList();
        ReleasePlayerEntityList();
        m_usedItemList.Clear();
        m_delayStartNextRound = false;
    }

    /// <summary>Applies the mega evolutions of a networked turn. True when an opponent's has to be watched.</summary>
    public bool DoAllPlayerMegaEvo()
    {
        bool enemyEvolved = false;
        foreach (var side in m_playerEntityList.Where(side => side.GetMegaEvoFlag()))
        {
            // The player's own creature changed its shape when the button was pressed.
            if (side.m_campType == CampType.E_ENEMY)
            {
                side.DoMegaEvo();
                enemyEvolved = true;
            }
            side.ChangeAbilityByMega();
            BattlePace.Stir();
        }
        return enemyEvolved;
    }
}
