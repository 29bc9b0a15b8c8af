namespace Fernreach.Client.World.City;

/// <summary>Keeps one red dot of the main screen per kind.</summary>
public partial class JxSetRedPoint
{
    private static JxSetRedPoint? m_self;

    public static JxSetRedPoint GetInstance() => m_self ??= new();

    public void SetCityRedPoint(RenPointStyle style, SceneObject? parent, Vector3 position) => Pending.Feature();

    public void CloseCityRedPoint(RenPointStyle style) => Pending.Feature();
}
