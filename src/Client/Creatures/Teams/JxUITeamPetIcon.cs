/*
 * Shows one creature, or an empty place, and lets the player drag it along the row. F_SetMode and
 * F_SetNull both go through Hold, which keeps the card and the visible parts in step. The icon is
 * made by the first F_SetMode and reused after that. On release the place goes to TeamRow.Drop,
 * which renames the places by position, and only then is m_UpdateTeam called, so that its listener
 * can read the new order through F_GetObjPos.
 */
using System.Globalization;

namespace Fernreach.Client.Creatures.Teams;

/// <summary>One place of the team row in the creature window.</summary>
public sealed class JxUITeamPetIcon(SceneObject m_SelfTrans, SceneObject m_HangParent, Action? m_UpdateTeam)
{
    /// <summary>
    /// Taken at construction, because Lift later moves the place to another parent. Without a grid
    /// the place cannot be dragged.
    /// </summary>
    private readonly Grid? m_Grid = m_SelfTrans.Parent?.Get<Grid>();
    private readonly Slider m_hpBar = m_SelfTrans.Child<Slider>("HpBar");
    private readonly Sprite m_state = m_SelfTrans.Child<Sprite>("State");
    private readonly Sprite m_SelectObj = m_SelfTrans.Child<Sprite>("Select");
    private readonly SceneObject m_BG = m_SelfTrans.Child("BG");
    private readonly SceneObject m_objRedDot = m_SelfTrans.Child("Red");
    private JxUICharacterBaseSlot? m_SlotControl;
    private Card? m_CurrentCard;

    public SceneObject F_GetSelf() => m_SelfTrans;

    /// <summary>
    /// Works only while the object's name is a whole number. SetSlotName keeps it equal to the
    /// position, counted from 1.
    /// </summary>
    public int F_GetObjPos() => int.Parse(m_SelfTrans.Name, CultureInfo.InvariantCulture);

    public long F_GetCardId() => m_CurrentCard?.id ?? 0;

    /// <param name="isTrainPet">The place cannot be dragged.</param>
    public void F_SetMode(Card card, JxUICharacterBaseSlot.OnClickCallback? onClick, bool isTrainPet)
    {
        // isTrainPet counts only in the call that creates the icon. Later calls reuse the icon
        // with the drag handlers it has or lacks.
        m_SlotControl ??= CreateIcon(isTrainPet);
        Hold(card);
        m_SlotControl.F_SetMode(card, onClick);
        m_SlotControl.HideNameLabel(true);
        m_SlotControl.HideRankIcon(true);
        m_SlotControl.GetIconSetCS()?.HideLockSprite(true);
        JxCharacterDataMgr.SetCharacterBuffState(m_state, card);
        UpdateHpBar();
    }

    public void F_SetNull()
    {
        Hold(null);
        m_state.Object.SetActive(false);
        F_SetSelectState(false);
    }

    public void F_SetSelectState(bool isSelect) => TeamRow.Select(m_SelectObj, isSelect, m_CurrentCard);

    public void UpdateHpBar()
    {
        if (m_CurrentCard != null)
            JxCharacterDataMgr.UpdateCharacterHpSlider(m_hpBar, m_CurrentCard);
    }

    public void ShowDot() =>
        m_objRedDot.SetActive(
            m_CurrentCard != null && JxCharacterRedPointDataMgr.GetInstance().CheckChooseCardItemRedPoint(m_CurrentCard)
        );

    private void Hold(Card? card)
    {
        m_CurrentCard = card;
        m_SlotControl?.Object.SetActive(card != null);
        m_hpBar.Object.SetActive(card != null);
        // Drop takes an active BG as the sign of an empty place, so this must agree with the card
        // or filled places would be sorted to the end.
        m_BG.SetActive(card == null);
        ShowDot();
    }

    private JxUICharacterBaseSlot CreateIcon(bool isTrainPet)
    {
        var icon = JxUICharacterBaseSlot.Create(null, m_SelfTrans);
        icon.Object.SiblingIndex = 0;
        if (isTrainPet || m_Grid is not { } row)
            return icon;
        icon.OnDragStart(_ => TeamRow.Lift(m_SelfTrans, row, m_HangParent));
        icon.OnDrag((_, delta) => TeamRow.Slide(m_SelfTrans, delta));
        icon.OnPress(
            (_, isDown) =>
            {
                if (isDown)
                    return;
                // Runs on a release without a drag too. With cells 100 wide, a place let go at X
                // 260 gives 2.6, rounded to index 3, and becomes position 4 if the three others
                // before it are filled.
                TeamRow.Drop(m_SelfTrans, row, place => place.Child("BG").IsActive);
                m_UpdateTeam?.Invoke();
            }
        );
        return icon;
    }
}
