using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>Seconds from using an item to the opponent's move.</summary>
    private const float ItemTurnDelay = 2;

    public void UseItem(JxUIItemBaseItem itemInfo, BattleUseType usingType, bool isSkipTrun) =>
        UseItem(itemInfo, usingType, null, isSkipTrun);

    /// <summary>Uses a medicine from the backpack. It is spent whether or not it works.</summary>
    /// <param name="skillInfo">The move chosen for a medicine that restores one move.</param>
    public void UseItem(JxUIItemBaseItem itemInfo, BattleUseType usingType, JxSkillInfo? skillInfo, bool isSkipTrun)
    {
        if (WhyItemsAreBarred() is { } reason)
        {
            JxPopupWindow.ShowPopupWindow(reason);
            return;
        }
        Battle.UpdateUsingItem(itemInfo.m_localItem!.m_id, 1);
        if (itemInfo.m_pbItem is { } stack && --stack.itemCount < 1)
            JxItemDataMgr.SharedInstance.RemovePbItem(stack);
        Messenger.Broadcast(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL);
        RemoveBuffer(BuffType.DestinyBond);
        RemoveBuffer(BuffType.Grudge);
        bool worked = (usingType, (PPRecoverType)Medicine(itemInfo).Effect.m_ppCoverType) switch
        {
            (BattleUseType.E_STATUS, _) => UseStatusRecoverItem(itemInfo),
            (BattleUseType.E_HP_PP, PPRecoverType.E_ONE_SKILL) => skillInfo != null
                && UsePpRecoverItem(itemInfo, skillInfo),
            (BattleUseType.E_HP_PP, PPRecoverType.E_ALL_SKILL) => UsePpRecoverItemToAllSkill(itemInfo),
            (BattleUseType.E_HP_PP, _) => UseHpRecoverItem(itemInfo),
            _ => false,
        };
        if (isSkipTrun)
        {
            // The medicine is the turn's command: until the turn moves on, neither auto-play nor an escape may add one.
            JxBattleEntityManager.GetInstance()?.m_isInSelectingSkill = false;
            JxTimerMgr.StartTimer(JxTimerID.E_DELAY_SKIP_THIS_TURN, ItemTurnDelay, PlayerSkipThisTurn);
        }
        if (worked)
            Messenger.Broadcast(JxMacro.BATTLE_USE_ITEM_SUCC, this);
    }

    /// <summary>Says so when a medicine would change nothing about the creature, so that none is wasted.</summary>
    /// <param name="move">The move chosen for a medicine that restores one move.</param>
    public bool RefusesItem(JxUIItemBaseItem itemInfo, BattleUseType usingType, JxSkillInfo? move = null)
    {
        var (name, effect) = Medicine(itemInfo);
        bool helps = (usingType, (PPRecoverType)effect.m_ppCoverType) switch
        {
            (BattleUseType.E_STATUS, _) => Cures(effect),
            (_, PPRecoverType.E_ONE_SKILL) => move?.m_currPPVal < move?.m_maxPPVal,
            (_, PPRecoverType.E_ALL_SKILL) => m_activeSkillInfoList.Exists(known =>
                known.m_currPPVal < known.m_maxPPVal
            ),
            _ => CanHeal && (!IsAtFullHp || effect.m_statusRecover == (int)StatusCoverType.All && HasMajorStatus),
        };
        if (!helps || IsDead())
            JxPopupWindow.ShowPopupWindow(TipText("BATTLE_DLG_036", name));
        return !helps || IsDead();
    }

    public bool UseHpRecoverItem(JxUIItemBaseItem itemInfo)
    {
        var (name, effect) = Medicine(itemInfo);
        if (IsDead() || !CanHeal)
        {
            TipAlone(IsDead() ? "BATTLE_DLG_036" : "BATTLE_DLG_BUFFER_29", name);
            return false;
        }
        if (effect.m_hpCoverType != (int)HpCoverType.E_PERCENT)
        {
            AddCurrHp(effect.m_hpCoverVal);
            TipAlone("BATTLE_DLG_033", name, effect.m_hpCoverVal);
            return true;
        }
        AddCurrHp((int)(effect.m_hpCoverVal * GetDefaultHp() / 100));
        if (effect.m_statusRecover == (int)StatusCoverType.All)
            RemoveAllExcBuffer();
        TipAlone("BATTLE_DLG_034", name);
        return true;
    }

    public bool UsePpRecoverItem(JxUIItemBaseItem itemInfo, JxSkillInfo skillInfo)
    {
        if (IsPastMedicine())
            return false;
        var (name, effect) = Medicine(itemInfo);
        TipAlone("BATTLE_DLG_035", name, skillInfo.m_name, effect.m_ppCoverVal);
        RestorePP([skillInfo], effect.m_ppCoverVal);
        return true;
    }

    public bool UsePpRecoverItemToAllSkill(JxUIItemBaseItem itemInfo)
    {
        if (IsPastMedicine())
            return false;
        var (name, effect) = Medicine(itemInfo);
        TipAlone("BATTLE_DLG_046", name, effect.m_ppCoverVal);
        RestorePP(m_activeSkillInfoList, effect.m_ppCoverVal);
        return true;
    }

    public bool UseStatusRecoverItem(JxUIItemBaseItem itemInfo)
    {
        if (IsPastMedicine())
            return false;
        var (name, effect) = Medicine(itemInfo);
        if (!Cures(effect))
        {
            TipAlone("BATTLE_DLG_036", name);
            return false;
        }
        var present = FindExpceptionDebufferType();
        RemoveAllExcBuffer();
        TipAlone("BATTLE_DLG_037", name, NameOf(present));
        return true;
    }

    public void PlayerSkipThisTurn()
    {
        m_playerEntity.SetBattleCmdInfo(JxBattleActionType.USE_ITEM, -1, this, null);
        Messenger.Broadcast(JxMacro.BATTLE_PLAYER_SKIP_THIS_TURN);
    }

    /// <summary>A creature that gains a level is fully restored.</summary>
    public void LevelUpRecover(int cardLevel)
    {
        if (IsInDeadState)
            return;
        SetDefaultHp(
            JxCharacterDataMgr.GetCharacterAbility(m_cardInfo, cardLevel, m_localCharacter.m_abilityInfo!).m_hp
        );
        AnnounceHp();
        RestoreAllPP();
    }

    private static (string Name, JxLocalItemMedicineEffect Effect) Medicine(JxUIItemBaseItem item) =>
        (item.m_localItem!.m_name, item.m_localItem.m_medicineEffectInfo ?? new());

    private bool Cures(JxLocalItemMedicineEffect effect)
    {
        var present = FindExpceptionDebufferType();
        return (StatusCoverType)effect.m_statusRecover switch
        {
            StatusCoverType.All => HasMajorStatus,
            StatusCoverType.Burn => present == BuffType.Burn,
            StatusCoverType.Freeze => present == BuffType.Freeze,
            StatusCoverType.Poison => present == BuffType.Poison,
            StatusCoverType.Sleep => present == BuffType.Sleep,
            StatusCoverType.Paralysis => present == BuffType.Paralysis,
            _ => false,
        };
    }

    private string? WhyItemsAreBarred() =>
        IsAnywhere(JxFieldBuffer_MagicRoom)
            ? BattleTips.Text("BATTLE_ITEM_TITLE_05")
            : OpponentWith(Characteristic.Deterrence)?.TipText("BATTLE_DLG_1001", NameInTexts);

    private bool IsPastMedicine() => IsDead() && Refuse("BATTLE_DLG_030");

    private void RestoreAllPP() => RestorePP(m_activeSkillInfoList, int.MaxValue);

    private void RestorePP(List<JxSkillInfo> skills, int amount)
    {
        foreach (var skill in skills)
            skill.m_currPPVal += Math.Min(amount, skill.m_maxPPVal - skill.m_currPPVal);
        Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_PP, GetId());
    }
}
