/*
 * Draws one move and handles presses on it. A card is made by a Create method, which adds the
 * component to the prefab and fills it through one of two F_SetModel overloads: one takes a list
 * entry, the other a creature's own Skill. Both store their data and end in the shared Draw, so a
 * card can be filled again for another move. A press goes to the callback if there is one, and
 * otherwise may open a description, whose window depends on the flags set here.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>The card of one move: name, uses and element, and the level that it waits for.</summary>
public class JxUISkillShowItem : Component
{
    /// <summary>The button type of a card that stands in neither tab of the study window.</summary>
    public const int NoTab = -1;

    public JxLocalActiveSkillInfo m_LocalSkillInfo = new();
    /// <summary>
    /// Set only by the overload that takes a list entry; the Skill overload leaves it untouched.
    /// </summary>
    public SkillItemData? m_ItemData;

    protected Sprite m_SkillBG = null!;
    protected SceneObject m_DescBtn = null!;
    private Label m_SkillName = null!,
        m_PP = null!,
        m_LockLabel = null!,
        m_elementLabel = null!;
    private Sprite m_elementIcon = null!,
        m_elementBg = null!,
        m_elementTypeIcon = null!;
    private SceneObject m_SelectObj = null!,
        m_hasResearch = null!;
    private OnClickCallBack? m_CallBack;
    /// <summary>
    /// Set only by the overload that takes a Skill.
    /// </summary>
    private Skill? m_Skill;
    private int m_LockLevel;
    private bool _bIsPetComment;
    private bool m_bIsPetShow;

    public delegate void OnClickCallBack(JxUISkillShowItem info);

    public static JxUISkillShowItem Create(
        SkillItemData skillInfo,
        int lockLevel,
        OnClickCallBack? callBack,
        int btnType
    )
    {
        var item = Make<JxUISkillShowItem>();
        item.F_SetModel(skillInfo, lockLevel, callBack, skillInfo.v_type, btnType);
        return item;
    }

    public static JxUISkillShowItem Create(Skill skillInfo, int lockLevel, OnClickCallBack? callBack, bool isPetShow)
    {
        var item = Make<JxUISkillShowItem>();
        item.F_SetModel(skillInfo, lockLevel, callBack);
        item.SetDescButton2(isPetShow);
        return item;
    }

    /// <summary>
    /// Passes no callback, so a press on the card leads to the description while its button is
    /// shown.
    /// </summary>
    public static JxUISkillShowItem Create(Skill skillInfo, int lockLevel, bool bIsPetComment)
    {
        var item = Create(skillInfo, lockLevel, null, false);
        item.SetDescButton(bIsPetComment);
        return item;
    }

    public void F_SetModel(
        SkillItemData skill,
        int lockLevel,
        OnClickCallBack? callBack,
        enSkillItemState type,
        int btnType
    )
    {
        (m_CallBack, m_ItemData, m_LockLevel) = (callBack, skill, lockLevel);
        // Callers that want the description button must show it after this call.
        F_SetDescButton(false);
        // A list entry has no count of uses left, so the maximum stands on both sides, as in
        // 15/15. It is drawn as locked only in the Growup tab and with a level to wait for.
        Draw(
            skill.v_info,
            skill.v_info.m_ppVal,
            btnType == (int)JxUISkillStudyControl.enBtnType.Growup && lockLevel != 0
        );
        // Must follow Draw, which hides the mark.
        if (btnType == (int)JxUISkillStudyControl.enBtnType.Study)
            F_UpdateItemInfo(type);
    }

    public void F_SetModel(Skill skill, int lockLevel, OnClickCallBack? callBack)
    {
        (m_CallBack, m_Skill, m_LockLevel) = (callBack, skill, lockLevel);
        // An unknown id still gives a card, named "?" and keeping that id, so the lists need not
        // skip it.
        var move = JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skill.skillId)
            ?? new() { m_id = skill.skillId, m_name = "?" };
        // A move not reached yet has no uses of its own, so its maximum is shown.
        Draw(move, lockLevel != 0 ? move.m_ppVal : skill.pp, lockLevel != 0);
    }

    public void SetElementData(JxLocalActiveSkillInfo skillInfo)
    {
        var element = skillInfo.m_elementType;
        m_elementIcon.SpriteName = $"element_{element}";
        m_elementBg.SpriteName = $"skill_small_bg{element}";
        m_elementLabel.Text = JxEffortValueDataMgr.GetPropertyString(element);
        m_elementTypeIcon.SpriteName = $"skill_ele_type_icon_{element}";
    }

    public bool F_GetState() => m_SelectObj.IsActive;

    public void F_SetState(bool isSelect) => m_SelectObj.SetActive(isSelect);

    /// <summary>For lists of what a species learns, where nothing waits for anybody's level.</summary>
    public void F_SetGrey(bool isGrey) => m_SkillBG.Grey = isGrey;

    public void F_SetVisible(bool isVisible) => Object.SetActive(isVisible);

    /// <summary>
    /// The hit box belongs to the background, which carries the card's click; the description
    /// button has its own.
    /// </summary>
    public void F_SetBoxColider(bool flag) => m_SkillBG.Require<HitBox>().Enabled = flag;

    public void F_SetDescButton(bool show) => m_DescBtn.SetActive(show);

    /// <summary>Marks a move whose slate has been studied.</summary>
    public void F_UpdateItemInfo(enSkillItemState type)
    {
        m_hasResearch.SetActive(type == enSkillItemState.UnLock);
        // Writes to the entry itself, so whoever holds the same entry sees the new state.
        m_ItemData?.v_type = type;
    }

    public void SetDescButton(bool isPetComt) => _bIsPetComment = isPetComt;

    public void SetDescButton2(bool isPetShow) => m_bIsPetShow = isPetShow;

    [Unused]
    public Skill? F_GetSkillInfo() => m_Skill;

    public SkillItemData? F_GetItemData() => m_ItemData;

    public JxLocalActiveSkillInfo F_GetLocalSkillInfo() => m_LocalSkillInfo;

    public int F_GetLockLevel() => m_LockLevel;

    /// <summary>A card that is not tells about its move wherever it is pressed.</summary>
    protected virtual bool IsForChoosing => m_CallBack != null;

    /// <summary>
    /// The prefab has to exist. The caller fills the card right away, so OnCreate must have found
    /// the parts by then.
    /// </summary>
    protected static T Make<T>()
        where T : JxUISkillShowItem, new() => ResourceMgr.CreateUiPrefab("UISkillShowItem")!.Add<T>();

    /// <summary>
    /// The paths must match the prefab's children, because Draw writes to these parts without a
    /// null check.
    /// </summary>
    protected override void OnCreate()
    {
        (m_SkillBG, m_DescBtn) = (Object.Child<Sprite>("Sprite"), Object.Child("DescButton"));
        (m_SkillName, m_PP) = (Object.Child<Label>("Label_Skill"), Object.Child<Label>("Label_PP"));
        (m_LockLabel, m_hasResearch) = (Object.Child<Label>("Label_Level"), Object.Child("HasResearch"));
        (m_elementIcon, m_elementTypeIcon) = (Object.Child<Sprite>("ElementIcon"), Object.Child<Sprite>("ElementType"));
        (m_elementBg, m_elementLabel) = (
            Object.Child<Sprite>("ElementBg"),
            Object.Child<Label>("ElementBg/ElementLabel")
        );
        m_SelectObj = Object.Child("Sprite_Select");
        m_SkillBG.OnClick(OnClickSkillItem);
        m_DescBtn.OnClick(OnClickSkillItem1);
    }

    /// <summary>
    /// The callback runs first. A card with neither a callback nor a visible description button
    /// does not react.
    /// </summary>
    private void OnClickSkillItem()
    {
        m_CallBack?.Invoke(this);
        if (!IsForChoosing && m_DescBtn.IsActive)
            OnClickSkillItem1();
    }

    /// <summary>
    /// Reads m_LockLevel for the label, so both F_SetModel overloads store it before they call
    /// this.
    /// </summary>
    private void Draw(JxLocalActiveSkillInfo move, int pp, bool isLocked)
    {
        m_LocalSkillInfo = move;
        m_SkillName.Text = move.m_name;
        m_PP.Text = $"{pp}/{move.m_ppVal}";
        (m_SkillBG.SpriteName, m_SkillBG.Grey) = ($"skill_ele_type_{move.m_elementType}", isLocked);
        SetElementData(move);
        m_LockLabel.Text = Localization.Format("ACTIVITY_TITLE_586", m_LockLevel);
        m_LockLabel.Object.SetActive(isLocked);
        // The level label and the element badge take turns: a locked move shows the first, any
        // other the second.
        m_elementBg.SetActive(!isLocked);
        // Cleared on each drawing, since a card used again may still carry the mark of its last
        // move.
        m_hasResearch.SetActive(false);
    }

    /// <summary>
    /// The first match wins: an open adjust panel comes before the card's own flags, and PetShow
    /// before the comment panel.
    /// </summary>
    private void OnClickSkillItem1()
    {
        if (JxFairBattleMgr.IsAdjustPanelOpen)
            jxUISkillDescShow.Create(this, jxUISkillDescShow.ShowType.FairBattle);
        else if (m_bIsPetShow)
            jxUISkillDescShow.Create(this, jxUISkillDescShow.ShowType.PetShow);
        else if (_bIsPetComment)
            JxPetCommentPanel.GetInstance()?.ShowSkillDesc(this);
        else
            jxUISkillDescShow.Create(this, jxUISkillDescShow.ShowType.Computer);
    }
}
