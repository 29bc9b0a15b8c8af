namespace Fernreach.Client.Ui.Motion;

/// <summary>Flies its object in an arc, facing along its way. Points are local, as an arena stands far from the origin.</summary>
public sealed class JxParabolaMove : Component
{
    public const float DefaultHeight = 2;

    public static JxParabolaMove Create(
        SceneObject go,
        Vector3 source,
        Vector3 destination,
        float speed,
        float hight = DefaultHeight,
        Ease ease = Ease.Linear
    )
    {
        var move = go.GetOrAdd<JxParabolaMove>();
        move.Move(source, destination, speed, hight, ease);
        return move;
    }

    /// <param name="speed">Flights per second.</param>
    /// <param name="hight">The height of the top of the arc, which lies halfway from the middle of the arena to the destination.</param>
    public void Move(Vector3 source, Vector3 destination, float speed, float hight, Ease ease)
    {
        var flight = this.TweenPath(
            [source, (destination / 2).WithY(hight), destination],
            speed > 0 ? 1 / speed : 1,
            ease
        );
        (flight.InWorld, flight.FacesPath) = (false, true);
        Object.LocalPosition = source;
    }
}
