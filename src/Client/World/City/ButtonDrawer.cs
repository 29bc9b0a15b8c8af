namespace Fernreach.Client.World.City;

/// <summary>
/// Buttons of the main screen that stand behind another one, and appear on a small panel at a click on it.
/// They stay where they hang in the tree: the drawer only places, shows and hides them.
/// </summary>
public sealed class ButtonDrawer : Component
{
    private const int PanelDepth = 20;
    private const float SecondsBetweenDots = 1;
    private const float FadeSeconds = 0.12f;

    /// <summary>More buttons than this stand in two lines.</summary>
    private const int LongestLine = 4;
    private static readonly Vector2 Cell = new(74, 70);

    /// <summary>The room around the buttons. Below them it is the captions' too.</summary>
    private static readonly Vector2 Margin = new(8, 8);

    /// <summary>From the middle of a cell to that of its button, which has its caption below.</summary>
    private static readonly Vector2 ToButton = new(0, 10);

    private static ButtonDrawer? _opened;

    /// <summary>The button in front. It shows only while there is something behind it.</summary>
    public SceneObject Opener = null!;

    /// <summary>From the opener to the nearest corner of the panel, which lies at its right and spreads to the left.</summary>
    public Vector2 Corner;

    /// <summary>Called when the drawer has opened or closed.</summary>
    public Action<bool>? Turned;

    [Bound]
    private Sprite m_plate = null!;

    private readonly List<(SceneObject Button, Panel Layer)> _kept = [];
    private Panel _layer = null!;
    private SceneObject? _dot;
    private long _offered = -1;

    public bool IsOpen { get; private set; }

    /// <summary>How far the open drawer reaches up or down from its opener.</summary>
    public float Reach => MathF.Abs(Corner.Y) + m_plate.Size.Y;

    /// <summary>Brings a button within reach that may stand in a drawer, or in the folded row.</summary>
    public static void Reveal(SceneObject button)
    {
        JxCityMainUICtrl.GetInstance()?.m_TightBtnControl.Reveal(button);
        button.GetInParents<InDrawer>()?.Drawer.Open();
    }

    /// <summary>Whether a red dot shows anywhere on a button.</summary>
    public static bool HasDot(SceneObject button)
    {
        for (int i = 0; i < button.ChildCount; i++)
            if (
                button.Children[i] is { IsActive: true } child
                && (child.Name is "RedPoint" or JxSetRedPoint.DotName || HasDot(child))
            )
                return true;
        return false;
    }

    public static void CloseAny() => _opened.OrNull()?.Close();

    public void Open()
    {
        if (IsOpen || _offered == 0)
            return;
        CloseAny();
        _opened = this;
        Turn(true);
        Arrange();
    }

    public void Close()
    {
        if (IsOpen)
            Turn(false);
    }

    public void Toggle()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    /// <summary>The buttons' dots come and go by many ways, so this is asked again and again.</summary>
    public void ShowDot(bool always = false)
    {
        // Tasks arrive before the main screen has made its drawers.
        if (_dot is null)
            return;
        bool hasDot = always;
        foreach (var (button, _) in _kept)
            hasDot |= button.IsActiveInHierarchy && HasDot(button);
        // Some scenes never show the main screen.
        _dot.OrNull()?.SetActive(hasDot && !IsOpen);
    }

    protected override void OnCreate()
    {
        (_layer, _dot) = (Require<Panel>(), Opener.Child("RedPoint"));
        (_layer.Depth, _layer.Alpha) = (PanelDepth, 0);
        foreach (var member in WindowRoot.Of(Object)!.Object.GetAllInChildren<InDrawer>(includeInactive: true))
            if (member.Drawer == this)
                _kept.Add((member.Object, member.Object.GetOrAdd<Panel>()));
        foreach (var (_, layer) in _kept)
            (layer.Depth, layer.Alpha) = (PanelDepth + 1, 0);

        Opener.Require<HitBox>().Clicked ??= _ => Toggle();
        CallRepeating(() => ShowDot(), 0, SecondsBetweenDots);
    }

    protected override void OnDisable() => Close();

    protected override void OnLateUpdate()
    {
        long offered = 0;
        foreach (var (button, _) in _kept)
            offered = offered << 1 | (button.IsActiveInHierarchy ? 1L : 0);
        if (offered != _offered)
        {
            _offered = offered;
            Opener.SetActive(offered != 0);
            ShowDot();
            if (IsOpen)
                Arrange();
        }
        if (IsOpen && Input.PointerPressed && !Holds(Pointer.HitAt(Pointer.Position)))
            Close();
        float alpha = Maths.MoveTowards(_layer.Alpha, IsOpen ? 1 : 0, Clock.UnscaledDelta / FadeSeconds);
        if (alpha == _layer.Alpha)
            return;
        _layer.Alpha = alpha;
        foreach (var (_, layer) in _kept)
            layer.Alpha = alpha;
    }

    /// <summary>Whether a press belongs to the drawer. Any other one closes it, and does its own work as well.</summary>
    private bool Holds(HitBox? pressed) =>
        pressed != null
        && (
            pressed.Object == m_plate.Object
            || pressed.Object == Opener
            || pressed.GetInParents<InDrawer>()?.Drawer == this
        );

    private void Turn(bool isOpen)
    {
        IsOpen = isOpen;
        if (isOpen)
            LastingCards.Add(m_plate.Object);
        else
            LastingCards.Remove(m_plate.Object);
        Opener.Require<HitBox>().Shortcut = isOpen ? Shortcut.Back : Shortcut.None;
        ShowDot();
        Turned?.Invoke(isOpen);
    }

    /// <summary>The server gives the order of some buttons in their names. The others come first, as they are written.</summary>
    private static string NameIfSorted(SceneObject button) =>
        button.Parent?.Get<Grid>()?.Sorting == ChildSorting.Name ? button.Name : "";

    private void Arrange()
    {
        var buttons = _kept
            .Select(kept => kept.Button)
            .Where(button => button.IsActiveInHierarchy)
            .OrderBy(NameIfSorted, StringComparer.Ordinal)
            .ToList();
        int rows = buttons.Count > LongestLine ? 2 : 1;
        int columns = (buttons.Count + rows - 1) / rows;
        m_plate.Size = new Vector2(columns, rows) * Cell + 2 * Margin;
        Object.Position = Opener.Position;
        var middle = Corner + m_plate.Size * new Vector2(-0.5f, MathF.Sign(Corner.Y) * 0.5f);
        m_plate.Object.LocalPosition = new(middle, 0);
        var first = middle + new Vector2(1 - columns, rows - 1) * Cell / 2 + ToButton;
        foreach (var (index, button) in buttons.Index())
            button.Position = Object.TransformPoint(
                new(first + new Vector2(index % columns, -(index / columns)) * Cell, 0)
            );
    }
}
