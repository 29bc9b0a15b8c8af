/*
 * Draws itself whenever it is enabled, for the species id found in
 * JxUIDataMgr.Instance.m_ElfHomeFindid, so that id must be set before the object is switched on.
 * The species' enemy ids are turned into areas, and each area becomes an entry. An open area asks
 * whether to travel and, once confirmed, goes to the one kept in m_SceenId; a closed one only
 * shows a message.
 */
namespace Fernreach.Client.Creatures.Guide;

/// <summary>The areas in which a species lives, with the offer to travel to one.</summary>
public class JxElfCenterHomeFindRun : Component
{
    [Bound]
    public JxUICharacterBaseSlot m_icon = null!;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Label m_number = null!;

    [Bound]
    public List<Sprite> m_elements = [];

    [Bound]
    public Grid m_areas = null!;

    [Bound]
    public SceneObject m_nowhere = null!;

    private int m_SceenId;

    protected override void OnEnable() => InitUIData();

    private static void OnClickNoMapBtn() => JxPopupWindow.ShowText("LOCK_CHAPTER");

    private void InitUIData()
    {
        var store = JxCharacterDataMgr.SharedInstance;
        // For an unknown species the method stops here, and whatever was drawn before stays.
        if (store.GetLocalCharacter(JxUIDataMgr.Instance.m_ElfHomeFindid) is not { } species)
            return;
        m_icon.ShowSpecies(species.m_id);
        (m_name.Text, m_number.Text) = (species.m_name, Localization.Format("TUJIAN_NO_1", species.m_petIndexId));
        // The list ends at the first negative element: 3 and -1 light one plate, while 0 is an
        // element like the others.
        int[] elements =
        [
            .. new[] { species.m_elementType1, species.m_elementType2 }.TakeWhile(element => element >= 0),
        ];
        foreach (var (index, plate) in m_elements.Index())
        {
            plate.SetActive(index < elements.Length);
            if (index < elements.Length)
                plate.ShowElement(elements[index]);
        }

        // Without this, enabling the page again would add the areas a second time.
        m_areas.Object.DestroyChildren();
        // Enemies without an area drop out at OfType, and several enemies in the same area yield a
        // single entry.
        List<JxLocalRBAreaInfo> homes =
        [
            .. store
                .GetEnemyIdByPetId(species.m_id)
                .Select(JxSceneDataMgr.SharedInstance.GetEnemyAppearArea)
                .OfType<JxLocalRBAreaInfo>()
                .DistinctBy(area => area.m_id),
        ];
        homes.ForEach(AddArea);
        m_areas.Arrange();
        m_nowhere.SetActive(homes.Count == 0);
    }

    private void AddArea(JxLocalRBAreaInfo area)
    {
        var entry = JxUISystem.Instance.GetResourcesObj("ElfCenterHomeIcon", m_areas.Object)!;
        bool isOpen = JxSceneDataMgr.ContentConditionForCheckPointId(area.m_id);
        entry.Child<Label>("NameLabel").Text = area.m_areaName;
        entry.Child<Sprite>("Portrait/Icon").SpriteName = area.m_areaIcon;
        entry.Child<Sprite>("Portrait/Icon").Grey = entry.Require<Sprite>().Grey = !isOpen;
        // A closed area stays clickable, so that a tap can tell the player why nothing opens.
        entry.OnClick(isOpen ? () => OnClickGotoMapBtn(area.m_id) : OnClickNoMapBtn);
    }

    private void OnClickGotoMapBtn(int areaId)
    {
        // Kept in a field because GotoScreen takes no argument and runs only after the question.
        m_SceenId = areaId;
        JxQueryWindow.Ask(
            "TRANSMIT",
            JxSceneDataMgr.QuestionAbout(JxSceneDataMgr.SharedInstance.GetAreaInfo(areaId)),
            GotoScreen
        );
    }

    private void GotoScreen()
    {
        if (!JxMainPlayerController.MayGo())
            return;
        JxSceneDataMgr.TransmitToTargetForSceneId(m_SceenId);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
    }

    private void OnClickCloseBtn() => Object.SetActive(false);
}
