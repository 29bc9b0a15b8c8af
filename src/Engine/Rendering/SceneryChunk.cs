/*
 * Draws a group of mesh renderers as one merged mesh with one material. StaticScenery.Merge adds
 * the chunk and hands it its members through Adopt, which also points each member back here.
 * NoteChange only raises a flag, so however many members change, the next Draw rebuilds at most
 * once.
 */
namespace Fernreach.Engine.Rendering;

/// <summary>One square of <see cref="StaticScenery"/>. Its mesh is put together when it is first seen.</summary>
internal sealed class SceneryChunk : Renderer
{
    [NotCopied]
    private MeshRenderer[] _members = [];

    [NotCopied]
    private MeshRenderer[] _merged = [];
    private Material _material = new();

    [NotCopied]
    private Mesh _mesh = Mesh.Empty;
    private Bounds _localBounds;
    private bool _mayBeStale;

    public override Bounds Bounds => _localBounds.Transformed(Object.LocalToWorld);

    internal override int Layer => _members is [var first, ..] ? first.Layer : Object.Layer;
    internal override bool IsOpaque => true;

    public void Adopt(MeshRenderer[] members)
    {
        _members = members;
        // Needs at least one member, as does the union below; Merge passes two or more, grouped by
        // equal surface and texture.
        _material = new(members[0].SharedMaterial);
        _localBounds = members
            .Select(member => member.Bounds)
            .Aggregate((a, b) => a.Union(b))
            .Transformed(Object.WorldToLocal);
        foreach (var member in members)
            member.Chunk = this;
        NoteChange();
    }

    public void NoteChange() => _mayBeStale = true;

    internal override void Draw(DrawList list)
    {
        if (_mayBeStale)
            Refresh();
        list.AddMesh(_mesh, _material, [Object.LocalToWorld]);
    }

    protected override void OnDestroy()
    {
        // A member that has since been given to another chunk keeps that one.
        foreach (var member in _members.Where(member => member.Chunk == this))
            member.Chunk = null;
    }

    private void Refresh()
    {
        _mayBeStale = false;
        var shown = Array.FindAll(_members, member => member.IsActiveAndEnabled && member.Chunk == this);
        if (shown.SequenceEqual(_merged))
            return;

        var toLocal = Object.WorldToLocal;
        // Takes each mesh from its own space to the world and on into the chunk's; Draw applies
        // the chunk's matrix again.
        _mesh = MergedMeshes.Of(Array.ConvertAll(shown, member => (member.Mesh, member.Object.LocalToWorld * toLocal)));
        _merged = shown;
    }
}
