namespace Fernreach.Client.World.Plates;

/// <summary>Whose name a plate shows. Where two meet, the earlier kind stays.</summary>
public enum PlateKind
{
    Hero,
    WildCreature,
    Person,
    Player,
}

// The room that a name takes on the screen, and how it makes way.
public sealed partial class JxShowNameController
{
    private const float FadeSeconds = 0.15f,
        FarthestView = 1000,
        AfterHero = 0.5f;

    /// <summary>The backing around a name, and the distance by which it moves up.</summary>
    private static readonly Vector2 Around = new(14, 3);
    private static readonly Vector2 FaceSize = new(48, 40);
    private const float Line = 38,
        FlagHeight = 82,
        FlagOverHead = -2,
        FlagSizeOverHead = 0.8f,
        HeadHeight = -62,
        HeadWidth = 88,
        FaceHeight = -38,
        Gap = 6;

    /// <summary>Nearer than this, names grow no more: beside the others they would look like headings.</summary>
    private const float NearestFullSize = 18;

    /// <summary>The speed of a name that moves, in units for each second.</summary>
    private const float Speed = Line / FadeSeconds;

    internal static readonly Comparison<JxShowNameController> ByWeight = (one, other) =>
        one.Weight.CompareTo(other.Weight);

    public PlateKind Kind = PlateKind.Person;

    [Bound]
    private Panel m_namePanel = null!;

    /// <summary>Set by the <see cref="PlateYard"/>.</summary>
    internal bool HasRoom = true;

    /// <summary>Where the name stands, counted from its usual place.</summary>
    internal Vector2 Place;

    private Vector2 _origin,
        _usualPlace,
        _size;
    private float _scale;
    private float Weight { get; set; }

    /// <summary>
    /// A name may stand over the head, a line higher or, if it is a person's, beside the head while that is in view. Titles
    /// leave it only the first.
    /// </summary>
    internal int PlaceCount =>
        m_TitleSprite.Object.IsActive || m_headSprite.Object.IsActive ? 1
        : Kind == PlateKind.Person && _origin.X > 0 && _origin.X < Screen.Width ? 4
        : 2;

    /// <summary>
    /// The flag of a task or an alert may stand over the name or on either side of it. If the name is beside the head, the
    /// flag stands over the head or between the two, so that it is plain whose it is.
    /// </summary>
    internal int FlagPlaceCount => Place.X == 0 ? 3 : 2;

    /// <summary>The face below the name, in pixels.</summary>
    internal Rect Face => Rect.FromCenter(_origin + new Vector2(0, FaceHeight) * _scale, FaceSize * _scale);

    private float FlagSize => Place.X == 0 ? 1 : FlagSizeOverHead;

    private float FlagRoom => m_intercationFlagBtn.Width * FlagSizeOverHead + Gap;

    internal bool HasFlag => m_intercationFlagBtn.Object.IsActive;

    private bool OffersSomething => IntercationBtn2.Object.IsActive || m_intercationFlagBtn.Object.IsActive;

    /// <returns>False for a name that is empty or out of view.</returns>
    internal bool Measure(Camera view)
    {
        if (m_NameLabel.Text.Length == 0)
            return false;
        var origin = view.WorldToScreen(Object.Position);
        if (origin.Z <= 0)
            return false;
        float scale =
            Vector2.Distance(origin.XY, view.WorldToScreen(Object.Position + view.Object.Up).XY) * Object.WorldScale.X;
        var name = m_NameLabel.PrintedRect;
        (_origin, _scale) = (origin.XY, scale);
        float size = m_namePanel.Object.LocalScale.X;
        var area = Rect.FromCenter(
            (name.Center + m_NameLabel.Object.LocalPosition.XY) * size,
            (name.Size + 2 * Around) * size
        );
        if (m_TitleSprite.Object.IsActive)
            area = area.Union(
                Rect.FromCenter(m_TitleSprite.Object.LocalPosition.XY, new(m_TitleSprite.Width, m_TitleSprite.Height))
            );
        (_usualPlace, _size) = (area.Center, area.Size);
        // Whoever can be spoken to comes right after the hero. Of one kind the nearest is first, and a name that shows stays a little longer.
        float rank = OffersSomething ? Math.Min((int)Kind, AfterHero) : (int)Kind;
        Weight = rank * FarthestView + origin.Z - (HasRoom ? 1 : 0);
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        return screen.Overlaps(AreaAt(Vector2.Zero)) || screen.Overlaps(AreaAt(Place));
    }

