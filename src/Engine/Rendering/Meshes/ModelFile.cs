/*
 * Turns a model into bytes and back. Write and Read walk the same sequence of signature, name,
 * bones, parts, clips and shadow radius, and nothing in the bytes marks a field, so a change to
 * one side needs its match in the other. Lists go item by item behind a count through WriteEach
 * and ReadEach, while arrays of unmanaged values go as raw memory through WriteBlock and
 * ReadBlock. Both readers pass their count through ReadCount before they allocate.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Meshes;

/// <summary>The binary form of a <see cref="ModelAsset"/>.</summary>
public static class ModelFile
{
    /// <summary>The kind of a packaged asset that decodes to a <see cref="ModelAsset"/>.</summary>
    public const string Kind = "model";

    /// <summary>
    /// BinaryWriter puts the low byte first, so the file begins with the bytes 46 52 4D 32.
    /// </summary>
    private const uint Signature = 0x32_4D_52_46; // "FRM2"

    /// <summary>"FRM1", which had no medium meshes and long indices. Downloaded packages may still hold such models.</summary>
    private const uint EarlierSignature = 0x31_4D_52_46;

    public static byte[] Write(ModelAsset model)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Signature);
        writer.Write(model.Name);
        writer.WriteEach(model.Bones, bone =>
        {
            writer.Write(bone.Name);
            writer.Write(bone.Parent);
            writer.Write(bone.Position.X);
            writer.Write(bone.Position.Y);
            writer.Write(bone.Position.Z);
        });
        writer.WriteEach(model.Parts, part =>
        {
            writer.Write(part.Name);
            writer.WriteEach(part.Variants, levels =>
            {
                writer.WriteMesh(levels.Fine);
                writer.WriteMesh(levels.Medium);
                writer.WriteMesh(levels.Coarse);
            });
        });
        writer.WriteEach(model.Clips, writer.WriteClip);
        writer.Write(model.ShadowRadius);
        return stream.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are not a whole, sound model.</exception>
    public static ModelAsset Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        try
        {
            uint signature = reader.ReadUInt32();
            bool isEarlier = signature == EarlierSignature;
            Require(isEarlier || signature == Signature);
            string name = reader.ReadString();
            var bones = reader.ReadEach(() =>
                new Bone(
                    reader.ReadString(),
                    reader.ReadInt32(),
                    new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle())
                )
            );
            // Parents must come before their children because CreatePrototype builds the joints in
            // one pass and looks up the parent's by index. Bone 2 may name 0, 1 or a negative
            // parent, which means the root, but not 2 or 3.
            Require(bones.Length <= ModelAsset.MaxBones && bones.Index().All(bone => bone.Item.Parent < bone.Index));
            var parts = reader.ReadEach(() =>
                new ModelPart(
                    reader.ReadString(),
                    reader.ReadEach(() =>
                    {
                        // The earlier form holds only fine and coarse, in that order, so the fine
                        // mesh also serves as the medium one and no bytes are read for it.
                        var fine = reader.ReadMesh(isEarlier);
                        return new MeshLevels(
                            fine,
                            isEarlier ? fine : reader.ReadMesh(isEarlier),
                            reader.ReadMesh(isEarlier)
                        );
                    })
                )
            );
            return new ModelAsset(name, bones, parts, reader.ReadEach(reader.ReadClip), reader.ReadSingle());
        }
        catch (Exception error) when (error is IOException or FormatException)
        {
            // Reading past the end throws EndOfStreamException, which is an IOException.
            // InvalidDataException is not one, so a failed Require leaves with its own message.
            throw new InvalidDataException("The model file is cut short.", error);
        }
    }

    private static void WriteMesh(this BinaryWriter writer, Mesh mesh)
    {
        writer.WriteBlock(mesh.Vertices);
        // Indices are stored in two bytes. Without the check 65536 would wrap to 0 and join the
        // wrong vertex; with it, writing fails with an OverflowException.
        writer.WriteBlock(Array.ConvertAll(mesh.Indices, index => checked((ushort)index)));
    }

    private static Mesh ReadMesh(this BinaryReader reader, bool hasLongIndices)
    {
        var mesh = new Mesh(
            reader.ReadBlock<Vertex>(),
            hasLongIndices ? reader.ReadBlock<int>() : Array.ConvertAll(reader.ReadBlock<ushort>(), index => (int)index)
        );
        // Three indices make a triangle, and each must name a vertex that was read: with 4
        // vertices, 0 to 3 pass and 4 fails.
        Require(
            mesh.Indices.Length % 3 == 0 && !mesh.Indices.AsSpan().ContainsAnyExceptInRange(0, mesh.Vertices.Length - 1)
        );
        return mesh;
    }

    private static void WriteClip(this BinaryWriter writer, Clip clip)
    {
        writer.Write(clip.Name);
        writer.Write(clip.Length);
        writer.WriteEach(clip.Tracks, track =>
        {
            writer.Write(track.Target);
            writer.Write((byte)track.Channel);
            writer.WriteBlock(track.Keys);
        });
        writer.Write(clip.Loops);
        writer.WriteEach(clip.Events, clipEvent =>
        {
            writer.Write(clipEvent.Time);
            writer.Write(clipEvent.Message);
        });
    }

    private static Clip ReadClip(this BinaryReader reader) =>
        new(
            reader.ReadString(),
            reader.ReadSingle(),
            reader.ReadEach(() =>
                new ClipTrack(reader.ReadString(), (ClipChannel)reader.ReadByte(), reader.ReadBlock<Keyframe>())
            )
        )
        {
            // Initialisers run after the constructor's arguments and in written order, so these
            // two reads follow the tracks, as WriteClip stored them.
            Loops = reader.ReadBoolean(),
            Events = reader.ReadEach(() => new ClipEvent(reader.ReadSingle(), reader.ReadString())),
        };

    private static void WriteEach<T>(this BinaryWriter writer, T[] items, Action<T> write)
    {
        writer.Write(items.Length);
        Array.ForEach(items, write);
    }

    private static T[] ReadEach<T>(this BinaryReader reader, Func<T> read)
    {
        // The items vary in size, but each takes at least one byte, so a count above the bytes
        // left must be false.
        var items = new T[reader.ReadCount(itemSize: 1)];
        for (int i = 0; i < items.Length; i++)
            items[i] = read();
        return items;
    }

    private static void WriteBlock<T>(this BinaryWriter writer, T[] items)
        where T : unmanaged
    {
        // The items follow as they lie in memory, so reordering or resizing the fields of Vertex
        // or Keyframe changes the file format.
        writer.Write(items.Length);
        writer.Write(MemoryMarshal.AsBytes(items.AsSpan()));
    }

    private static T[] ReadBlock<T>(this BinaryReader reader)
        where T : unmanaged
    {
        var items = new T[reader.ReadCount(Unsafe.SizeOf<T>())];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }

    private static int ReadCount(this BinaryReader reader, int itemSize)
    {
        int count = reader.ReadInt32();
        // The position is already past the count itself. The product is taken as a long because
        // 107,374,183 vertices of 40 bytes would wrap to 24 in an int and pass.
        Require(count >= 0 && (long)count * itemSize <= reader.BaseStream.Length - reader.BaseStream.Position);
        return count;
    }

    private static void Require(bool condition)
    {
        if (!condition)
            throw new InvalidDataException("The model file is damaged.");
    }
}
