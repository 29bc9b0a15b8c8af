/*
 * Plays one side of a battle from within the client's frame loop. Begin replaces the running
 * instance and hands it a script, a seed and a speed; Steps and LastSeen read that instance, so
 * Begin must come first. In each late update the code looks whether the battle asks for a move or
 * a replacement, waits a drawn thinking time, and answers through SoakHand. Apart from that,
 * network messages add a description of the field to the list of steps.
 */
namespace Fernreach.Harness.Soaking;

/// <summary>Runs inside the client: plays one side of a live battle at its own pace, and notes the state at each step.</summary>
public sealed class SoakDuellist : Component
{
    private const double SecondChance = 0.2;
    private const double TimeOutChance = 0.01;

    private static SoakDuellist? _current;

    private readonly List<string> _steps = [];
    /// <summary>
    /// Shared with the hand, so delays, replacements and moves all draw from one sequence: an added
    /// or removed draw changes everything after it for the same seed.
    /// </summary>
    private Random _random = null!;
    private SoakHand _hand = null!;
    private float _speed;
    /// <summary>
    /// When the open question is to be answered, by Clock.RealTime; null while nothing is asked.
    /// </summary>
    private float? _answerAt;

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    /// <summary>The state of the battle at the arrival of each step.</summary>
    public static string[] Steps() => [.. _current!._steps];

    /// <summary>The last step, and how far the client has come with it.</summary>
    public static string LastSeen() => $"{_current!._steps.LastOrDefault()}\nNow {SoakReferee.DescribeField()}";

    public static void Begin(int[] script, int seed, float speed)
    {
        // Two duellists alive at once would both answer the same question.
        _current?.Object.Destroy();
        _current = new SceneObject(nameof(SoakDuellist)).Add<SoakDuellist>();
        (_current._random, _current._speed) = (new(seed), speed);
        // Between players there is no medicine: any move takes its place.
        _current._hand = new([.. script.Select(wish => wish == SoakHand.Medicine ? 0 : wish)], _current._random);
    }

