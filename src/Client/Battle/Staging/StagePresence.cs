namespace Fernreach.Client.Battle.Staging;

/// <summary>How a creature's model is set up to read well from the battle camera.</summary>
public static class StagePresence
{
    private const float ProfileTurn = 62;
    private const float BreadthWeight = 0.7f;

    /// <summary>A creature's size on the stage is a base and a share of its true size.</summary>
    private static readonly (float Base, float Share) NearSize = (1.05f, 0.42f),
        FarSize = (1.65f, 0.5f);

    /// <summary>Small creatures are drawn larger than life, and more so on the far side of the field.</summary>
    public static float Scale(SceneObject model, bool isPlayers)
    {
        float bulk = model
            .GetAllInChildren<ModelRenderer>(true)
            .Select(part => part.LocalBounds)
            .Select(box => MathF.Max(box.Max.Y, BreadthWeight * MathF.Max(box.Size.X, box.Size.Z)))
            .DefaultIfEmpty(1)
            .Max();
        var size = isPlayers ? NearSize : FarSize;
        return MathF.Max(1, size.Base / bulk + size.Share);
    }

    /// <summary>
    /// Turns the player's creature so that its face shows. Only the skeleton turns, because effects take their
    /// direction from the model.
    /// </summary>
    public static void ShowProfile(SceneObject model, bool isPlayers)
    {
        if (isPlayers && !JxBattleDataMgr.SharedInstance.IsMultyPvp() && model.FindDeep("Boot") is { } skeleton)
            skeleton.SetParent(
                new SceneObject("Stance", skeleton.Parent) { LocalEulerAngles = new(0, ProfileTurn, 0) },
                keepWorld: false
            );
    }
}
