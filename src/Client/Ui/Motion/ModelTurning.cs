namespace Fernreach.Client.Ui.Motion;

/// <summary>Lets the player turn a model that stands in a window.</summary>
public static class ModelTurning
{
    /// <summary>Turns the model, if there is one, a degree for each pixel of a sideways drag.</summary>
    public static void TurnBy(this SceneObject? model, Vector2 drag) =>
        model.OrNull()?.LocalEulerAngles -= new Vector3(0, drag.X, 0);
}
