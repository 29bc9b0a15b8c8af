using static Fernreach.Tables.Social.RankingPanelEnum;

namespace Fernreach.Server.Tests.Social.Rankings;

public sealed class StandingsTests : IDisposable
{
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(Hatch, "2 Tamsin, 1 Odo, 2 Tamsin")]
    [InlineData(WorldServerLeague, "3 Tamsin, 1 Wren, 2 Odo, 3 Tamsin")]
    public void A_list_starts_with_ones_own_entry_and_the_earlier_of_two_equals_leads(
        RankingPanelEnum type,
        string expected
    )
    {
        var tamsin = _host.Join(PreparedSave.FirstRoute);
        Assert.Equal("0 Tamsin", Listed());

        Record(tamsin.PlayerId, 3);
        Record(_host.Join(PreparedSave.FirstRoute, "Odo").PlayerId, 5);
        Record(tamsin.PlayerId, 5);
        Record(_host.Server.Prepare(PreparedSave.FirstRoute, "Wren", TestServer.Password, realm: 1), 9);
        Assert.Equal(expected, Listed());

        void Record(int playerId, int score) =>
            _host.Server.Edit(playerId, player => player.Get<Standings>().Record(type, score));

        string Listed() =>
            string.Join(
                ", ",
                tamsin
                    .Ask<RankingsSC>(ProtocolId.E_RECHARGE_ARENAS_MSG_1607)
                    .typeItems.Single(list => list.type == (int)type)
                    .rankingItems.Select(entry => $"{entry.ranking} {entry.pinfo!.name}")
            );
    }
}
