/*
 * Joins code that sets handlers to the gesture code that fires them. The On methods store one
 * delegate per event on the object's HitBox, while the Send methods share one generic Send, which
 * tells the enabled components with the matching handler interface and then the box's delegate.
 * Pointer and Gesture decide when events happen and in what order, so nothing here checks whether
 * the box is covered, resting or off.
 */
using System.Runtime.CompilerServices;

namespace Fernreach.Widgets.Pointers;

/// <summary>
/// Sets and sends the pointer events of an object, given as itself or by any of its components.
/// Setting a handler replaces the last one, and gives the object a hit box if it has none.
/// </summary>
public static class PointerEvents
{
    /// <summary>
    /// The priority settles calls that fit both overloads, such as OnClick(null), which would
    /// otherwise be ambiguous.
    /// </summary>
    [OverloadResolutionPriority(1)]
    public static void OnClick(this Destroyable target, Action<SceneObject>? handler) =>
        BoxOf(target).Clicked = handler;

    /// <summary>
    /// Null stays null instead of being wrapped, since HitBox.HearsClicks takes any delegate in
    /// Clicked as a sign that the box answers clicks.
    /// </summary>
    public static void OnClick(this Destroyable target, Action? handler) =>
        BoxOf(target).Clicked = handler is null ? null : _ => handler();

    public static void OnDoubleClick(this Destroyable target, Action<SceneObject>? handler) =>
        BoxOf(target).DoubleClicked = handler;

    public static void OnLongPress(this Destroyable target, Action<SceneObject>? handler) =>
        BoxOf(target).LongPressed = handler;

    public static void OnPress(this Destroyable target, Action<SceneObject, bool>? handler) =>
        BoxOf(target).Pressed = handler;

    /// <summary>
    /// Setting this alone makes HitBox.HearsDrags true, so a press that moves beyond the drag
    /// threshold no longer ends as a click on the box.
    /// </summary>
    public static void OnDragStart(this Destroyable target, Action<SceneObject>? handler) =>
        BoxOf(target).DragStarted = handler;

    public static void OnDrag(this Destroyable target, Action<SceneObject, Vector2>? handler) =>
        BoxOf(target).Dragged = handler;

    public static void OnDragEnd(this Destroyable target, Action<SceneObject>? handler) =>
        BoxOf(target).DragEnded = handler;

    public static void OnDrop(this Destroyable target, Action<SceneObject, SceneObject>? handler) =>
        BoxOf(target).Dropped = handler;

    /// <summary>Acts as a click, whether or not the pointer could reach the object.</summary>
    public static void SendClick(this Destroyable target) =>
        Send<IClickHandler, bool>(
            target,
            true,
            static (handler, _) => handler.OnClick(),
            static (box, _) => box.Clicked?.Invoke(box.Object)
        );

    public static void SendPress(this Destroyable target, bool isDown) =>
        Send<IPressHandler, bool>(
            target,
            isDown,
            static (handler, down) => handler.OnPress(down),
            static (box, down) => box.Pressed?.Invoke(box.Object, down)
        );

    /// <summary>
    /// The true is only a filler that the lambdas ignore. Pointer.Click marks a double click as a
    /// second one, so of three quick clicks on a box only the second gets here.
    /// </summary>
    internal static void SendDoubleClick(this HitBox target) =>
        Send<IDoubleClickHandler, bool>(
            target,
            true,
            static (handler, _) => handler.OnDoubleClick(),
            static (box, _) => box.DoubleClicked?.Invoke(box.Object)
        );

    internal static void SendLongPress(this HitBox target) =>
        Send<ILongPressHandler, bool>(
            target,
            true,
            static (handler, _) => handler.OnLongPress(),
            static (box, _) => box.LongPressed?.Invoke(box.Object)
        );

    /// <summary>
    /// HitBox has no delegate for hovering, so only components hear it.
    /// </summary>
    internal static void SendHover(this HitBox target, bool isOver) =>
        Send<IHoverHandler, bool>(target, isOver, static (handler, over) => handler.OnHover(over), null);

    internal static void SendDragStart(this HitBox target) =>
        Send<IDragHandler, bool>(
            target,
            true,
            static (handler, _) => handler.OnDragStart(),
            static (box, _) => box.DragStarted?.Invoke(box.Object)
        );

    /// <summary>
    /// The delta travels as an argument, which lets the static lambdas do without a closure for
    /// each movement.
    /// </summary>
    internal static void SendDrag(this HitBox target, Vector2 delta) =>
        Send<IDragHandler, Vector2>(
            target,
            delta,
            static (handler, by) => handler.OnDrag(by),
            static (box, by) => box.Dragged?.Invoke(box.Object, by)
        );

    internal static void SendDragEnd(this HitBox target) =>
        Send<IDragHandler, bool>(
            target,
            true,
            static (handler, _) => handler.OnDragEnd(),
            static (box, _) => box.DragEnded?.Invoke(box.Object)
        );

    /// <summary>
    /// The target is the box under the pointer, and dropped is the object that was dragged.
    /// Gesture.Release sends this before the dragged box's drag end.
    /// </summary>
    internal static void SendDrop(this HitBox target, SceneObject dropped) =>
        Send<IDropHandler, SceneObject>(
            target,
            dropped,
            static (handler, what) => handler.OnDrop(what),
            static (box, what) => box.Dropped?.Invoke(box.Object, what)
        );

    /// <summary>
    /// Clearing a handler with null comes through here too, so it also adds a missing box, and an
    /// existing one stays and keeps taking the pointer.
    /// </summary>
    private static HitBox BoxOf(Destroyable target) => target.Owner().GetOrAdd<HitBox>();

    // Components come first, so that a handler finds a toggle already in its new state.
    private static void Send<THandler, TValue>(
        Destroyable target,
        TValue value,
        Action<THandler, TValue> toComponent,
        Action<HitBox, TValue>? toBox
    )
    {
        var owner = target.Owner();
        // An earlier event of the same click may have destroyed the object, as when a click
        // handler removes it before the double click is sent.
        if (owner.IsDestroyed)
            return;
        var box = owner.Get<HitBox>();
        try
        {
            // Enabled is read as each component's turn comes, so one that an earlier handler has
            // just switched off is passed over.
            foreach (var component in owner.Components)
                if (component is THandler handler && component.Enabled)
                    toComponent(handler, value);
            // The delegate is read only now, so a component that replaced it during the loop has
            // the new one called.
            if (box != null)
                toBox?.Invoke(box, value);
        }
        catch (Exception exception)
        {
            // An exception skips the remaining components and the box's delegate, but the caller
            // carries on, so a gesture still sends its later events.
            Log.Exception(exception, owner.Path);
        }
    }
}
