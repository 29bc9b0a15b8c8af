namespace Fernreach.Client.Creatures.Teams;

/// <summary>A team member in a lobby's row, which is dragged sideways into a new order.</summary>
public class jxChamPetItem : Component
{
    private const float DungeonDragFactor = 3;

    /// <summary>The card belongs to the team dungeon's row and not the tower's.</summary>
    public bool isDupItem;

    [Bound]
    public SceneObject m_noneCardState = null!;

    [Bound]
    public SceneObject m_haveCardState = null!;

    [Bound]
    public JxUICharacterBaseSlot m_petSlot = null!;
    public Slider? m_hpProgress;
    public Label? m_hpProgressLabel;

    /// <summary>The row's owner reads the new order from the children of its grid.</summary>
    public Callback? DragFinishCallback;

    public Card? Card { get; set; }

    public void Init(Card? card)
    {
        m_noneCardState.SetActive(card == null);
        m_haveCardState.SetActive(card != null);
        if (card == null)
            return;
        Card = card;
        m_petSlot.Create(card);
        m_petSlot.HideNameLabel(true);
        if (m_hpProgress == null)
            return;
        var full = JxCharacterDataMgr.GetCharacterAbility(card).m_hp;
        m_hpProgressLabel?.Text = $"{card.hp}/{full}";
        JxCharacterDataMgr.SetSmallHpSlider(m_hpProgress, (float)card.hp / full);
    }

    public void SetCloseHp(bool isVisible) => m_hpProgress?.Object.Parent?.SetActive(isVisible);

    private void OnDragDropMove(Vector2 delta) =>
        TeamRow.Slide(Object, JxDupMgr.instance == null ? delta : delta * DungeonDragFactor);

    private void OnDragDropEnd()
    {
        if (Object.Parent?.Get<Grid>() is { } row)
            TeamRow.Drop(Object, row, place => place.Get<jxChamPetItem>()?.m_haveCardState.IsActive != true);
        if (isDupItem)
            JxDupMgr.instance?.ChangeFormationByHand();
        else
            JxElfexpeditionMgr.instance?.ChangeFormationByHand();
        DragFinishCallback?.Invoke();
    }
}
