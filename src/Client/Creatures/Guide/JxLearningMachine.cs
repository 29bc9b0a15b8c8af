/*
 * Lists the items that teach moves and shows, for the chosen one, its move and the player's cards
 * that can learn it. OnCreate builds the full list from the move table; a search puts a second
 * list beside it, with a chosen id of its own. The flag m_isFindStyle decides, through Listed and
 * ChosenId, which list and which id are in force, so it has to be set before either is read.
 * Choosing a row, searching and going back each end in SetLeftUIData, which redraws the detail
 * side from the stores.
 */
namespace Fernreach.Client.Creatures.Guide;

/// <summary>The older form of the guide, as one page with two tabs. This is the tab that lists the slates.</summary>
public partial class JxLearningMachine : Component
{
    private const int SlateRows = 7,
        SlateWidth = 340,
        SlateHeight = 64;

    /// <summary>The keys of the three classes of move follow this one.</summary>
    private const int ClassTitleKey = 616;

    [Bound]
    public SceneObject m_slateTab = null!;

    [Bound]
    public SceneObject m_listArea = null!;

    [Bound]
    public TextInput m_UIInput = null!;

    [Bound]
    public SceneObject m_findBtn = null!;

    [Bound]
    public SceneObject m_backBtn = null!;

    [Bound]
    public JxUIItemBaseSlot m_icon = null!;

    /// <summary>The name, the count, and then the move's power, class, accuracy, element, PP and description.</summary>
    [Bound]
    public List<Label> m_Label = [];

    [Bound]
    public Grid m_learners = null!;

    [Bound]
    public SceneObject m_noLearners = null!;

    [Bound]
    public SceneObject m_homePage = null!;

    private List<JxLocalItemInfo> m_studyItemInfo = [];
    private List<JxLocalItemInfo> m_findItemInfo = [];
    private CellGrid _list = null!;
    private int m_oldItemId;
    private int m_findItemIds;
    private bool m_isFindStyle;

    /// <summary>The first of the creatures that can learn the chosen move, whose home the page can look up.</summary>
    private int _learnerSpecies;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;
    private List<JxLocalItemInfo> Listed => m_isFindStyle ? m_findItemInfo : m_studyItemInfo;
    private int ChosenId => m_isFindStyle ? m_findItemIds : m_oldItemId;

    protected override void OnCreate()
    {
        _list = new(m_listArea, 1, SlateRows, SlateWidth, SlateHeight, OnClickItem);
        // Moves with no teaching item are left out, and OfType drops an id that has no item row.
        // The sort is stable, so items of equal m_qulity stay in the order of the move table.
        m_studyItemInfo =
        [
            .. JxSkillDataMgr
                .SharedInstance.GetAllActiveSkillInfo()
                .Where(move => move.m_studyMachine > 0)
                .Select(move => Items.GetLocalItemInfo(move.m_studyMachine))
                .OfType<JxLocalItemInfo>()
                .OrderBy(item => item.m_qulity),
        ];
        NameCategories();
        this.DrawFromStores(ShowChosen);
    }

    protected override void OnStart()
    {
        if (JxUIDataMgr.Instance.m_LearningStyle == 1)
            OnClickGlSanBtn(1);
    }

    private void ShowChosen()
    {
        // Both ids are 0 until a list has been opened, so a redraw before that has nothing to
        // show.
        if (ChosenId != 0)
            SetLeftUIData(ChosenId);
    }

    private static void OnClickCloseBtn() => JxUISystem.Instance.DelUI(JxGlobalConst.UI_NAEM_LEARNMACHINE);

    private static void OnClickPetBtn(Card card) => JxCharacterWindow.Create(card.id);

    private void OnClickZyBtn()
    {
        // A click on the tab that is already open must stop here, or it would throw away the
        // player's choice and search.
        if (m_slateTab.IsActive)
            return;
        m_guideTab.SetActive(false);
        m_slateTab.SetActive(true);
        // The first item is chosen before OnClickBackBtn, because that call ends by drawing the
        // details of ChosenId. An empty list gives 0.
        m_oldItemId = m_studyItemInfo.FirstOrDefault()?.m_id ?? 0;
        OnClickBackBtn();
    }

    private SceneObject OnClickItem(SceneObject row, int index)
    {
        // The index counts within the list now in force, so the count given to the grid must come
        // from Listed as well.
        var (item, cell) = (Listed[index], JxUISystem.Instance.GetResourcesObj("JxLearningMachineSan", row)!);
        cell.Child<Label>("Label").Text = item.m_name;
        cell.Child("Selected").SetActive(item.m_id == ChosenId);
        cell.OnClick(() => OnClickStudyBtn(item.m_id));
        return cell;
    }

