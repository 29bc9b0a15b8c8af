using System.Runtime.InteropServices;

namespace Fernreach.Content.Species;

/// <summary>Fills in what follows from the size of a species' model: heights, scales and its own battle profile.</summary>
internal sealed class SpeciesBodies(TableBuild build)
{
    private const float PlateGap = 0.35f;
    private const float BossScale = 1.8f;
    private const float TallEnoughForFarCamera = 2.3f;

    /// <summary>What fits beside its keeper in an element hall, seen from the front.</summary>
    private const float HallWidth = 1.3f;

    /// <summary>What fits under the name and the level of a creature that is presented.</summary>
    private const float HeightOnShow = 2.1f;

    private const int NormalCamera = 1;
    private const int FarCamera = 2;

    private readonly ModelLibrary _library = ModelLibrary.Load(build.Content.Sources);

    public void Measure(JxLocalCharacterInfo row)
    {
        if (_library.Find(row.m_modelName) is not { Folder: ModelStep.Creatures } model)
        {
            build.Report(row, $"there is no creature model '{row.m_modelName}'");
            return;
        }
        var size = MemoryMarshal.Read<Vector3>(
            build.Content.Cached("size" + _library.Fingerprint(model), () =>
                [.. MemoryMarshal.AsBytes([FigureBuilder.Build(_library, model).Size])]
            )
        );
        var breadth = MathF.Max(size.X, size.Z);
        var bulk = MathF.Max(size.Y, breadth * 0.8f);

        // Large creatures shrink in the world so as not to hide the hero; in windows all come near one size.
        var inWorld = MathF.Min(1, (0.6f + 0.45f * bulk) / bulk);
        var inWindows = (1.6f + 0.3f * bulk) / bulk;
        var inHalls = MathF.Min(inWindows, HallWidth / size.X);
        var onShow = MathF.Min(inWindows, HeightOnShow / size.Y);
        row.m_height = MathF.Round(size.Y, 2);
        row.m_cityModelScale = inWorld;
        row.m_petNameHigh = size.Y * inWorld + PlateGap;
        row.m_bossPetNameHigh = size.Y * BossScale + PlateGap;
        row.m_battleCameraMode = size.Y > TallEnoughForFarCamera ? FarCamera : NormalCamera;
        row.m_uiModelScale3 = inWindows;
        row.m_petUIScaleController = row.m_id;
        build.Tables.Pets.m_scaleControlList.Add(
            build.From(row, Scales(row.m_id, inWindows, inWorld, inHalls, onShow))
        );

        var (profile, common) = (build.Tables.Get(TableFiles.Profile(row.m_modelName)), build.Tables.CommonProfile);
        (profile.m_id, profile.m_name, profile.m_scriptName) = (row.m_id, row.m_name, common.m_scriptName);
        profile.m_height = FormattableString.Invariant($"{breadth:0.##},{size.Y:0.##}");
        profile.emojiList.AddRange(common.emojiList);
    }

    private static JxLocalScaleController Scales(int id, float inWindows, float inWorld, float inHalls, float onShow) =>
        new()
        {
            m_scaleControllerId = id,
            m_scaleMainInterface = inWorld,
            m_scalePetSynthesis = inWindows,
            m_scalePetAttribute = inWindows,
            m_scalePetEvolution = inWindows,
            m_scaleGashaponShop = onShow,
            m_scaleRankingList = inWindows,
            scaleRoadMuseum = inHalls,
            m_scaleInstance = inWindows,
        };
}
