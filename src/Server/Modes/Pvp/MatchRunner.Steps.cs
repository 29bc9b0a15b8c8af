/*
 * Collects the commands of a step, checks the clients against each other and sends the step out.
 * TakeCommand stores a command on its seat, then CompleteStep does nothing until the last playing
 * person has given theirs. Leave calls CompleteStep too, as a departure may end the wait. If the
 * referee objects or two clients report different creatures, the match is annulled instead of
 * answered.
 */
namespace Fernreach.Server.Modes.Pvp;

// A step is one command from each side that is still there, answered by one list of them all.
internal sealed partial class MatchRunner
{
    private void TakeCommand(Seat seat, PVPActionCS command)
    {
        // A client plays on until the result reaches it by way of the game server.
        if (seat.Match.IsOver || !seat.IsPlaying)
            return;
        Require(seat.Match.HasBegun, "The battle has not begun.");
        Require(seat.Command == null, "You have already given this round's command.");
        // The other clients will play it as it stands.
        Require(
            Enum.IsDefined((JxBattleActionType)command.type)
                && (command.skillId <= 0 || Tables.Move(command.skillId) != null),
            "There is no such action."
        );
        // A cardId of 0 skips this check. The command's own selfState counts too, as
        // seat.Creatures does not take it in until the step completes.
        Require(
            command.cardId == 0
                || seat.CanFight(command.cardId)
                    && !command.selfState.Exists(own => own.cardId == command.cardId && own.hp <= 0),
            "That creature cannot come in."
        );
        Require(!command.isMega || MayEvolve(seat, command), "That creature has not been given its apex form.");
        seat.Command = command;
        CompleteStep(seat.Match);
    }

    /// <summary>
    /// Before the announcement, the sender's own report must show the granted creature on the
    /// field. Afterwards a repeated flag passes unchecked, and ActionOf does not relay it.
    /// </summary>
    private static bool MayEvolve(Seat seat, PVPActionCS command) =>
        seat.Mega is { } granted
        && (granted.IsAnnounced || command.selfState.Exists(own => own.isOnField && own.cardId == granted.CardId));

    private void CompleteStep(Match match)
    {
        var people = match.Seats.Where(seat => seat.IsPlaying).ToList();
        // With nobody left playing, Exists would be false and an empty step would go out, hence
        // the count.
        if (match.IsOver || people.Count == 0 || people.Exists(seat => seat.Command == null))
            return;
        var commands = people.ConvertAll(seat => seat.Command!);
        if ((match.Referee.Objection(commands) ?? AgreeOnSnapshots(match, people)) is { } difference)
        {
            Annul(match, $"in step {match.Steps + 1}, {difference}");
            return;
        }
        foreach (var seat in match.Seats.Where(seat => seat.IsSimulated && seat.Place == 0))
            seat.Command = match.Referee.Answer(seat.Fighter ??= new(seat, Tables), commands);

        var step = new PVPRoundActionsSC();
        // Somebody may give a command and leave before the step completes; that command is dropped
        // here.
        step.actions.AddRange(match.Seats.Where(seat => seat.Command != null && !seat.HasLeft).Select(ActionOf));
        match.Referee.Review(step);
        match.Broadcast(ProtocolId.E_REAL_PVP_ACTION_LIST_10014, step);
        (match.Steps, match.StepBegan) = (match.Steps + 1, Now);
        // This lets TakeCommand accept the next commands. Judge follows, so the referee decides
        // with this step counted and its creatures stored.
        foreach (var seat in match.Seats)
            seat.Command = null;
        Judge(match);
    }

    /// <summary>Stores each side's creatures as the people report them, or says where two reports differ.</summary>
    private static string? AgreeOnSnapshots(Match match, List<Seat> people)
    {
        foreach (var seat in match.Seats)
        {
            var views = people.Select(viewer => ViewOf(seat, viewer)).Where(view => view.Count > 0).ToList();
            // Views are paired by position with the first, up to the shorter one's length: 40 HP
            // in one and 35 in the other is a difference. With fewer than two views nothing is
            // compared.
            foreach (var (one, other) in views.Skip(1).SelectMany(view => views[0].Zip(view)))
            {
                if ((one.cardId, one.hp, one.isOnField) != (other.cardId, other.hp, other.isOnField))
                    return $"side {seat.Index} has {Describe(one)} on one client and {Describe(other)} on another";
            }
            // A partial or missing report leaves the earlier snapshot in place.
            if (views.MaxBy(view => view.Count) is { } fullest && fullest.Count == seat.Entry.defCards.Count)
                seat.Creatures = fullest;
        }
        return null;

        static string Describe(PVPRoundState creature) =>
            $"creature {creature.cardId} with {creature.hp} HP{(creature.isOnField ? " on the field" : "")}";
    }

    /// <summary>
    /// Dropping repeated ids keeps a duplicate from making up the full count that replaces
    /// seat.Creatures.
    /// </summary>
    private static List<PVPRoundState> ViewOf(Seat seat, Seat viewer) =>
        [
            .. (seat == viewer ? viewer.Command!.selfState : viewer.Command!.targetState)
                .Where(creature => seat.CardOf(creature.cardId) != null)
                .DistinctBy(creature => creature.cardId),
        ];

    /// <summary>
    /// Run this once per seat and step, as it also marks the evolution as announced.
    /// </summary>
    private static PVPAction ActionOf(Seat seat)
    {
        var command = seat.Command!;
        var action = new PVPAction
        {
            type = command.type,
            actionBattleIndex = seat.Index,
            skillId = command.skillId,
            cardId = command.cardId,
            targetBattleIndex = command.targetBattleIndex,
        };
        action.targetBattleIndexes.AddRange(command.targetBattleIndexes.Take(seat.Match.Seats.Count));

        // A client may repeat the flag until its turn ends; the others hear of it once.
        if (command.isMega && seat.Mega is { IsAnnounced: false } granted)
            (action.isMega, seat.Mega) = (true, granted with { IsAnnounced = true });
        return action;
    }
}
