namespace Fernreach.Widgets.Pointers;

/// <summary>A component that hears clicks on its object.</summary>
public interface IClickHandler
{
    void OnClick();
}

/// <summary>A component that hears the second of two quick clicks, after the click itself.</summary>
public interface IDoubleClickHandler
{
    void OnDoubleClick();
}

/// <summary>A component that hears a press held still. No click follows it.</summary>
public interface ILongPressHandler
{
    void OnLongPress();
}

/// <summary>A component that hears the pointer go down on its object, and come up again wherever it is then.</summary>
public interface IPressHandler
{
    void OnPress(bool isDown);
}

/// <summary>A component that hears the pointer enter and leave its object.</summary>
public interface IHoverHandler
{
    void OnHover(bool isOver);
}

/// <summary>A component that hears drags that began on its object.</summary>
public interface IDragHandler
{
    void OnDragStart() { }

    /// <param name="delta">In design units.</param>
    void OnDrag(Vector2 delta);

    void OnDragEnd() { }
}

/// <summary>A component that hears another object's drag end over its own.</summary>
public interface IDropHandler
{
    void OnDrop(SceneObject dropped);
}
