/*
 * Makes request bodies out of random choices: raw bytes from Noise, or from Record a serialized
 * object whose properties are filled by reflection. Record puts its own list of extreme numbers
 * before the caller's lists and hands them to Fill, which calls itself for properties and list
 * elements. One Random, seeded by the caller, drives the choices, so a run can be repeated only
 * with the same seed and the same calls in the same order.
 */
using System.Collections;

namespace Fernreach.Server.Tests.Support;

/// <summary>Makes up the bodies of hostile requests.</summary>
public sealed class Forger(int seed)
{
    /// <summary>
    /// An exclusive bound, so noise has 0 to 23 bytes and can be empty.
    /// </summary>
    private const int LongestNoise = 24;
    private static readonly int[] Absurd = [-1, -1000, int.MinValue, int.MaxValue, 1 << 30];

    private readonly Random _random = new(seed);

    public byte[] Noise()
    {
        var noise = new byte[_random.Next(LongestNoise)];
        _random.NextBytes(noise);
        return noise;
    }

    /// <summary>A record, or a bare number or flag, whose numbers are absurd or of one of these kinds.</summary>
    public byte[] Record(Type type, params int[][] plausible) =>
        CmdSerializer.Serialize(Fill(type, [Absurd, .. plausible])!);

    /// <summary>
    /// Picks a list first and a number from it second, so with one plausible list about half the
    /// numbers are absurd, however long that list is. A plausible list must not be empty.
    /// </summary>
    private object? Fill(Type type, int[][] kinds, int depth = 0)
    {
        var kind = kinds[_random.Next(kinds.Length)];
        var number = kind[_random.Next(kind.Length)];
        if (type == typeof(string))
            return _random.GetItems<string?>([null, "", $"{number}", $"{number},{number}", new('[', 5000)], 1)[0];
        if (type == typeof(float) || type == typeof(double))
            return Convert.ChangeType(_random.GetItems([float.NaN, float.PositiveInfinity, number], 1)[0], type);
        // A bool is true for any number but 0, so false needs a list that contains 0.
        if (type == typeof(int) || type == typeof(long) || type == typeof(bool))
            return Convert.ChangeType(number, type);
        // No other value can be written.
        if (type.IsEnum && Enum.GetValues(type) is var members)
            return members.GetValue(_random.Next(members.Length));
        // The root has depth 0, so objects down to depth 3 are filled and those at depth 4 stay as
        // constructed. This ends the recursion for types that contain themselves.
        if (type.IsValueType || type.IsArray || depth > 3)
            return type.IsArray ? Array.CreateInstanceFromArrayType(type, 0) : Activator.CreateInstance(type);

        var record = Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties())
        {
            // One time in six a writable property keeps the value its constructor gave it, except
            // for enums. A list without a setter gets 0 to 3 elements, with a null string added as
            // an empty one.
            if (property.CanWrite)
                property.SetValue(
                    record,
                    _random.Next(6) == 0 && !property.PropertyType.IsEnum
                        ? property.GetValue(record)
                        : Fill(property.PropertyType, kinds, depth + 1)
                );
            else if (property.GetValue(record) is IList list)
                for (var left = _random.Next(4); left > 0; left--)
                    list.Add(Fill(property.PropertyType.GenericTypeArguments[0], kinds, depth + 1) ?? "");
        }
        return record;
    }
}
