/*
 * Builds the guide tab from two tables: m_HelpGuideLogicList tells which entries a category has
 * and which sub-entries belong to them, and m_HelpGuideList gives their icons, texts and required
 * levels. Opening the tab picks category 1; picking a category destroys the old entries and makes
 * new ones, which _entries holds from top to bottom. Unfold goes through that list to place all
 * entries again. A go button checks the player's level and then follows the guide id through
 * DirectLinks and Links.
 */
using static Fernreach.Client.Creatures.Store.OpenUIStyle;

namespace Fernreach.Client.Creatures.Guide;

// The tab of guide entries, in seven categories. An entry leads somewhere, or unfolds into up to three that do.
public partial class JxLearningMachine
{
    /// <summary>
    /// The row of a category has this number plus the category's own, counted from 1, so category 3
    /// is row 190300003.
    /// </summary>
    private const int m_helpIds = 190300000;
    private const float m_goTime = 0.2f;
    /// <summary>
    /// SetGlUI spaces the sub-entries by this height and Unfold makes room by it, so both must go
    /// on using the same value.
    /// </summary>
    private const int SubEntryHeight = 100,
        FrameMargin = 20;

    /// <summary>
    /// Only the height shrinks to nothing; the frame keeps its width while it folds.
    /// </summary>
    private static readonly Vector3 Folded = new(1, 0, 1);

    /// <summary>
    /// No id stands in two rows, or here and in DirectLinks too. Keep it so: OnClickGlGoBtn follows
    /// both tables and every matching row here, so a repeated id would open more than one window.
    /// </summary>
    private static readonly (int[] Guides, OpenUIStyle Style, Leaving Then)[] Links =
    [
        ([190100001], OPENUI_ELF_EXP, Leaving.Stay),
        ([190100002], OPENUI_TX_HE, Leaving.Stay),
        ([190100003, 190100018], OPENUI_TASK_EVERYDAY, Leaving.Close),
        ([190100004], OPENUI_ELF_NL, Leaving.Stay),
        ([190100005, 190100007, 190100014], OPENUI_FOURKINGS, Leaving.Stay),
        ([190100009], OPENUI_ELF_XGCZ, Leaving.Stay),
        ([190100010, 190100016, 190200013, 190200026], OPENUI_GJZL, Leaving.Close),
        ([190100011, 190200007], OPENUI_ELF_AWAKE, Leaving.Stay),
        ([190100013], OPENUI_ELF_STUDY, Leaving.Stay),
        ([190100015, 190200020], OPENUI_SHOP_FS, Leaving.Stay),
        ([190200005], OPENUI_ELF_GT, Leaving.Stay),
        ([190200009], OPENUI_EGG_INTEGRALPET, Leaving.Stay),
        ([190200010], OPENUI_ELF_ELFENTER, Leaving.Stay),
        ([190200011], OPENUI_ELF_ELFGET, Leaving.Stay),
        ([190200012], OPENUI_GETGOLD, Leaving.Stay),
        ([190200014], OPENUI_DZZX, Leaving.Stay),
        ([190200015], OPENUI_LMDS, Leaving.Stay),
        ([190200016], OPENUI_SXDG, Leaving.Stay),
        ([190200017], OPENUI_ELF_HJDZ, Leaving.Stay),
        ([190200018], OPENUI_SHOP_DZ, Leaving.Stay),
        ([190200019, 190200027], OPENUI_SHOP_LM, Leaving.Stay),
        ([190200021], OPENUI_GULID_YJ, Leaving.Stay),
        ([190200022], OPENUI_BUY_HERO, Leaving.Hide),
        ([190200023], OPENUI_BUY_ZQ, Leaving.Hide),
        ([190200024], OPENUI_BUY_XZ, Leaving.Hide),
        ([190200028], OPENUI_EGG_INTEGRAL, Leaving.Stay),
    ];

    /// <summary>The windows for which the hub has no style.</summary>
    private static readonly (int[] Guides, Action Open)[] DirectLinks =
    [
        ([190100006], () => JxCharacterSetShowWindow.Create(-1, null, false)),
        ([190100008, 190100012], Destinations.Of(GameSystem.StoryStages).Open),
        ([190100017, 190200029], Destinations.Of(GameSystem.DuoDungeon).Open),
    ];

    [Bound]
    public SceneObject m_guideTab = null!;

    [Bound]
    public List<Toggle> m_categories = [];

    [Bound]
    public ScrollView m_guideList = null!;

    [Bound]
    public Grid m_guideGrid = null!;

    /// <summary>
    /// The entries of the present category in the order of the list, without their sub-entries.
    /// Unfold works out positions from this order.
    /// </summary>
    private readonly List<SceneObject> _entries = [];

    /// <summary>What becomes of the page once a link has been followed.</summary>
    private enum Leaving
    {
        Stay,
        Close,

        /// <summary>The settings window shows it again.</summary>
        Hide,
    }

    private static JxPropertyInfo Table => JxUIDataMgr.Instance.m_JxPropertyInfo;

    /// <summary>
    /// Null when the table lacks the id, which callers have to allow for.
    /// </summary>
    private static JxHelpGuideData? Row(int id) => Table.m_HelpGuideList.Find(row => row.m_helpGuideId == id);

    private void NameCategories()
    {
        // A category without a row keeps the caption it already has.
        foreach (var (index, category) in m_categories.Index())
            if (Row(m_helpIds + index + 1) is { } row)
                category.Object.Child<Label>("ButtonName").Text = row.m_helpGuideName;
    }

