/*
 * Steps through the atlas by adding up frame time until one sprite's share has passed; a single
 * run ends by clearing the sprite name.
 */
namespace Fernreach.Client.Ui.Windows;

/// <summary>Plays all the sprites of its widget's atlas, once or in a loop.</summary>
public class JxUIFlash : Component
{
    public bool m_Loop;

    /// <summary>Sprites a second.</summary>
    public int m_Times = 10;

    private bool m_bLooping = true;
    private float m_GoTime;
    private float m_MaxTime;
    private int m_NowSprint;

    /// <summary>
    /// Rounded to hundredths, so 30 sprites a second wait 0.03 s. m_Times must not be zero, and
    /// later changes to it have no effect.
    /// </summary>
    protected override void OnStart() => m_MaxTime = (float)Math.Round(1m / m_Times, 2);

    protected override void OnUpdate()
    {
        if (!(m_Loop || m_bLooping) || (m_GoTime += Clock.Delta) < m_MaxTime)
            return;
        m_GoTime = 0;
        var sprite = Require<Sprite>();
        if (sprite.Atlas?.Sprites is not { Count: > 0 } frames)
            return;
        sprite.SpriteName = frames[m_NowSprint].Name;
        m_NowSprint = (m_NowSprint + 1) % frames.Count;
        if (m_NowSprint == 0 && !m_Loop)
            (m_bLooping, sprite.SpriteName) = (false, "");
    }
}
