/*
 * Shows one team member, or a ball for an empty place, in a row that can be reordered by dragging.
 * The card in m_IconControl is the only record of who stands here, and F_IsNull and F_GetSerId are
 * worked out from it. Letting go of a filled place drops it into the row, has the owner save the
 * new order, and announces the card as the one to show.
 */
namespace Fernreach.Client.Creatures.Storage;

/// <summary>One place of the team row in the storage.</summary>
public class JxUITeamIconSlot : Component
{
    [Bound]
    public Sprite m_SelectIcon = null!;

    [Bound]
    public Slider m_hpBar = null!;

    [Bound]
    public SceneObject m_nullBall = null!;

    [Bound]
    public JxUICharacterBaseSlot m_IconControl = null!;

    private Grid m_Grid = null!;
    private SceneObject m_HangParent = null!;
    private Action? m_OnUpdateTeam;

    public static JxUITeamIconSlot CreatePetIcon(
        Card? cardInfo,
        Grid parent,
        SceneObject hangParent,
        Action? onUpdateTeam
    )
    {
        var place = ResourceMgr.CreateUiPrefab<JxUITeamIconSlot>("UICharacterTeamItem", parent.Object);
        (place.m_Grid, place.m_HangParent, place.m_OnUpdateTeam) = (parent, hangParent, onUpdateTeam);
        place.F_Update(cardInfo);
        return place;
    }

    public Card? F_CardInfo() => m_IconControl.GetCardInfo();

    public bool F_IsNull() => F_CardInfo() == null;

    /// <summary>
    /// Zero means an empty place; the team panel passes it on as such.
    /// </summary>
    public long F_GetSerId() => F_CardInfo()?.id ?? 0;

    public void F_SetSelectState(bool select) => TeamRow.Select(m_SelectIcon, select, F_CardInfo());

    public void SetNull()
    {
        ShowFilled(false);
        m_IconControl.Clear();
        // Comes after Clear, because it hands on the card that is held at that moment.
        F_SetSelectState(false);
    }

    public void F_Update(Card? card)
    {
        if (card == null)
        {
            SetNull();
            return;
        }
        ShowFilled(true);

        m_IconControl.Create(card);
        m_IconControl.HideNameLabel(true);
        m_IconControl.GetIconSetCS()?.HideLockSprite(true);
        JxCharacterDataMgr.UpdateCharacterHpSlider(m_hpBar, card);
    }

    private void ShowFilled(bool isFilled)
    {
        m_nullBall.SetActive(!isFilled);
        m_hpBar.SetActive(isFilled);
        m_IconControl.SetActive(isFilled);
    }

    private void Lift() => TeamRow.Lift(Object, m_Grid, m_HangParent);

    private void Slide(Vector2 delta) => TeamRow.Slide(Object, delta);

    private void Press(bool isDown)
    {
        // Only letting go of a filled place counts; pressing down, or an empty place, does nothing
        // here.
        if (isDown || F_CardInfo() is not { } card)
            return;
        // The drop has to come before the callback, which reads the team from the order of the
        // places.
        TeamRow.Drop(Object, m_Grid, place => place.Require<JxUITeamIconSlot>().F_IsNull());
        m_OnUpdateTeam?.Invoke();
        Messenger.Broadcast(JxMacro.E_ONCLICK_MYCOMPUTER_TEAM_ICON, card);
    }
}
