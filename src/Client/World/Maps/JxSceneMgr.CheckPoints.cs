namespace Fernreach.Client.World.Maps;

// The check points and portals of the current map.
public sealed partial class JxSceneMgr
{
    private const float ArrivalEffectDelay = 1f;
    private const float ArrivalEffectLead = 0.5f;
    private const float ArrivalEffectSeconds = 2.5f;

    public static SceneObject? FindPortal(string? portalName) =>
        Instance?.m_portalList.Find(portal => portal.Name == portalName);

    [Unused]
    public static bool SeekTransmitPos(int areaId) => SeekTransmitPos(Instance?.GetTransmitName(areaId));

    /// <summary>Walks the player to a portal. Whoever has said no there still stands in it, and is asked again.</summary>
    public static bool SeekTransmitPos(string? portalName)
    {
        if (FindPortal(portalName) is not { } portal)
            return false;
        if (JxMainPlayerController.SharedInstance is { } player && !player.EnterIfInside(portal))
            player.MoveToTarget(portal.Position, false);
        return true;
    }

    public bool CheckContainCheckPoint(int checkPointId) => m_checkPointList.Exists(area => area.m_id == checkPointId);

    /// <summary>Whether a check point is the current one or next to it, the map's check points taken as a ring.</summary>
    [Unused]
    public bool CheckPointIsJoin(int checkPointId)
    {
        var (here, count) = (m_checkPointList.FindIndex(area => area.m_id == areaId), m_checkPointList.Count);
        return checkPointId == areaId
            || here >= 0
                && (
                    m_checkPointList[(here + 1) % count].m_id == checkPointId
                    || m_checkPointList[(here + count - 1) % count].m_id == checkPointId
                );
    }

    /// <summary>Makes another check point of this map the current one, without moving the player.</summary>
    [Unused]
    public void SetCheckInfo(int checkPointId)
    {
        if (checkPointId == 0 || checkPointId == areaId || Store.GetAreaInfo(checkPointId) is not { } area)
            return;
        (areaId, m_AreaInfo) = (checkPointId, area);
        JxCheckPointTips.SharedInstance?.ShowTips(checkPointId);
        Announce(area);
    }

    /// <summary>Moves the player to a check point of this map, behind the curtains.</summary>
    public bool PlayerResetPos(int checkPointId)
    {
        if (Store.GetAreaInfo(checkPointId) is not { } area)
            return false;
        (areaId, m_AreaInfo) = (checkPointId, area);
        JxAppManager.v_Instance.StartRoutine(DelayTansfer(area));
        return true;
    }

    [Unused]
    public bool PlayTransferEff()
    {
        ScreenTransition.Close()?.Destroy(ScreenTransition.ClosingSeconds);
        return true;
    }

    /// <summary>The curtains, then an effect on the player.</summary>
    [Unused]
    public IEnumerator DelayPlayForward(SceneObject template)
    {
        yield return Wait.Seconds(ArrivalEffectDelay);
        PlayTransferEff();
        yield return Wait.Seconds(ArrivalEffectLead);
        if (JxMainPlayerController.SharedInstance is { } player)
            Placement.At(Vector3.Zero).Apply(template.Instantiate(), player.Object).Destroy(ArrivalEffectSeconds);
    }

    [Unused]
    public JxLocalAreaPortal.AreaPortal? GetAreaPortalInfo(string portalName) =>
        AreaInfo?.m_AreaPortalList.Find(portal => portal.m_portalName == portalName);

    /// <summary>The name of the portal that leads to an area; empty for none.</summary>
    public string GetTransmitName(int targetAreaId) =>
        AreaInfo?.m_AreaPortalList.Find(portal => portal.m_areaId == targetAreaId)?.m_portalName ?? "";

    [Unused]
    public bool SeekTransmit(int targetId) => Store.GetAreaInfo(targetId) is { } area && SeekTransmit(area);

    [Unused]
    public bool SeekTransmit(JxLocalRBAreaInfo area)
    {
        Store.targetAreaInfo = area;
        if (Store.IsShowTransmitTips)
            Store.ShowTransmit();
        else
            Store.TransmitToTarget();
        return true;
    }

    private void Announce(JxLocalRBAreaInfo area)
    {
        Log.Info($"Came to {area.m_areaName}, area {area.m_id}.");
        PlayCurrentSceneBgmRes();
        JxMiniMapMgr.Instance?.SetMapAreaName(area.m_areaName);
        JxMiniMapMgr.Instance?.SetMapSprite(area.m_areaIcon);
    }

    private IEnumerator DelayTansfer(JxLocalRBAreaInfo area)
    {
        var closing = ScreenTransition.Close();
        yield return Wait.Seconds(ScreenTransition.ClosingSeconds);
        if (Instance == this && JxMainPlayerController.SharedInstance is { } player)
        {
            player.SetPortalPoint(JxUtils.ParseVector3(area.m_checkPointTransferPos), 0);
            player.m_IsTpWater = area.m_isWaterPos;
            player.ResetPosition();
            Announce(area);
        }
        var opening = ScreenTransition.Open();
        yield return null;
        JxUtils.DestroyGo(closing);
        yield return Wait.Seconds(ScreenTransition.OpeningSeconds);
        JxUtils.DestroyGo(opening);
    }
}
