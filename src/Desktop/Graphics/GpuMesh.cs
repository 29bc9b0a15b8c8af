using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>A mesh on the graphics card, in slices small enough for sixteen-bit indices.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private readonly List<Slice> _slices = [];

    /// <summary>Triangles with an outline come first, so that the shell is drawn from those alone.</summary>
    private readonly record struct Slice(uint Array, uint Vertices, uint Indices, int Count, int OutlinedCount);

    public GpuMesh(Mesh mesh)
    {
        var all = ShellVertex.Weld(mesh.Vertices);
        List<ShellVertex> vertices = new(Math.Min(mesh.Vertices.Length, ushort.MaxValue));
        List<ushort> outlined = new(mesh.Indices.Length),
            plain = [];
        var slots = new int[mesh.Vertices.Length];
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var corners = mesh.Indices.AsSpan(i, 3);
            bool hasOutline =
                (
                    mesh.Vertices[corners[0]].Outline
                    | mesh.Vertices[corners[1]].Outline
                    | mesh.Vertices[corners[2]].Outline
                ) != 0;
            HasOutline |= hasOutline;
            foreach (int corner in corners)
            {
                if (slots[corner] == 0)
                {
                    vertices.Add(all[corner]);
                    slots[corner] = vertices.Count;
                }
                (hasOutline ? outlined : plain).Add((ushort)(slots[corner] - 1));
            }

            if (vertices.Count > ushort.MaxValue - 3 || i + 3 == mesh.Indices.Length)
            {
                int outlinedCount = outlined.Count;
                outlined.AddRange(plain);
                _slices.Add(
                    Upload(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(outlined), outlinedCount)
                );
                vertices.Clear();
                outlined.Clear();
                plain.Clear();
                Array.Clear(slots);
            }
        }
    }

    public bool HasOutline { get; }

    public static int SizeOf(Mesh mesh) =>
        mesh.Vertices.Length * sizeof(ShellVertex) + mesh.Indices.Length * sizeof(ushort);

    public void Draw(bool outlinedOnly)
    {
        foreach (var slice in _slices)
        {
            Rlgl.EnableVertexArray(slice.Array);
            Rlgl.DrawVertexArrayElements(0, outlinedOnly ? slice.OutlinedCount : slice.Count, null);
        }
    }

    public void Dispose()
    {
        foreach (var slice in _slices)
        {
            Rlgl.UnloadVertexArray(slice.Array);
            Rlgl.UnloadVertexBuffer(slice.Vertices);
            Rlgl.UnloadVertexBuffer(slice.Indices);
        }
    }

    private static Slice Upload(ReadOnlySpan<ShellVertex> vertices, ReadOnlySpan<ushort> indices, int outlinedCount)
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (ShellVertex* firstVertex = vertices)
        fixed (ushort* firstIndex = indices)
        {
            uint vertexBuffer = Rlgl.LoadVertexBuffer(firstVertex, vertices.Length * sizeof(ShellVertex), false);
            VertexLayout.OfMesh();
            uint indexBuffer = Rlgl.LoadVertexBufferElement(firstIndex, indices.Length * sizeof(ushort), false);
            return new(array, vertexBuffer, indexBuffer, indices.Length, outlinedCount);
        }
    }
}
