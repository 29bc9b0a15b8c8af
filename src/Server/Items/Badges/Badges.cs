/*
 * Counts a player's progress towards badges and titles, and turns the badges into bonuses for
 * creatures. Game events update the counters and set a flag in Count; Flush then works out which
 * badges are newly earned, strengthens the creatures if there are any and sends the progress.
 * Badges are saved once earned, whereas titles are worked out from their conditions whenever they
 * are asked for. Wear and WearTitle change what is worn and tell both the player and the scene.
 */
namespace Fernreach.Server.Items.Badges;

public sealed class BadgeState() : SavedState("badge")
{
    public int Catches { get; set; }
    public int Wins { get; set; }
    public HashSet<int> Earned { get; set; } = [];
    public int Worn { get; set; }
    public int WornTitle { get; set; }
}

/// <summary>Badges and titles. A badge strengthens every creature a little, and more while it is worn.</summary>
public sealed class Badges : Feature<BadgeState>
{
    /// <summary>
    /// Gathers the events between two flushes, so that Flush recounts and sends once however many
    /// there were.
    /// </summary>
    private bool _hasProgressed;

    private JxPersonalityInfo Table => Tables.Personality;

    /// <summary>As it stands below the player's name, for everybody. Its id is 0 if there is none.</summary>
    public RankingTitle WornTitle =>
        new()
        {
            playerId = Player.Id,
            titleId = State.WornTitle,
            icon = Table.m_TitleList.Find(row => row.m_titleID == State.WornTitle)?.m_titleResource ?? "",
        };

    private IEnumerable<int> HeldTitles =>
        Table.m_TitleList.Where(row => IsReached(row.m_titleUnlockCodition)).Select(row => row.m_titleID);

    public override void Flush()
    {
        if (!_hasProgressed)
            return;
        _hasProgressed = false;
        int known = State.Earned.Count;
        State.Earned.UnionWith(
            Table.m_badgeInfoList.Where(row => IsReached(row.m_badgeUnlockId)).Select(row => row.m_badgeId)
        );
        // UnionWith only adds, so a larger count means at least one new badge.
        if (State.Earned.Count > known)
            Strengthen();
        Send(isWholeList: false);
    }

    /// <summary>
    /// Looks up the condition and caps what was done at what it needs: 12 catches towards 10 give
    /// (10, 10), and 7 give (7, 10). Goal types not listed here count as 0.
    /// </summary>
    private (int Done, int Needed) Progress(int conditionId)
    {
        var condition = Table.m_badgeConditonList.Find(row => row.m_unLockId == conditionId) ?? new();
        int done = (BadgeGoal)condition.m_unLockType switch
        {
            BadgeGoal.Level => Get<Profile>().State.Level,
            BadgeGoal.Species => Get<Profile>().SpeciesFound,
            BadgeGoal.Catches => State.Catches,
            BadgeGoal.Wins => State.Wins,
            BadgeGoal.Mounts => Get<Stable>().State.Mounts.Count,
            _ => 0,
        };
        return (Math.Min(done, condition.m_unLockArges_1), condition.m_unLockArges_1);
    }

    /// <summary>
    /// The cap in Progress makes equality enough. A condition that needs 0 is met from the start.
    /// </summary>
    private bool IsReached(int conditionId) => Progress(conditionId) is var (done, needed) && done == needed;

    /// <summary>
    /// Needed whenever the earned or the worn badges change, because AddBonuses reads both.
    /// </summary>
    private void Strengthen()
    {
        Get<Roster>().EditAll();
        Get<Roster>().Flush();
    }

    [AtLogin(LoginPhase.Collections)]
    private void SendAll() => Send(isWholeList: true);

