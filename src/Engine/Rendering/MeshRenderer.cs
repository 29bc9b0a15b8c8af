/*
 * Adds its mesh to the draw list by itself while it has no chunk, and adds nothing while a chunk
 * holds it. A new mesh, a replaced material or a move out from under the chunk's object ends that
 * hold, whereas switching on or off only notifies the chunk.
 */
namespace Fernreach.Engine.Rendering;

/// <summary>Draws a rigid mesh. Below a <see cref="StaticScenery"/> it is merged with its neighbours.</summary>
public class MeshRenderer : SurfaceRenderer
{
    [NotCopied]
    private SceneryChunk? _chunk;

    public Mesh Mesh
    {
        get;
        set
        {
            field = value;
            LeaveChunk();
        }
    } = Mesh.Empty;

    public override Bounds LocalBounds => Mesh.Bounds;

    internal SceneryChunk? Chunk
    {
        get => _chunk;
        set
        {
            // The old chunk must hear of the change before its reference is overwritten; with no
            // chunk, nobody is told.
            _chunk?.NoteChange();
            _chunk = value;
            SetListed(IsActiveAndEnabled && value is null);
        }
    }

    internal override void Draw(DrawList list)
    {
        if (_chunk is null)
            list.AddMesh(Mesh, SharedMaterial, [Object.LocalToWorld]);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _chunk?.NoteChange();
        SetListed(_chunk is null);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _chunk?.NoteChange();
    }

    protected override void OnParentChanged()
    {
        base.OnParentChanged();
        if (_chunk is not null && !Object.IsInside(_chunk.Object))
            LeaveChunk();
    }

    private protected override void OnMaterialReplaced() => LeaveChunk();

    private void LeaveChunk() => Chunk = null;
}
