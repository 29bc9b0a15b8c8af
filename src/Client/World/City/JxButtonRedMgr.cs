namespace Fernreach.Client.World.City;

/// <summary>The dot of the creature button: there is news of a team member, or an egg is ready.</summary>
public sealed class JxButtonRedMgr : Component
{
    [Bound]
    public SceneObject m_redPoint = null!;

    public void UpdateRedPoint()
    {
        m_redPoint.IsActive = DotTable.IsLit(Dot.Creatures);
        JxCityMainUICtrl.GetInstance()?.SetFoldBtnRedPoint();
    }

    protected override void OnEnable() => this.DrawFromStores(UpdateRedPoint);
}
