/*
 * Shows up to three buttons at a point in the world and runs the action that belongs to the one
 * clicked. ShowInteractionBtn moves the bar, stores an action for each button's object and sets
 * the sprites; ClickIntercationBtn looks the action up by the clicked object. The choice whether a
 * click hides the bar is remembered between the two. JxInteractionController is the same bar with
 * a static way to reach it.
 */
namespace Fernreach.Client.World.Plates;

/// <summary>A bar of up to three buttons in the world, which offer what the player can do with somebody.</summary>
public class JxInteractionBase : JxShowControllerBase
{
    private const float Height = 2;

    /// <summary>
    /// Indexed by the value of InteractionType, so both must keep the same order: Fishing is 4 and
    /// gives fishing_bg.
    /// </summary>
    private static readonly string[] Sprites =
    [
        "",
        "dialog_bg",
        "pickup_bg",
        "exclamation_bg",
        "fishing_bg",
        "addfriend_bg",
        "checkplayer_bg",
        "vs_bg",
        "make_point",
    ];

    [Bound]
    public Sprite IntercationBtn1 = null!;

    [Bound]
    public Sprite IntercationBtn2 = null!;

    [Bound]
    public Sprite IntercationBtn3 = null!;

    /// <summary>
    /// Each showing overwrites all three entries, null included, so a button left out does not keep
    /// its earlier action.
    /// </summary>
    private readonly Dictionary<SceneObject, Callback?> _actions = [];
    private bool m_isHide = true;

    public enum InteractionType
    {
        None,
        Dialog,
        PickUpItem,
        TriggerEvent,
        Fishing,
        AddFriend,
        CheckPlayerInfo,
        InteractionVs,
        CheckPoint,
    }

    [Unused]
    public static string GetInteractionSpriteName(InteractionType type) => Sprites.ElementAtOrDefault((int)type) ?? "";

    [Unused]
    public static void SetInteractionBtn(Sprite button, InteractionType type)
    {
        // A type without a sprite leaves the button untouched. None has no sprite either, but goes
        // on so that the button is hidden.
        if (type != InteractionType.None && GetInteractionSpriteName(type) == "")
            return;
        button.SpriteName = GetInteractionSpriteName(type);
        button.SetActive(type != InteractionType.None);
    }

    /// <summary>Shows the middle, left and right buttons at a point, which is raised overhead unless it marks a pick-up.</summary>
    [Unused]
    public void ShowInteractionBtn(
        SceneObject showPoint,
        InteractionType type2,
        Callback? action2,
        InteractionType type1 = default,
        Callback? action1 = null,
        InteractionType type3 = default,
        Callback? action3 = null,
        bool isHide = true
    )
    {
        // The point itself is moved, to 2 above its parent, and this has to happen before the bar
        // copies its position.
        if (type2 != InteractionType.PickUpItem)
            showPoint.LocalPosition = Vector3.Up * Height;
        (Object.Position, m_isHide) = (showPoint.Position, isHide);
        foreach (
            var (button, type, action) in new[]
            {
                (IntercationBtn1, type1, action1),
                (IntercationBtn2, type2, action2),
                (IntercationBtn3, type3, action3),
            }
        )
        {
            _actions[button.Object] = action;
            SetInteractionBtn(button, type);
        }
    }

    public void HideInteractionBtn(bool close)
    {
        if (close)
            Array.ForEach([IntercationBtn1, IntercationBtn2, IntercationBtn3], button => button.SetActive(false));
    }

    [Unused]
    public void OnHide() => HideInteractionBtn(true);

    public void ClickIntercationBtn(SceneObject clicked)
    {
        // Hides before the action runs, since the action may show new buttons, which would
        // otherwise vanish at once.
        HideInteractionBtn(m_isHide);
        _actions.GetValueOrDefault(clicked)?.Invoke();
    }
}

/// <summary>The bar that a scene's own NPCs share.</summary>
public sealed class JxInteractionController : JxInteractionBase
{
    public static JxInteractionController? Instance
    {
        // Passes through OrNull, so a caller can use ?. when there is no bar; the bar created last
        // is the one found.
        get => field.OrNull();
        private set;
    }

    protected override void OnCreate() => Instance = this;
}
