using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>
/// The driver of a machine without a graphics card. It prepares triangles on the calling thread, and its other threads
/// begin to fill them only when it is told to flush.
/// </summary>
internal sealed unsafe class SoftwareRenderer
{
    private const uint RendererName = 0x1F01;
    private const int TrianglesPerFlush = 15_000;

    private readonly delegate* unmanaged<void> _flush;
    private int _waiting;

    private SoftwareRenderer(nint flush) => _flush = (delegate* unmanaged<void>)flush;

    /// <summary>Null when the open window is drawn by a graphics card.</summary>
    public static SoftwareRenderer? Detect()
    {
        var getString = (delegate* unmanaged<uint, nint>)FunctionOf("glGetString");
        return getString != null && Marshal.PtrToStringUTF8(getString(RendererName))?.Contains("llvmpipe") == true
            ? new(FunctionOf("glFlush"))
            : null;
    }

    /// <summary>Call before a mesh is drawn. Filling the batch before it then overlaps with preparing it.</summary>
    public void Expect(int triangles)
    {
        if (_waiting >= TrianglesPerFlush)
            Flush();
        _waiting += triangles;
    }

    /// <summary>Has the waiting triangles filled, if they are worth waking the threads for.</summary>
    public void Flush()
    {
        if (_waiting < TrianglesPerFlush / 4)
            return;
        _flush();
        _waiting = 0;
    }

    // The window library does not wrap these, but on Linux it exports the variables that hold their addresses.
    private static nint FunctionOf(string name) =>
        NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out nint library)
        && NativeLibrary.TryGetExport(library, "glad_" + name, out nint variable)
            ? *(nint*)variable
            : 0;
}
