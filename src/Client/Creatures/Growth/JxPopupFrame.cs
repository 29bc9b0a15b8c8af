/*
 * Shows a frame with two buttons and one of two faces: an item beside the creature it makes, or a
 * refusal. The static F_Create methods are the way in, and both go through Create, which loads the
 * prefab, picks the face and stores labels and callbacks. Only F_CreateCan also fills in the
 * icons. Either button ends in Answer, which runs that side's callback and destroys the frame, so
 * a frame serves for one answer.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>Offers to make a creature from an item, or says that there is nothing to make one from.</summary>
public class JxPopupFrame : Component
{
    [Bound]
    public SceneObject m_DontSysthesis = null!;

    [Bound]
    public SceneObject m_CanSynthesis = null!;

    [Bound]
    public JxUIItemBaseSlot m_ItemIcon = null!;

    [Bound]
    public SceneObject m_RBTrans = null!;

    [Bound]
    public Label m_CanelLabel = null!;

    [Bound]
    public Label m_ConfirmLabel = null!;

    private JxUIRBItem? m_CardIcon;
    private Callback? m_OnClickLeft;
    private Callback? m_OnclickRight;

    /// <summary>
    /// Returns the scene object and not the component; a null callback makes that button only close
    /// the frame.
    /// </summary>
    public static SceneObject F_CreateDont(string left, string right, Callback? onLeft, Callback? onRight) =>
        Create(false, left, right, onLeft, onRight).Object;

    public static SceneObject F_CreateCan(
        ItemMsg? itemInfo,
        Card card,
        string left,
        string right,
        Callback? onLeft,
        Callback? onRight
    )
    {
        var frame = Create(true, left, right, onLeft, onRight);
        frame.SetItemAndCard(itemInfo, card);
        return frame.Object;
    }

    [Unused]
    public JxUIRBItem? F_RBControl() => m_CardIcon;

    [Unused]
    public void SetCanSynthesis() => ShowFace(isPossible: true);

    [Unused]
    public void SetDontSynthesis() => ShowFace(isPossible: false);

    public void SetLabelAndCallback(
        string leftLabel,
        string rightLabel,
        Callback? onClickLeft,
        Callback? onClickRight
    ) =>
        (m_CanelLabel.Text, m_ConfirmLabel.Text, m_OnClickLeft, m_OnclickRight) = (
            leftLabel,
            rightLabel,
            onClickLeft,
            onClickRight
        );

    /// <summary>The creature is shown as it will be when it is new.</summary>
    public void SetItemAndCard(ItemMsg? itemInfo, Card card)
    {
        // An unknown species falls back to an empty record, so the icon is still built, with
        // default stars and quality.
        var species = JxCharacterDataMgr.SpeciesOf(card) ?? new();
        // A second call would otherwise put another icon on top of the first.
        m_RBTrans.DestroyChildren();
        m_CardIcon = JxUIRBItem.F_CreateRBItem(
            JxUIRBItem.enStateType.RB,
            m_RBTrans,
            new Card
            {
                cardId = card.cardId,
                level = 1,
                hp = 1,
                star = species.m_summonStar,
                quality = species.m_quality,
            },
            null
        );
        m_CardIcon.F_SetBattle(false);
        var icon = m_CardIcon.F_GetCardControl();
        icon.SetBG("quality_bg_1");
        icon.m_itemIconSetCS?.m_bgSprite.SpriteName =
            $"quality_frame_{JxCharacterDataMgr.FrameGradeOf(species.m_rare)}";
        // Without an item the item slot is left as it was.
        if (itemInfo != null)
            m_ItemIcon.Create(itemInfo);
    }

    private static JxPopupFrame Create(bool isPossible, string left, string right, Callback? onLeft, Callback? onRight)
    {
        var frame = ResourceMgr.CreateUiPrefab<JxPopupFrame>("UIWindows/PopupFrame");
        frame.ShowFace(isPossible);
        frame.SetLabelAndCallback(left, right, onLeft, onRight);
        return frame;
    }

    /// <summary>
    /// Sets both faces from one flag, so they are never shown together.
    /// </summary>
    private void ShowFace(bool isPossible)
    {
        m_CanSynthesis.SetActive(isPossible);
        m_DontSysthesis.SetActive(!isPossible);
    }

    private void Answer(bool isRight)
    {
        (isRight ? m_OnclickRight : m_OnClickLeft)?.Invoke();
        Object.Destroy();
    }
}
