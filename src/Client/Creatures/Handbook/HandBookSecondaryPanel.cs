/*
 * Shows one collection with its species, its present and next bonuses and the cost of the next
 * level. Create opens the window and calls SetPanelInfo, which redraws everything and is called
 * again with fresh details after a level-up. The request to raise the level starts here, but
 * HandBookCollectionMainMgr hears the reply and finds this panel through GetHandBookInstance.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>One collection: its species, its bonuses and the price of its next level.</summary>
public sealed class HandBookSecondaryPanel : JxUIWindow
{
    private static HandBookSecondaryPanel? m_Instance;

    [Bound]
    private Label m_HandBookName = null!,
        m_LevelLabel = null!,
        m_GatherTex = null!,
        m_GatherNumLabel = null!,
        m_LevelUpCondition = null!;

    [Bound]
    private List<Label> m_CurDesc = [],
        m_NextDesc = [];

    [Bound]
    private SceneObject m_NextLevelObj = null!,
        m_MaxLevelObj = null!,
        M_HandBookItemClone = null!;

    [Bound]
    private Grid m_PetTrans = null!,
        m_LevelUpMaterialsGrid = null!;

    [Bound]
    private Slider m_ProgressBar = null!;

    [Bound]
    private SpeciesSources m_sources = null!;

    private int m_HandBookId;
    private List<int> CardListId = [];
    private OpenPetCollectSC m_OpenPetInfo = new();

    /// <summary>The adventure team's power when a level was last asked for.</summary>
    private int m_OldFight;

    public static HandBookSecondaryPanel? GetHandBookInstance() => m_Instance.OrNull();

    public static void Create(int id, OpenPetCollectSC info) =>
        JxUIWindowMgr
            .CreateWindow(JxWindowID.E_WinDOW_JxHandBookSecondary)
            ?.Require<HandBookSecondaryPanel>()
            .SetPanelInfo(id, info);

    public int GetOldFighting() => m_OldFight;

    public void SetPanelInfo(int id, OpenPetCollectSC info)
    {
        (m_HandBookId, m_OpenPetInfo) = (id, info);
        // Loaded before the drawing below, which uses it for the total and for the cells.
        CardListId = CollectionViews.Table.GetHandBookPetListId(id);
        UpdateRightInfo();
        // The cast keeps the fraction; whole-number division would give 0 until the collection is
        // full. With 3 of 8 species the slider stands at 0.375, while the text beside it drops the
        // fraction and reads 37%.
        m_ProgressBar.Value = (float)info.pets.Count / CardListId.Count;
        (m_GatherTex.Text, m_GatherNumLabel.Text) = (
            $"{100 * info.pets.Count / CardListId.Count}%",
            $"{info.pets.Count}/{CardListId.Count}"
        );
        m_HandBookName.Text = CollectionViews.Table.GetAllHandBookInfo(id)?.m_illustrationName ?? "";
        CreateCirculation();
    }

    protected override void OnCreate()
    {
        m_Instance = this;
        this.WhileAlive.AddReplies(NetworkProc);
    }

    private void CreateCirculation()
    {
        m_PetTrans.Object.DestroyChildren();
        CardListId.ForEach(CardItemUpdate);
        m_PetTrans.Arrange();
    }

    private void CardItemUpdate(int speciesId)
    {
        var cell = m_PetTrans.AddRow(M_HandBookItemClone, $"{speciesId}");
        // Whether a species counts as collected comes from the server's list, not from the cards
        // the player holds now.
        cell.Require<JxHandBookPetItem>().Init(speciesId, m_OpenPetInfo.pets.Contains(speciesId));
        cell.OnClick(() => OnClickGetFrom(speciesId));
    }

    private void OnClickGetFrom(int speciesId) =>
        m_sources.Show(JxCharacterDataMgr.SharedInstance.GetLocalCharacter(speciesId));

    private void UpdateRightInfo()
    {
        var (table, level) = (CollectionViews.Table, m_OpenPetInfo.level);
        m_LevelLabel.Text = $"Lv.{level}";
        CollectionViews.ShowBonuses(m_CurDesc, m_HandBookId, level);
        // The highest level is the one with no row after it in the table.
        bool hasNext = table.GetHandBookUpgrade(m_HandBookId, level + 1) != null;
        (m_NextLevelObj.IsActive, m_MaxLevelObj.IsActive) = (hasNext, !hasNext);
        // At the highest level the condition, the next bonuses and the costs are left untouched,
        // as only the group for the highest level is shown.
        if (!hasNext || table.GetHandBookUpgrade(m_HandBookId, level) is not { } row)
            return;
        CollectionViews.ShowBonuses(m_NextDesc, m_HandBookId, level + 1);
        // Condition and costs come from the row of the present level, which holds the terms for
        // leaving it. At level 2, row 2 gives the price and row 3 only the bonuses to come.
        m_LevelUpCondition.Text = CollectionViews.Condition(row);
        GrowthViews.ShowCosts(
            m_LevelUpMaterialsGrid,
            table.GetHandBookUpLevelItem(row.m_needItemID)?.m_needItemList.Select(cost => (cost.m_id, cost.m_amount))
                ?? []
        );
    }

    private void OnClickLevelUpBtn()
    {
        // Read before the request, because the new level may change the team's power. The gain is
        // worked out from this value once the popup has closed.
        m_OldFight = JxTeamsData.TeamPower;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_HandBook_LevelUp_260005, new PetCollectUpCS { id = m_HandBookId });
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Only the side with the costs is drawn again, after a short wait; the species and the
        // progress stay as they are.
        if (msg.msgType == ProtocolId.E_FORGING_EQUIPMENT_1141 && msg.Accept())
            CallLater(UpdateRightInfo, 0.04f);
    }
}
