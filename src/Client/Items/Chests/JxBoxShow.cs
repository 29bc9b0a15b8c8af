/*
 * Displays a chest's contents to look at only. Create makes the prefab and passes the chest id to
 * SetUiData, which looks the chest up, switches on one of two tips and gives ChestContents a
 * callback that draws the content at a given index. The latest window to be created is kept in a
 * static field, through which GetInstance hands it out.
 */
namespace Fernreach.Client.Items.Chests;

/// <summary>A look into a chest.</summary>
public class JxBoxShow : Component
{
    private static JxBoxShow? m_self;

    [Bound]
    public SceneObject m_drawTip = null!;

    [Bound]
    public SceneObject m_choiceTip = null!;

    private Chest2? m_currChest;

    public static JxBoxShow? GetInstance() => m_self;

    public static void Create(int chestId) =>
        ResourceMgr.CreateUiPrefab("JxBoxShow")?.Require<JxBoxShow>().SetUiData(chestId);

    public int GetChestVShow() => m_currChest?.chestPetVShow ?? 0;

    public void SetUiData(int chestId)
    {
        if ((m_currChest = JxItemDataMgr.SharedInstance.GetDynamicChestInfo(chestId)) is not { } chest)
            return;
        (((ChestType)chest.chestType).IsChoice ? m_choiceTip : m_drawTip).SetActive(true);
        JxEndlessScrollView.Info shape = new()
        {
            m_subItemWidth = 120,
            m_uiPanelDepth = 20001,
            m_clipRegion = new(0, 0, 600, 286),
        };
        ChestContents.Create(chest, shape, Object, Vector3.Zero, (row, index) => DrawCell(row, chest.dropItem[index]));
    }

    public void Close() => Object.Destroy();

    protected override void OnCreate() => m_self = this;

    protected override void OnDestroy()
    {
        // A newer window may have put itself in the field before this one goes. Clearing it
        // without the test would make GetInstance lose that newer window.
        if (m_self == this)
            m_self = null;
    }

    private static SceneObject DrawCell(SceneObject row, ItemMsg content)
    {
        var icon = JxRegnRun.Create(row, content);
        icon.Require<HitBox>().Size = new(120, 130);
        ChestContents.ShowName(icon, icon.Object.Child<Label>("Name1"));
        return icon.Object;
    }
}
