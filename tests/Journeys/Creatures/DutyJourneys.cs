/*
 * Checks that client and server give the same answer when a busy creature is to be used for
 * something. For every duty, and for every kept kind of team, Check brings a creature into that
 * situation and then goes through all uses. The client's answer comes from CreatureDuties.WhyNot,
 * the server's from running the real handler in an edit that is undone. Engage and RequestFor
 * build the duties and the requests, and their default branches stop at a value they do not know.
 * Disagreements are gathered and reported together at the end.
 */
using static Fernreach.Harness.BreedingSteps;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Journeys.Creatures;

/// <summary>
/// One rule says what a busy creature may be used for. A duty or use that is declared joins the table, and fails here
/// until it is known how a creature gets into it.
/// </summary>
public class DutyJourneys
{
    /// <summary>
    /// Two groups are needed because a creature that is already in the first is tried on the
    /// second, with its species changed to match.
    /// </summary>
    private const int DormosGroup = 660,
        WispelsGroup = 661,
        Wispel = 170100055;

    /// <summary>
    /// Distinct is needed because GetValues repeats a value that has several names. Only the types
    /// numbered below E_TYPE_FAIRBATTLE are taken.
    /// </summary>
    private static readonly TeamType[] KeptTeams =
    [
        .. Enum.GetValues<TeamType>().Distinct().Where(type => type < TeamType.E_TYPE_FAIRBATTLE),
    ];

    [Fact]
    public void What_the_client_offers_the_server_accepts_and_the_other_way_round()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.EnterAuction();
        List<string> faults = [];