    protected override void OnEnable() =>
        this
            .WhileEnabled.Add<MsgNode>(JxMacro.TCPLC_GLOBAL_NETWORK_CMD, Note)
            .Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD_GLOBAL, Note);

    protected override void OnLateUpdate()
    {
        var (duel, driver) = (JxBattleEntityManager.GetInstance(), ManySidedDriver.Running);
        if (duel is null && driver is null)
            return;
        Clock.TimeScale = _speed;
        // A battle without a JxBattleEntityManager is asked through the driver, which the check
        // above has shown to exist.
        bool isReplacing = duel?.m_changeRBQueryFlag ?? driver!.IsReplacing;
        if (!isReplacing && !(duel?.m_isInSelectingSkill ?? driver!.IsChoosing))
        {
            _answerAt = null;
            return;
        }
        // Drawn only in the first frame of a question; a draw in each frame would keep moving the
        // deadline.
        _answerAt ??= Clock.RealTime + ThinkingTime();
        // After a mega evolution the deadline has already passed, so the move follows as soon as
        // the animation is finished.
        if (Clock.RealTime < _answerAt || (Store.m_isMegaEvoThisTurn && !Store.m_isSelfMegaEvoAnimFin))
            return;
        if (isReplacing)
            Replace(duel is null ? driver!.ChangeRBQueryConfirmByEntity : duel.ChangeRBQueryConfirmByEntity);
        else
            Choose(Store.GetSelfPlayerEntity()!.m_currEntityList[0]);
    }

    /// <summary>
    /// The remainder shortens card ids: 900000001 is shown as 1, and its copy from FourTeams,
    /// 901000051, as 51.
    /// </summary>
    private static string Describe(JxCharacterEntity unit) =>
        $"{unit.m_cardInfo.id % 100} {unit.GetCurrHp()} HP, {unit.GetCharacteristicId()}, {unit.GetEquipmentType()}, "
        + $"speed {unit.GetSpeed()}, PP {string.Join('/', unit.m_activeSkillInfoList.Select(move => $"{move.m_currPPVal} {move.Element}"))} "
        + $"[{string.Join(' ', unit.m_buffList.Select(status => $"{status.Type}:{status.m_turnCount}"))}]";

    /// <summary>
    /// One draw decides: 0.005 never answers if the hand is free, but waits a second if it is
    /// scripted; 0.1 waits a second, and 0.5 answers at once.
    /// </summary>
    private float ThinkingTime() =>
        _random.NextDouble() switch
        {
            < TimeOutChance when _hand.IsFree => float.PositiveInfinity,
            < SecondChance => 1,
            _ => 0,
        };

    private void Note(MsgNode message)
    {
        if (message.msgType != ProtocolId.E_REAL_PVP_ACTION_LIST_10014 || ManySidedDriver.Running?.IsOver == true)
            return;
        var commands = message
            .Read<PVPRoundActionsSC>()
            .actions.Select(action =>
                $"{(JxBattleActionType)action.type} {(SkillId)action.skillId} {action.cardId % 100}{(action.isMega ? " mega" : "")}"
            );
        Note(commands);
    }

    private void Note(RspMsgCntx reply)
    {
        if (
            reply is { msgType: ProtocolId.E_DUP_BATTLE_251037, Ok: true }
            && reply.Accept(out DoubleZoneBroadcastSC step)
            && step.msg.Count > 0
        )
            Note(
                JxTeamPveRoundData
                    .Read(step.msg)
                    .actions.Select(action =>
                        $"{(JxBattleActionType)action.type} {(SkillId)action.skillId} {action.cardId % 100}"
                    )
            );
    }

    private void Note(IEnumerable<string> commands)
    {
        var units = Store.GetPlayerEntityList().SelectMany(side => side.Team);
        _steps.Add(
            $"generator {JxGameUtils.F_GetRandomSeed()}, {WeatherMgr.Instance.GetCurrBattleWeather()}\n"
                + $"  {string.Join("\n  ", units.Select(Describe))}\n  then {string.Join("; ", commands)}"
        );
    }

    /// <summary>
    /// Lets the time run out in half of the cases. Otherwise it needs a living creature off the
    /// field to pick.
    /// </summary>
    private void Replace(Action<JxCharacterEntity> confirm)
    {
        if (_random.Next(2) == 0)
            Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
        else
        {
            confirm(_hand.PickReplacement());
            JxQueryWindow.HideWindowProc();
            Scene.Find<JxUICharacterChangeWindow>()?.Object.Destroy();
        }
    }

    private void Choose(JxCharacterEntity hero)
    {
        // The server has granted the leading creature its form beforehand.
        if (hero.CanBeMega() && !Store.m_isMegaEvoThisTurn && _random.Next(2) == 0)
        {
            (Store.m_isMegaEvoThisTurn, Store.m_isSelfMegaEvoAnimFin) = (true, false);
            // No move is given yet: the flags set above hold back OnLateUpdate until the animation
            // ends, and then keep this branch from being taken again.
            hero.DoMegaEvo();
            return;
        }
        switch (_hand.Choose(hero))
        {
            // The hand has already broadcast the switch, so there is nothing left to send.
            case JxBattleActionType.CHANGE_RB:
                return;
            case JxBattleActionType.NONE:
                Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
                return;
        }
        if (Store.IsMultyPvp())
        {
            // The hand has settled only the move; with several opponents on the field a target
            // must be named too.
            var others = Store.GetFightingEntityList().FindAll(hero.IsOpponentOf);
            Messenger.Broadcast(JxMacro.BATTLE_SELECT_TARGET, others[_random.Next(others.Count)]);
            return;
        }
        Messenger.Broadcast(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL);
        Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, false);
    }
}
