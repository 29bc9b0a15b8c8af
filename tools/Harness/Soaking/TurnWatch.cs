namespace Fernreach.Harness.Soaking;

/// <summary>
/// Runs inside the client: every turn starts once and ends once, with both sides on the field; whoever is free to act does
/// so; and turns change something.
/// </summary>
internal sealed class TurnWatch
{
    private const int MostIdleTurns = 3;

    /// <summary>Creatures with one of these may lose several turns running.</summary>
    private static readonly BuffType[] Hindrances =
    [
        BuffType.Freeze,
        BuffType.Paralysis,
        BuffType.Infatuated,
        BuffType.Attract,
    ];

    private readonly HashSet<JxCharacterEntity> _yetToAct = [];
    private bool _isOpen;
    private string _field = "";
    private int _idleTurns;

    /// <summary>What went wrong first, if anything did.</summary>
    public string? Fault { get; private set; }

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    public void TurnStarted(int turn)
    {
        if (_isOpen)
            Fault ??= $"turn {turn - 1} has no end";
        _isOpen = true;
        _yetToAct.Clear();
        _yetToAct.UnionWith(
            Store
                .GetFightingEntityList()
                .Where(unit => !unit.IsSkipThisTurn() && !unit.m_playerEntity.IsSwitching && !unit.IsDead())
        );

        string field = Describe(turn);
        _idleTurns = field == _field ? _idleTurns + 1 : 0;
        _field = field;
        if (_idleTurns == MostIdleTurns)
            Fault ??= $"{MostIdleTurns} turns have changed nothing";
    }

    public void TurnEnded(int turn)
    {
        if (!_isOpen)
            Fault ??= $"turn {turn - 1} ends twice";
        _isOpen = false;
        if (Store.GetPlayerEntityList().Exists(side => !side.m_isChangeFinished))
            Fault ??= $"turn {turn - 1} ends during a change of creatures";
        // After a faint the rest of the turn is lost, and whoever is driven out loses their part of it.
        var fighting = Store.GetFightingEntityList();
        _yetToAct.IntersectWith(fighting);
        if (fighting.Count > 1 && _yetToAct.FirstOrDefault() is { } idle)
            Fault ??= $"{idle.m_characterName} got no turn {turn - 1}";
    }

    /// <summary>Looked at in each frame: whatever a creature does with its turn, it is seen to act.</summary>
    public void Look() =>
        _yetToAct.RemoveWhere(unit => unit.GetBattleState() == JxEntityBattleState.E_NORMAL_SKILL_ATTACK);

    private static string Describe(int turn) =>
        string.Join(
            '\n',
            Store
                .GetFightingEntityList()
                .Select(unit => Hindrances.Any(unit.Has) ? $"{turn}" : Describe(unit))
                .Append($"{WeatherMgr.Instance.GetCurrBattleWeather()}")
        );

    private static string Describe(JxCharacterEntity unit) =>
        $"{unit.m_cardInfo.id} {unit.GetCurrHp()} {string.Join('/', unit.m_activeSkillInfoList.Select(move => move.m_currPPVal))} "
        + string.Join(
            ' ',
            unit.m_buffList.Select(status => $"{status.Type}:{Math.Min(status.GetLeftTurnCount(), 100)}")
        )
        + string.Join('/', StageStatus.Ordinary.Select(stage => stage.Get(unit)));
}
