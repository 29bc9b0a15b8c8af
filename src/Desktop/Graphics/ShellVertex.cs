using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Graphics;

/// <summary>A vertex with the direction in which the outline's shell grows from it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal readonly record struct ShellVertex(Vertex Vertex, Vector3 ShellNormal)
{
    private const float StepsPerUnit = 4096;

    /// <summary>Vertices in one place share a direction, or the shell would tear open at tips and hard edges.</summary>
    public static ShellVertex[] Weld(Vertex[] vertices)
    {
        var sums = new Dictionary<(int, int, int), Vector3>(vertices.Length);
        foreach (var vertex in vertices)
        {
            if (vertex.Outline > 0)
                CollectionsMarshal.GetValueRefOrAddDefault(sums, PlaceOf(vertex), out _) += vertex.Normal;
        }
        return Array.ConvertAll(vertices, vertex => new ShellVertex(
            vertex,
            sums.GetValueOrDefault(PlaceOf(vertex)).Normalized
        ));
    }

    private static (int, int, int) PlaceOf(in Vertex vertex)
    {
        var place = Vector3.Round(vertex.Position * StepsPerUnit);
        return ((int)place.X, (int)place.Y, (int)place.Z);
    }
}
