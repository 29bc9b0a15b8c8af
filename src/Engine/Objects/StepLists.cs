using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Fernreach.Engine.Objects;

/// <summary>The steps that recur.</summary>
internal enum RecurringStep
{
    Fixed,
    Update,
    Late,
}

/// <summary>A component's place in each step's list, counted from 1; 0 when it is not listed.</summary>
[InlineArray(StepLists.Count)]
internal struct StepSlots
{
    private int _first;
}

/// <summary>The recurring steps that a component class overrides.</summary>
internal sealed class ComponentSteps(Type type)
{
    private static readonly ConcurrentDictionary<Type, ComponentSteps> Known = [];

    public bool[] Overridden { get; } =
    [Overrides(type, "OnFixedStep"), Overrides(type, "OnUpdate"), Overrides(type, "OnLateUpdate")];

    public static ComponentSteps Of(Type type) => Known.GetOrAdd(type, static key => new(key));

    private static bool Overrides(Type type, string name) =>
        type.GetMethod(
            name,
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic,
            Type.EmptyTypes
        )?.DeclaringType != typeof(Component);
}

/// <summary>The running components of each recurring step, in the order in which they joined.</summary>
internal static class StepLists
{
    public const int Count = 3;

    private static readonly List<Component?>[] Lists =
    [
        [],
        [],
        [],
    ];
    private static readonly List<Component> Starting = [];

    public static void AwaitStart(Component component) => Starting.Add(component);

    public static void Join(Component component, ComponentSteps steps)
    {
        for (int step = 0; step < Count; step++)
        {
            if (!steps.Overridden[step])
                continue;
            Lists[step].Add(component);
            component.Slots[step] = Lists[step].Count;
        }
    }

    public static void Leave(Component component)
    {
        for (int step = 0; step < Count; step++)
        {
            if (component.Slots[step] > 0)
                Lists[step][component.Slots[step] - 1] = null;
            component.Slots[step] = 0;
        }
    }

    public static void StartNewcomers()
    {
        for (int i = 0; i < Starting.Count; i++)
            Starting[i].StartIfDue();
        Starting.Clear();
    }

    public static void Run(RecurringStep step)
    {
        StartNewcomers();
        var list = Lists[(int)step];
        CloseGaps(list, (int)step);
        // Whoever joins during the pass waits for the next one, so nothing runs twice in a frame.
        for (int i = 0, count = list.Count; i < count; i++)
            list[i]?.RunStep(step);
    }

    private static void CloseGaps(List<Component?> list, int step)
    {
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
        {
            if (list[i] is not { } component)
                continue;
            if (kept++ == i)
                continue;
            list[kept - 1] = component;
            component.Slots[step] = kept;
        }
        list.RemoveRange(kept, list.Count - kept);
    }
}