    /// <param name="leavesFlagRoom">Whether a name beside the head leaves room for the flag between them.</param>
    internal Vector2 PlaceAt(int index, bool leavesFlagRoom) =>
        index switch
        {
            0 => Vector2.Zero,
            1 => new(0, Line),
            _ => new((index == 2 ? 1 : -1) * ((_size.X + HeadWidth) / 2 + (leavesFlagRoom ? FlagRoom : 0)), HeadHeight),
        };

    /// <summary>What the name covers in a place, in pixels.</summary>
    internal Rect AreaAt(Vector2 place) => Rect.FromCenter(_origin + (_usualPlace + place) * _scale, _size * _scale);

    internal Vector2 FlagPlaceAt(int index) =>
        index == 0 ? new(0, Place.X == 0 ? FlagHeight + Place.Y : FlagOverHead)
        : Place.X == 0
            ? _usualPlace
                + Place
                + new Vector2((index == 1 ? -1 : 1) * ((_size.X + m_intercationFlagBtn.Width) / 2 + Gap), 0)
        : _usualPlace + new Vector2(Math.Sign(Place.X) * (HeadWidth + FlagRoom - Gap) / 2, Place.Y);

    internal Rect FlagAreaAt(Vector2 place) =>
        Rect.FromCenter(_origin + place * _scale, m_intercationFlagBtn.Size * FlagSize * _scale);

    /// <param name="place">None hides it: half a flag between the screen's buttons looks like one more of them.</param>
    internal void ShowFlag(Vector2? place)
    {
        m_intercationFlagBtn.Alpha = place == null ? 0 : 1;
        if (place is { } shown)
            (m_intercationFlagBtn.Object.Position, m_intercationFlagBtn.Object.LocalScale) = (
                Object.TransformPoint(new(shown, 0)),
                new(FlagSize)
            );
    }

    protected override void OnEnable() => PlateYard.Enter(this);

    protected override void OnDisable() => PlateYard.Leave(this);

    /// <summary>A talk says who speaks, and there the player's own name would lie across the other's face.</summary>
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (CameraMgr.Existing is { } view)
            m_namePanel.Object.LocalScale = new(
                Math.Min(1, Vector3.Dot(Object.Position - view.Object.Position, view.Object.Forward) / NearestFullSize)
            );
        Vector3 goal = new(Place, 0);
        var place = m_namePanel.Object.LocalPosition;
        // On its way to the side it would cross the face, so it fades and appears there.
        bool changesSide = goal.X != place.X;
        float step = Clock.Delta / FadeSeconds,
            alpha = HasRoom && !changesSide && JxTopDialog.IsInIdle() ? 1 : 0;
        m_TitleSprite.Alpha = Maths.MoveTowards(m_TitleSprite.Alpha, alpha, step);
        if (alpha == m_namePanel.Alpha && goal == place)
            return;
        m_namePanel.Alpha = Maths.MoveTowards(m_namePanel.Alpha, alpha, step);
        if (m_namePanel.Alpha == 0)
            m_namePanel.Object.LocalPosition = goal;
        else if (!changesSide)
            m_namePanel.Object.LocalPosition = Vector3.MoveTowards(place, goal, Clock.Delta * Speed);
        PlaceButtons();
    }
}
