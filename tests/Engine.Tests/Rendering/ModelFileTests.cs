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
        Assert.Equal(_bytes, ModelFile.Write(model));
    }

    [Fact]
    public void A_file_cut_anywhere_is_refused()
    {
        for (int length = 0; length < _bytes.Length; length++)
            Assert.Throws<InvalidDataException>(() => ModelFile.Read(_bytes[..length]));
    }
}
