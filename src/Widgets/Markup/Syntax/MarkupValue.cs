using System.Globalization;

namespace Fernreach.Widgets.Markup.Syntax;

/// <summary>The text of an attribute, with the line to blame when it cannot be read.</summary>
public readonly record struct MarkupValue(string Text, SourceLine Source)
{
    public string[] Words => Text.Split([' ', ',', '\n'], StringSplitOptions.RemoveEmptyEntries);

    public float Number => ToNumber(Text);

    public float[] Numbers => [.. Words.Select(ToNumber)];

    public bool Flag => bool.TryParse(Text, out bool flag) ? flag : throw Error($"'{Text}' is neither true nor false");

    /// <summary>Two numbers, or one that stands for both.</summary>
    public Vector2 Pair =>
        Numbers switch
        {
            [var both] => new(both),
            [var x, var y] => new(x, y),
            _ => throw Error($"'{Text}' is not one or two numbers"),
        };

    public T Choice<T>()
        where T : struct, Enum => (T)Choice(typeof(T));

    /// <summary>Reads a member of an enumeration; "top-left" names <c>TopLeft</c>.</summary>
    public object Choice(Type enumeration) =>
        Enum.TryParse(enumeration, Text.Replace("-", ""), true, out object? member)
            ? member
            : throw Error($"'{Text}' is not one of {string.Join(", ", Enum.GetNames(enumeration))}");

    public MarkupValue With(string text) => new(text, Source);

    public MarkupException Error(string message) => Source.Error(message);

    private float ToNumber(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw Error($"'{text}' is not a number");
}
