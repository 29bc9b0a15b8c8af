/*
 * Supplies a small mesh and model for tests. Both are shared static instances, so tests
 * instantiate the model or vary it with "with" and leave the originals as they are.
 */
namespace Fernreach.Engine.Tests.Rendering;

/// <summary>A model of two bones whose head rises by one unit in its second-long clip "nod".</summary>
internal static class SampleModel
{
    /// <summary>
    /// Must stay above Asset: static initializers run in the order of the text, and Asset would
    /// otherwise take in a null mesh.
    /// </summary>
    public static Mesh Square { get; } =
        new MeshBuilder().AddQuad(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0), Rgba.White).Build();

    public static ModelAsset Asset { get; } =
        new(
            "Sample",
            [new("Hips", -1, new(0, 1, 0)), new("Head", 0, new(0, 3, 0))],
            [new("Sample_body", [new(Square, Square, Square)])],
            [
                new("idle", 2, []) { Loops = true },
                new("nod", 1, [new("Head", ClipChannel.Position, [new(0, Vector3.Zero), new(1, Vector3.UnitY)])])
                {
                    // The second event lies exactly on the clip's end.
                    Events = [new(0.5f, "OnHalfway"), new(1, "OnEnd")],
                },
            ],
            ShadowRadius: 0.5f
        );
}
