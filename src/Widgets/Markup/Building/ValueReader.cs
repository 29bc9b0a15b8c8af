/*
 * Converts attribute text to the type a member or parameter asks for. Read is the entry point: it
 * tests the type from the specific to the general and hands numbers, structures, references and
 * lists to a method of their own. Structures and lists call Read again for their parts. What
 * matches none of these is looked up as an asset by name. Text that cannot be converted raises an
 * error tied to the attribute's value.
 */
using System.Globalization;

namespace Fernreach.Widgets.Markup.Building;

/// <summary>Turns the text of an attribute into a value of the type that its field has.</summary>
internal sealed class ValueReader(MarkupKit kit)
{
    /// <summary>
    /// These types are resolved to objects of this or another template; Read would otherwise look
    /// for an asset of that name.
    /// </summary>
    public static bool IsReference(Type type) => type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component));

    /// <summary>
    /// The depth fills z only when two numbers are written: with depth 1, "2 3" gives (2, 3, 1),
    /// while "2" gives (2, 2, 2).
    /// </summary>
    public static Vector3 ReadVector3(MarkupValue value, float depth) =>
        value.Numbers switch
        {
            [var all] => new(all),
            [var x, var y] => new(x, y, depth),
            [var x, var y, var z] => new(x, y, z),
            _ => throw value.Error($"'{value.Text}' is not one, two or three numbers"),
        };

    /// <summary>The key that a text such as "@CONFIRM" names; null for a plain text.</summary>
    public static string? KeyOf(MarkupValue value) =>
        value.Text is not ['@', _, ..] ? null
        : Localization.Has(value.Text[1..]) ? value.Text[1..]
        : throw value.Error($"there is no text '{value.Text[1..]}'");

    public object? Read(MarkupValue value, Type type, Element? near)
    {
        // A nullable type is read as the type inside it, since a boxed int also serves as an int?.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return KeyOf(value) is { } key ? Localization.Get(key) : value.Text;
        // Has to precede the test for primitives, because bool is one and would end up in
        // ReadNumber.
        if (type == typeof(bool))
            return value.Flag;
        if (type.IsEnum)
            return value.Choice(type);
        if (type.IsPrimitive)
            return ReadNumber(value, type);
        if (type == typeof(Color))
            return kit.ReadColor(value);
        if (type == typeof(Vector2))
            return value.Pair;
        if (type == typeof(Vector3))
            return ReadVector3(value, 0);
        if (type == typeof(Quaternion))
            return Quaternion.Euler(ReadVector3(value, 0));
        // The known structures are handled above; moved before them, this would read a color or
        // vector through its constructors.
        if (type.IsValueType)
            return ReadStructure(value, type);
        if (IsReference(type))
            return ReadReference(value, type, near!);
        // A byte array is left out of the lists and falls through to the asset lookup.
        if (type != typeof(byte[]) && FieldPath.ItemType(type) is { } itemType)
            return ReadList(value, type, itemType, near);
        return WidgetAssets.Find(type, value.Text) ?? throw value.Error($"there is no {type.Name} '{value.Text}'");
    }

    private static object ReadNumber(MarkupValue value, Type type)
    {
        try
        {
            // The invariant culture keeps "1.5" the same on every machine. Malformed text and
            // numbers out of range, such as "300" for a byte, become errors that point at the
            // template.
            return Convert.ChangeType(value.Text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw value.Error($"'{value.Text}' is not a number of the type {type.Name}");
        }
    }

    /// <summary>A structure is written as the arguments of one of its constructors.</summary>
    private object ReadStructure(MarkupValue value, Type type)
    {
        string[] words = value.Words;
        // The constructor is chosen by the number of words alone, and the first match wins. Those
        // with by-ref-like parameters, such as spans, are passed over because such values cannot
        // be boxed for Invoke.
        var constructor = type.GetConstructors()
            .FirstOrDefault(candidate =>
                candidate.GetParameters() is var parameters
                && parameters.Length == words.Length
                && !parameters.Any(parameter => parameter.ParameterType.IsByRefLike)
            )
            ?? throw value.Error($"'{value.Text}' is not a {type.Name}");
        return constructor.Invoke([
            .. constructor
                .GetParameters()
                .Zip(words, (parameter, word) => Read(value.With(word), parameter.ParameterType, null)),
        ]);
    }

    /// <summary>Items are separated by semicolons, or by commas and blanks where each is a single word.</summary>
    private IList? ReadList(MarkupValue value, Type type, Type itemType, Element? near)
    {
        // "Big Sword; Shield;" gives two items, with blanks trimmed and the empty end dropped.
        // Without a semicolon, "Big Sword" would be two.
        string[] items = value.Text.Contains(';')
            ? value.Text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            : value.Words;
        // The list starts as null and each step passes on what Store returned, so text without
        // items yields null.
        return items.Aggregate((IList?)null, (list, item) =>
            FieldPath.Store(list, type, null, Read(value.With(item), itemType, near))
        );
    }

    /// <summary>"#Name" is the nearest element of that name; any other text is the path of another template.</summary>
    private static object ReadReference(MarkupValue value, Type type, Element near)
    {
        if (value.Text is not ['#', .. var id])
        {
            var prototype = (
                Templates.Find(value.Text) ?? throw value.Error($"there is no template '{value.Text}'")
            ).Prototype;
            return type == typeof(SceneObject)
                ? prototype
                : prototype.GetAllInChildren<Component>(true).Find(type.IsInstanceOfType)
                    ?? throw value.Error($"'{value.Text}' has no {type.Name}");
        }
        // The search widens from the element's own subtree to that of each ancestor, which makes
        // the nearest match win. Matching the end of the path lets "#Body/Title" work. Elements
        // without a box are matched by id only, as they share their parent's object.
        var found = near.SelfAndAncestors()
            .SelectMany(element => element.Subtree())
            .FirstOrDefault(element =>
                element.Ids.Contains(id) || (element.Box != null && element.Object?.Path.EndsWith("/" + id) == true)
            );
        if (found == null)
            throw value.Error($"nothing is named '{id}'");
        return found.As(type) ?? throw value.Error($"'{id}' has no {type.Name}");
    }
}
