/*
 * Checks that clients hear of a new day without asking. One test crosses the turn of the day and
 * looks at what the next heartbeat brings; the other searches the Feature classes for any that
 * listen to NewDay but have nothing marked as renewed. A feature that tells its news in another
 * way has to be listed in TellingOtherwise, or the second test fails.
 */
using System.Reflection;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Handling;

public sealed class RenewalTests
{
    /// <summary>They send their lists anew by themselves, show the count only in the answer to a deed, or have told when they end.</summary>
    private static readonly Type[] TellingOtherwise =
    [
        typeof(ActivityBook),
        typeof(BattleReports),
        typeof(BeastTrial),
        typeof(BotCodes),
        typeof(Bounties),
        typeof(CatchRequests),
        typeof(DailyTasks),
        typeof(DungeonSweeps),
        typeof(Likes),
        typeof(NovicePack),
    ];

    [Fact]
    public void The_turn_of_the_day_answers_again_what_has_been_asked_since_the_login()
    {
        using var host = new TestServer();
        var ann = host.Join(PreparedSave.WellStocked);
        ann.Send(E_REAL_PVP_GET_ROYAL_INFO_1921);
        // The new login separates the two requests: what was asked before it must be forgotten,
        // and what is asked after it must be answered again.
        ann.LogIn("Tamsin", TestServer.Password);
        ann.Send(E_READ_PLAYER_ALL_DATA_1005);
        ann.Send(E_RECHARGE_ARENAS_MSG_1601);

        host.Now += TimeSpan.FromHours(13);
        var news = ann.Send(E_HEART_BEAT_1000).ConvertAll(frame => frame.Id);

        Assert.Single(news, E_RECHARGE_ARENAS_MSG_1601);
        Assert.DoesNotContain(E_REAL_PVP_GET_ROYAL_INFO_1921, news);
        // The turn is told once, so a second heartbeat on the same day must not repeat the answer.
        Assert.DoesNotContain(E_RECHARGE_ARENAS_MSG_1601, ann.Send(E_HEART_BEAT_1000).ConvertAll(frame => frame.Id));
    }

    [Fact]
    public void Every_feature_that_a_new_day_changes_tells_so()
    {
        // The result holds the names of the offending classes, so a failure shows which feature
        // needs the attribute or an entry in the list.
        var silent = typeof(Feature)
            .Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(Feature)))
            .Except(TellingOtherwise)
            .Where(type => MethodsOf(type).Any(HearsNewDay) && !MethodsOf(type).Any(IsRenewed));
        Assert.Empty(silent);

        static MethodInfo[] MethodsOf(Type type) =>
            type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        static bool IsRenewed(MethodInfo method) => method.IsDefined(typeof(RenewedAttribute));
        // The attribute is tested first, so the first parameter is looked up only on listeners,
        // which take their event there.
        static bool HearsNewDay(MethodInfo method) =>
            method.IsDefined(typeof(ListensAttribute)) && method.GetParameters()[0].ParameterType == typeof(NewDay);
    }
}
