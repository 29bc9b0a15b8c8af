/*
 * Runs every type in KnownTypes through LocalDataProtoSerializer without naming its fields. Fill
 * builds a random record by reflection over the ProtoMember properties, and AssertSame walks the
 * same properties to compare what was read back. Further tests feed in unknown fields and damaged
 * bytes, where Decode allows a result or an InvalidDataException and nothing else.
 */
using System.Collections;
using System.Reflection;
using ProtoBuf;

namespace Fernreach.Tables.Tests;

public class RecordTests
{
    [Fact]
    public void Every_record_filled_with_random_values_reads_back_equal()
    {
        // The fixed seed gives the same values on each run, so a failure can be repeated.
        var random = new Random(1);
        // With no known types the loop below would pass without checking anything.
        Assert.NotEmpty(LocalDataProtoSerializer.KnownTypes);
        foreach (var type in LocalDataProtoSerializer.KnownTypes)
        {
            var record = Fill(type, random);
            AssertSame(
                record,
                LocalDataProtoSerializer.Read(LocalDataProtoSerializer.Write(record), New(type)),
                type.Name
            );
        }
    }

    [Fact]
    public void Every_record_writes_nothing_for_its_defaults_and_keeps_unknown_fields()
    {
        // Field 120 as the varint 7, then field 121 as a text of one byte. A record type that
        // declared either number would break this test.
        byte[] unknown = [0xC0, 0x07, 0x07, 0xCA, 0x07, 0x01, 0x41];
        // JxLocalMapAreaInfo is left out because it writes its area type even when that is 0.
        foreach (var type in LocalDataProtoSerializer.KnownTypes.Except([typeof(JxLocalMapAreaInfo)]))
        {
            Assert.Empty(LocalDataProtoSerializer.Write(New(type)));
            Assert.Equal(unknown, LocalDataProtoSerializer.Write(LocalDataProtoSerializer.Read(unknown, New(type))));
        }
    }

    [Fact]
    public void Cut_oversized_and_random_bytes_decode_or_are_refused_without_a_large_allocation()
    {
        var random = new Random(2);
        // The varint 1,073,741,823, used below as a length that the few bytes after it cannot
        // fill.
        byte[] huge = [0xFF, 0xFF, 0xFF, 0xFF, 0x03];
        Type[] listRoots = [typeof(List<JxLocalStoryChatInfo>)];
        foreach (var type in LocalDataProtoSerializer.KnownTypes.Concat(listRoots))
        {
            var whole = LocalDataProtoSerializer.Write(Fill(type, random));
            // Reading a good record first keeps allocations made once, on first use, out of the
            // measurements below.
            Decode(whole, type);
            List<byte[]> inputs = [whole[..random.Next(whole.Length)], [0xA2, 0x06, .. huge]];
            for (var length = 1; length < 40; length += 8)
                inputs.Add([.. Enumerable.Range(0, length).Select(_ => (byte)random.Next(256))]);
            // Builds a length-delimited key for each field as a two-byte varint: tag 34 gives 92
            // 02, and tag 5 gives AA 00, longer than needed but the same number. This holds for
            // tags below 2048.
            foreach (var tag in Fields(type).Select(field => field.GetCustomAttribute<ProtoMemberAttribute>()!.Tag))
                inputs.Add([(byte)(tag << 3 | 0x82), (byte)(tag >> 4), .. huge, 1, 2, 3]);

            foreach (var input in inputs)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                Decode(input, type);
                var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
                Assert.True(
                    allocated < 4_000_000,
                    $"{type.Name} took {allocated} bytes for {Convert.ToHexString(input)}"
                );
            }
        }
    }

    private static void Decode(byte[] bytes, Type type)
    {
        if (Record.Exception(() => LocalDataProtoSerializer.Read(bytes, New(type))) is { } error)
            Assert.IsType<InvalidDataException>(error);
    }

    private static object New(Type type) => Activator.CreateInstance(type)!;

    private static IEnumerable<PropertyInfo> Fields(Type type) =>
        type.GetProperties().Where(property => property.IsDefined(typeof(ProtoMemberAttribute)));

    /// <summary>
    /// Recurses into every field, so a record type that contained itself would never end. Numbers
    /// lie within about ±1.07 billion, which suits int and wider signed types; Convert.ChangeType
    /// throws when a narrower type cannot hold the value.
    /// </summary>
    private static object Fill(Type type, Random random)
    {
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(random.Next(Enum.GetValues(type).Length))!;
        if (type == typeof(string))
            return $"é{random.Next()}";
        if (type.IsPrimitive)
            return Convert.ChangeType((random.NextDouble() - 0.5) * int.MaxValue, type);

        var value = New(type);
        if (value is IList root)
            Add(root);
        foreach (var field in Fields(type))
        {
            // Lists are filled in place, so a record must create its own; other fields are set
            // through their property.
            if (field.GetValue(value) is IList list)
                Add(list);
            else
                field.SetValue(value, Fill(field.PropertyType, random));
        }
        return value;

        void Add(IList list)
        {
            for (var i = 0; i < 2; i++)
                list.Add(Fill(list.GetType().GenericTypeArguments[0], random));
        }
    }

    /// <summary>
    /// Lists of different length fall through to Equals, which compares them by reference and so
    /// fails. The path grows with each step down and names the exact field in the message.
    /// </summary>
    private static void AssertSame(object? expected, object? actual, string path)
    {
        if (expected is IList list && actual is IList other && list.Count == other.Count)
        {
            for (var i = 0; i < list.Count; i++)
                AssertSame(list[i], other[i], $"{path}[{i}]");
        }
        else if (expected is Extensible && actual is not null)
        {
            foreach (var field in Fields(expected.GetType()))
                AssertSame(field.GetValue(expected), field.GetValue(actual), $"{path}.{field.Name}");
        }
        else
            Assert.True(Equals(expected, actual), $"{path}: {expected} came back as {actual}");
    }
}