        // The first two situations have no duty in the table, so only the agreement of both sides
        // is checked for them.
        Check("nothing", (_, _) => { });
        Check("an open battle", (player, _) => player.Get<BattleReports>().Begin(new(), []));
        // Team is left out here because the next loop tries it once for each kind of team.
        foreach (var duty in Enum.GetValues<CreatureDuty>())
            if (duty != CreatureDuty.Team)
                Check($"{duty}", (player, card) => Engage(player, card, duty), duty);
        foreach (var type in KeptTeams)
            Check($"{type}", (player, card) => Join(player, type, card), CreatureDuty.Team);

        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // Runs one situation through all uses. The duty is the table's entry for it, or null where
        // there is none, and then nothing counts as forbidden.
        void Check(string situation, Action<Player, Card> engage, CreatureDuty? duty = null)
        {
            long id = 0;
            game.Edit(player =>
            {
                // The name is set so that a refusal can be recognised as speaking of this
                // creature.
                var card = player.Parent(Dormo, Male);
                (id, card.name) = (card.id, "Nap");
                engage(player, card);
            });
            // The edit may have changed teams the client has not heard of. It has to fetch them
            // before its opinion is asked.
            game.Run(() => HttpMgr.HttpCmdRequest(E_GET_FORMATIONS_1501)).Settle();

            foreach (var use in Enum.GetValues<CreatureUse>())
            {
                string? refusal = TryOnServer(game, id, use),
                    reason = game.Read(() =>
                        CreatureDuties.WhyNot(JxCharacterDataMgr.SharedInstance.GetPbCard(id)!, use)
                    );
                // A search and a match cover every chooser, so the client need not know.
                bool isOffered = duty == CreatureDuty.Match ? !duty.Value.Forbids(use) : reason == null,
                    isForbidden = duty?.Forbids(use) == true;
                // Three things are faults: the sides disagree, a use the table forbids is offered,
                // or a refusal does not begin with the creature's name. The last catches requests
                // refused for some unrelated reason. Without a refusal the comparison is null ==
                // false, which does not count.
                if (
                    isOffered != (refusal == null)
                    || (isForbidden && isOffered)
                    || refusal?.StartsWith("Nap ", StringComparison.Ordinal) == false
                )
                    faults.Add($"{situation}, {use}: the client says \"{reason}\", the server \"{refusal}\"");
            }
            // A search and the mission slots belong to the player, not to the creature, and would
            // otherwise reach into the next situation.
            game.Edit(player =>
            {
                player.Get<Matchmaking>().Withdraw();
                player.Get<DispatchBoard>().State.Slots.Clear();
            });
        }
    }

    /// <summary>
    /// Brings the creature into the duty, by the real request where RequestFor has one, so the
    /// state is what the game itself would produce.
    /// </summary>
    private static void Engage(Player player, Card card, CreatureDuty duty)
    {
        switch (duty)
        {
            case CreatureDuty.Locked:
                player.Get<Roster>().Edit(card.id).locked = true;
                break;
            case CreatureDuty.Nest:
                Ask(player, RequestFor(player, card, CreatureUse.Nest));
                break;
            case CreatureDuty.Group:
                Ask(player, RequestFor(player, card, CreatureUse.Group));
                break;
            case CreatureDuty.Mission:
                Ask(player, RequestFor(player, card, CreatureUse.Mission));
                break;
            case CreatureDuty.Match:
                // The search needs a team, but the creature is taken out of it afterwards. Only
                // the match then holds it, and a refusal cannot come from the team.
                Join(player, TeamType.E_TYPE_REAL_PVP, card);
                player.Get<Matchmaking>().Search<RankedLadder>();
                player.Get<Formations>().Withdraw(card.id);
                break;
            case CreatureDuty.LastOfTeam:
                player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [card.id]);
                break;
            default:
                Assert.Fail($"How does a creature get into {duty}?");
                break;
        }
    }

    /// <summary>
    /// Up to two other members go in front, so the creature is not the last of its team, which is a
    /// duty of its own.
    /// </summary>
    private static void Join(Player player, TeamType type, Card card) =>
        player
            .Get<Formations>()
            .Set(type, [.. player.Get<Formations>().Members().Take(2).Select(own => own.id), card.id]);

    /// <summary>The refusal, if there is one. Nothing of the request stays.</summary>
    private static string? TryOnServer(Game game, long id, CreatureUse use)
    {
        try
        {
            game.Edit(player =>
            {
                // The request is built inside the edit, so the partners, species changes and
                // missions it needs vanish along with it.
                Ask(player, RequestFor(player, player.Get<Roster>().Edit(id), use));
                // Reached only when the handler has accepted. The exception leaves the edit, and
                // null is returned for "no refusal". Any exception other than these two goes on
                // and fails the test.
                throw new Undo();
            });
        }
        catch (Undo) { }
        catch (Refusal refusal)
        {
            return refusal.Message;
        }
        return null;
    }

    /// <summary>
    /// Hands the message straight to the handler registered for its number, on the player's own
    /// instance of the owning class, without going through the client.
    /// </summary>
    private static void Ask(Player player, (ProtocolId Id, object Message) request)
    {
        var handler = Registry.Handlers[request.Id];
        handler.Invoke((Handler)player.Get(handler.Owner), request.Message);
    }

    /// <summary>
    /// Builds a request that should fail for no reason but the duty. To that end it may change the
    /// card and the player, so it has to be called within an edit.
    /// </summary>
    private static (ProtocolId Id, object Message) RequestFor(Player player, Card card, CreatureUse use)
    {
        switch (use)
        {
            case CreatureUse.Release:
                return (E_RECHARGE_LIGHTTEMPLE_MSG_1406, new CardDecomposeCS { usingCardIds = { card.id } });
            case CreatureUse.Auction:
                return (
                    E_AUCTION_SELL_5000012,
                    new AuctionSellCS
                    {
                        cId = card.id,
                        curPrice = 30000,
                        oncePrice = 60000,
                        time = 12,
                    }
                );
            // The creature under test is male, so a female of the same species is supplied as its
            // partner.
            case CreatureUse.Breeding:
                return (
                    E_HATCH_INCUBATE_252091,
                    new StartIncubateCS { maleId = card.id, femaleId = player.Parent(Dormo, Female).id }
                );
            case CreatureUse.Exchange:
                return (E_PET_EXCHANGE_220031, new TalentPetExchangeCS { usingCardPIds = { card.id } });
            case CreatureUse.Meal:
                return (
                    E_CHARACTER_AWAKE_1415,
                    new CardAwakenCS
                    {
                        type = (int)AwakeningAction.Feed,
                        awakenCardId = player.Parent(Dormo, Female).id,
                        swallowCardId = { card.id },
                    }
                );
            case CreatureUse.HandIn:
                var wish = player.Get<TaskLog>().OfKind(TaskKind.TASK_TYPE_CATCH)[0];
                // The card is turned into the species the first catching task asks for, or the
                // task would refuse it whatever its duty.
                card.cardId = player.Get<Roster>().Call.Tables.Task(wish.taskId)!.conditionArgs;
                return (E_TASK_COMMINT_PET_8012, new CatchTaskSubmitCardCS { taskId = wish.id, cardIds = { card.id } });
            case CreatureUse.Nest:
                return (E_PET_HATCH_CREATE_1471, new CreateHatchCS { cardId = card.id });
            case CreatureUse.Group:
                bool isMember = player.Get<CreatureGroups>().IsMember(card.id);
                card.cardId = isMember ? Wispel : Dormo;
                return (
                    E_FETTERS_MSG_1742,
                    new UpdateGroupCS { groupId = isMember ? WispelsGroup : DormosGroup, info = $"{card.id},0" }
                );
            case CreatureUse.Mission:
                var mission = player.Get<DispatchBoard>();
                // The board is asked for first, because this fills the slots from which an open
                // mission is picked below.
                Ask(player, (E_SEND_TASK_251144, new object()));
                return (
                    E_SEND_TASK_251145,
                    new startSendTaskCS
                    {
                        sendTaskId = mission.State.Slots.Find(slot => slot.State == DispatchState.Open)!.MissionId,
                        cardIdList = { card.id },
                    }
                );
            case CreatureUse.Team:
                return (
                    E_UPDATE_FORMATION_1502,
                    new UpdateFormationCS
                    {
                        formations =
                        {
                            new() { type = (int)TeamType.E_TYPE_STANDARD, info = $"{card.id}" },
                        },
                    }
                );
            default:
                throw new ArgumentOutOfRangeException(nameof(use), use, "How is a creature used for that?");
        }
    }

    /// <summary>
    /// A type of its own, so that catching it cannot hide a real failure.
    /// </summary>
    private sealed class Undo : Exception;
}
