namespace Fernreach.Engine.Rendering.Drawing;

/// <summary>Something that adds flat drawing to a camera's view. As a component, it takes the renderers below it out of the world.</summary>
public interface ICanvas
{
    void Draw(Camera camera, DrawList list);
}
