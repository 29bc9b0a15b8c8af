/*
 * Ties the phases of a unit in battle, such as appearing, idling, attacking, being hit and
 * fainting, to methods of the unit. The hooks come from the State base class: Enter on arrival,
 * Execute while the state lasts, Exit on leaving and OnMessage for telegrams. A state overrides
 * only the hooks it needs and leaves the rest to the base class. What must not outlive a phase,
 * such as blinking or a locked screen, is ended in Exit, so it ends whichever state comes next.
 */
namespace Fernreach.Client.Battle.Units;

// The states hold no data; each hands its steps to the unit.
public partial class JxCharacterEntity
{
    public class JxCharacterEntity_GlobalState : State<JxCharacterEntity>
    {
        public override void Execute(JxCharacterEntity unit) => unit.GlobalStateExecute();

        /// <summary>
        /// The result is the unit's own answer to the telegram, passed back unchanged.
        /// </summary>
        public override bool OnMessage(JxCharacterEntity unit, Telegram telegram) =>
            unit.GlobalStateOnMessage(unit, telegram);
    }

    public class JxCharacterEntity_AppearState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit) => unit.AppearStateEnter();

        /// <summary>
        /// Done on leaving, so the lock cannot stay up once the unit has finished appearing.
        /// </summary>
        public override void Exit(JxCharacterEntity unit) => JxLockScreenWindow.Hide();
    }

    public class JxCharacterEntity_FieldAppearState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit) => unit.FieldAppearStateEnter();
    }

    public class JxCharacterEntity_IdleState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit) => unit.IdleStateEnter();
    }

    public class JxCharacterEntity_PrepareAttackState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit)
        {
            unit.SetBattleState(JxEntityBattleState.E_PREPARE_TO_ATTACK);
            unit.StartRoutine(unit.Blink);
        }

        /// <summary>
        /// Ends the routine that Enter started; otherwise it could still be running during the
        /// attack.
        /// </summary>
        public override void Exit(JxCharacterEntity unit) => unit.StopRoutine(unit.Blink);
    }

    /// <summary>
    /// The one state here that uses all four hooks, because a move is started, driven, told of
    /// events and cleaned up within it.
    /// </summary>
    public class JxCharacterEntity_ActiveSkillState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit) => unit.PreEnterActiveSkillState();

        public override void Execute(JxCharacterEntity unit) => unit.ActiveSkillStateExecute();

        public override void Exit(JxCharacterEntity unit) => unit.ActiveSkillStateExit();

        public override bool OnMessage(JxCharacterEntity unit, Telegram telegram) =>
            unit.ActiveSkillStateOnMessage(telegram);
    }

    public class JxCharacterEntity_BeHittedState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit) => unit.BeHittedStateEnter();

        /// <summary>
        /// A unit that leaves early, for instance because it faints, must not go on wincing.
        /// </summary>
        public override void Exit(JxCharacterEntity unit) => unit.StopRoutine(unit.Wince);
    }

    public class JxCharacterEntity_DeadState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit) => unit.DeadStateEnter();
    }

    public class JxCharacterEntity_BeCatchedState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit)
        {
            unit.SetBattleState(JxEntityBattleState.E_BE_CATCHING);
            // The routine is not tied to the state's end: there is no Exit here to stop it.
            unit.StartRoutine(unit.BeCaught);
        }
    }

    public class JxCharacterEntity_VictoryState : State<JxCharacterEntity>
    {
        public override void Enter(JxCharacterEntity unit) => unit.VictoryStateEnter();
    }

    // Only the move preview enters the last four, and they leave the battle state as it is.
    public class JxCharacterEntity_NormalAttackState : State<JxCharacterEntity>
    {
        /// <summary>
        /// With no Enter of its own, the state does nothing on arrival; its work is the tidying
        /// when it ends.
        /// </summary>
        public override void Exit(JxCharacterEntity unit) => unit.NormalAttackStateExit();
    }

    public class JxCharacterEntity_CriticalAttackState : State<JxCharacterEntity>
    {
        public override void Exit(JxCharacterEntity unit) => unit.CriticalAttackStateExit();
    }

    public class JxCharacterEntity_NormalSkillState : State<JxCharacterEntity>
    {
        public override void Exit(JxCharacterEntity unit) => unit.NormalSkillStateExit();
    }

    /// <summary>
    /// Like the three before it, it calls an exit method of its own, so the end of one kind of
    /// attack can change without touching the others.
    /// </summary>
    public class JxCharacterEntity_SuperSkillState : State<JxCharacterEntity>
    {
        public override void Exit(JxCharacterEntity unit) => unit.SuperSkillStateExit();
    }
}
