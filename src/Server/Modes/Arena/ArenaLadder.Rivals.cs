/*
 * Picks the rivals that an arena player may challenge and describes each by its guard team. Offer
 * keeps the chosen ids in saved state, so the same rivals come back until a refresh is asked for
 * or there are fewer than four. The description is made anew each time by AsRival, which runs on
 * the rival's own ladder.
 */
using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Server.Modes.Arena;

// The guard team, and the choice of rivals.
public sealed partial class ArenaLadder
{
    public const int RivalCount = 4;

    /// <summary>People are looked for among this many players, from a little below the player's score upwards.</summary>
    private const int Neighbours = 30,
        ScoreReach = 200;

    private List<Card> Guard => Members;
    private int Strength => Guard.Sum(Tables.PowerOf);

    [Handles(ProtocolId.E_RECHARGE_ARENAS_MSG_1602)]
    private ChallengeTargetsSC Offer(GetChallengeTargetsCS request)
    {
        Get<Levels>().RequireOpen(Function);
        // Take comes before the sorting: the order of Candidates decides who is chosen, and
        // strength only the order in which they are shown.
        if (request.isRefresh || State.Rivals.Count < RivalCount)
            State.Rivals =
            [
                .. Candidates()
                    .Take(RivalCount)
                    .OrderBy(rival => rival.Get<ArenaLadder>().Strength)
                    .Select(rival => rival.Id),
            ];
        var reply = new ChallengeTargetsSC();
        reply.targets.AddRange(State.Rivals.Select(id => Call.GetPlayer(id).Get<ArenaLadder>().AsRival()));
        // The stake is set here because it depends on the asking player, not on the rival alone.
        foreach (var target in reply.targets)
            target.winAddScore = StakeAgainst(target.arenaScore, isWin: true);
        return reply;
    }

    /// <summary>One person if there is any, then bots of like strength, then further people.</summary>
    private IEnumerable<Player> Candidates()
    {
        var (least, realmId) = (State.Score - ScoreReach, Player.RealmId);
        // Takes the lowest scores from the limit upwards: a player with 1000 sees the first 30
        // entries from 800 on. Bots and the player are removed only afterwards, so fewer may
        // remain.
        var people = Call.Rows<Standing>()
            .Where(entry =>
                entry.Type == RankingPanelEnum.VirualBattle && entry.RealmId == realmId && entry.Score >= least
            )
            .OrderBy(entry => entry.Score)
            .Take(Neighbours)
            .ToList()
            .Select(entry => Call.GetPlayer(entry.PlayerId))
            .Where(other => !other.IsBot && other != Player)
            .ToArray();
        Random.Shuffle(people);
        // People after the first get a place only if the bots leave one free.
        return [.. people.Take(1), .. Call.Get<Population>().Like(Player, Strength, RivalCount), .. people.Skip(1)];
    }

    private ChallengeTarget AsRival()
    {
        var target = Get<PublicProfile>().Target();
        // The cards of the public profile give way to those of the guard team.
        target.defCards.Clear();
        target.defCards.AddRange(Get<Matchmaking>().Present(Guard).defCards);
        target.defCards.ForEach(card => card.Refresh(Tables));
        target.formation = new() { type = (int)E_TYPE_PVP, info = FormationText.Write(Guard.Select(card => card.id)) };
        (target.fightingCapacity, target.arenaScore, target.ranking) = (Strength, State.Score, Place);
        return target;
    }
}
