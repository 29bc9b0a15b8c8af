namespace Fernreach.Client.World.City;

/// <summary>The dot of the creature button: there is news of a team member, or an egg is ready.</summary>
public sealed class JxButtonRedMgr : Component
{
    private static readonly JxMacro[] Triggers =
    [
        JxMacro.CST_UPDATE_SPRITE_BTN_RED,
        JxMacro.CST_CHARACTER_UPDATE_RED_POINT,
        JxMacro.E_HATCH_COMPUTER_RED_POINT,
    ];

    [Bound]
    public SceneObject m_redPoint = null!;

    public void UpdateRedPoint()
    {
        m_redPoint.IsActive = DotTable.IsLit(Dot.Creatures);
        JxCityMainUICtrl.GetInstance()?.SetFoldBtnRedPoint();
    }

    protected override void OnEnable()
    {
        foreach (var trigger in Triggers)
            Messenger.AddListener(trigger, UpdateRedPoint);
    }

    protected override void OnDisable()
    {
        foreach (var trigger in Triggers)
            Messenger.RemoveListener(trigger, UpdateRedPoint);
    }
}
