namespace Fernreach.Client.Creatures.Handbook;

/// <summary>A row for each collection, with the share of its species that the player now has.</summary>
public sealed class JxHandBookMajorPanel : Component
{
    [Bound]
    private Grid m_grid = null!;

    [Bound]
    private SceneObject m_handbookAreaItem = null!;

    public void SetModul()
    {
        m_grid.Object.DestroyChildren();
        foreach (int id in JxHandBookCollectDataMgr.Instance.GetHandBookDic().Keys)
            new JxHandBookSingleItem(m_grid.AddRow(m_handbookAreaItem, $"Area{id}"), id).F_SetModul();
        m_grid.Arrange();
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnAreaInfoResp);

    private void OnAreaInfoResp(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_ACTIVITY_SWITCH_7140)
            return;
        msg.Accept();
        SetModul();
    }
}
