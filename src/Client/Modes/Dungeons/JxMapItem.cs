namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The dungeon whose waiting parties are listed. A tap asks for them anew.</summary>
public sealed class JxMapItem : Component
{
    [Bound]
    private Sprite _emblem = null!;

    [Bound]
    private Label _name = null!;

    private int _areaId;

    public void Init(JxLocalRBAreaInfo area) =>
        (_areaId, _emblem.SpriteName, _name.Text) = (area.m_id, area.m_areaIcon, area.m_areaName);

    public void AskForParties() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_TEAM_APPLY_LIST_251014,
            new TeamWaitingListCS { checkpointId = _areaId }
        );
}
