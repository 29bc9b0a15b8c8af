namespace Fernreach.Engine.Geometry;

/// <summary>A half-line. Its direction is made a unit vector.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 Direction { get; } = Direction.Normalized;

    public Vector3 GetPoint(float distance) => Origin + Direction * distance;

    /// <summary>Finds where the ray meets the level plane at a height.</summary>
    public bool HitsGround(float height, out Vector3 point)
    {
        float distance = (height - Origin.Y) / Direction.Y;
        bool hits = float.IsFinite(distance) && distance >= 0f;
        point = hits ? GetPoint(distance) : default;
        return hits;
    }
}
