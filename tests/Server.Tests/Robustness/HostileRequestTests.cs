using System.Collections;

namespace Fernreach.Server.Tests.Robustness;

/// <summary>Every handler, present and future, meets random bytes, absurd values and another player's ids.</summary>
public sealed class HostileRequestTests : IDisposable
{
    private const int Rounds = 12;

    /// <summary>Leaves room for the frame's head. A longer request would reach no handler.</summary>
    private const int LongestBody = StandInServer.MaxRequestBytes - 64;
    private static readonly int[] Absurd = [-1, -1000, int.MinValue, int.MaxValue, 1 << 30];

    private readonly TestServer _host = new();
    private readonly Random _random = new(7);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void No_request_breaks_a_handler_or_touches_another_players_things()
    {
        var victim = _host.Join(PreparedSave.WellStocked, "Odo");
        var theirs = CreatureIds(victim);
        var attacker = _host.Join(PreparedSave.WellStocked, "Brannoch");
        var own = CreatureIds(attacker);
        attacker.EnterAuction();
        int[] plausible = [0, 1, 1, 2, 3, victim.PlayerId, .. theirs.Take(2), .. own.Take(4), .. ItemIds()];
        var before = StatesOf(victim);

        foreach (
            var (id, handler) in Registry.Handlers.Where(entry => entry.Key != ProtocolId.E_CHANGE_OR_EXIT_GS_1009)
        )
        {
            for (var round = 0; round < (handler.Parameter == null ? 1 : Rounds); round++)
            {
                var noise = new byte[_random.Next(24)];
                _random.NextBytes(noise);
                var body =
                    round < 2
                        ? noise
                        : CmdSerializer.Serialize(
                            Fill(handler.Parameter!, round % 2 == 0 ? Absurd : [.. Absurd, .. plausible])!
                        );
                var frames = attacker.SendBytes(id, [.. body.Take(LongestBody)]);
                Assert.DoesNotContain(frames, frame => frame.Id == ProtocolId.E_SESSION_EXPIRED_101);
            }
        }

        Assert.True(
            _host.Errors.Count == 0,
            string.Join("\n\n", _host.Errors.DistinctBy(error => error.Split('\n')[0]))
        );
        Assert.Equal(before, StatesOf(victim));
        attacker.Send(ProtocolId.E_READ_PLAYER_ALL_DATA_1005);
        Assert.All(attacker.Received<GetBackpackSC>(ProtocolId.E_GET_BACKPACK_7001).itemList, item =>
            Assert.True(item.itemCount >= 0)
        );
    }

    private static int[] CreatureIds(TestClient client) =>
        [.. client.Received<GetCardsSC>(ProtocolId.E_GET_CHARACTER_LIST_1401).cards.Select(card => (int)card.id)];

    private IEnumerable<int> ItemIds() =>
        _host.Server.Dispatcher.Tables.Items.m_itemList.Where((_, i) => i % 40 == 0).Select(item => item.m_id);

    private List<string> StatesOf(TestClient client) =>
        _host.Server.Dispatcher.Run(call =>
            call.Database.Query(
                "SELECT json FROM states WHERE owner = $1 ORDER BY name",
                row => row.GetString(0),
                client.PlayerId
            )
        );

    private object? Fill(Type type, int[] numbers, int depth = 0)
    {
        var number = numbers[_random.Next(numbers.Length)];
        if (type == typeof(string))
            return _random.GetItems<string?>([null, "", $"{number}", $"{number},{number}", new('[', 5000)], 1)[0];
        if (type == typeof(float) || type == typeof(double))
            return Convert.ChangeType(_random.GetItems([float.NaN, float.PositiveInfinity, number], 1)[0], type);
        if (type == typeof(int) || type == typeof(long) || type == typeof(bool))
            return Convert.ChangeType(number, type);
        // No other value can be written.
        if (type.IsEnum && Enum.GetValues(type) is var members)
            return members.GetValue(_random.Next(members.Length));
        if (type.IsValueType || type.IsArray || depth > 3)
            return type.IsArray ? Array.CreateInstanceFromArrayType(type, 0) : Activator.CreateInstance(type);

        var record = Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties())
        {
            if (property.CanWrite)
                property.SetValue(
                    record,
                    _random.Next(6) == 0 && !property.PropertyType.IsEnum
                        ? property.GetValue(record)
                        : Fill(property.PropertyType, numbers, depth + 1)
                );
            else if (property.GetValue(record) is IList list)
                for (var left = _random.Next(4); left > 0; left--)
                    list.Add(Fill(property.PropertyType.GenericTypeArguments[0], numbers, depth + 1) ?? "");
        }
        return record;
    }
}
