namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The handbook's page about one species.</summary>
public sealed class JxUICharacterFrame
{
    public Callback? v_OnClickGetFragment;

    private readonly SceneObject _self;
    private readonly UIPropertyFrame m_PropertyFrame;
    private SceneObject? m_LastRBObj;
    private JxLocalCharacterInfo? m_CurrentInfo;

    public JxUICharacterFrame(SceneObject trans)
    {
        (_self, m_PropertyFrame) = (trans, new(trans.Child("Property")));
        trans.Child("Bottom/GetFragment").OnClick(() => v_OnClickGetFragment?.Invoke());
        trans.Child("Bottom/RaceBtn").OnClick(() => Open<JxCharacterShowAbilityWindow>(new WP_AbilityData()));
        trans
            .Child("Bottom/SkillBtn")
            .OnClick(() => Open<JxUISkillStudyWindow>(new WP_StudySkillData { v_isSkill = true }));
        trans.Child("BgSprite").OnDrag((_, delta) => m_LastRBObj.TurnBy(delta));
    }

    public JxLocalCharacterInfo? F_GetCurrentCard() => m_CurrentInfo;

    public void F_OnEnable() => JxUtils.PlayAnimation(m_LastRBObj.OrNull(), JxAvatarMgr.Idle, true);

    public void F_SetRB(int id)
    {
        var store = JxCharacterDataMgr.SharedInstance;
        if ((m_CurrentInfo = store.GetLocalCharacter(id)) is not { } species)
        {
            Log.Error($"加载的模型信息不存在id:{id}");
            return;
        }
        m_LastRBObj = GrowthViews.ShowModel(_self.Child("Pet/AvatarRoot"), id, enScaleUI.scalePetSynthesis);
        JxCharacterDataMgr.SetNameByPetRank(
            new Card { name = species.m_name, cardId = id },
            _self.Child<Label>("InfoPanel/NameLabel")
        );
        m_PropertyFrame.F_SetProperty(species.m_elementType1, species.m_elementType2);
        _self.Child<Label>("InfoPanel/Number").Text = $"#{species.m_petIndexId}";
        _self.Child<Label>("ExtraInfo/Story").Text = species.m_desc;
        _self.Child<Label>("ExtraInfo/Value").Text = store.GetPetKillEndeavorInfo(id);
        _self.Child<Sprite>("InfoPanel/Sprite").SpriteName = JxRbHandBookPanel.m_PetFind.Contains(id)
            ? "G_RBBall1"
            : "G_RBBall2";
    }

    private void Open<TPopup>(CreaturePopupData data)
        where TPopup : WindowPopupBase, new()
    {
        if (m_CurrentInfo == null)
            return;
        data.v_Card = new() { cardId = m_CurrentInfo.m_id };
        WindowPopupBase.F_Create<TPopup>(data);
    }
}
