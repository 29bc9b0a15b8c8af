/*
 * Shows one creature as a clickable row in one of two roles, decided by whether an item is set.
 * Create records whether the creature is leaving, then calls the three-argument Show, which fills
 * the base row, stores entity, item and opponent, and adds the status, effectiveness and place
 * marks. With an item, a click goes to Give, which uses it at once or opens the item window's move
 * list. Without one, a click opens the switch window's skill panel, or only a hint if the creature
 * is barred.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>A row of the switch window or, with an item, of the window that gives the item to a creature.</summary>
public class JxUICharacterItemUsingListItem : JxUICharacterListItem
{
    /// <summary>The PP cover type of a medicine that restores every move.</summary>
    private const int CoversAllMoves = 2;

    private const float BarredPortraitAlpha = 0.55f;

    private static readonly Color LeavingInk = Color.FromBytes(200, 50, 35),
        BarredGround = Color.FromRgb(0xF1E6CF);

    [Bound]
    public Sprite m_upDownSprite = null!;

    [Bound]
    public Sprite m_statusSprite = null!;

    [Bound]
    public SceneObject m_eleSetPref = null!;

    [Bound]
    public SceneObject m_KilledGray = null!;

    [Bound]
    public Grid m_eleGrid = null!;
    /// <summary>
    /// May be null, so Show tests it before writing the effectiveness text.
    /// </summary>
    public Label? m_stabTipLabel;

    /// <summary>Whether it fights now, or has to leave.</summary>
    [Bound]
    public Label m_placeLabel = null!;
    private bool _isLeaving;
    private JxCharacterEntity m_currEntity = null!;
    private JxUIItemBaseItem? m_currItemInfo;
    private JxCharacterEntity? m_enemyEntity;

    /// <summary>
    /// Evaluated at each read, so a click goes by the state at that moment, while the label and
    /// colours keep what Show found.
    /// </summary>
    private bool IsOnField => m_currEntity == JxBattleEntityManager.GetCurrPlayerEntity() && !m_currEntity.IsDead();

    /// <summary>Whoever fights already or has to leave cannot be sent in, but can be given something.</summary>
    private bool IsBarred => m_currItemInfo is null && (IsOnField || _isLeaving);

    public static JxUICharacterItemUsingListItem Create(
        JxCharacterEntity entity,
        JxUIItemBaseItem? itemInfo,
        SceneObject parent,
        JxCharacterEntity? enemyEntity = null,
        bool isLeaving = false
    )
    {
        var row = ResourceMgr.CreateUiPrefab<JxUICharacterItemUsingListItem>("UICharacterItemUsingListItem", parent);
        // Has to be set before Show, which reads it for the place label and the barred look. A
        // dead creature counts as neither leaving nor on the field, so its row is not barred and a
        // click still opens its details.
        row._isLeaving = isLeaving && !entity.IsDead();
        row.Show(entity, itemInfo, enemyEntity);
        return row;
    }

    public void Show(JxCharacterEntity entity, JxUIItemBaseItem? itemInfo, JxCharacterEntity? enemyEntity)
    {
        // The base Show creates m_slotCS, so it must run before the lines that adjust the slot.
        // Likewise UpdateState and IsBarred need the fields assigned just after it.
        Show(entity);
        (m_currEntity, m_currItemInfo, m_enemyEntity) = (entity, itemInfo, enemyEntity);
        m_slotCS.HideLvLabel(true);
        m_slotCS.GetIconSetCS()?.HideSex(true);
        UpdateState();
        var mark = Effectiveness.OfUnit(entity, enemyEntity);
        mark.Show(m_upDownSprite);
        if (enemyEntity is not null && !entity.IsDead() && m_stabTipLabel is not null)
        {
            mark.Show(m_stabTipLabel);
            // It bears the arrow of a weak one, but must not be sent in for a weak blow.
            if (Effectiveness.IsHelpless(entity, enemyEntity))
                m_stabTipLabel.Text = JxLocalization.Get(new Effectiveness(0).Key);
        }
        // Leaving outranks being on the field: a creature that is both gets the leaving text.
        m_placeLabel.Text =
            _isLeaving ? Localization.Get("BATTLE_LEAVES")
            : IsOnField ? Localization.Get("BATTLE_ON_FIELD")
            : "";
        if (_isLeaving)
            m_placeLabel.Color = LeavingInk;
        if (IsBarred)
        {
            Require<Sprite>().Color = BarredGround;
            m_slotsRoot.SetAlpha(BarredPortraitAlpha);
        }
        HudParts.ShowElementBadges(entity, m_eleSetPref, m_eleGrid);
    }

    public void UpdateState()
    {
        m_KilledGray.SetActive(m_currEntity.IsDead());
        // Death outranks any other status, so a dead creature's remaining debuff is not looked up.
        HudParts.ShowStatusMark(
            m_statusSprite,
            (int)(m_currEntity.IsDead() ? BuffType.Dead : m_currEntity.FindExpceptionDebufferType())
        );
    }

    /// <summary>
    /// A row with an item must sit below a JxUICharacterUseItemWindow, since Give relies on finding
    /// one. Without a switch window above it, a row that has no item ignores the click.
    /// </summary>
    protected override void OnClickHandler()
    {
        if (m_currItemInfo is { } item)
            Give(item, Object.GetInParents<JxUICharacterUseItemWindow>()!);
        else if (IsBarred)
            JxPopupWindow.ShowText("BATTLE_TIP_0019");
        else
            Object.GetInParents<JxUICharacterChangeWindow>()?.ShowSkillPanel(m_currEntity, null, m_enemyEntity);
    }

    private void Give(JxUIItemBaseItem item, JxUICharacterUseItemWindow window)
    {
        var type = (BattleUseType)item.m_localItem.m_useType;
        // Opens the move list when the medicine restores no HP and does not cover all moves:
        // m_hpCoverType 0 with m_ppCoverType 1 asks for a move, while 0 with 2 falls through and
        // is used on the creature directly. Missing effect info does not match either and also
        // falls through.
        if (
            type == BattleUseType.E_HP_PP
            && item.m_localItem.m_medicineEffectInfo is { m_hpCoverType: < 1, m_ppCoverType: not CoversAllMoves }
        )
            window.ShowSkillPanel(m_currEntity, item);
        else if (type is BattleUseType.E_HP_PP or BattleUseType.E_STATUS && !m_currEntity.RefusesItem(item, type))
        {
            // Reached only if the creature does not refuse the item. After a refusal, or with
            // another use type, the window stays open and another row can be picked.
            m_currEntity.UseItem(item, type, true);
            window.CloseWindow();
        }
    }
}
