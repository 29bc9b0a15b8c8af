namespace Fernreach.Engine.Rendering;

/// <summary>Puts an animated model below its object, for templates that show a fixed one.</summary>
public sealed class ModelView : Component
{
    public ModelAsset? Model { get; set; }

    /// <summary>Played in place of the model's idle clip.</summary>
    public string Clip { get; set; } = "";

    /// <summary>The model's object, from the moment this one is created.</summary>
    public SceneObject? Instance { get; private set; }

    protected override void OnCreate()
    {
        if (Instance != null || Model is null)
            return;
        var model = Model.CreatePrototype();
        model.SetLayerRecursively(Object.Layer);
        if (Clip.Length > 0)
            model.Require<ClipPlayer>().DefaultClip = Clip;
        Instance = model.EnterScene(Object);
    }
}
