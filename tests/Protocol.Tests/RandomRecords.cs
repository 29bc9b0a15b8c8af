/*
 * Fills records by reflection for round-trip tests: Make walks the properties, and Value draws
 * each value or calls Make again for a nested record. All draws share one seeded generator, so a
 * result depends on the seed and on what was made before.
 */
using System.Collections;
using ProtoBuf;

namespace Fernreach.Protocol.Tests;

/// <summary>Makes records in which every field holds a random value.</summary>
internal sealed class RandomRecords(int seed)
{
    private const int MaxDepth = 3;
    private readonly Random random = new(seed);

    public object Make(Type type, int depth = 0)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties())
        {
            var list = property.GetValue(record) as IList;
            var valueType = list is null ? property.PropertyType : property.PropertyType.GenericTypeArguments[0];
            // Ends the recursion of records that contain each other.
            if (depth >= MaxDepth && valueType.IsSubclassOf(typeof(Extensible)))
                continue;
            if (list is null)
                property.SetValue(record, Value(valueType, depth));
            // The upper bound is exclusive, so a list gets one or two entries.
            for (var left = random.Next(1, 3); list is not null && left > 0; left--)
                list.Add(Value(valueType, depth));
        }
        return record;
    }

    /// <summary>
    /// The enum case comes first because GetTypeCode reports an enum as its underlying integer.
    /// </summary>
    private object Value(Type type, int depth) =>
        Type.GetTypeCode(type) switch
        {
            _ when type.IsEnum => Enum.GetValues(type).GetValue(random.Next(Enum.GetValues(type).Length))!,
            TypeCode.Int32 => random.Next(int.MinValue, int.MaxValue),
            TypeCode.Int64 => random.NextInt64(long.MinValue, long.MaxValue),
            TypeCode.UInt64 => (ulong)random.NextInt64(long.MinValue, long.MaxValue),
            TypeCode.Single => random.NextSingle() - 0.5f,
            TypeCode.Boolean => true,
            TypeCode.String => $"é草{random.Next()}",
            _ => Make(type, depth + 1),
        };
}
