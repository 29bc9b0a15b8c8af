/*
 * Carries the state of a set of components over to their freshly made copies. The caller rents a
 * copier, calls Pair for the parts of the subtree, then CopyFields, then Return; a part still
 * unpaired when CopyFields runs counts as lying outside, and references to it are kept. Each
 * component type gets a cached plan: plain values go through an emitted method, the other fields
 * through Map, which picks a treatment by the value's runtime type. Map consults _copies, which
 * holds the paired parts and the collections and helpers duplicated on the way.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Fernreach.Engine.Objects;

/// <summary>
/// Fills the components of a copied subtree. References into the subtree are remapped and those out of it kept;
/// collections are duplicated. Handlers wired by a template follow the copy, those added by running code do not.
/// </summary>
internal sealed class Copier
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, CopiedField[]> Fields = [];
    private static readonly ConcurrentDictionary<(Type Type, bool IsLive), Plan> Plans = [];
    /// <summary>
    /// Null stands for a collection type without a parameterless constructor, which the copies then
    /// share.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, CollectionKind?> Collections = [];
    private static readonly ConcurrentDictionary<Type, bool> DuplicatedTypes = [];
    /// <summary>
    /// Goes by delegate instance, and its weak keys let a dropped handler be collected.
    /// </summary>
    private static readonly ConditionalWeakTable<Delegate, object?> TemplateHandlers = [];
    private static readonly Func<object, object> ShallowCopy = typeof(object)
        .GetMethod(nameof(MemberwiseClone), Declared)!
        .CreateDelegate<Func<object, object>>();

    /// <summary>A larger one would take longer to clear than the next small copy takes.</summary>
    private const int LargestSpare = 300;

    [ThreadStatic]
    private static Copier? _spare;

    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component Source, Component Copy)> _components = [];
    private bool _sourceIsLive;

    private sealed record CopiedField(FieldInfo Info, bool FromLive, bool IsPlainValue);

    /// <summary>How a component is copied: its plain values at a stroke, and the other fields one by one.</summary>
    private sealed record Plan(Action<Component, Component> CopyPlainValues, FieldInfo[] Others);

    private sealed record CollectionKind(PropertyInfo? Comparer, MethodInfo? Add);

    /// <summary>
    /// Emptying the slot gives a second Rent on the same thread, made before the first Return, a
    /// copier of its own and not a map in use.
    /// </summary>
    public static Copier Rent()
    {
        var copier = _spare ?? new();
        _spare = null;
        return copier;
    }

    /// <summary>
    /// Clearing also lets go of the objects just copied. A copier with 301 entries, duplicated
    /// collections and helpers included, is dropped instead of kept.
    /// </summary>
    public void Return()
    {
        if (_copies.Count > LargestSpare)
            return;
        _copies.Clear();
        _components.Clear();
        _spare = this;
    }

    /// <summary>
    /// Both must have the same runtime type, because the emitted code accesses the fields of the
    /// source's type on either without a cast.
    /// </summary>
    public void Pair(Destroyable source, Destroyable copy)
    {
        _copies[source] = copy;
        if (source is Component component)
            _components.Add((component, (Component)copy));
    }

    public void CopyFields()
    {
        foreach (var (source, copy) in _components)
        {
            // Set for each component, as MapHandlers reads it while that component's fields are
            // mapped.
            _sourceIsLive = source.IsCreated;
            // FieldsOf stops short of Component, so this has to be carried over by hand.
            copy.Enabled = source.Enabled;
            var plan = Plans.GetOrAdd((source.GetType(), _sourceIsLive), MakePlan);
            plan.CopyPlainValues(source, copy);
            foreach (var field in plan.Others)
                CopyField(field, source, copy);
        }
    }

    // Reflection would box every number of every widget, and only emitted code may set a read-only field.
    private static Plan MakePlan((Type Type, bool IsLive) source)
    {
        // A template gives every field not marked NotCopied, a live source only those that
        // IsTakenFromLive accepts; hence the plans are cached by both type and liveness.
        var fields = FieldsOf(source.Type)
            .Where(field => field.FromLive || !source.IsLive)
            .ToLookup(field => field.IsPlainValue, field => field.Info);
        if (!fields.Contains(true))
            return new(static (_, _) => { }, [.. fields[false]]);
        var method = new DynamicMethod(
            "CopyPlainValues",
            null,
            [typeof(Component), typeof(Component)],
            source.Type,
            skipVisibility: true
        );
        var code = method.GetILGenerator();
        foreach (var field in fields[true])
        {
            // Amounts to copy.field = source.field: argument 1 is the copy, argument 0 the source.
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldfld, field);
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return new(method.CreateDelegate<Action<Component, Component>>(), [.. fields[false]]);
    }

    /// <summary>
    /// A null in the source overwrites whatever the copy's constructor made. A value that maps to
    /// null, such as a Routine, is not written, so the constructor's value stays.
    /// </summary>
    private void CopyField(FieldInfo field, Component source, Component copy)
    {
        object? value = field.GetValue(source);
        if (value is not null)
        {
            object? mapped = Map(value);
            // A helper that the constructor made belongs to one component; so does a delegate that it cached.
            bool ownHelper = field.IsInitOnly && ReferenceEquals(mapped, value);
            if (ownHelper || mapped is null)
                return;
            value = mapped;
        }
        field.SetValue(copy, value);
    }

    /// <summary>
    /// Looking in _copies first keeps shared references shared: when two fields hold one list, the
    /// second finds the copy made for the first. A Destroyable not found there lies outside the
    /// subtree and is kept, and an object that matches no case is shared.
    /// </summary>
    private object? Map(object? value)
    {
        if (value is null or string)
            return value;
        if (_copies.TryGetValue(value, out object? known))
            return known;
        return value switch
        {
            Destroyable => value,
            Routine => null,
            Delegate handlers => MapHandlers(handlers),
            Array array => MapArray(array),
            _ when value.GetType().Namespace == typeof(List<>).Namespace && value is IEnumerable items => MapCollection(
                items
            ),
            _ when DuplicatedTypes.GetOrAdd(value.GetType(), IsDuplicated) => Duplicate(value),
            _ => value,
        };
    }

    private Array MapArray(Array source)
    {
        var copy = (Array)source.Clone();
        // The clone is shallow, which is enough for an int[]. Elements that are references, or
        // structures that hold a part, are mapped; a Routine leaves null in its slot, so the other
        // indices hold.
        if (
            copy.Rank == 1
            && (copy is object?[] || DuplicatedTypes.GetOrAdd(source.GetType().GetElementType()!, IsDuplicated))
        )
            for (int i = 0; i < copy.Length; i++)
                copy.SetValue(Map(copy.GetValue(i)), i);
        return copy;
    }

    private object MapCollection(IEnumerable source)
    {
        var type = source.GetType();
        if (Collections.GetOrAdd(type, KindOf) is not { } kind)
            return source;
        object? comparer = kind.Comparer?.GetValue(source);
        // Recorded before it is filled, so that an item leading back to this collection finds the
        // copy instead of recursing without end. Without the comparer, keys that were equal could
        // become distinct.
        object copy = _copies[source] = (
            comparer is null ? Activator.CreateInstance(type) : Activator.CreateInstance(type, comparer)
        )!;
        if (source is IDictionary entries)
        {
            foreach (DictionaryEntry entry in entries)
                ((IDictionary)copy)[Map(entry.Key)!] = Map(entry.Value);
        }
        else if (copy is IList list)
        {
            // An item that maps to null is left out, but a null already there stays: a Routine, a
            // null and a string become a null and the string.
            foreach (object? item in source)
                if (Map(item) is var mapped && (mapped is not null || item is null))
                    list.Add(mapped);
        }
        else if (kind.Add is { } add)
        {
            foreach (object? item in source)
                add.Invoke(copy, [Map(item)]);
        }
        // Queues and stacks hold work in progress, so they start empty.
        return copy;
    }

    private static CollectionKind? KindOf(Type type) =>
        type.GetConstructor(Type.EmptyTypes) is null ? null : new(type.GetProperty("Comparer"), type.GetMethod("Add"));

    /// <summary>
    /// From a live source only handlers recorded by an earlier copy pass. Each result is recorded
    /// in turn, so a copy of the copy keeps it too. A static handler has no target and is reused.
    /// If none pass, the result is null.
    /// </summary>
    private Delegate? MapHandlers(Delegate handlers)
    {
        Delegate? mapped = null;
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            if (_sourceIsLive && !TemplateHandlers.TryGetValue(handler, out _))
                continue;
            object? target = Map(handler.Target);
            var copy = ReferenceEquals(target, handler.Target)
                ? handler
                : Delegate.CreateDelegate(handler.GetType(), target, handler.Method);
            TemplateHandlers.TryAdd(copy, null);
            mapped = Delegate.Combine(mapped, copy);
        }
        return mapped;
    }

    /// <summary>
    /// The shallow copy already has the plain values, so only the others are mapped. It is recorded
    /// first because a closure may hold a delegate that leads back to it.
    /// </summary>
    private object Duplicate(object source)
    {
        object copy = _copies[source] = ShallowCopy(source);
        foreach (var field in FieldsOf(source.GetType()))
            if (!field.IsPlainValue)
                field.Info.SetValue(copy, Map(field.Info.GetValue(source)));
        return copy;
    }

    // Closures are duplicated so that a lambda over the original's parts acts on the copy's.
    private static bool IsDuplicated(Type type) =>
        type.IsDefined(typeof(CopiedAttribute), false)
        || (type.IsValueType && !IsPlain(type))
        || (type.IsDefined(typeof(CompilerGeneratedAttribute), false) && !type.IsAssignableTo(typeof(IEnumerable)));

    // A structure, such as a tuple, may point into the subtree as well.
    private static bool IsPlain(Type type) => type == typeof(string) || (type.IsValueType && !HoldsPart(type));

    /// <summary>
    /// Primitives are ruled out first, since int has a field of type int and the search would never
    /// end. A (string, Component) tuple holds a part, an (int, string) one does not.
    /// </summary>
    private static bool HoldsPart(Type type) =>
        type.IsValueType
            ? !type.IsPrimitive && type.GetFields(Declared).Any(field => HoldsPart(field.FieldType))
            : type.IsAssignableTo(typeof(Destroyable));

    private static CopiedField[] FieldsOf(Type type) =>
        Fields.GetOrAdd(type, static key =>
            [
                .. key.SelfAndBases(typeof(Component))
                    .SelectMany(level => level.GetFields(Declared))
                    .Where(field => !field.IsDefined(typeof(NotCopiedAttribute)))
                    .Select(field => new CopiedField(field, IsTakenFromLive(field), IsPlain(field.FieldType))),
            ]
        );

    /// <summary>
    /// Delegates are taken even from private fields, because MapHandlers sorts out their handlers
    /// later. An automatic property with a public setter is recognised by the name of its backing
    /// field.
    /// </summary>
    private static bool IsTakenFromLive(FieldInfo field)
    {
        var owner = field.DeclaringType!;
        return field.IsPublic
            || field.FieldType.IsAssignableTo(typeof(Delegate))
            || field.IsDefined(typeof(CopiedAttribute))
            || owner.IsDefined(typeof(CopiedAttribute), false)
            || owner.Assembly.IsDefined(typeof(CopiedAttribute))
            || owner
                .GetProperties(Declared)
                .Any(property =>
                    property.SetMethod is { IsPublic: true } && field.Name == $"<{property.Name}>k__BackingField"
                );
    }
}
