/*
 * Stores an object's position, rotation and scale relative to its parent and derives its world
 * transform from them on demand. Setters in world space convert the value through the parent and
 * end in the local setters, which mark the cached world matrix as stale here and in the subtree.
 * The next read of LocalToWorld or TransformVersion recomputes it, parents first. Code that
 * changes the local fields or the parent directly must call InvalidateWorld if the matrix may have
 * been computed.
 */
namespace Fernreach.Engine.Objects;

public sealed partial class SceneObject
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;

    // The angles last assigned, so that changing one of them and assigning them back does not drift or flip.
    private Vector3? _localAngles;
    private Matrix4x4 _world;
    private bool _worldIsValid;
    /// <summary>
    /// Counts recomputations, not assignments: two moves with no read between them raise it by one,
    /// since the matrix is already stale after the first.
    /// </summary>
    private int _transformVersion;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            InvalidateWorld();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            _localAngles = null;
            InvalidateWorld();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            InvalidateWorld();
        }
    }

    /// <summary>Degrees; each reads back between 0 and 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => _localAngles ?? _localRotation.EulerAngles;
        set
        {
            // The rotation goes first because its setter clears the remembered angles. An assigned
            // angle of -90 then reads back as 270.
            LocalRotation = Quaternion.Euler(value);
            _localAngles = new(Maths.Repeat(value.X, 360f), Maths.Repeat(value.Y, 360f), Maths.Repeat(value.Z, 360f));
        }
    }

    public Vector3 Position
    {
        get => _parent is null ? _localPosition : LocalToWorld.Translation;
        set => LocalPosition = _parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => _parent is null ? _localRotation : _parent.Rotation * _localRotation;
        // Undoes the parent's rotation, the left factor in the getter, and normalizes so that
        // rounding does not build up over repeated assignments.
        set =>
            LocalRotation = Quaternion.Normalize(
                _parent is null ? value : Quaternion.Inverse(_parent.Rotation) * value
            );
    }

    public Vector3 EulerAngles
    {
        get => _parent is null ? LocalEulerAngles : Rotation.EulerAngles;
        set
        {
            if (_parent is null)
                LocalEulerAngles = value;
            else
                Rotation = Quaternion.Euler(value);
        }
    }

    /// <summary>The product of the scales up to the root; it ignores skew.</summary>
    public Vector3 WorldScale => _parent is null ? _localScale : _parent.WorldScale * _localScale;

    public Vector3 Forward
    {
        get => Rotation * Vector3.Forward;
        set => Rotation = Quaternion.LookRotation(value);
    }
    public Vector3 Right => Rotation * Vector3.Right;
    public Vector3 Up => Rotation * Vector3.Up;

    /// <summary>For row vectors, as <see cref="Vector3.Transform(Vector3, Matrix4x4)"/> takes it. Cached.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!_worldIsValid)
                ComputeWorld();
            return _world;
        }
    }

    /// <summary>An axis scaled to zero counts as scaled to one.</summary>
    public Matrix4x4 WorldToLocal
    {
        get
        {
            // The steps of ComputeWorld, each inverted and in reverse order; the parent's inverse
            // goes on the left because row vectors meet the leftmost matrix first. The result is
            // not cached, so each read walks up to the root.
            var inverse =
                Matrix4x4.CreateTranslation(-_localPosition)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(_localRotation))
                * Matrix4x4.CreateScale(Vector3.One / NonZero(_localScale));
            return _parent is null ? inverse : _parent.WorldToLocal * inverse;
        }
    }

    /// <summary>Differs from the last reading if the object or an ancestor has moved since.</summary>
    public int TransformVersion
    {
        get
        {
            if (!_worldIsValid)
                ComputeWorld();
            return _transformVersion;
        }
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 world) => Vector3.Transform(world, WorldToLocal);

    public Vector3 TransformDirection(Vector3 local) => Rotation * local;

    public Vector3 InverseTransformDirection(Vector3 world) => Quaternion.Inverse(Rotation) * world;

    public void ResetTransform() =>
        (LocalPosition, LocalRotation, LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// <summary>Moves along the object's own axes.</summary>
    public void Translate(Vector3 offset) => Position += Rotation * offset;

    /// <summary>Turns about the object's own axes.</summary>
    public void Rotate(Vector3 angles) =>
        LocalRotation = Quaternion.Normalize(_localRotation * Quaternion.Euler(angles));

    /// <summary>Faces a point; the object's own position leaves it as it is.</summary>
    public void LookAt(Vector3 point, Vector3? up = null)
    {
        var direction = (point - Position).Normalized;
        if (direction != Vector3.Zero)
            Rotation = Quaternion.LookRotation(direction, up);
    }

    /// <summary>
    /// Works axis by axis: a scale of (2, 0, 4) becomes (2, 1, 4), so dividing by it does not
    /// divide by zero.
    /// </summary>
    private static Vector3 NonZero(Vector3 scale) =>
        Vector3.ConditionalSelect(Vector3.Equals(scale, Vector3.Zero), Vector3.One, scale);

    /// <summary>
    /// Expects the new parent to be linked already, since each value is converted into that
    /// parent's space. A world scale of 1 under a parent scaled by 2 gives a local scale of 0.5.
    /// </summary>
    private void RestoreWorld(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        LocalScale = scale / NonZero(_parent?.WorldScale ?? Vector3.One);
    }

    private void ComputeWorld()
    {
        // Row vectors take the scale first, then the rotation. Writing the translation afterwards
        // keeps the object's own scale and rotation from affecting its position.
        _world = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        _world.Translation = _localPosition;
        if (_parent is not null)
            _world *= _parent.LocalToWorld;
        _worldIsValid = true;
        _transformVersion++;
    }

    private void InvalidateWorld()
    {
        // A stale object has no valid descendant, because computing a child validates its parents
        // first, so the walk can stop here.
        if (!_worldIsValid)
            return;
        _worldIsValid = false;
        foreach (var child in _children)
            child.InvalidateWorld();
    }
}
