/*
 * Paints one eye onto a ball as flat patches, choosing the drawing by the expression that the
 * surface carries. Closed, excited and pained eyes are a single brush stroke, while the others are
 * a stack of ovals cut off by a sloping lid. Marking does the projection, so sizes here are in
 * degrees on the ball.
 */
namespace Fernreach.Content.Models.Shapes;

/// <summary>The faces a model can pull, in the order of the battle profile's expression rows.</summary>
public enum Expression
{
    Normal,
    Pain,
    Excited,
    Sad,
    Angry,
    Open,
    Closed,
    Speaking,
}

/// <summary>A painted eye that changes with the expression.</summary>
/// <param name="Lid">Where the lid rests (1 is wide open, 0 half shut) and how it slopes towards the nose.</param>
public sealed record Eye(Marking Place, Vector2 Size, Vector3 Iris, Vector3 Ink, Vector2 Lid)
{
    /// <summary>
    /// Paint that must lie over an open eye has to start this many layers above Place.Layer.
    /// </summary>
    public const int Layers = 4;

    private static readonly Vector2 AngryLid = new(0.35f, 0.55f);
    private static readonly Vector2 SadLid = new(0.3f, -0.4f);

    /// <summary>
    /// 1 for an eye at positive yaw and -1 for one at negative yaw, which mirrors slopes and rolls
    /// between the two. At yaw 0 it is 0, so both vanish.
    /// </summary>
    private int Outward => Math.Sign(Place.Aim.X);

    public void Draw(Tessellation surface)
    {
        var weight = Size.Y * 0.36f;
        switch (surface.Expression)
        {
            case Expression.Closed:
                Place.Stroke(surface, Ink, Size.X * 1.15f, Size.Y * 0.35f, weight);
                break;
            case Expression.Excited:
                Place.Stroke(surface, Ink, Size.X * 1.15f, Size.Y * -0.7f, weight);
                break;
            // The roll replaces the one in Place and lifts the end of the stroke away from the
            // nose.
            case Expression.Pain:
                (Place with { Roll = 25 * Outward }).Stroke(surface, Ink, Size.X * 1.25f, Size.Y * -0.2f, weight);
                break;
            default:
                DrawOpen(
                    surface,
                    surface.Expression switch
                    {
                        Expression.Angry => AngryLid,
                        Expression.Sad => SadLid,
                        _ => Lid,
                    }
                );
                break;
        }
    }

    private void DrawOpen(Tessellation surface, Vector2 lid)
    {
        // Turns the lid from shares of the eye's size into degrees. An angry eye of size (10, 15)
        // at positive yaw gets height 5.25 and slope 0.825, so its lid is at 13.5 on the outer
        // side and -3 by the nose.
        var edge = new Vector2(lid.X * Size.Y, lid.Y * Outward * Size.Y / Size.X);
        // Iris and pupil are cut lower than the ink beneath them, which leaves a dark strip along
        // the lid as lashes.
        var underLashes = edge - new Vector2(Size.Y * 0.16f, 0);
        // The highlight sinks with the lid: a lid of 1 leaves it at 0.4 of the height, an angry
        // one puts it at -0.07.
        var glint = new Vector2(0.25f, MathF.Min(0.4f, lid.X - 0.42f));
        Layer(0).Oval(surface, Ink, Size, default, edge);
        Layer(1).Oval(surface, Iris, Size * 0.8f, Size * new Vector2(0, -0.08f), underLashes);
        Layer(2).Oval(surface, Ink, Size * new Vector2(0.52f, 0.58f), Size * new Vector2(0, 0.1f), underLashes);
        Layer(3).Oval(surface, Vector3.One, new(Size.X * 0.34f), Size * glint, edge);
    }

    private Marking Layer(int above) => Place with { Layer = Place.Layer + above };
}
