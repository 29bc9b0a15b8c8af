/*
 * Turns one camera's view into entries of a draw list. Draw hands over to the canvas if there is
 * one; otherwise DrawScene starts the view with its light, fog and background, lays the sky, adds
 * the renderers that pass its filters and, outside a stage, finishes with the overlays. The view
 * must be started before anything is added to it.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering;

public sealed partial class Camera
{
    // The sky reaches its deepest colour this far above the horizon, as a slope.
    private const float SkySlope = 0.16f;

    /// <summary>
    /// Shared by all cameras and refilled by each DrawScene, so its contents hold for one view only
    /// and two draws must not overlap.
    /// </summary>
    private static readonly List<Renderer> Seen = [];

    /// <summary>Drawn over the scene by every camera that has no canvas: name plates and digits.</summary>
    public static List<ICanvas> Overlays { get; } = [];

    /// <summary>When set, the camera shows this and nothing else.</summary>
    public ICanvas? Canvas { get; set; }

    /// <summary>Not painted under a canvas.</summary>
    public Backdrop Backdrop { get; set; } = Backdrop.Sky;
    public Color BackgroundColor { get; set; } = Color.Black;

    internal void Draw(DrawList list)
    {
        if (Canvas is not null)
        {
            // On the screen a null background leaves the picture of earlier cameras in place; a
            // texture is cleared instead.
            list.StartView(
                new()
                {
                    Target = Target,
                    Viewport = PixelRect,
                    Background = Target is null ? null : Color.Clear,
                }
            );
            Canvas.Draw(this, list);
            return;
        }

        DrawScene(list);
    }

    private void DrawScene(DrawList list)
    {
        var stage = GetInParents<ICanvas>();
        var light = Light.Shining(stage);
        var fog = stage is null && !Orthographic ? Atmosphere.Fog : default;
        var horizon = fog.Mode == FogMode.None ? Atmosphere.Horizon : fog.Color;
        var viewProjection = ViewProjection;
        // PixelSize is the height of a pixel in world units, at a depth of one in perspective: an
        // orthographic size of 5 over 1000 pixels gives 0.01. With no light, the default direction
        // turns with the camera's yaw only.
        list.StartView(
            new()
            {
                Target = Target,
                Viewport = PixelRect,
                ViewProjection = viewProjection,
                Eye = Object.Position,
                PixelSize = 2 * HalfHeight / PixelRect.Height,
                Background = Backdrop switch
                {
                    Backdrop.Color => BackgroundColor,
                    Backdrop.Sky => horizon,
                    _ => Target is null ? null : Color.Clear,
                },
                ToLight = light is null
                    ? Quaternion.Euler(0, Object.EulerAngles.Y, 0) * Light.OverTheShoulder
                    : -light.Object.Forward,
                LightColor = light is null ? Color.White : light.Color * light.Intensity,
                Fog = fog,
            }
        );
        if (Backdrop == Backdrop.Sky)
            DrawSky(list, horizon);

        var frustum = new Frustum(viewProjection);
        Seen.Clear();
        foreach (var renderer in Renderer.InScene)
        {
            if (renderer.Stage == stage && Sees(renderer.Layer) && frustum.Touches(renderer.Reach))
                Seen.Add(renderer);
        }
        list.AddScene(CollectionsMarshal.AsSpan(Seen), Object);

        if (stage is null)
            foreach (var overlay in Overlays)
                overlay.Draw(this, list);
    }

    private void DrawSky(DrawList list, Color horizon)
    {
        // Projects a far point at eye height to find the horizon on the screen. Looking straight
        // up or down gives no such direction, and a horizon above the view leaves no sky to paint;
        // the background then stays as it is.
        var level = Object.Forward.WithY(0).Normalized * Far;
        var area = PixelRect;
        float low = WorldToScreen(Object.Position + level).Y;
        if (level == Vector3.Zero || low >= area.YMax)
            return;
        // The gradient ends at a rise of SkySlope times Far, 48 units for a Far of 300; the
        // maximum keeps its height from going negative.
        float high = Math.Max(low, WorldToScreen(Object.Position + level.WithY(Far * SkySlope)).Y);
        list.AddRect(
            null,
            area with
            {
                Y = low,
                Height = high - low,
            },
            default,
            horizon,
            Atmosphere.Zenith,
            Matrix3x2.Identity
        );
        if (high < area.YMax)
            list.AddRect(
                null,
                area with
                {
                    Y = high,
                    Height = area.YMax - high,
                },
                default,
                Atmosphere.Zenith,
                Atmosphere.Zenith,
                Matrix3x2.Identity
            );
    }
}
