namespace Fernreach.Widgets.Text;

/// <summary>Reveals the text of its object's label letter by letter. The label holds the whole text throughout.</summary>
public sealed class Typewriter : Component
{
    private float _typed;

    public float CharactersPerSecond { get; set; } = 45;

    /// <summary>Called when the whole text shows, also through <see cref="Finish"/>.</summary>
    public Action? Finished { get; set; }
    public bool IsTyping { get; private set; }

    private Label Label => Require<Label>();

    /// <summary>Hides the label's text and starts revealing it.</summary>
    public void Restart()
    {
        (_typed, IsTyping, Label.VisibleCharacters) = (0, true, 0);
        Enabled = true;
    }

    /// <summary>Shows the rest at once.</summary>
    public void Finish()
    {
        if (!IsTyping)
            return;
        ShowAll();
        Finished?.Invoke();
    }

    protected override void OnEnable() => Restart();

    protected override void OnUpdate()
    {
        if (!IsTyping)
            return;
        _typed += Clock.UnscaledDelta * CharactersPerSecond;
        Label.VisibleCharacters = (int)_typed;
        if (_typed >= Label.Layout.Runes.Count && Label.Text.Length > 0)
            Finish();
    }

    protected override void OnDisable() => ShowAll();

    private void ShowAll()
    {
        IsTyping = false;
        Get<Label>()?.VisibleCharacters = int.MaxValue;
    }
}
