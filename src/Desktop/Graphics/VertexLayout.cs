/*
 * Describes the three vertex types to OpenGL. Describe adds up the fields' sizes to find each
 * offset, so every list must follow the order of the fields in memory, without gaps. The vertex
 * array and the filled buffer must be bound beforehand, because the array records both.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Graphics;

/// <summary>Tells the bound vertex buffer where the shader's inputs lie in each kind of vertex.</summary>
internal static class VertexLayout
{
    private const int Byte = 0x1401;
    private const int Float = 0x1406;

    private enum Slot : uint
    {
        /// <summary>
        /// The numbers are the shader's attribute locations, independent of the order in memory: a
        /// mesh has its normal before its uv.
        /// </summary>
        Position,
        Uv,
        Normal,
        Color,
        Extra,
        ShellNormal,
    }

    /// <summary>
    /// The offsets come to 0, 12, 24, 32, 36 and 40.
    /// </summary>
    public static void OfMesh() =>
        Describe<ShellVertex>([
            (Slot.Position, 3, Float),
            (Slot.Normal, 3, Float),
            (Slot.Uv, 2, Float),
            (Slot.Color, 4, Byte),
            (Slot.Extra, 4, Byte),
            (Slot.ShellNormal, 3, Float),
        ]);

    public static void OfFlat() =>
        Describe<FlatVertex>([(Slot.Position, 2, Float), (Slot.Uv, 2, Float), (Slot.Color, 4, Byte)]);

    public static void OfEffect() =>
        Describe<EffectVertex>([(Slot.Position, 3, Float), (Slot.Uv, 2, Float), (Slot.Color, 4, Byte)]);

    private static void Describe<T>(ReadOnlySpan<(Slot Slot, int Count, int Type)> fields)
    {
        int offset = 0;
        foreach (var (slot, count, type) in fields)
        {
            // Byte fields are normalised, so 255 reaches the shader as 1.
            Rlgl.SetVertexAttribute((uint)slot, count, type, type == Byte, Marshal.SizeOf<T>(), offset);
            Rlgl.EnableVertexAttribute((uint)slot);
            offset += count * (type == Float ? sizeof(float) : 1);
        }
    }
}
