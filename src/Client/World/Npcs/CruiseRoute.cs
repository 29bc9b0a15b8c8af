namespace Fernreach.Client.World.Npcs;

/// <summary>How an NPC passes the time: standing, strolling round its place, or pacing away from it and back.</summary>
public enum CruiseMode
{
    Normal,
    Field,
    Up,
    Down,
    Left,
    Right,
}

/// <summary>The stops among which an NPC strolls, and where it is among them.</summary>
public sealed class CruiseRoute
{
    /// <summary>How long an NPC is left to its fidget.</summary>
    public const float SpeactSeconds = 2.333f;

    private const float m_CruiseDistance = 1.5f;

    /// <summary>The ring around home, clockwise from north.</summary>
    private static readonly Vector2[] Ring =
    [
        new(0, 1),
        new(1, 1),
        new(1, 0),
        new(1, -1),
        new(0, -1),
        new(-1, -1),
        new(-1, 0),
        new(-1, 1),
    ];

    public CruiseRoute(CruiseMode mode, Vector3 home)
    {
        m_CurrentCruisePoint = new(home);
        if (mode == CruiseMode.Field)
            CreateFieldCruise();
        else if (mode is >= CruiseMode.Up and <= CruiseMode.Right)
            CreateBetweenTwoPoint(
                mode switch
                {
                    CruiseMode.Up => Vector3.Forward,
                    CruiseMode.Down => Vector3.Back,
                    CruiseMode.Left => Vector3.Left,
                    _ => Vector3.Right,
                }
            );
    }

    public CruisePoint m_CurrentCruisePoint { get; private set; }

    /// <summary>The stop that the NPC is on its way to.</summary>
    public CruisePoint? m_TargetCruisePoint { get; set; }

    public bool Strolls => m_CurrentCruisePoint.CruisePointList.Count > 0;

    public void Arrive() =>
        (m_CurrentCruisePoint, m_TargetCruisePoint) = (m_TargetCruisePoint ?? m_CurrentCruisePoint, null);

    /// <summary>Rests, fidgets and looks about until a next stop has been drawn; staying is as likely as each way on.</summary>
    /// <param name="play">Plays a clip, looping or once.</param>
    public IEnumerator Linger(SceneObject body, Action<string, bool> play)
    {
        play(JxAvatarMgr.Idle, true);
        while (m_TargetCruisePoint == null)
        {
            yield return Wait.Seconds(Rng.Range(3, 7));
            m_TargetCruisePoint = m_CurrentCruisePoint.CruisePointList.ElementAtOrDefault(
                Rng.Range(0, m_CurrentCruisePoint.CruisePointList.Count + 1)
            );
            if (m_TargetCruisePoint != null)
                break;
            if (Rng.Range(0, 2) == 0)
                body.LocalEulerAngles = Vector3.Up * (body.LocalEulerAngles.Y + Rng.Range(0, 180));
            else
            {
                play(JxAvatarMgr.Speact, false);
                yield return Wait.Seconds(SpeactSeconds);
                play(JxAvatarMgr.Idle, true);
            }
        }
    }

    /// <summary>No way leads back to the centre.</summary>
    private void CreateFieldCruise()
    {
        var ring = Array.ConvertAll(Ring, step => StopAt(step.OnGround(0)));
        foreach (var (index, stop) in ring.Index())
            stop.SaveCruisePoint(ring[(index + 1) % ring.Length], ring[(index + ring.Length - 1) % ring.Length]);
        m_CurrentCruisePoint.SaveCruisePoint(ring[0], ring[4], ring[2], ring[6]);
    }

    private void CreateBetweenTwoPoint(Vector3 way)
    {
        var (middle, end) = (StopAt(way), StopAt(way * 2));
        m_CurrentCruisePoint.AddPoint(middle);
        middle.SaveCruisePoint(m_CurrentCruisePoint, end);
        end.AddPoint(middle);
    }

    private CruisePoint StopAt(Vector3 steps) => new(m_CurrentCruisePoint.m_CruisePoint + steps * m_CruiseDistance);
}
