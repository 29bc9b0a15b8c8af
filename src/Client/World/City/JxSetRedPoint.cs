namespace Fernreach.Client.World.City;

/// <summary>The kinds of red dot of the main screen.</summary>
public enum RenPointStyle
{
    E_REDPOINT_MAILBOX = 1,
    E_REDPOINT_ARENACHART,
    E_REDPOINT_RWGN,
    E_REDPOINT_ACTIVITYING,
    E_REDPOINT_ACTIVITYING_1,
    E_REDPOINT_ACTIVITYING_2,
    E_REDPOINT_LIGHTTEAMPOPENBTN,
    E_REDPOINT_LIGHTTEAMPGLOD,
    E_REDPOINT_LIGHTTEAMPDIAMOND,
    E_REDPOINT_LIGHTTEAMPCITY,
    E_REDPOINT_ARENACITY,
    E_REDPOINT_GUILD,
    E_REDPOINT_GUILDBTN,
    E_REDPOINT_EVERYGIFT,
    E_REDPOINT_VIPGIFT,
    E_REDPOINT_CITYPLAYER,
    E_REDPOINT_POTENTIA,
    E_REDPOINT_EQUIPMENT,
    E_REDPOINT_HATCH,
    E_REDPOINT_STUDY,
    E_REDPOINT_WEAR,
    E_REDPOINT_MONTHGIFT,
    E_MAX,
}

/// <summary>Makes red dots, and keeps at most one of each kind.</summary>
public sealed class JxSetRedPoint
{
    /// <summary>The name by which a kept dot is found under its button.</summary>
    public const string DotName = "JxRedTip(Clone)";

    private static JxSetRedPoint? m_self;

    /// <summary>The dot of each kind. It may have been destroyed with its screen.</summary>
    public readonly Dictionary<int, SceneObject> RedPoint = [];

    public static JxSetRedPoint GetInstance() => m_self ??= new();

    public void SetCityRedPoint(RenPointStyle kind, SceneObject? parent, float x, float y, float z)
    {
        if (parent == null)
            return;
        CloseCityRedPoint(kind);
        RedPoint[(int)kind] = GetRedPoint(parent, x, y, z);
    }

    public void CloseCityRedPoint(RenPointStyle kind)
    {
        if (!RedPoint.Remove((int)kind, out var dot) || dot == null)
            return;
        // Hidden at once: the fold button looks for dots before the frame ends.
        dot.SetActive(false);
        dot.Destroy();
    }

    /// <summary>Moves the dot of a kind to another place. One that went with its screen is made anew.</summary>
    public void Attach(RenPointStyle kind, SceneObject anchor)
    {
        if (!RedPoint.TryGetValue((int)kind, out var dot))
            return;
        if (dot == null)
            RedPoint[(int)kind] = GetRedPoint(anchor, 0, 0, 0);
        else
            (dot.AttachTo(anchor).LocalPosition, dot.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    /// <summary>A dot that the caller keeps.</summary>
    public SceneObject GetRedPoint(SceneObject? parent, float x, float y, float z) =>
        Place("JxRedTip", parent, new(x, y, z));

    /// <summary>A dot named "RedPoint" that the caller keeps.</summary>
    public SceneObject InitOperationRedPoint(SceneObject target, float x, float y, float z)
    {
        var dot = Place("OperationRedPoint", target, new(x, y, z));
        dot.Name = "RedPoint";
        return dot;
    }

    private static SceneObject Place(string template, SceneObject? parent, Vector3 position)
    {
        var dot = ResourceMgr.CreateUiPrefab(template)!.AttachTo(parent);
        dot.LocalPosition = position;
        return dot;
    }
}
