/*
 * Writes the sample model to bytes and reads it back, reads a hand-built file of the older layout,
 * and tries each shortened file. No game loop is needed.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Tests.Rendering;

public sealed class ModelFileTests
{
    private readonly byte[] _bytes = ModelFile.Write(SampleModel.Asset);

    [Fact]
    public void A_model_reads_back_as_it_was_written()
    {
        var model = ModelFile.Read(_bytes);
        Assert.Equal(SampleModel.Asset.Bones, model.Bones);
        Assert.Equal(SampleModel.Square.Vertices, model.Parts[0].Variants[0].Coarse.Vertices);
        // Writing the model again must give the same bytes, which also covers stored parts that
        // the two comparisons above leave out.
        Assert.Equal(_bytes, ModelFile.Write(model));
    }

    [Fact]
    public void A_model_from_before_the_medium_meshes_is_still_read()
    {
        // The square as it was stored: four vertices and six long indices.
        byte[] square =
        [
            .. BitConverter.GetBytes(4),
            .. MemoryMarshal.AsBytes(SampleModel.Square.Vertices.AsSpan()),
            .. BitConverter.GetBytes(6),
            .. MemoryMarshal.AsBytes(SampleModel.Square.Indices.AsSpan()),
        ];
        // Names carry their length in front, 3 for "old" and 4 for "body". This layout stores two
        // meshes for a variant, where the present one has three levels.
        byte[] bytes =
        [
            .. "FRM1\u0003old"u8,
            .. BitConverter.GetBytes(0),
            .. BitConverter.GetBytes(1),
            .. "\u0004body"u8,
            .. BitConverter.GetBytes(1),
            .. square,
            .. square,
            .. new byte[8],
        ];

        var levels = ModelFile.Read(bytes).Parts[0].Variants[0];

        // With no medium mesh in the file, the fine one stands in as the same instance, not a
        // second copy.
        Assert.Same(levels.Fine, levels.Medium);
        Assert.Equal(SampleModel.Square.Indices, levels.Coarse.Indices);
    }

    [Fact]
    public void A_file_cut_anywhere_is_refused()
    {
        // Runs from the empty file to one byte short. Assert.Throws accepts the exact type alone,
        // so an index or end-of-stream error would fail the test.
        for (int length = 0; length < _bytes.Length; length++)
            Assert.Throws<InvalidDataException>(() => ModelFile.Read(_bytes[..length]));
    }
}
