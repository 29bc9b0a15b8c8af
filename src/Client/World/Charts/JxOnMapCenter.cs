namespace Fernreach.Client.World.Charts;

/// <summary>Keeps its marker in view by scrolling the map. On a picture named "AreaBg" a tap sends the player there.</summary>
public sealed class JxOnMapCenter : Component
{
    private const float SettleSeconds = 0.2f;

    /// <summary>A round view has no corners to show the marker in, so it scrolls past the edges of the picture.</summary>
    private const float OverrunPerRadius = 0.5f;

    /// <summary>Centres the marker in every frame.</summary>
    public bool IsFollow;

    private Panel? panel;
    private Widget widget = null!;

    public void ResetPos() => CallLater(ResetPosToMapCenter, SettleSeconds);

    public void ResetPosToMapCenter()
    {
        if (panel == null)
            return;
        bool isRound = panel.CornerRadius > panel.Size.Y / 3;
        MapProjection.Centre(panel, widget, Object, isRound ? panel.CornerRadius * OverrunPerRadius : 0);
    }

    protected override void OnCreate()
    {
        (panel, widget) = (GetInParents<Panel>(), Object.Parent!.Require<Widget>());
        if (widget.Object.Name == "AreaBg")
            widget.OnClick(OnClickMap);
    }

    protected override void OnEnable() => this.WhileEnabled.Add(JxMacro.E_UPDATE_MINIMAP_POS, ResetPos);

    protected override void OnStart() => ResetPos();

    protected override void OnUpdate()
    {
        if (IsFollow)
            ResetPosToMapCenter();
    }

    private void OnClickMap()
    {
        if (
            WindowRoot.Of(Object) is not { } root
            || JxMainPlayerController.SharedInstance is not { } player
            || !JxMainPlayerController.MayGo()
        )
            return;
        var point = widget.Object.InverseTransformPoint(root.ToWorld(Pointer.Position));
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_MAP);
        player.F_SetFollowTargetNull();
        player.MoveToTarget(MapProjection.ToWorld(point, widget));
    }
}
