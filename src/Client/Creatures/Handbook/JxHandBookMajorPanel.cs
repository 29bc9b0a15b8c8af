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
        var table = CollectionViews.Table;
        m_grid.Object.DestroyChildren();
        foreach (
            int id in table.v_LocalAllHandBookInfo.m_localHandBookPetList.Select(row => row.m_handbookID).Distinct()
        )
        {
            var row = m_grid.AddRow(m_handbookAreaItem, $"Area{id}");
            float share = JxHandBookCollectPanel.ShareOwned(table.GetHandBookPetListId(id));
            row.Child<Label>("Name").Text = table.GetAllHandBookInfo(id)?.m_illustrationName ?? "";
            row.Child<Label>("LV").Text = $"Lv.{table.GetHandBookUpgrade(id, 1)?.m_handbookLv}";
            row.Child<Slider>("ProgressBar").Value = share;
            row.Child<Label>("Count").Text = JxHandBookCollectPanel.Percent(share);
            row.OnClick(() => GetInParents<JxHandBookCollectPanel>()!.OpenMinorPanel(id));
        }
        m_grid.Arrange();
    }

    protected override void OnStart() => SetModul();

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnAreaInfoResp);

    private void OnAreaInfoResp(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_ACTIVITY_SWITCH_7140)
            return;
        msg.Accept();
        SetModul();
    }
}
