namespace Fernreach.Client.Battle.Units;

/// <summary>
/// One creature in battle. This file holds its life as a component and who it is; the other files hold one duty each.
/// </summary>
public partial class JxCharacterEntity : BaseGameEntity
{
    /// <summary>Null while the unit takes no part in the battle: on the bench, and from the moment it faints.</summary>
    [NotCopied]
    private BusListeners? _whileOnField;

    private static JxBattleDataMgr Battle => JxBattleDataMgr.SharedInstance;
    private static JxFieldBufferMgr Field => JxFieldBufferMgr.Instance;
    private static JxCharacterDataMgr Creatures => JxCharacterDataMgr.SharedInstance;

    /// <summary>The name that the player reads.</summary>
    public string m_characterName
    {
        get =>
            m_isMega ? GetMegaEvoName()
            : m_cardInfo != null && JxCardHelp.F_GetName(m_cardInfo) is { Length: > 0 } name ? name
            : _characterName;
        set => _characterName = value;
    }

    /// <summary>The name in the battle's texts, which says whose it is while the player has one of the same name on the field.</summary>
    public string NameInTexts =>
        IsPlayers
        || !Battle.GetFightingEntityList().Exists(unit => unit.IsPlayers && unit.m_characterName == m_characterName)
            ? m_characterName
        : HasTrainer ? BattleTips.Text("BATTLE_NAME_OWNED", m_mastersName, m_characterName)
        : BattleTips.Text("BATTLE_NAME_WILD", m_characterName);

    public string ModleName => m_localCharacter.m_modelName;

    private bool IsPlayers => m_eCamp == CampType.E_PLAYER;
    private bool HasTrainer => !string.IsNullOrEmpty(m_mastersName);

    protected override void OnCreate()
    {
        SetId();
        EntityManager.Instance().RegisterEntity(this);
        m_stateMachine = new(this);
        m_stateMachine.SetGlobalState(new JxCharacterEntity_GlobalState());
    }

    protected override void OnStart()
    {
        InitCom(reload: false);
        ResetEmoji();
    }

    protected override void OnEnable() => JoinField();

    protected override void OnDisable()
    {
        LeaveField();
        // A fainted unit keeps its last one, which its blows in flight still count on, however soon its model fades.
        if (!IsInDeadState)
            ResetCharacteristicId();
    }

    protected override void OnUpdate() => m_stateMachine.SMUpdate();

    protected override void OnDestroy()
    {
        EntityManager.Instance().RemoveEntity(this);
        foreach (var effect in m_activeSkillEffectList)
            JxUtils.DestroyGo(effect.m_instance);
    }

    public int GetGender() => m_cardInfo.gender;

    public bool IsNullSex() => m_localCharacter.m_isNullSex;

    public void SetLv(int level) => m_lv = level;

    public int GetLv() => m_lv;

    [Unused]
    public void SetCampType(CampType camp) => m_eCamp = camp;

    [Unused]
    public CampType GetCampType() => m_eCamp;

    [Unused]
    public void SetDiretion(Direction direction) => m_eDirection = direction;

    public Direction GetDirection() => m_eDirection;

    [Unused]
    public JxBattlePlayerEntity GetPlayerEntity() => m_playerEntity;

    public int GetBattleIndex() => m_playerEntity.GetBattleIndex();

    [Unused]
    public List<JxBattleWavesPool> GetWavesPoolList() => m_playerEntity.GetWavesPoolList();

    public void AddToEntityList() => m_playerEntity.AddEntity(this);

    public void RemoveFromEntityList() => m_playerEntity.RemoveEntity(this);

    /// <summary>The text of a key, filled with the unit's name and then the given values.</summary>
    public string TipText(string key, params object?[] values)
    {
        var name = NameInTexts;
        var text = BattleTips.Text(key, [name, .. values]);
        // "The wild Tuftle"; a name that the player gave stays as it is.
        return name != m_characterName && text.StartsWith(name, StringComparison.Ordinal)
            ? char.ToUpperInvariant(text[0]) + text[1..]
            : text;
    }

    /// <summary>Tells the player something about this unit; the text is made as by <see cref="TipText"/>.</summary>
    public void TipAlone(string key, params object?[] values) => JxGameUtils.ShowBattleTips(TipText(key, values), null);

    /// <summary>Like <see cref="TipAlone"/>, but the message is attached to the unit.</summary>
    public void Tip(string key, params object?[] values) => JxGameUtils.ShowBattleTips(TipText(key, values), this);
}
