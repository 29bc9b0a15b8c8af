/*
 * Shows a cell by giving the sprite a one-entry atlas whose pixel rectangle is shifted from the
 * first cell. OnEnable remembers the sprite's own atlas and schedules SetChange; OnDisable cancels
 * the calls and puts that atlas back. Without sprite data, SetChange changes nothing.
 */
namespace Fernreach.Client.Util.Visuals;

/// <summary>Animates a sprite by stepping through a grid of equal cells in its atlas, of which the sprite is the first.</summary>
public class OrderByAtlas : Component
{
    private const float FirstStepDelay = 0.1f;

    public int SpriteLine = 2;

    /// <summary>Cells per line.</summary>
    public int SpriteRow = 4;
    public float rate = 0.1f;

    private Atlas? _atlas;
    private AtlasSprite? m_spriteData;
    private int _cell;

    public void SetChange()
    {
        if (m_spriteData is not { Pixels: var first })
            return;
        _cell = (_cell + 1) % (SpriteLine * SpriteRow);
        // Offsets count from the stored first cell, so they do not add up. With 4 cells per line,
        // cell 5 lies one width and one height away.
        var shown = first with
        {
            X = first.X + _cell % SpriteRow * first.Width,
            Y = first.Y + _cell / SpriteRow * first.Height,
        };
        Require<Sprite>().Atlas = new Atlas(m_spriteData.Name, [m_spriteData with { Pixels = shown }]);
    }

    protected override void OnEnable()
    {
        var sprite = Require<Sprite>();
        _atlas = sprite.Atlas;
        m_spriteData = _atlas?.Find(sprite.SpriteName)
            ?? Sprite.FindAtlas?.Invoke(sprite.SpriteName)?.Find(sprite.SpriteName);
        CallRepeating(SetChange, FirstStepDelay, rate);
    }

    protected override void OnDisable()
    {
        CancelCall(SetChange);
        Get<Sprite>()?.Atlas = _atlas;
    }
}
