/*
 * Sets up models in an otherwise empty scene and freezes each in one moment of a clip. Both
 * entries first call Stage for a camera and then Pose for each model. Clips fills a grid with one
 * model to a row and one clip to a column, while Riders puts a hero on each mount.
 */
using Fernreach.Content.Models;

namespace Fernreach.Dev.Gallery.World.Models;

/// <summary>Models as the game draws them, held in the middle of their clips.</summary>
public static class PoseGallery
{
    private const float Spacing = 2.1f;
    private const float RowHeight = 2.5f;

    private static readonly string[] CreatureClips =
    [
        "idle",
        "run",
        "attack",
        "gush",
        "buffact",
        "hurt",
        "speact",
        "dead",
    ];
    private static readonly string[] PersonClips =
    [
        "idle",
        "run",
        "throwball",
        "victory",
        "interact_1",
        "bow",
        "pickup",
        "fail",
    ];
    /// <summary>
    /// The order counts: the first OwnSeats names are those for which the rider has a clip of his
    /// own, such as "dormo_mounts_idle".
    /// </summary>
    private static readonly string[] Mounts = ["dormo", "marevast", "wispel", "duneloper", "bracklope", "pyrram"];

    /// <summary>So many of them are sat on in a way of their own.</summary>
    private const int OwnSeats = 3;

    /// <summary>Each column also shows another expression.</summary>
    [Shown(GalleryStart.Empty)]
    public static void Clips()
    {
        Stage(height: 3.3f, size: 5);
        foreach (
            var (row, model) in new[]
            {
                "rbg_hero_tamsin",
                "rb_monster_frondeer",
                "rb_monster_mittle",
                "rb_monster_kitterel",
            }.Index()
        )
        foreach (var (column, clip) in (row == 0 ? PersonClips : CreatureClips).Index())
        {
            // Eight columns are centred on 3.5, so x runs from -7.35 to 7.35. The first row is the
            // highest, at 6.1, and the last is at -1.4.
            var figure = Pose(model, clip, new((column - 3.5f) * Spacing, (3 - row) * RowHeight - 1.4f, 0));
            // Moves the eye's texture on by an eighth for each column, which needs a part named
            // after the model with "_Eye".
            figure.FindDeep(model + "_Eye")!.Get<ModelRenderer>()!.Material.TextureOffset = new(column / 8f, 0);
        }
    }

    [Shown(GalleryStart.Empty)]
    public static void Riders()
    {
        Stage(height: 1.3f, size: 3.8f);
        foreach (var (column, name) in Mounts.Index())
        {
            var mount = Pose("rb_monster_" + name, "mounts_idle", new((column - 2.5f) * 2.3f, 0, 0));
            var rider = Pose("rbg_hero_rowan", column < OwnSeats ? name + "_mounts_idle" : "mounts_idle", default);
            // Hung on the seat, the rider follows the mount's place and turn. His own are then set
            // anew, as Pose has turned him by 40 degrees.
            rider.Parent = mount.FindDeep(Figure.SeatBone);
            (rider.LocalPosition, rider.LocalEulerAngles) = (default, new(90, 90, 0));
        }
    }

    private static void Stage(float height, float size)
    {
        // Tilted down by 11 degrees from 15 away, the view drops by about 2.9, so the 3 added here
        // brings its middle back to roughly the given height at z = 0.
        var camera = new SceneObject("Camera")
        {
            LocalPosition = new(0, height + 3, -15),
            LocalEulerAngles = new(11, 0, 0),
        }.Add<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (true, size);
    }

    private static SceneObject Pose(string model, string clip, Vector3 position)
    {
        // The model and the clip must both exist, since neither is checked for null.
        var figure = ModelAsset.Find(model)!.Instantiate();
        (figure.LocalPosition, figure.LocalEulerAngles) = (position, new(0, 40, 0));
        var player = figure.Get<ClipPlayer>()!;
        player.Play(clip);
        (player[clip]!.NormalizedTime, player[clip]!.Speed) = (clip == "dead" ? 0.95f : 0.45f, 0);
        return figure;
    }
}
