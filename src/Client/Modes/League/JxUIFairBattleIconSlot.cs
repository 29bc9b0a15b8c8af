/*
 * Holds one league team member and lets it be moved sideways. A drag hangs the slot under
 * m_HangParent and shifts it; the release puts it back under the grid, tells the row through the
 * callback and then broadcasts the member. CreateIcon must run before any of this, as it sets both
 * parents.
 */
namespace Fernreach.Client.Modes.League;

/// <summary>One of the six places of the league team. Its member can be dragged along the row.</summary>
public sealed class JxUIFairBattleIconSlot : Component
{
    [Bound]
    private JxUICharacterBaseSlot m_IconControl = null!;

    [Bound]
    private SceneObject m_SelectIcon = null!;

    /// <summary>
    /// Null marks an empty place. F_Update lets no formation without a card in here, so a stored
    /// one had a card when it was set.
    /// </summary>
    private FairFightFormation? m_formation;
    private SceneObject m_Grid = null!,
        m_HangParent = null!;
    private Callback? m_OnUpdateTeam;

    public bool IsCanDrag { get; set; } = true;

    /// <param name="hangParent">Lies over the row and shares its origin.</param>
    public static JxUIFairBattleIconSlot CreatePetIcon(
        FairFightFormation? formation,
        SceneObject parent,
        SceneObject hangParent,
        Callback? onUpdateTeam
    )
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIFairBattleIconSlot>("UIFairBattleTeamItem", parent);
        slot.CreateIcon(formation, slot.Object, hangParent, onUpdateTeam);
        return slot;
    }

    public void CreateIcon(
        FairFightFormation? formation,
        SceneObject root,
        SceneObject hangParent,
        Callback? onUpdateTeam
    )
    {
        (m_Grid, m_HangParent, m_OnUpdateTeam) = (root.Parent!, hangParent, onUpdateTeam);
        F_Update(formation);
    }

    public void F_Update(FairFightFormation? formation)
    {
        if (formation?.card == null)
        {
            SetNull();
            return;
        }
        m_formation = formation;
        m_IconControl.Create(formation.card);
        m_IconControl.HideNameLabel(true);
    }

    public void SetNull()
    {
        // The selection mark goes with the member, so an emptied place does not stay selected.
        m_formation = null;
        m_IconControl.Clear();
        F_SetSelectState(false);
    }

    public void F_SetSelectState(bool isSelect) => m_SelectIcon.SetActive(isSelect);

    public bool F_IsSelect() => m_SelectIcon.IsActive;

    public bool F_IsNull() => m_formation == null;

    public Card? F_CardInfo() => m_formation?.card;

    /// <summary>The league knows a member by its species; 0 for an empty place.</summary>
    public int F_GetSerId() => F_CardInfo()?.cardId ?? 0;

    public FairFightFormation? GetFormation() => m_formation;

    private void OnDragStart()
    {
        if (IsCanDrag && !F_IsNull())
            MoveUnder(m_HangParent);
    }

    private void OnDrag(Vector2 delta)
    {
        // The vertical movement is dropped, which keeps the slot in its row.
        if (IsCanDrag && !F_IsNull())
            Object.LocalPosition += new Vector3(delta.X, 0, 0);
    }

    private void OnPress(bool isDown)
    {
        // The member is held in a local, so the broadcast names the one that was released even if
        // the callback refills the slot.
        if (isDown || m_formation is not { } released)
            return;
        // Must come before the callback, which compares the positions of all slots and needs them
        // under one parent. After a plain click the slot is still there.
        if (Object.Parent != m_Grid)
            MoveUnder(m_Grid);
        m_OnUpdateTeam?.Invoke();
        Messenger.Broadcast(JxMacro.E_ONCLICK_FAIRBATTLE_TEAM_ICON, released);
    }

    private void MoveUnder(SceneObject parent)
    {
        // The local position is carried over unchanged; the slot stays put on screen because both
        // parents share an origin.
        var place = Object.LocalPosition;
        Object.AttachTo(parent).LocalPosition = place;
    }
}
