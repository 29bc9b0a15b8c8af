using static Fernreach.Tables.Growth.MegaEvoEffectType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const string MegaEffect = "Effects/Common/megaEvolutionEff";
    private const string MegaPoseClip = "megapose";
    private const float ShortestMegaPose = 1.8f;

    public bool IsMega() => m_isMega;

    public string GetMegaEvoName() => m_megaCharInfo?.m_name ?? "";

    public string GetMegaEvoModelName() => m_megaCharInfo?.m_modelName ?? "";

    public int GetMegaIsFlash() => m_megaCharInfo?.m_isFlash ?? 0;

    public MegaEvolveInfo? GetMegaEvoInfo() => m_megaEvoInfo;

    [Unused]
    public ItemMsg? GetMegaEvoStoneItem() => m_megaStoneItem;

    public JxLocalMegaEvoCntx.CostInfo? GetMegaEvoCostInfo() => m_megaCostInfo;

    public float GetMegaEvoSkillPowerOce() => m_megaSkillPowerOce;

    public void SetMegaEvoSkillPowerOce(float val) => m_megaSkillPowerOce = val;

    public void SetMegaEvoInfo(Card cardInfo)
    {
        if (cardInfo.megaCardId < 1)
            return;
        m_megaEvoInfo = cardInfo.megaInfo.Find(form => form.megaCardId == cardInfo.megaCardId);
        m_megaCharInfo = Creatures.GetLocalCharacter(cardInfo.megaCardId);
        m_megaCostInfo = m_megaCharInfo == null ? null : Creatures.GetMegaEvoCostInfo(m_megaCharInfo.m_megaCostId);
        if (m_megaCostInfo?.m_battleCostItemList is [var stone, ..])
            m_megaStoneItem = JxItemDataMgr.SharedInstance.GetPbItemInfo(stone.m_itemId);
    }

    /// <summary>How many mega evolutions the player's stones pay for.</summary>
    [Unused]
    public int GetMegaEvoLeftTime() =>
        m_megaStoneItem is { itemCount: > 0 } && m_megaCostInfo?.m_battleCostItemList is [{ m_amount: > 0 } cost, ..]
            ? m_megaStoneItem.itemCount / cost.m_amount
            : 0;

    public bool CanBeMega() =>
        !m_isMega
        && Creatures.IsNormalEvoTop(m_cardInfo.cardId)
        && (
            Battle.GetCurrInstanceType() == JxInstanceType.E_FairBattle
                ? Creatures.IsExistMega(m_cardInfo.cardId)
                : m_megaEvoInfo != null
        );

    /// <summary>For an opponent's creature, the mega record's experience is the turn from which it evolves.</summary>
    public bool NpcsCanBeMega() =>
        !m_isMega && !IsPlayers && JxBattleDataMgr.m_staTurnCount - 1 >= m_megaEvoInfo?.megaExp;

    public void DoMegaEvo()
    {
        // Networked battles change the stats later, at the same point of the turn on every client.
        if (Battle.IsMegaPveCurrInstance())
            ChangeAbilityByMega();
        StartRoutine(IEMegaEvoProc);
    }

    /// <summary>Takes the mega form's stats, characteristic and elements. HP stays as it is.</summary>
    public void ChangeAbilityByMega()
    {
        if (m_cardInfo.megaInfo.Count == 0 || m_megaCharInfo is not { } form)
            return;
        TakeMegaStats(form);
        SetMegaEvoSkillPowerOce(Creatures.GetMegaEvoSkillPowerOce(form.m_megaImproveId, m_megaEvoInfo?.megaLevel ?? 0));
        if (Creatures.GetMegaEvoExistedCharacteristicId(m_cardInfo, form, m_megaEvoInfo) is > 0 and var characteristic)
        {
            SetDefaultCharacteristicId((Characteristic)characteristic);
            JxCharacteristicMgr.AppearCharacteristicProc(this);
        }
        ChangeElement1(m_defaultElement1 = (JxRBElementType)form.m_elementType1);
        ChangeElement2(m_defaultElement2 = (JxRBElementType)form.m_elementType2);
        ShowHpBar(true);
    }

    /// <summary>Adds to a form's base stats what this creature has inherited beyond those of its species.</summary>
    public JxLocalAbilityInfo abilityAddValue(JxLocalAbilityInfo ability)
    {
        var inherited = JxCharacterDataMgr.CombinBaseAbilityInfo(m_cardInfo, ability);
        var species = m_localCharacter.m_abilityInfo ?? new();
        return JxLocalAbilityInfo.Of(stat => ability.ValueOf(stat) + inherited.ValueOf(stat) - species.ValueOf(stat));
    }

    public void UpdateZSkillBtn()
    {
        if (m_megaCharInfo?.m_zSkillId > 0)
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, this);
    }

    public IEnumerator IEMegaEvoProc()
    {
        JxLockScreenWindow.Create(JxBattleDataMgr.CST_MEGA_EVO_ANIM_LENS);
        if (IsPlayers)
            MoveCamera(JxMainCameraController.AnimationType.E_MEGA_EVO, 0);
        JxUtils.CreateGameObject(MegaEffect, Object)?.Destroy(5);
        HideSubstituteAvatarForMegaEvo(true);
        yield return Wait.Seconds(2.5f);
        m_avatar.TweenScale(new(0.5f), 1.5f).Unscaled = false;
        yield return Wait.Seconds(1.3f);
        m_avatar.SetActive(false);
        yield return Wait.Seconds(0.2f);

        var facing = m_avatar.LocalRotation;
        var form = m_megaCharInfo ?? m_localCharacter;
        CreateNewAvatar(form.m_modelName, form.m_isFlash, isMega: true);
        m_avatar.LocalRotation = facing;
        string pose = m_animation?.Has(MegaPoseClip) == true ? MegaPoseClip : ShowOffClip;
        PlayAnimation(pose, 0, loop: true);
        yield return Wait.Seconds(Math.Max(m_animation?[pose]?.Length ?? 0, ShortestMegaPose));

        PlayAnimation(IdleClip, 0, loop: true);
        if (IsPlayers)
        {
            Battle.m_isSelfMegaEvoAnimFin = true;
            MoveCamera(JxMainCameraController.AnimationType.E_MEGA_EVO, 1);
        }
        m_isMega = true;
        Messenger.Broadcast(JxMacro.MEGA_EVO_FIN, this);
        HideSubstituteAvatarForMegaEvo(false);
        PlaceCameraForMegaForm();
        UpdateZSkillBtn();
    }

    private void TakeMegaStats(JxLocalCharacterInfo form)
    {
        var bases = new JxLocalAbilityInfo
        {
            m_hp = form.m_abilityInfo?.m_hp ?? 0,
            m_physicalDmg = Base(E_AB_ATK),
            m_physicalDef = Base(E_AB_DEF),
            m_magicalDmg = Base(E_AB_SATK),
            m_magicalDef = Base(E_AB_SDEF),
            m_speed = Base(E_AB_SPD),
        };
        var stats = JxCharacterDataMgr.GetCharacterAbility(
            m_cardInfo,
            m_cardInfo.level,
            m_cardInfo.isHatch ? abilityAddValue(bases) : bases
        );
        SetDefaultPhysicalDamage(Raised(stats.m_physicalDmg, E_EX_ATK));
        SetDefaultPhysicalDefend(Raised(stats.m_physicalDef, E_EX_DEF));
        SetDefaultMagicalDamage(Raised(stats.m_magicalDmg, E_EX_SATK));
        SetDefaultMagicalDefend(Raised(stats.m_magicalDef, E_EX_SDEF));
        SetSpeed(Raised(stats.m_speed, E_EX_SPD));

        int Base(MegaEvoEffectType kind) => Creatures.GetMegaAbilityVal(m_cardInfo, form, kind);
        int Raised(int value, MegaEvoEffectType kind) => Creatures.GetMegaExAbilityVal(value, m_cardInfo, form, kind);
    }
}