    private void OnClickStudyBtn(int itemId)
    {
        // Each list keeps its own choice. Picking a row among the search results leaves
        // m_oldItemId alone, so going back shows the item chosen before the search.
        if (m_isFindStyle)
            m_findItemIds = itemId;
        else
            m_oldItemId = itemId;
        // The rows are drawn again because the "Selected" mark is set only while a row is drawn.
        _list.Redraw(Listed.Count);
        SetLeftUIData(itemId);
    }

    private void SetLeftUIData(int itemId)
    {
        var (store, move) = (
            JxCharacterDataMgr.SharedInstance,
            JxSkillDataMgr.SharedInstance.GetActiveSkillInfoByMachine(itemId)
        );
        m_icon.Create(itemId);
        // The order must match m_Label: name, count, then the six lines of Describe. An item
        // without a move yields two lines, so the labels from index 2 on fall back to "0".
        string?[] lines =
        [
            Items.GetItemName(itemId),
            Localization.Format("ACTIVITY_TITLE_602", Items.GetBackpackItemAmount(itemId)),
            .. move == null ? [] : Describe(move),
        ];
        foreach (var (index, label) in m_Label.Index())
            label.Text = lines.ElementAtOrDefault(index) ?? "0";

        // The species come from the move, the cards from what the player holds. Two cards of one
        // species both appear, and a species the player lacks adds none.
        var species = move == null ? [] : store.GetCardIdList(move.m_id);
        var learners = species
            .SelectMany(id => store.GetPbCharacterList().Where(card => card.cardId == id))
            .OrderBy(card => card.quality)
            .ToList();
        m_learners.Object.DestroyChildren();
        learners.ForEach(card =>
            JxUICharacterBaseSlot.Create(card, m_learners.Object).SetOnClickCallback(OnClickPetBtn)
        );
        m_learners.Arrange();
        m_noLearners.SetActive(learners.Count == 0);
        // Taken from the species and not from the cards, so the home can be looked up even when
        // the player has no learner. It is 0 when no species learns the move.
        _learnerSpecies = species.FirstOrDefault();
    }

    /// <summary>
    /// The texts stand in the order of the labels from index 2 on. A class type of 1 reads the key
    /// ACTIVITY_TITLE_617, and a hit rate of 0.5 is shown as 50, with any fraction cut off.
    /// </summary>
    private static string[] Describe(JxLocalActiveSkillInfo move) =>
        [
            Localization.Format("ACTIVITY_TITLE_605", move.m_power),
            Localization.Format(
                "ACTIVITY_TITLE_606",
                Localization.Get($"ACTIVITY_TITLE_{ClassTitleKey + move.m_classType}")
            ),
            Localization.Format("ACTIVITY_TITLE_607", (int)(move.m_hitRate * 100)),
            Localization.Format("ACTIVITY_TITLE_608", Localization.Get($"ELEMENT_TYPE_EX_{move.m_elementType}")),
            Localization.Format("ACTIVITY_TITLE_609", move.m_ppVal),
            move.m_desc,
        ];

    private void OnClickFindBtn()
    {
        // The search runs over the full list and heeds case. Every name contains an empty text, so
        // that input is turned away first. A search that fails leaves the list and the choice as
        // they were.
        var found = m_studyItemInfo.FindAll(item => item.m_name.Contains(m_UIInput.Text));
        if (m_UIInput.Text == "")
            JxPopupWindow.ShowText("ACTIVITY_TITLE_610");
        else if (found.Count == 0)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_611");
        else
        {
            (m_findItemInfo, m_findItemIds) = (found, found[0].m_id);
            ShowList(isSearch: true);
        }
    }

    private void OnClickBackBtn()
    {
        m_UIInput.Text = "";
        ShowList(isSearch: false);
    }

    private void ShowList(bool isSearch)
    {
        // The flag goes first, since Listed and ChosenId below depend on it.
        m_isFindStyle = isSearch;
        m_findBtn.SetActive(!isSearch);
        m_backBtn.SetActive(isSearch);
        _list.Show(Listed.Count);
        SetLeftUIData(ChosenId);
    }

    private void OnClickWhereBtn()
    {
        if (_learnerSpecies == 0)
            return;
        // The species is stored before the page is switched on, so it is already there for
        // anything that runs on activation.
        JxUIDataMgr.Instance.m_ElfHomeFindid = _learnerSpecies;
        m_homePage.SetActive(true);
    }
}
