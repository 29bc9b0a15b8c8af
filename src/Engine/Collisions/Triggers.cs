using System.Runtime.InteropServices;

namespace Fernreach.Engine.Collisions;

/// <summary>What has become of an overlap since the last fixed step.</summary>
internal enum TriggerEvent
{
    Enter,
    Stay,
    Exit,
}

/// <summary>
/// Compares the overlaps of each fixed step with those of the one before, so it makes no difference how an object
/// got where it is. An overlap with a collider that has been switched off or destroyed ends without a report.
/// </summary>
internal static class Triggers
{
    private static readonly List<(Collider Body, Collider Other)> Before = [];
    private static readonly List<(Collider Body, Collider Other)> Now = [];
    private static readonly HashSet<long> KeysBefore = [];
    private static readonly HashSet<long> KeysNow = [];
    private static readonly List<Bounds> Boxes = [];
    private static readonly List<int> Moved = [];

    public static void Update()
    {
        Before.Clear();
        Before.AddRange(Now);
        FindOverlaps(Physics.Colliders);
        Index(Before, KeysBefore);
        Index(Now, KeysNow);
        foreach (var pair in Before)
            if (!KeysNow.Contains(KeyOf(pair)))
                Report(TriggerEvent.Exit, pair);
        foreach (var pair in Now)
            Report(KeysBefore.Contains(KeyOf(pair)) ? TriggerEvent.Stay : TriggerEvent.Enter, pair);
    }

    private static void FindOverlaps(List<Collider> colliders)
    {
        Now.Clear();
        Boxes.Clear();
        Moved.Clear();
        foreach (var collider in colliders)
        {
            Boxes.Add(collider.Observe());
            if (!collider.Rests)
                Moved.Add(Boxes.Count - 1);
        }

        // Two that rest still overlap, or not, as they did a step ago.
        foreach (var pair in Before)
            if (pair.Body.Rests && pair.Other.Rests)
                Now.Add(pair);
        // Spans, because in a full town these two loops compare tens of thousands of boxes a second.
        var boxes = CollectionsMarshal.AsSpan(Boxes);
        for (int i = 0; i < boxes.Length; i++)
        {
            // With nothing moved, a collider at rest has nobody to meet, and need not be asked whether it travels.
            if (colliders[i].Rests && Moved.Count == 0 || !colliders[i].Travels)
                continue;
            var box = boxes[i];
            if (colliders[i].Rests)
            {
                foreach (int j in Moved)
                    if (box.Intersects(boxes[j]))
                        Compare(colliders, i, j);
            }
            else
            {
                for (int j = 0; j < boxes.Length; j++)
                    if (box.Intersects(boxes[j]))
                        Compare(colliders, i, j);
            }
        }
    }

    private static void Compare(List<Collider> colliders, int i, int j)
    {
        var (body, other) = (colliders[i], colliders[j]);
        bool alreadyPaired = j < i && other.Travels;
        if (alreadyPaired || ReferenceEquals(body.Object, other.Object) || !(body.IsTrigger || other.IsTrigger))
            return;
        if (body.Shape.Overlaps(other.Shape))
            Now.Add((body, other));
    }

    private static void Index(List<(Collider, Collider)> pairs, HashSet<long> keys)
    {
        keys.Clear();
        foreach (var pair in pairs)
            keys.Add(KeyOf(pair));
    }

    /// <summary>The same whichever of the two comes first.</summary>
    private static long KeyOf((Collider Body, Collider Other) pair) =>
        (long)Math.Max(pair.Body.Serial, pair.Other.Serial) * int.MaxValue
        + Math.Min(pair.Body.Serial, pair.Other.Serial);

    private static void Report(TriggerEvent kind, (Collider Body, Collider Other) pair)
    {
        if (!pair.Body.IsActiveAndEnabled || !pair.Other.IsActiveAndEnabled)
            return;
        Tell(pair.Other, kind, pair.Body);
        Tell(pair.Body, kind, pair.Other);
    }

    private static void Tell(Collider receiver, TriggerEvent kind, Collider other)
    {
        foreach (var component in receiver.Object.Components)
            if (receiver.Object.IsActiveInHierarchy)
                component.NotifyTrigger(kind, other);
    }
}
