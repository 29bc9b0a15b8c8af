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
    private const float Line = 38,
        FlagHeight = 82;

    internal static readonly Comparison<JxShowNameController> ByWeight = (one, other) =>
        one.Weight.CompareTo(other.Weight);

    public PlateKind Kind = PlateKind.Person;

    [Bound]
    private Panel m_namePanel = null!;

    /// <summary>Set by the <see cref="PlateYard"/>.</summary>
    internal bool HasRoom = true;
    internal bool IsRaised;

    /// <summary>What the name covers when it is not raised, in pixels.</summary>
    internal Rect Area { get; private set; }
    internal float LineHeight { get; private set; }

    /// <summary>What the flag of a task or an alert covers, or would.</summary>
    internal Rect FlagArea { get; private set; }
    private float Weight { get; set; }

    /// <summary>Titles stand where the name would go. Buttons rise with it.</summary>
    internal bool CanRise => !m_TitleSprite.Object.IsActive && !m_headSprite.Object.IsActive;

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
        Area = Rect.FromCenter(
            origin.XY + (name.Center + m_NameLabel.Object.LocalPosition.XY) * scale,
            (name.Size + 2 * Around) * scale
        );
        LineHeight = Line * scale;
        var flag = m_intercationFlagBtn;
        FlagArea = Rect.FromCenter(origin.XY + new Vector2(0, FlagHeight) * scale, flag.Size * scale);
        // Whoever can be spoken to comes right after the hero. Of one kind the nearest is first, and a name that shows stays a little longer.
        float rank = OffersSomething ? Math.Min((int)Kind, AfterHero) : (int)Kind;
        Weight = rank * FarthestView + origin.Z - (HasRoom ? 1 : 0);
        return new Rect(0, 0, Screen.Width, Screen.Height).Overlaps(Area);
    }

    /// <summary>Half a flag between the screen's buttons looks like one more of them.</summary>
    internal void ShowFlag(bool show) => m_intercationFlagBtn.Alpha = show ? 1 : 0;

    protected override void OnEnable() => PlateYard.Enter(this);

    protected override void OnDisable() => PlateYard.Leave(this);

    /// <summary>A talk says who speaks, and there the player's own name would lie across the other's face.</summary>
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        float alpha = HasRoom && JxTopDialog.IsInIdle() ? 1 : 0;
        float height = IsRaised ? Line : 0;
        var place = m_namePanel.Object.LocalPosition;
        if (alpha == m_namePanel.Alpha && height == place.Y)
            return;
        float step = Clock.Delta / FadeSeconds;
        m_namePanel.Alpha = Maths.MoveTowards(m_namePanel.Alpha, alpha, step);
        m_namePanel.Object.LocalPosition = place with { Y = Maths.MoveTowards(place.Y, height, step * Line) };
        PlaceButtons();
    }
}
