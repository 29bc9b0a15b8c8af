/*
 * Keeps vertices that change with each frame in one growing buffer. Fill must run before Draw,
 * whose range has to lie within the vertices last filled in.
 */
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>A vertex buffer that is filled anew on every frame and grows to fit.</summary>
internal sealed unsafe class VertexStream<T>(Action describeLayout) : IDisposable
    where T : unmanaged
{
    private readonly uint _array = Rlgl.LoadVertexArray();
    private uint _buffer;
    private int _capacity;

    public void Fill(ReadOnlySpan<T> vertices)
    {
        // The old contents stay, as there is nothing to replace them with.
        if (vertices.IsEmpty)
            return;
        if (vertices.Length > _capacity)
        {
            // Doubling makes growth rare: 100 vertices reserve 200, and only a 201st forces a new
            // buffer, of 402.
            _capacity = vertices.Length * 2;
            Rlgl.EnableVertexArray(_array);
            Rlgl.UnloadVertexBuffer(_buffer);
            _buffer = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(T), true);
            // The array still refers to the old buffer, so the layout is described again for the
            // new one.
            describeLayout();
        }
        fixed (T* first = vertices)
            Rlgl.UpdateVertexBuffer(_buffer, first, vertices.Length * sizeof(T), 0);
    }

    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArray(first, count);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_buffer);
    }
}
