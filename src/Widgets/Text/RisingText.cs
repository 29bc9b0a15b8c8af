/*
 * Pops up short labels as children of the component's object and moves them by unscaled time. Add
 * appends an entry, so the list runs from oldest to newest; OnUpdate derives position, scale and
 * alpha afresh from each entry's age, and destroys a label once its stay plus RiseSeconds have
 * passed. Disabling drops all entries at once.
 */
namespace Fernreach.Widgets.Text;

/// <summary>Short texts that pop up at its object, rise and fade. A newer one pushes the older ones up.</summary>
public class RisingText : Component
{
    private const float PopSeconds = 0.2f;
    private const float RiseSeconds = 0.9f;
    private const float FadeShare = 0.4f;

    [NotCopied]
    private readonly List<(Label Label, float Start, float Stay)> _entries = [];

    public float FontSize { get; set; } = 26;
    public TextStyle? Style { get; set; } = new(Color.White, Color.White, Color.FromRgb(0x24303F));

    /// <summary>How far a text rises.</summary>
    public float Rise { get; set; } = 60;

    /// <param name="stay">Real seconds for which it waits before it rises.</param>
    public Label Add(string text, Color color, float stay = 0)
    {
        var label = new SceneObject("Text", Object) { Layer = Object.Layer }.Add<Label>();
        (label.Text, label.Color, label.FontSize, label.Style, label.Overflow) = (
            text,
            color,
            FontSize,
            Style,
            TextOverflow.Grow
        );
        // Hidden until OnUpdate first scales it, so it doesn't flash at full size.
        label.Object.LocalScale = Vector3.Zero;
        _entries.Add((label, Clock.UnscaledTime, stay));
        return label;
    }

    protected override void OnUpdate()
    {
        var floor = 0f;
        // Newest first, so that floor carries the top of each text to the next older one; going
        // backwards also keeps RemoveAt from skipping an entry.
        for (var i = _entries.Count - 1; i >= 0; i--)
        {
            var (label, start, stay) = _entries[i];
            var age = Clock.UnscaledTime - start;
            var risen = Math.Max(age - stay, 0) / RiseSeconds;
            if (risen >= 1)
            {
                label.Object.Destroy();
                _entries.RemoveAt(i);
                continue;
            }
            var y = Math.Max(Rise * Ease.Out.Apply(risen), floor);
            label.Object.LocalPosition = new Vector3(0, y, 0);
            label.Object.LocalScale = new Vector3(Ease.OutBack.Apply(age / PopSeconds));
            // Stays at 1 or more until risen passes 0.6, then falls: 0.8 gives 0.5.
            label.Alpha = (1 - risen) / FadeShare;
            // Growing with the pop, the height pushes older texts up gradually instead of in a
            // jump.
            floor = y + label.Height * Ease.Out.Apply(age / PopSeconds);
        }
    }

    protected override void OnDisable()
    {
        foreach (var entry in _entries)
            entry.Label.Object.Destroy();
        _entries.Clear();
    }
}
