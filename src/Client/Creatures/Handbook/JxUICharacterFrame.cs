/*
 * Draws the model, name, elements, number, story and found mark of one species, and opens windows
 * about it from its buttons. F_SetRB looks the species up and keeps it in m_CurrentInfo, on which
 * the popup buttons and ShowFound depend, and keeps its model in m_LastRBObj for turning and
 * animating. ShowFound can be called alone when only the found list has changed.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The handbook's page about one species.</summary>
public sealed class JxUICharacterFrame
{
    public Callback? v_OnClickGetFragment;

    private readonly SceneObject _self;
    private readonly SceneObject m_RBParent;
    private readonly Label m_extraInfoLb;
    private readonly Sprite m_ballSprite;
    private readonly UIHeadCharacterFrame m_HeadInfoFrame;
    private readonly UIPropertyFrame m_PropertyFrame;
    private SceneObject? m_LastRBObj;
    private JxLocalCharacterInfo? m_CurrentInfo;

    public JxUICharacterFrame(SceneObject trans)
    {
        (_self, m_PropertyFrame) = (trans, new(trans.Child("Property")));
        (m_RBParent, m_HeadInfoFrame) = (trans.Child("Pet/AvatarRoot"), new(trans.Child("InfoPanel")));
        (m_extraInfoLb, m_ballSprite) = (
            trans.Child<Label>("ExtraInfo/Value"),
            trans.Child<Sprite>("InfoPanel/Sprite")
        );
        trans.Child("Bottom/GetFragment").OnClick(OnClickGetFragment);
        trans.Child("Bottom/RaceBtn").OnClick(OnClickRaceBtn);
        trans.Child("Bottom/SkillBtn").OnClick(OnClickSkillBtn);
        trans.Child("BgSprite").OnDrag((_, delta) => OnDragRB(delta));
    }

    public JxLocalCharacterInfo? F_GetCurrentCard() => m_CurrentInfo;

    /// <summary>
    /// Starts the idle clip again when the window is enabled; OrNull covers the time before a model
    /// exists.
    /// </summary>
    public void F_OnEnable() => JxUtils.PlayAnimation(m_LastRBObj.OrNull(), JxAvatarMgr.Idle, true);

    public void F_SetRB(int id)
    {
        var store = JxCharacterDataMgr.SharedInstance;
        // The field is assigned before the check, so an unknown id leaves it null: the former page
        // stays drawn, but the race and skill buttons do nothing.
        if ((m_CurrentInfo = store.GetLocalCharacter(id)) is not { } species)
        {
            Log.Error($"There is no species {id} to show.");
            return;
        }
        m_LastRBObj = GrowthViews.ShowModel(m_RBParent, id, enScaleUI.scalePetSynthesis);
        // The card exists only to carry the name and the id to the call that writes the label.
        JxCharacterDataMgr.SetNameByPetRank(
            new Card { name = species.m_name, cardId = id },
            m_HeadInfoFrame.F_GetNameLabel()
        );
        m_PropertyFrame.F_SetProperty(species.m_elementType1, species.m_elementType2);
        _self.Child<Label>("InfoPanel/Number").Text = Localization.Format("TUJIAN_NO_1", species.m_petIndexId);
        _self.Child<Label>("ExtraInfo/Story").Text = species.m_desc;
        m_extraInfoLb.Text = store.GetPetKillEndeavorInfo(id);
        ShowFound();
    }

    /// <summary>
    /// With no species chosen it looks for id 0, so it can be called before F_SetRB.
    /// </summary>
    public void ShowFound() =>
        m_ballSprite.SpriteName = JxRbHandBookPanel.m_PetFind.Contains(m_CurrentInfo?.m_id ?? 0)
            ? "G_RBBall1"
            : "G_RBBall2";

    private void OnClickGetFragment() => v_OnClickGetFragment?.Invoke();

    private void OnClickRaceBtn() => Open<JxCharacterShowAbilityWindow>(new WP_AbilityData());

    private void OnClickSkillBtn() => Open<JxUISkillStudyWindow>(new WP_StudySkillData { v_isSkill = true });

    private void OnDragRB(Vector2 delta) => m_LastRBObj.TurnBy(delta);

    private void Open<TPopup>(CreaturePopupData data)
        where TPopup : WindowPopupBase, new()
    {
        if (m_CurrentInfo == null)
            return;
        // The popups get a card that is given the species id alone, not one of the player's
        // creatures.
        data.v_Card = new() { cardId = m_CurrentInfo.m_id };
        WindowPopupBase.F_Create<TPopup>(data);
    }
}
