namespace Fernreach.Widgets.Markup.Building;

/// <summary>A place in a script: <c>m_label</c>, <c>m_stars[2]</c>, <c>m_byKind[Gold]</c> or <c>m_rows[0].m_name</c>.</summary>
internal sealed class FieldPath(MarkupValue written, ValueReader reader)
{
    private readonly string[] steps = written.Text.Replace("[", ".[").Split('.');

    /// <summary>The script's own member, at which the path starts.</summary>
    public string First => steps[0];

    /// <summary>The type of the items of an array or list; null for any other type.</summary>
    public static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
        : null;

    /// <summary>Puts an item into an array or list, making or growing it as needed. Without an index it is appended.</summary>
    public static IList Store(IList? items, Type type, int? index, object? item)
    {
        var itemType = ItemType(type)!;
        int place = index ?? items?.Count ?? 0;
        if (type.IsArray && place >= (items?.Count ?? 0))
        {
            var grown = Array.CreateInstance(itemType, place + 1);
            items?.CopyTo(grown, 0);
            items = grown;
        }
        items ??= (IList)Activator.CreateInstance(type)!;
        while (items.Count <= place)
            items.Add(itemType.IsValueType ? Activator.CreateInstance(itemType) : null);
        items[place] = item;
        return items;
    }

    /// <summary>Replaces the value at the end of the path, making the records and collections on the way.</summary>
    /// <param name="change">Gets the type of the place and what it holds now.</param>
    public void Update(object script, Func<Type, object?, object?> change) =>
        Update(script, script.GetType(), 0, change);

    private object? Update(object? owner, Type type, int step, Func<Type, object?, object?> change)
    {
        if (step == steps.Length)
            return change(type, owner);
        if (steps[step] is ['[', .. var key, ']'])
            return UpdateEntry(owner, type, written.With(key), (itemType, item) =>
                Update(item, itemType, step + 1, change)
            );

        var member = Member.Find(type, steps[step]) ?? throw written.Error($"{type.Name} has no field '{steps[step]}'");
        if (step > 0 && !type.IsDefined(typeof(CopiedAttribute), false))
            throw written.Error($"{type.Name} must be a class marked [Copied], so that each instance gets its own");
        owner ??= Activator.CreateInstance(type, nonPublic: true)!;
        member.Set(owner, Update(member.Get(owner), member.Type, step + 1, change));
        return owner;
    }

    private object UpdateEntry(object? owner, Type type, MarkupValue key, Func<Type, object?, object?> change)
    {
        if (ItemType(type) is { } itemType)
        {
            var items = (IList?)owner;
            int index = (int)key.Number;
            if (index < 0)
                throw key.Error("an index starts at 0");
            return Store(items, type, index, change(itemType, index < items?.Count ? items[index] : null));
        }
        if (!type.IsAssignableTo(typeof(IDictionary)))
            throw written.Error($"'{written.Text}' is not a list or a dictionary");
        var entries = (IDictionary)(owner ?? Activator.CreateInstance(type)!);
        object entry = reader.Read(key, type.GenericTypeArguments[0], null)!;
        entries[entry] = change(type.GenericTypeArguments[1], entries[entry]);
        return entries;
    }
}
