/*
 * Plays requests through a test server to pin the rules for studying slates, for timed studies of
 * rough stones and for groups of creatures. The constructor joins one well-stocked player, and
 * xUnit builds the class anew for each test, so nothing carries over between tests. Bad requests
 * go in batches to ExpectRefusals, which looks for a piece of the refusal's text. Creatures come
 * from Give, which works on the server's player directly, and time passes by adding to the host's
 * Now.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Creatures.Research;

public sealed class ResearchTests : IDisposable
{
    private const int RoughStone = 100500021,
        Gritstone = 100500023,
        FirstSlate = 100100001,
        FoundSlate = 100100664,
        BlueSlate = 100100026;
    private const int SlowAfternoon = 660,
        MarshLights = 661,
        Dormo = 170100012,
        Vialeech = 170100059;

    private readonly TestServer _host = new();
    private readonly TestClient _client;

    public ResearchTests() => _client = _host.Join(PreparedSave.WellStocked);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Slates_and_stones_are_refused_with_a_reason()
    {
        // This study has to succeed, since the first refusal below expects the same slate to be
        // known by then.
        _client.Ask<TechnicalMachineStudySC>(E_MACHINESTUDY_STUDY_1434, Study(FirstSlate));
        ExpectRefusals(
            (E_MACHINESTUDY_STUDY_1434, Study(FirstSlate), "already studied"),
            (E_MACHINESTUDY_STUDY_1434, Study(BlueSlate), "tiers below"),
            (E_MACHINESTUDY_STUDY_1434, Study(FoundSlate), "has to be found"),
            (E_RECHARGE_PROPERTY_MSG_9507, new DecomposeFeatureCS { stoneItemId = Gritstone, num = 0 }, "how many"),
            (
                E_RECHARGE_PROPERTY_MSG_9507,
                new DecomposeFeatureCS { stoneItemId = Gritstone, num = 9999 },
                "Not enough"
            ),
            (
                E_RECHARGE_PROPERTY_MSG_9507,
                new DecomposeFeatureCS { stoneItemId = RoughStone, num = 1 },
                "not a trait stone"
            ),
            (E_RECHARGE_PROPERTY_MSG_9508, new SyntheticFeaturnCS(), "not a trait stone")
        );
        // The slate that was just refused as a study is accepted as an item, so the two requests
        // follow different rules for the same id.
        var used = _client.Ask<TechnicalMachineUseItemSC>(
            E_MACHINESTUDY_USE_ITEM_1435,
            new TechnicalMachineUseItemCS { itemId = FoundSlate }
        );
        Assert.Equal((6, 20), (used.progress!.quality, used.progress.progress));

        static TechnicalMachineStudyCS Study(int id) => new() { technicalMachineId = id };
    }

    [Fact]
    public void A_study_is_collected_once_when_it_is_over_and_the_starts_come_back_with_the_day()
    {
        StartRoughTrainingCS start = new() { itemId = 1, roughId = RoughStone };
        GetFeatureStoneCS collect = new() { itemId = 1 };
        int allowance = 0;
        // The day's number of starts is read from the player's privileges, so the loop below uses
        // up exactly that many whatever the tables grant.
        _host.Server.Edit(_client.PlayerId, player =>
            allowance = player.Get<VipStanding>().Privileges.m_roughResearchTime
        );
        for (var i = 0; i < allowance; i++)
        {
            // One pass takes an hour. At 59 minutes the stone cannot be collected and the place
            // cannot be started again; a minute later the collection pays and frees the place for
            // the next pass.
            _client.Ask<StartRoughTrainingSC>(E_RECHARGE_PROPERTY_MSG_9503, start);
            _host.Now += TimeSpan.FromMinutes(59);
            ExpectRefusals(
                (E_RECHARGE_PROPERTY_MSG_9506, collect, "not finished"),
                (E_RECHARGE_PROPERTY_MSG_9503, start, "in use")
            );
            _host.Now += TimeSpan.FromMinutes(1);
            Assert.NotEqual(0, _client.Ask<GetFeatureStoneSC>(E_RECHARGE_PROPERTY_MSG_9506, collect).stoneId);
        }
        // The place is empty now, so a start fails for the day's count and not for being in use.
        // Place 2 names its lock even though the starts are spent.
        ExpectRefusals(
            (E_RECHARGE_PROPERTY_MSG_9506, collect, "nothing on"),
            (E_RECHARGE_PROPERTY_MSG_9503, start, "for today"),
            (E_RECHARGE_PROPERTY_MSG_9503, new StartRoughTrainingCS { itemId = 2, roughId = RoughStone }, "locked")
        );
        // The answer of 1 shows that the count began again from zero with the new day.
        _host.Now += TimeSpan.FromHours(12);
        Assert.Equal(1, _client.Ask<StartRoughTrainingSC>(E_RECHARGE_PROPERTY_MSG_9503, start).hasTrainingTimes);
    }

    [Fact]
    public void A_group_takes_only_free_creatures_of_the_player_and_keeps_them_at_home()
    {
        var (dormo, vialeech) = (Give(_client, Dormo), Give(_client, Vialeech));
        // This creature exists on the same server but in another player's roster, so its refusal
        // is about ownership and not about an unknown id.
        long strangers = Give(_host.Join(PreparedSave.WellStocked, "Odile"), Dormo);
        // The text needs an entry for both places, with 0 for an empty one. In the doubled case
        // the first place has already taken the creature when the second asks for it.
        ExpectRefusals(
            (E_FETTERS_MSG_1742, Fill($"{dormo}"), "2 places"),
            (E_FETTERS_MSG_1742, Fill($"{strangers},0"), "no longer with you"),
            (E_FETTERS_MSG_1742, Fill($"{vialeech},0"), "for a Dormo"),
            (E_FETTERS_MSG_1742, Fill($"{dormo},{dormo}"), "in a group"),
            (E_FETTERS_MSG_1742, Fill("0,0", 999), "not open")
        );

        _client.Send(E_FETTERS_MSG_1742, Fill($"{dormo},{vialeech}"));
        // A mission from the player's own list is used, so that the refusal below comes from the
        // creature and not from the mission.
        int mission = _client.Ask<requestSendTaskInfoSC>(E_SEND_TASK_251144).sendTaskInfos[0].sendTaskId;
        // One grouped creature is tried in another group, a team, a mission and a decomposition,
        // because being in a group has to block all four.
        ExpectRefusals(
            (E_FETTERS_MSG_1742, Fill($"{dormo},0", MarshLights), "in a group"),
            (
                E_UPDATE_FORMATION_1502,
                new UpdateFormationCS
                {
                    formations =
                    {
                        new() { type = 1, info = $"{dormo}" },
                    },
                },
                "in a group"
            ),
            (E_SEND_TASK_251145, new startSendTaskCS { sendTaskId = mission, cardIdList = { dormo } }, "in a group"),
            (E_RECHARGE_LIGHTTEMPLE_MSG_1406, new CardDecomposeCS { usingCardIds = { dormo } }, "in a group")
        );

        static UpdateGroupCS Fill(string info, int group = SlowAfternoon) => new() { groupId = group, info = info };
    }

    private long Give(TestClient client, int species)
    {
        long id = 0;
        _host.Server.Edit(client.PlayerId, player => id = player.Get<Roster>().Grant(species, 20).id);
        return id;
    }

    /// <summary>
    /// Cases are sent in their order by the class's own client. Assert.All goes on after a failure
    /// and reports the failing cases together.
    /// </summary>
    private void ExpectRefusals(params (ProtocolId Id, object Request, string Reason)[] cases) =>
        Assert.All(cases, refused => Assert.Contains(refused.Reason, _client.Refused(refused.Id, refused.Request)));
}
