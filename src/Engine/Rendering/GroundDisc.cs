namespace Fernreach.Engine.Rendering;

/// <summary>A level, unlit disc of one unit's radius in the renderer's colour: a lawn, an arena, a pedestal. Scale its object to size it.</summary>
public sealed class GroundDisc : MeshRenderer
{
    private const int Sides = 48;

    private static readonly Mesh Disc = new MeshBuilder().AddDisc(Vector3.Zero, 1, Rgba.White, Sides).Build();
    private static readonly Material Unlit = new() { Shading = Shading.Unlit };

    public GroundDisc() => (Mesh, SharedMaterial) = (Disc, Unlit);
}
