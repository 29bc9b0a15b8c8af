namespace Fernreach.Engine.Objects;

/// <summary>Shortcuts from a component to its object. They are extensions so that scripts may use the same names.</summary>
public static class ComponentExtensions
{
    /// <summary>Shows or hides the component's whole object.</summary>
    public static void SetActive(this Component component, bool active) => component.Object.IsActive = active;

    /// <summary>Copies the component's object and returns the copy's counterpart of the component.</summary>
    public static T Instantiate<T>(this T component, SceneObject? parent = null)
        where T : Component
    {
        int index = component.Object.GetAll<T>().IndexOf(component);
        var copy = component.Object.CopyAsPrototype(component.Object.Name + "(Clone)");
        var counterpart = copy.GetAll<T>()[index];
        copy.EnterScene(parent);
        return counterpart;
    }

    /// <summary>Turns a destroyed reference into a real null, for use before <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? reference)
        where T : Destroyable => reference is { IsDestroyed: false } ? reference : null;
}
