namespace Fernreach.Client.Util.Sounds;

/// <summary>A sound tied to an action.</summary>
[Unused]
public class JxSoundInfo
{
    public int m_id;
    public string? m_path;
    public float m_delay;
    public bool m_isPreAction;
}
