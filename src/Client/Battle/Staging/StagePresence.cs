namespace Fernreach.Client.Battle.Staging;

/// <summary>
/// Makes a creature's model read well from the battle camera: its size, its stance and its dash at an opponent.
/// The unit itself never leaves its place.
/// </summary>
public sealed class StagePresence : Component
{
    private const float ProfileTurn = 74;
    private const float BreadthWeight = 0.7f;

    // Seconds. The dash arrives as the blow lands.
    private const float LeavesAt = 0.12f;
    private const float ArrivesAt = 0.35f;
    private const float StaySeconds = 0.12f;
    private const float ReturnSeconds = 0.35f;
    private const float GapToTarget = 2.2f;
    private const float HopHeight = 0.45f;

    /// <summary>A creature's size on the stage is a base and a share of its true size.</summary>
    private static readonly (float Base, float Share) NearSize = (1.05f, 0.42f),
        FarSize = (1.65f, 0.5f);

    private SceneObject? _stance;
    private float _homeScale,
        _awayScale;

    /// <summary>Small creatures are drawn larger than life, and more so on the far side of the field.</summary>
    /// <param name="fixedScale">Takes the place of that rule.</param>
    public static void Add(SceneObject model, bool isPlayers, float factor = 1, float? fixedScale = null)
    {
        float bulk = model
            .GetAllInChildren<ModelRenderer>(true)
            .Select(part => part.LocalBounds)
            .Select(box => MathF.Max(box.Max.Y, BreadthWeight * MathF.Max(box.Size.X, box.Size.Z)))
            .DefaultIfEmpty(1)
            .Max();
        float ScaleFor((float Base, float Share) size) =>
            fixedScale ?? factor * MathF.Max(1, size.Base / bulk + size.Share);

        var presence = model.Add<StagePresence>();
        bool isDuel = !JxBattleDataMgr.SharedInstance.IsMultyPvp();
        presence._homeScale = ScaleFor(isDuel && isPlayers ? NearSize : FarSize);
        presence._awayScale = ScaleFor(isDuel && !isPlayers ? NearSize : FarSize);

        // The player's creature shows its face. Only the skeleton turns, because effects take their direction from the model.
        if (isPlayers && isDuel && model.FindDeep("Boot") is { } skeleton)
            skeleton.SetParent(presence._stance = new SceneObject("Stance", skeleton.Parent), keepWorld: false);
        presence.Pose(0);
    }

    /// <summary>Runs up to a target, stays for any further blows, and hops back.</summary>
    public void Dash(SceneObject target, float lastBlowAt) => StartRoutine(DashTo(target.Position, lastBlowAt));

    protected override void OnDisable() => Pose(0);

    private IEnumerator DashTo(Vector3 target, float lastBlowAt)
    {
        var home = Object.Parent!;
        var way = (target - home.Position).WithY(0);
        way = way.Normalized * MathF.Max(way.Length() - GapToTarget, 0);
        float turnsAt = MathF.Max(lastBlowAt, ArrivesAt) + StaySeconds;
        for (float time = 0; time < turnsAt + ReturnSeconds; time += Clock.Delta)
        {
            float there = Math.Clamp((time - LeavesAt) / (ArrivesAt - LeavesAt), 0, 1);
            float back = Math.Clamp((time - turnsAt) / ReturnSeconds, 0, 1);
            float away = there * there * (1 - back) * (1 - back);
            Pose(away);
            Object.Position = home.Position + way * away + Vector3.Up * HopHeight * MathF.Sin(back * MathF.PI);
            yield return null;
        }
        Pose(0);
    }

    private void Pose(float away)
    {
        (Object.LocalPosition, Object.LocalScale) = (Vector3.Zero, new(float.Lerp(_homeScale, _awayScale, away)));
        _stance?.LocalEulerAngles = new(0, ProfileTurn * (1 - away), 0);
    }
}
