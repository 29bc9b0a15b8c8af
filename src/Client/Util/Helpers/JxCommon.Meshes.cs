namespace Fernreach.Client.Util.Helpers;

[Unused]
public static partial class JxCommon
{
    /// <summary>The mesh of a convex polygon that faces up, from its corners in clockwise order.</summary>
    public static Mesh DrawPlane(IReadOnlyList<Vector3> corners)
    {
        var mesh = new MeshBuilder();
        foreach (var corner in corners)
            mesh.Add(new Vertex(corner, Vector3.Up, Rgba.White));
        for (var index = 2; index < corners.Count; index++)
            mesh.AddTriangle(0, index - 1, index);
        return mesh.Build();
    }
}
