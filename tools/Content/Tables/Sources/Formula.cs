/*
 * Evaluates a formula by recursive descent, straight off a queue of tokens. Sum calls Product,
 * Product calls Power and Power calls Term, so the deeper method binds tighter; Term returns to
 * Sum for brackets and arguments. Tokens are used up on the way, so an instance can be evaluated
 * only once.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Fernreach.Content.Tables.Sources;

/// <summary>Arithmetic in sources: numbers, names, + - * / % ^, brackets, and min, max, floor and round.</summary>
internal sealed partial class Formula(string text, Func<string, double> lookUp)
{
    private readonly Queue<string> _tokens = new(Token().Matches(text).Select(match => match.Value));

    /// <exception cref="FormatException">The text is no formula.</exception>
    public double Evaluate()
    {
        var value = Sum();
        // Left-over tokens, as in "2 3", and results without a finite value, as in 1/0, are
        // refused alike.
        return _tokens.Count == 0 && double.IsFinite(value) ? value : throw new FormatException();
    }

    private double Sum()
    {
        // Works from left to right: 10-4-3 becomes 6, then 3.
        var value = Product();
        while (Take("+", "-") is { } sign)
            value += sign == "+" ? Product() : -Product();
        return value;
    }

    private double Product()
    {
        var value = Power();
        while (Take("*", "/", "%") is { } sign)
        {
            value = sign switch
            {
                "*" => value * Power(),
                "/" => value / Power(),
                _ => value % Power(),
            };
        }
        return value;
    }

    /// <summary>
    /// The minus is taken before the power, so -2^2 is -4. The exponent recurses, so 2^3^2 is 2^9 =
    /// 512, and 2^-1 is allowed.
    /// </summary>
    private double Power()
    {
        if (Take("-") != null)
            return -Power();
        var value = Term();
        return Take("^") != null ? Math.Pow(value, Power()) : value;
    }

    private double Term()
    {
        if (Take("(") != null)
            return Arguments() is [var inner] ? inner : throw new FormatException();
        if (!_tokens.TryDequeue(out var token))
            throw new FormatException();
        if (!char.IsLetter(token[0]))
            return double.Parse(token, CultureInfo.InvariantCulture);
        // A name without a bracket is a value; with one it must be a function listed below.
        if (Take("(") == null)
            return lookUp(token);
        return (token, Arguments()) switch
        {
            ("min", var values) => values.Min(),
            ("max", var values) => values.Max(),
            ("floor", [var value]) => Math.Floor(value),
            ("round", [var value]) => Math.Round(value, MidpointRounding.AwayFromZero),
            _ => throw new FormatException(),
        };
    }

    /// <summary>
    /// The opening bracket must already be taken; this takes the closing one.
    /// </summary>
    private List<double> Arguments()
    {
        List<double> values = [Sum()];
        while (Take(",") != null)
            values.Add(Sum());
        return Take(")") != null ? values : throw new FormatException();
    }

    /// <summary>
    /// Leaves the queue as it is when the next token is not wanted.
    /// </summary>
    private string? Take(params string[] wanted) =>
        _tokens.TryPeek(out var token) && wanted.Contains(token) ? _tokens.Dequeue() : null;

    [GeneratedRegex(@"[\w.]+|\S")]
    private static partial Regex Token();
}
