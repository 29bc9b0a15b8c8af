/*
 * Draws one creature of a list and handles clicks in two ways, depending on whether the character
 * window has the storage open. In the storage a click flips the tick and broadcasts it, and the
 * storage page records it; elsewhere it applies chooseState to the marks. Create fills the entry
 * from a CardItemInfo, and SetCheckActive keeps that info in step with the tick. While enabled,
 * the entry also hears of changed creatures and draws itself again when the id is its own.
 */
namespace Fernreach.Client.Creatures.Storage;

/// <summary>A creature in a list, which the storage lets the player tick.</summary>
public class JxUIChooseCardItem : Component, IClickHandler, IDragHandler
{
    private const string RecoverEffect = "Effects/UI/RB_Eff_UIEff_RbUI_Recover";
    private const float RecoverSeconds = 2;

    [Bound]
    public JxUICharacterBaseSlot m_characterSlot = null!;

    [Bound]
    public SceneObject m_redPoint = null!;

    [Bound]
    public SceneObject m_checkSprite = null!;

    [Bound]
    public SceneObject m_chooseState = null!;

    public bool chooseState = true;
    public Card? m_characterBaseItem;
    public CardItemInfo? m_cardItemInfo;

    /// <summary>
    /// Zero while the entry has no creature.
    /// </summary>
    public long m_cardSerdId => m_characterBaseItem?.id ?? 0;

    private static bool InStorage =>
        JxCharacterWindow.GetInstance()?.F_GetCurrentOpenType() == enCharacterWindowsType.MyComputer;

    /// <summary>
    /// In the storage, or while a JxUIEvoSelection exists, both drag handlers do nothing.
    /// </summary>
    private static bool CanBeDragged => !InStorage && JxUIEvoSelection.Instance == null;

    [Unused]
    public static SceneObject CreateEmptyGo(SceneObject parent) => Make(parent).Object;

    [Unused]
    public static SceneObject CreateGo(Card card, SceneObject parent) =>
        CreateGo(new CardItemInfo { m_cardInfo = card }, parent);

    public static SceneObject CreateGo(CardItemInfo info, SceneObject parent)
    {
        var entry = Make(parent);
        entry.Create(info);
        return entry.Object;
    }

    public void Create(CardItemInfo info)
    {
        m_cardItemInfo = info;
        Create(info.m_cardInfo, info.isCheck);
    }

    /// <summary>
    /// A null card leaves the entry as it was. isCheck can set the tick but not clear it, so
    /// drawing again with false, as CharacterchangeSucc does, keeps the present tick. Outside the
    /// storage it has no effect.
    /// </summary>
    public void Create(Card? card, bool isCheck)
    {
        if (card == null)
            return;
        m_characterBaseItem = card;
        m_characterSlot.Create(card);
        m_characterSlot.HideNameLabel(true);
        CheckRedPoint(card);
        if (isCheck && InStorage)
            SetCheckActive(true);
    }

    /// <summary>Gives the entry a creature without drawing it.</summary>
    [Unused]
    public void CreateByFetter(Card card) => m_characterBaseItem = card;

    public void CheckRedPoint() => CheckRedPoint(m_characterBaseItem);

    /// <summary>
    /// Broadcasts about other creatures arrive here too, hence the comparison of ids. A null card
    /// gives a null id, which equals no number, not even the 0 of an entry without a creature, so
    /// card is set inside the branch. The point can show only for a team member.
    /// </summary>
    public void CheckRedPoint(Card? card)
    {
        if (card?.id == m_cardSerdId)
            m_redPoint.SetActive(
                JxTeamsData.SharedInstance.IsInPveFormation(card.id)
                    && JxCharacterRedPointDataMgr.GetInstance().CheckChooseCardItemRedPoint(card)
            );
    }

    [Unused]
    public void CharacterRecover(List<Card> cardList)
    {
        Create(cardList.Find(card => card.id == m_cardSerdId), false);
        if (chooseState)
            JxEffectProperty.CreateUiEffect(m_characterSlot.Object, RecoverEffect).Destroy(RecoverSeconds);
    }

    /// <summary>
    /// Draws its own creature again; after a change to another one, only the red point is worked
    /// out anew.
    /// </summary>
    public void CharacterchangeSucc(long serdId)
    {
        if (serdId == m_cardSerdId)
            Create(m_characterBaseItem, false);
        else
            CheckRedPoint();
    }

    public void EatExpCallBack(Card card) => CharacterchangeSucc(card.id);

    public void OnClick()
    {
        if (JxUIEvoSelection.Instance != null)
            return;
        if (InStorage)
        {
            // The tick flips first, so the broadcast carries the new state.
            SetCheckActive(!m_checkSprite.IsActive);
            Messenger.Broadcast(JxMacro.CST_CHECK_CARD_ITEM, m_checkSprite.IsActive, this);
        }
        else
            SetChosen(chooseState);
        CharacterPveCardItemChange(m_cardSerdId);
    }

    /// <summary>A creature of the list has been picked: the storage shows this one, and any other stops being chosen.</summary>
    public void CharacterPveCardItemChange(long serdId)
    {
        if (serdId != m_cardSerdId && chooseState)
            UnChooseState();
        else if (serdId == m_cardSerdId && InStorage && m_characterSlot.m_itemData is { } shown)
            Object.GetInParents<JxCharacterWindow>()?.m_characterShowPanel.Show(shown);
    }

    [Unused]
    public void ChooseState() => SetChosen(true);

    public void UnChooseState() => SetChosen(false);

    public void SetCheckActive(bool isActive)
    {
        m_checkSprite.SetActive(isActive);
        // Without this the info would still hold the old state when an entry is next built from
        // it. An entry that was given a card directly has no info and skips the step.
        m_cardItemInfo?.isCheck = isActive;
    }

    void IDragHandler.OnDrag(Vector2 delta)
    {
        if (CanBeDragged)
            TeamRow.Slide(Object, delta);
    }

    void IDragHandler.OnDragEnd()
    {
        // The grid lays its children out again, which ends the free position that the drag gave
        // the entry.
        if (CanBeDragged)
            Object.Parent?.Get<Grid>()?.Arrange();
    }

    protected override void OnEnable() =>
        this
            .WhileEnabled.Add<long>(JxMacro.CST_CHARACTER_CHANGE_SUCC, CharacterchangeSucc)
            .Add<Card>(JxMacro.CST_CHARACTER_EAT_EXP, EatExpCallBack)
            .Add<Card>(JxMacro.CST_UPDATE_CHOOSECARDITEM_REDPOINT, CheckRedPoint);

    private static JxUIChooseCardItem Make(SceneObject parent) =>
        ResourceMgr.CreateUiPrefab<JxUIChooseCardItem>("CharacterChooseCardItem", parent);

    /// <summary>
    /// Sets the flag and both marks together, so the tick and its CardItemInfo follow the chosen
    /// state too.
    /// </summary>
    private void SetChosen(bool isChosen)
    {
        chooseState = isChosen;
        m_chooseState.SetActive(isChosen);
        SetCheckActive(isChosen);
    }

    /// <summary>What a list keeps of an entry while it is out of view.</summary>
    public sealed class CardItemInfo
    {
        public Card m_cardInfo = null!;
        public bool isCheck;
    }
}
