namespace Fernreach.Engine.Rendering;

/// <summary>A renderer that draws a mesh with a material.</summary>
public abstract class SurfaceRenderer : Renderer
{
    private static readonly Material Plain = new();

    private Material _shared = Plain;
    private OwnMaterial? _own;

    /// <summary>The material in use, which other renderers may be using too.</summary>
    public Material SharedMaterial
    {
        get => _own ?? _shared;
        set
        {
            (_shared, _own) = (value, null);
            OnMaterialReplaced();
        }
    }

    /// <summary>A material of its own, copied from the shared one on first use.</summary>
    public Material Material
    {
        get
        {
            OnMaterialReplaced();
            return _own ??= new OwnMaterial(_shared);
        }
    }

    public Color Color
    {
        get => SharedMaterial.Color;
        set => Material.Color = value;
    }
    public Shading Shading
    {
        get => SharedMaterial.Shading;
        set => Material.Shading = value;
    }

    /// <summary>The box around the mesh at rest, in its object's own space.</summary>
    public abstract Bounds LocalBounds { get; }
    public override Bounds Bounds => LocalBounds.Transformed(Object.LocalToWorld);

    internal override bool IsOpaque => SharedMaterial.Surface.IsOpaque;

    internal override Rect FootprintIn(DrawList list) => list.FootprintOf(LocalBounds, Object.LocalToWorld);

    private protected virtual void OnMaterialReplaced() { }

    [Copied]
    private sealed class OwnMaterial(Material source) : Material(source);
}
