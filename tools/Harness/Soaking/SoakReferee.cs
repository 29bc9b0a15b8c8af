namespace Fernreach.Harness.Soaking;

/// <summary>Runs inside the client: opens a battle, holds both sides to their scripts, and watches it.</summary>
public sealed class SoakReferee : Component
{
    /// <summary>Several creatures can faint and be replaced within one turn.</summary>
    private const float LongestTurn = 90;
    private const int MostTurns = 400;
    private const float ArenaRadius = 20;

    /// <summary>Searching the whole scene for projectiles costs more than a frame of the battle does.</summary>
    private const int FramesPerSearch = 5;

    private static SoakReferee? _current;

    private readonly HashSet<int> _used = [];
    private readonly TurnWatch _watch = new();

    /// <summary>Commands the player's side; without one it is on auto-play.</summary>
    private SoakHand? _hand;

    /// <summary>Whether somebody plays the player's side by the buttons.</summary>
    private bool _isPlayed;
    private int[] _script = [];
    private int[] _foeScript = [];
    private int _turn;
    private float _turnBegan;
    private string? _fault;
    private bool _isOver,
        _hasWon;

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    public static bool IsOver() => _current!._isOver || _current._fault != null;

    public static bool HasUsed(int move) => _current!._used.Contains(move);

    public static string? Fault() => _current!._fault;

    /// <summary>Whether the player's team outlasted the other.</summary>
    public static bool HasWon() => _current!._hasWon;

    public static void Open(
        Card[] team,
        Card[] foes,
        int[] script,
        int[] foeScript,
        int seed,
        bool isByHand,
        bool isWild
    )
    {
        var battle = JxInstanceItem.NewInfo(
            isWild ? JxInstanceType.E_TYPE_NORMAL : JxInstanceType.E_PVP,
            isFullHpAndState: true
        );
        battle.m_isCanCatch = isWild;
        (battle.m_playerCardList, battle.m_enemyList, battle.m_targetName) = ([.. team], [.. foes], "Rival");
        Open(battle, script, foeScript, seed);
        if (isByHand)
            _current!._hand = new(script, new(seed));
    }

    /// <summary>The scene is closed before the result would be reported, so the server is not involved.</summary>
    public static void Open(JxInstanceItem.Info battle, int[] script, int[] foeScript, int seed, bool isPlayed = false)
    {
        _current?.Object.Destroy();
        _current = new SceneObject(nameof(SoakReferee)).Add<SoakReferee>();
        _current._isPlayed = isPlayed;
        (_current._script, _current._foeScript, _current._turnBegan) = (script, foeScript, Clock.Time);
        JxBattleEntityManager.FixedSeed = seed;
        JxInstanceItem.GoBattle(battle);
    }

    protected override void OnEnable() =>
        this
            .WhileEnabled.Add<int>(JxMacro.CST_BATTLE_TURN_START, TurnStarted)
            .Add<int>(JxMacro.CST_BATTLE_TURN_END, _watch.TurnEnded);

    protected override void OnLateUpdate()
    {
        if (IsOver() || _current != this)
            return;
        if (Clock.Time - _turnBegan > LongestTurn)
            _fault = $"turn {_turn} does not end: {DescribeField()}";
        if (JxBattleEntityManager.GetInstance() is not { } loop)
            return;

        JxBattleDataMgr.SetIsAutoPlay(_hand is null && !_isPlayed);
        _hand?.Answer(loop);
        _watch.Look();
        if (_turn != JxBattleDataMgr.m_staTurnCount - 1)
            (_turn, _turnBegan) = (JxBattleDataMgr.m_staTurnCount - 1, Clock.Time);
        if (
            Clock.FrameCount % FramesPerSearch == 0
            && Scene.FindAll<JxBullet>().Any(shot => shot.Object.LocalPosition.Length() > ArenaRadius)
        )
            _fault = $"a projectile has left the arena: {DescribeField()}";
        Watch(Store.GetHeroesList(), _hand is null ? _script : []);
        Watch(Store.GetEnemyList(), _foeScript);
        _fault ??= _watch.Fault is { } fault ? $"{fault}: {DescribeField()}" : null;
        // A failed move costs no PP, so two creatures with nothing but such moves left can go on for ever.
        bool isStalemate =
            _turn > MostTurns
            && Store.GetFightingEntityList().TrueForAll(unit => unit.UsedSkillList is [.., { IsFaild: true }]);
        if (_turn > MostTurns && !isStalemate)
            _fault = $"the battle does not end: {DescribeField()}";
        if (
            isStalemate
            || (_script.Length > 0 && _turn > _script.Length)
            // A wild creature that is driven away ends the battle without a victory.
            || (_turn > 0 && (JxBattleDataMgr.GetBattleFinished() || loop.IsOver))
        )
        {
            (_isOver, _hasWon) = (true, Store.GetHeroesList().Exists(unit => !unit.IsDead()));
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
        }
    }

    internal static string DescribeField() => string.Join("; ", Store.GetFightingEntityList().Select(Describe));

    private static string Describe(JxCharacterEntity unit) =>
        $"{unit.m_eCamp} {unit.m_characterName} ({unit.GetCharacteristicId()}, {unit.GetCurrHp()} HP) is in "
        + $"{unit.GetBattleState()} with {unit.GetCurrUseSkillInfo()?.Id ?? (SkillId?)unit.UsedSkillList.LastOrDefault()?.UseSkillId}";

    private void TurnStarted(int turn)
    {
        _watch.TurnStarted(turn);
        _used.UnionWith(Store.GetFightingEntityList().Select(unit => unit.GetCurrUseSkillInfo()?.m_id ?? 0));
        if (Store.GetFightingEntityList().Count(unit => !unit.IsDead()) < 2)
            _fault = $"turn {turn} starts before a fainted creature is replaced";
    }

    private void Watch(List<JxCharacterEntity> units, int[] script)
    {
        foreach (var unit in units)
        {
            if (unit.GetCurrHp() < 0 || unit.GetCurrHp() > unit.GetDefaultHp())
                _fault = $"HP is not between 0 and {unit.GetDefaultHp()}: {Describe(unit)}";
            if (_turn < script.Length && unit.GetCurrUseSkillInfo() == null && !unit.IsExistStiffBuffType())
                LeaveOnly(unit, script[_turn]);
        }
    }

    /// <summary>With PP in one move only, the game's own choice is the scripted one, under all its usual limits.</summary>
    private static void LeaveOnly(JxCharacterEntity unit, int move)
    {
        foreach (var skill in unit.m_activeSkillInfoList)
            skill.m_currPPVal = skill.m_id == move ? skill.m_maxPPVal : 0;
    }
}