    private void OnClickGlBtn()
    {
        // A tap on the open tab must not throw the player back to category 1.
        if (m_guideTab.IsActive)
            return;
        m_slateTab.SetActive(false);
        m_guideTab.SetActive(true);
        OnClickGlSanBtn(1);
    }

    private void OnClickGlSanBtn(int category)
    {
        // Categories count from 1 and the toggles from 0, so the argument must lie between 1 and
        // the number of toggles.
        m_categories[category - 1].Value = true;
        ClearDic();
        SetGlUI(m_helpIds + category);
    }

    /// <summary>
    /// Both have to be emptied together, or Unfold would try to move entries that have been
    /// destroyed.
    /// </summary>
    private void ClearDic()
    {
        m_guideGrid.Object.DestroyChildren();
        _entries.Clear();
    }

    private void SetGlUI(int categoryId)
    {
        foreach (var link in Table.m_HelpGuideLogicList.Where(link => link.m_indexesId_1 == categoryId))
        {
            var entry = MakeEntry("JxLearningMachineSan1", m_guideGrid.Object, link.m_indexesId_2);
            _entries.Add(entry);
            // The name carries the place in the list, since the grid goes by its children's names.
            entry.Name = $"{_entries.Count}";
            // An id of 0 ends the list, so a third sub-entry behind an empty second one is not
            // shown.
            int[] subEntries =
            [
                .. new[] { link.m_indexesId_3_1, link.m_indexesId_3_2, link.m_indexesId_3_3 }.TakeWhile(id => id != 0),
            ];
            // The sub-entries hang below each other at heights 0, -100 and -200.
            foreach (var (index, id) in subEntries.Index())
                MakeEntry("JxLearningMachineSan2", entry.Child("San/Pos"), id).LocalPosition = new(
                    0,
                    -index * SubEntryHeight,
                    0
                );
            // An entry either leads somewhere itself or unfolds, so it shows just one of the two
            // buttons.
            entry.Child("GoBtn").SetActive(subEntries.Length == 0);
            entry.Child("DownBtn").SetActive(subEntries.Length > 0);
            entry.Child("DownBtn").OnClick(() => OnClickGlDownBtn(entry));
            entry.Child("UpBtn").OnClick(() => OnClickGlUpBtn(entry));
        }
        m_guideGrid.Arrange();
        m_guideList.ResetPosition();
    }

    /// <summary>
    /// Serves entries and sub-entries, so both templates need the same child names. For an id
    /// without a row the bare template is returned, with no texts and no action on its button.
    /// </summary>
    private SceneObject MakeEntry(string template, SceneObject parent, int guideId)
    {
        var entry = JxUISystem.Instance.GetResourcesObj(template, parent)!;
        if (Row(guideId) is not { } row)
            return entry;
        entry.Child<Sprite>("ItemPos/Sprite").SpriteName = $"{row.m_helpGuide}";
        entry.Child<Label>("Tip1").Text = row.m_helpGuideName;
        entry.Child<Label>("Tip2").Text = Localization.Format("ACTIVITY_TITLE_632", row.m_helpGuideLv);
        entry.Child<Label>("Tip3").Text = row.m_helpGuideIntroduce;
        entry.Child("GoBtn").OnClick(() => OnClickGlGoBtn(row));
        return entry;
    }

    private void OnClickGlDownBtn(SceneObject entry) => Unfold(entry, true);

    private void OnClickGlUpBtn(SceneObject entry) => Unfold(entry, false);

    private void Unfold(SceneObject entry, bool isOpen)
    {
        var (ui, frame) = (JxUISystem.Instance, entry.Child("San"));
        // The buttons are switched before the loop below, which takes an active UpBtn as the sign
        // that an entry is open.
        entry.Child("DownBtn").SetActive(!isOpen);
        entry.Child("UpBtn").SetActive(isOpen);
        // Starts from the present scale, so a tap during the motion turns it round without a jump.
        ui.AddTweenSprintNew(frame, m_goTime, frame.LocalScale, isOpen ? Vector3.One : Folded);

        // Counted from the top each time, so that a second tap during the motion cannot leave the entries askew.
        float y = 0;
        foreach (var each in _entries)
        {
            ui.AddTweenSprintPos(each, each.LocalPosition, each.LocalPosition with { Y = y }, m_goTime);
            y -= m_guideGrid.CellHeight;
            // With cells 120 high, an open first entry with two sub-entries puts the second at
            // -(120 + 20 + 200) = -340.
            if (each.Child("UpBtn").IsActive)
                y -= FrameMargin + SubEntryHeight * each.Child("San/Pos").Children.Count;
        }
    }

    private void OnClickGlGoBtn(JxHelpGuideData guide)
    {
        // A player exactly at the required level may go.
        if (JxPlayer.sharedInstance.GetLv() < guide.m_helpGuideLv)
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_181", guide.m_helpGuideLv);
            return;
        }
        DirectLinks.FirstOrDefault(link => link.Guides.Contains(guide.m_helpGuideId)).Open?.Invoke();
        // The window is opened first and the page left afterwards. Close goes through the page's
        // own close handler, while Hide only switches the object off so that it can be shown
        // again.
        foreach (var (_, style, then) in Links.Where(link => link.Guides.Contains(guide.m_helpGuideId)))
        {
            JxUIDataMgr.Instance.OpenUI(style);
            if (then == Leaving.Close)
                OnClickCloseBtn();
            else if (then == Leaving.Hide)
                Object.SetActive(false);
        }
    }
}