    private void Send(bool isWholeList)
    {
        // The whole table is sent either way; badgeInfoSync alone tells the login list (0) from a
        // later update (1).
        BadgeInfoSyncS push = new() { badgeInfoSync = isWholeList ? 0 : 1, useBadgeId = State.Worn };
        foreach (var row in Table.m_badgeInfoList)
        {
            var (done, needed) = Progress(row.m_badgeUnlockId);
            push.badgeInfo.Add(
                new()
                {
                    badgeId = row.m_badgeId,
                    progress = done,
                    needCount = needed,
                }
            );
        }
        Push(ProtocolId.E_GET_BADGE_INFO_2400, push);
    }

    [Handles(ProtocolId.E_Badge_Wear_2401)]
    private void Wear(ChooseBadgeIdCS request)
    {
        Require(State.Earned.Contains(request.badgeId), "You have not earned that badge yet.");
        State.Worn = request.badgeId;
        Strengthen();
        Send(isWholeList: false);
        // The scene learns just whose badge it is and which one, without the progress rows.
        Get<Whereabouts>()
            .PushToScene(
                ProtocolId.E_GET_BADGE_INFO_2400,
                new BadgeInfoSyncS
                {
                    badgeInfoSync = 1,
                    playerId = Player.Id,
                    useBadgeId = State.Worn,
                }
            );
    }

    [Handles(ProtocolId.E_CHARACTER_TITLE_INFO)]
    private TitleInfoSyncS ListTitles()
    {
        TitleInfoSyncS titles = new() { titleId = State.WornTitle };
        titles.titleInfo.AddRange(HeldTitles.Select(id => new TitleInfo { titleId = id }));
        return titles;
    }

    [Handles(ProtocolId.E_CHARACTER_TITLE_CHOOSETITLE)]
    private ChooseTitleIdCS WearTitle(ChooseTitleIdCS request)
    {
        // Id 0 takes the title off and needs no title held.
        Require(request.titleId == 0 || HeldTitles.Contains(request.titleId), "You do not hold that title.");
        // Must be set before the news is built, because WornTitle reads the state.
        State.WornTitle = request.titleId;
        RankingTitleListSC news = new() { titles = { WornTitle } };
        Push(ProtocolId.E_RANKING_TITLE_LIST_2203, news);
        Get<Whereabouts>().PushToScene(ProtocolId.E_RANKING_TITLE_LIST_2203, news);
        return request;
    }

    [Listens]
    private void Count(GameEvent happened)
    {
        if (happened is CreatureCaught)
            State.Catches++;
        else if (IsWin(happened))
            State.Wins++;
        // The goals of level, species and mounts are read from other features, so their events
        // just set the flag; catches and wins are counted above.
        _hasProgressed |=
            IsWin(happened)
            || happened is CreatureCaught or CreatureObtained or CreatureEvolved or PlayerLevelled or MountUnlocked;
    }

    /// <summary>A friendly battle counts for nothing.</summary>
    private static bool IsWin(GameEvent happened) =>
        happened is MatchSettled settled
            ? settled.Seat.HasWon && settled.Match.Mode != typeof(FriendlyDuels)
            : happened is BattleWon or StageSwept or ChallengeWon;

    [Listens]
    private void Show(PlayerShown shown) => shown.Info.badgeId = State.Worn;

    [Listens]
    private void AddBonuses(GatheringBonuses bonuses)
    {
        // Each earned badge gives its lasting addition, and the worn one its wearing addition on
        // top; for the others 0 fills that place.
        var ids = Table
            .m_badgeInfoList.Where(row => State.Earned.Contains(row.m_badgeId))
            .SelectMany(row =>
                new[] { row.m_foreverAdditionId, row.m_badgeId == State.Worn ? row.m_wearAdditionId : 0 }
            );
        foreach (int id in ids)
        {
            // Additions that are not for every creature are passed over here.
            if (Table.m_JxBadgeAdditionInfo.Find(row => row.m_additionId == id) is { IsForEveryCreature: true } bonus)
                bonuses.AddShare((PBCardAblityType)bonus.m_additionType, bonus.m_additionValue / 100);
        }
    }
}
