/*
 * Lists the team's creatures as rows so that the player can pick who receives an item. Create
 * loads the prefab and calls Show, which stores the item id and draws the rows through ShowTeam.
 * The question above them depends on whether the panel for choosing a move is active.
 */
namespace Fernreach.Client.Items.Backpack;

/// <summary>Asks which creature of the adventure team an item is for and, if it refills a single move, which move.</summary>
public class JxUIBackUseItemWindow : Component
{
    private static JxUIBackUseItemWindow? m_self;

    [Bound]
    public SceneObject m_RbListPanel = null!;

    [Bound]
    public Grid m_cardNode = null!;

    [Bound]
    public JxBackCardUseItem m_cardItem = null!;

    [Bound]
    public JxUseItemShowPetSkillPanel m_showPetSkillPanel = null!;

    [Bound]
    private Label _question = null!;

    private readonly List<JxBackCardUseItem> _rows = [];
    private int m_currExpendItemId;

    public static JxUIBackUseItemWindow? GetInstance() => m_self;

    public static void Create(int itemId) =>
        ResourceMgr.CreateUiPrefab<JxUIBackUseItemWindow>("BackPackUseItemWindow_UIRoot").Show(itemId);

    public JxLocalItemInfo? GetCurrLocalInfo() => JxItemDataMgr.SharedInstance.GetLocalItemInfo(m_currExpendItemId);

    public void CloseListen() => Object.Destroy();

    public void Show(int itemId)
    {
        // Set before drawing, because ShowTeam hands this id to each row.
        m_currExpendItemId = itemId;
        this.DrawFromStores(ShowTeam);
        this.Follow(
            () => m_showPetSkillPanel.Object.IsActive,
            choosesMove => _question.Key = choosesMove ? "BATTLE_ITEM_WHICH_MOVE" : "USE_ON_WHOM"
        );
    }

    protected override void OnCreate() => m_self = this;

    protected override void OnDestroy()
    {
        // A newer window may already have registered itself, so only the current one clears the
        // reference.
        if (m_self == this)
            m_self = null;
    }

    private void ShowTeam()
    {
        // The old rows go first, which lets ShowTeam run again without doubling the list.
        _rows.ForEach(row => row.Object.Destroy());
        _rows.Clear();
        foreach (var (_, serId) in JxTeamsData.SharedInstance.GetPveTeamInfo().m_heroList.OrderBy(place => place.Key))
        {
            // Places with no creature, or whose creature isn't in the character store, get no row.
            if (serId <= 0 || JxCharacterDataMgr.SharedInstance.GetPbCharacter(serId) is not { } card)
                continue;
            var row = m_cardItem.ShowCopy(m_cardNode.Object);
            row.Show(card, m_currExpendItemId);
            _rows.Add(row);
        }
        m_cardNode.Arrange();
    }
}
