/*
 * Casts rays by walking the list of enabled colliders, which add and remove themselves. Both casts
 * share Hits, which filters by layer and distance. The static constructor also hooks
 * Triggers.Update into the fixed step, and that looks for overlaps in the same list.
 */
namespace Fernreach.Engine.Collisions;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}

/// <summary>Questions about the enabled colliders. Rays hit triggers too, and ignore a collider they start in.</summary>
public static class Physics
{
    public const int AllLayers = -1;

    internal static readonly List<Collider> Colliders = [];

    static Physics() => GameLoop.Add(FramePhase.FixedStep, Triggers.Update);

    public static bool Raycast(
        Ray ray,
        out RayHit hit,
        float maxDistance = float.PositiveInfinity,
        int layerMask = AllLayers
    )
    {
        hit = default;
        // Each hit becomes the new limit: after one at 4, a collider at 6 is refused, while one at
        // exactly 4 replaces it.
        foreach (var collider in Colliders)
            if (Hits(collider, ray, maxDistance, layerMask, out var nearer))
                (hit, maxDistance) = (nearer, nearer.Distance);
        return hit.Collider is not null;
    }

    /// <summary>Every hit, nearest first.</summary>
    public static List<RayHit> RaycastAll(
        Ray ray,
        float maxDistance = float.PositiveInfinity,
        int layerMask = AllLayers
    )
    {
        List<RayHit> hits = [];
        foreach (var collider in Colliders)
            if (Hits(collider, ray, maxDistance, layerMask, out var hit))
                hits.Add(hit);
        // This sort is not stable, so hits at equal distances come in no fixed order.
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits;
    }

    private static bool Hits(Collider collider, Ray ray, float maxDistance, int layerMask, out RayHit hit)
    {
        hit = default;
        // The layer number picks a bit, so layer 3 needs 8 in the mask. Testing it first spares
        // the ray test for masked colliders.
        if (
            (layerMask & 1 << collider.Object.Layer) == 0
            || !collider.Raycast(ray, out float distance)
            || distance > maxDistance
        )
            return false;
        hit = new(collider, ray.GetPoint(distance), distance);
        return true;
    }
}
