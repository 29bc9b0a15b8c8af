/*
 * Uploads a mesh as one or more slices, each with its own vertex array and buffers. The
 * constructor goes through the triangles twice, first those with an outline and then the rest, and
 * renumbers their vertices in order of first use. Because of that order, the outlined part of a
 * slice is a prefix of both its indices and its vertices, which lets Draw pick it by counts alone.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>A mesh on the graphics card, in slices small enough for sixteen-bit indices.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private readonly SoftwareRenderer? _software;
    private readonly List<Slice> _slices = [];

    /// <summary>Triangles with an outline come first, so that the shell is drawn from those alone.</summary>
    private readonly record struct Slice(uint Array, uint Vertices, uint Indices, Extent All, Extent Outlined);

    /// <summary>How many of a slice's indices are drawn, and how many vertices they name.</summary>
    private readonly record struct Extent(int Indices, int Vertices);

    public GpuMesh(Mesh mesh, SoftwareRenderer? software)
    {
        _software = software;
        var all = ShellVertex.Weld(mesh.Vertices);
        List<ShellVertex> vertices = new(Math.Min(mesh.Vertices.Length, ushort.MaxValue));
        List<ushort> indices = new(mesh.Indices.Length);
        // Holds each source vertex's position in the current slice plus one; zero means that it is
        // not in the slice yet.
        var slots = new int[mesh.Vertices.Length];
        Extent outlined = default;
        foreach (bool isOutlined in (ReadOnlySpan<bool>)[true, false])
        {
            for (int i = 0; i < mesh.Indices.Length; i += 3)
            {
                var corners = mesh.Indices.AsSpan(i, 3);
                // Each triangle passes this test in just one of the two rounds, so none is drawn
                // twice or lost.
                if (HasLine(mesh, corners) != isOutlined)
                    continue;
                foreach (int corner in corners)
                {
                    if (slots[corner] == 0)
                    {
                        vertices.Add(all[corner]);
                        slots[corner] = vertices.Count;
                    }
                    indices.Add((ushort)(slots[corner] - 1));
                }
                // Moves the end of the prefix along with each outlined triangle; it stays put in
                // the second round.
                if (isOutlined)
                    outlined = new(indices.Count, vertices.Count);
                // The next triangle may add three vertices. Going on with at most 65,532 keeps the
                // count within 65,535 and the highest index at 65,534.
                if (vertices.Count > ushort.MaxValue - 3)
                    EndSlice();
            }
        }
        EndSlice();

        void EndSlice()
        {
            // Nothing is left over when the last triangle has just closed a slice, or when the
            // mesh is empty.
            if (indices.Count > 0)
                _slices.Add(Upload(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices), outlined));
            HasOutline |= outlined.Indices > 0;
            outlined = default;
            vertices.Clear();
            indices.Clear();
            // Positions hold for one slice only, so a vertex that the next slice needs as well is
            // stored there again.
            Array.Clear(slots);
        }
    }

    public bool HasOutline { get; private set; }

    /// <summary>
    /// Measures the source mesh, so vertices repeated across slices are counted once.
    /// </summary>
    public static int SizeOf(Mesh mesh) =>
        mesh.Vertices.Length * sizeof(ShellVertex) + mesh.Indices.Length * sizeof(ushort);

    public void Draw(bool outlinedOnly)
    {
        foreach (var slice in _slices)
        {
            var (indices, vertices) = outlinedOnly ? slice.Outlined : slice.All;
            Rlgl.EnableVertexArray(slice.Array);
            // The software renderer is also told the vertex count, so that it computes each vertex
            // once.
            if (_software is not null)
                _software.DrawTriangles(indices, vertices);
            else
                Rlgl.DrawVertexArrayElements(0, indices, null);
        }
    }

    public void Dispose()
    {
        foreach (var slice in _slices)
        {
            // Deleting a vertex array does not delete its buffers, so those are unloaded one by
            // one.
            Rlgl.UnloadVertexArray(slice.Array);
            Rlgl.UnloadVertexBuffer(slice.Vertices);
            Rlgl.UnloadVertexBuffer(slice.Indices);
        }
    }

    /// <summary>
    /// One corner with an outline is enough to count the whole triangle as outlined.
    /// </summary>
    private static bool HasLine(Mesh mesh, ReadOnlySpan<int> corners) =>
        (mesh.Vertices[corners[0]].Outline | mesh.Vertices[corners[1]].Outline | mesh.Vertices[corners[2]].Outline)
        != 0;

    private static Slice Upload(ReadOnlySpan<ShellVertex> vertices, ReadOnlySpan<ushort> indices, Extent outlined)
    {
        uint array = Rlgl.LoadVertexArray();
        // The array must be bound first, since it records the layout and index buffer set below.
        // The layout in turn refers to the vertex buffer bound at that moment, so it directly
        // follows that upload.
        Rlgl.EnableVertexArray(array);
        fixed (ShellVertex* firstVertex = vertices)
        fixed (ushort* firstIndex = indices)
        {
            uint vertexBuffer = Rlgl.LoadVertexBuffer(firstVertex, vertices.Length * sizeof(ShellVertex), false);
            VertexLayout.OfMesh();
            uint indexBuffer = Rlgl.LoadVertexBufferElement(firstIndex, indices.Length * sizeof(ushort), false);
            return new(array, vertexBuffer, indexBuffer, new(indices.Length, vertices.Length), outlined);
        }
    }
}
