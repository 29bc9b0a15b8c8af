namespace Fernreach.Client.World.Actors;

/// <summary>A stop on the small graph of places among which an NPC strolls.</summary>
public sealed class CruisePoint(Vector3 cruisePoint)
{
    public Vector3 m_CruisePoint = cruisePoint;

    /// <summary>The stops that can be walked to from this one.</summary>
    public List<CruisePoint> CruisePointList { get; } = [];

    public void AddPoint(CruisePoint? point)
    {
        if (point != null)
            CruisePointList.Add(point);
    }

    public void SaveCruisePoint(params CruisePoint?[] points) => Array.ForEach(points, AddPoint);
}
