/*
 * Fills the showcase with the facts of one creature: model, heading, stats, moves, held item and
 * talents. F_SetMode calls SetUiData first and then either SetJnUI, for the moves in use, or
 * ShowPanel, for the moves learned by growing. What can change later is drawn by ShowState, which
 * SetUiData hands to DrawFromStores, apart from what is drawn once. The talents are filled in only
 * when the player asks for them, and chestVshow decides whether they appear as a diagram or as a
 * sentence.
 */
namespace Fernreach.Client.Creatures.Obtaining;

// What the showcase tells about its creature.
public partial class JxPetShow
{
    private const int MovePlaces = 4;
    private const int BerryPosition = 1;

    /// <summary>The mark of the sex with the gap beside it, which the level takes when there is none.</summary>
    private const float SexSpace = 34;

    /// <summary>
    /// The labels in m_abilityLabelList and the points of the diagram are both filled by position
    /// from this order, so a change here must be matched in both.
    /// </summary>
    private static readonly PBCardAblityType[] RadarOrder =
    [
        PBCardAblityType.E_PHYDEF,
        PBCardAblityType.E_SPECIAL_DEF,
        PBCardAblityType.E_SPECIAL_DMG,
        PBCardAblityType.E_PHYDMG,
        PBCardAblityType.E_HP,
        PBCardAblityType.E_SPEED,
    ];

    [Bound]
    public Label m_lv = null!;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Label m_Character = null!;

    [Bound]
    public Label m_rarity = null!;

    [Bound]
    public Label m_mapOrder = null!;

    [Bound]
    public Label m_characterNumLb = null!;

    [Bound]
    public Label m_powerLabel = null!;

    [Bound]
    public Label m_chestVPetShowLabel = null!;

    [Bound]
    public Sprite m_sex = null!;

    [Bound]
    public Grid m_elementGrid = null!;

    [Bound]
    public Grid m_SkillGrid = null!;

    [Bound]
    public ScrollView m_ScrollView = null!;

    [Bound]
    public JxUICharacterDrawAblityLine m_drawAbility = null!;

    [Bound]
    public JxUIItemBaseSlot m_rightItemSlot = null!;

    [Bound]
    public List<JxCharacterPropertyItem> m_elementTags = [];

    [Bound]
    public Grid m_matchupGrid = null!;

    [Bound]
    public List<JxCharacterPropertyItem> m_matchupTags = [];

    /// <summary>In the order of <see cref="StatLine.All"/>.</summary>
    [Bound]
    public List<Label> m_statLabels = [];

    [Bound]
    public List<Label> m_abilityLabelList = [];

    [Bound]
    private SceneObject m_rareColour = null!;

    private SceneObject? m_curPetObj;

    private void SetUiData(Card card, JxLocalCharacterInfo species)
    {
        // Clears the model of an earlier call, so that two never stand in the same place.
        m_petTran.DestroyChildren();
        m_curPetObj = JxAvatarMgr.SharedInstance.CreateUiAvatarWithAnimation(species.m_modelName, species.m_isFlash);
        if (m_curPetObj != null)
        {
            m_curPetObj.SetParent(m_petTran, false);
            m_curPetObj.LocalScale =
                Vector3.One * Store.F_GetScaleByCardIdAndUI(card.cardId, enScaleUI.scaleGashaponShop);
        }
        m_rareColour.SetActive(species.IsRareColour);
        // ShowState takes no arguments and reads m_cardInfo, so that field must be set before this
        // call.
        this.DrawFromStores(ShowState);
        m_sex.SetActive(card.gender != 0);
        // A gender of 0 means no sex, 1 is male and any other value is female.
        if (card.gender != 0)
            m_sex.SpriteName = card.gender == 1 ? "male" : "female";
        else
            m_lv.Object.LocalPosition += new Vector3(SexSpace, 0, 0);
        JxUICharacterTeamShow_Info.ElementController.Fill(m_elementGrid, m_elementTags, card.cardId);
        JxUICharacterTeamShow_Info.ElementController.Fill(m_matchupGrid, m_matchupTags, card.cardId);
        CentreHeading();
    }

    /// <summary>What may change about a creature of the player's own.</summary>
    private void ShowState()
    {
        m_lv.Text = $"Lv.{m_cardInfo.level}";
        JxCharacterDataMgr.SetNameByPetRank(m_cardInfo, m_name);
        if (JxCharacterDataMgr.SpeciesOf(m_cardInfo) is { } species)
            SetGeTiData(m_cardInfo, species);
    }

    /// <summary>The line under the name has room for three digits and a second element, and most creatures have neither.</summary>
    private void CentreHeading()
    {
        // Needs the level text, the sex mark and the element tags to be set already, as it
        // measures the room they leave unused. If the level prints 40 wide in a label of 60 and
        // there is no mark, before is 20 + 34 = 54. One hidden tag in cells of 70 makes after 70,
        // so the line moves by (70 - 54) / 2 = 8 from the position of the name.
        float before = m_lv.Width - m_lv.PrintedSize.X + (m_sex.Object.IsActive ? 0 : SexSpace);
        float after = m_elementTags.Count(tag => !tag.Object.IsActive) * m_elementGrid.CellWidth;
        var line = m_elementGrid.Object.Parent!;
        line.LocalPosition = line.LocalPosition.WithX(m_name.Object.LocalPosition.X + (after - before) / 2);
    }

    /// <summary>
    /// A personality of 0 is tested before the panel type, so an egg's preview says that it varies
    /// for 0 and shows "NONE" for any other value. An ability of 0 is also given as varying.
    /// </summary>
    private void SetGeTiData(Card card, JxLocalCharacterInfo species)
    {
        var stats = JxCharacterDataMgr.GetCharacterAbility(card, species);
        foreach (var (stat, label) in StatLine.All.Zip(m_statLabels))
            label.Text = $"{stat.Of(stats)}";
        m_powerLabel.Text = $"{Store.GetLocalAbilityTotal(card)}";
        JxCharacterDataMgr.SetRareLabelName(m_rarity, species.m_rare);
        // A species leaves both to each of its creatures.
        m_Character.Text = Localization.Get(
            card.personalityId == 0 ? "PETSHOW_VARIES"
            : m_TypePanel == PetPanelType.EggPetShowPanel ? "NONE"
            : $"ELFPETINDEX_TYPE_{card.personalityId}"
        );
        m_characterNumLb.Text =
            card.characteristicId == 0
                ? Localization.Get("PETSHOW_VARIES")
                : JxCharacteristicMgr.GetCharacteristicName(card.characteristicId);
        m_mapOrder.Text = Localization.Format("TUJIAN_NO_1", species.m_petIndexId);
    }

    /// <summary>The moves in use; free places show the ones that come next.</summary>
    private void SetJnUI(Card card, JxLocalCharacterInfo species)
    {
        // Moves that the creature knows but does not have in use are left out, and so do not take
        // up a place.
        var known = card.skills.FindAll(move => move.@using);
        foreach (var move in known)
            AddMove(JxUISkillShowItem.Create(move, 0, null, true));
        // Three moves in use leave 4 - 3 = 1 place for a move still to come. Take returns nothing
        // for a count of 0 or less, so a full set adds none.
        foreach (
            var next in Store
                .GetLockGrowSkillList(species.m_growSkillReference, card.level)
                .Take(MovePlaces - known.Count)
        )
            AddMove(JxUISkillShowItem.Create(new Skill { skillId = next.m_skillId }, next.m_demandLevel, null, true));
        m_SkillGrid.Arrange();
    }

    /// <summary>Every move that the species learns by growing.</summary>
    private void ShowPanel(Card card, JxLocalCharacterInfo species)
    {
        foreach (var row in Store.GetGrowSkillList(species.m_growSkillReference))
        {
            // A row whose move is not in the skill table is passed over, and the rest of the list
            // is still shown.
            if (JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(row.m_skillId) is not { } move)
                continue;
            // Reaching the demanded level is enough: at level 10 a move that demands 10 is
            // unlocked, and one that demands 11 is locked.
            bool isLocked = card.level < row.m_demandLevel;
            var data = new SkillItemData
            {
                v_info = move,
                v_Studylevel = row.m_demandLevel,
                v_type = isLocked ? enSkillItemState.Lock_ByLevel : enSkillItemState.UnLock,
            };
            var item = JxUISkillShowItem.Create(data, isLocked ? row.m_demandLevel : 0, null, -1);
            item.F_SetDescButton(true);
            item.SetDescButton2(isPetShow: true);
            AddMove(item);
            var level = item.Object.Child<Label>("Label_Level");
            level.SetActive(true);
            level.Text = isLocked
                ? Localization.Format("ACTIVITY_TITLE_632", row.m_demandLevel)
                : Localization.Get("0级解锁");
            item.Object.Child("ElementBg").SetActive(false);
        }
        m_SkillGrid.Arrange();
        // Comes after the grid is arranged, so that the view is reset with the rows in their final
        // places.
        m_ScrollView.ResetPosition();
    }

    private void AddMove(JxUISkillShowItem item) => item.Object.SetParent(m_SkillGrid.Object, false);

    private void SetOtherPlayerInfo(Card card)
    {
        // A single item is shown whatever its position. Of two, the last one outside BerryPosition
        // is taken: positions 1 and 2 give the item at 2. With no items, or more than two, held is
        // null and the slot is hidden.
        var held = card.equipments switch
        {
            [var only] => only,
            [_, _] => card.equipments.FindLast(item => item.pos != BerryPosition),
            _ => null,
        };
        m_rightItemSlot.SetActive(held != null);
        if (held == null)
            return;
        SetRightSlot(held.itemId);
        // The slot takes clicks only if there is a second item besides the one it shows.
        m_rightItemSlot.m_isCanBeClick = card.equipments.Count > 1;
    }

    private void SetRightSlot(int itemId)
    {
        m_rightItemSlot.Create(itemId);
        m_rightItemSlot.HideAmountLabel(true);
    }

    /// <summary>
    /// For a preview from a chest that guarantees perfect talents, a sentence with their number
    /// replaces the diagram. With chestVshow at 0 the values of m_cardInfo are read from the store,
    /// once for both the labels and the diagram.
    /// </summary>
    private void InitSelfValueGroup()
    {
        m_drawAbility.SetActive(chestVshow < 1);
        if (chestVshow > 0)
        {
            m_chestVPetShowLabel.Text = Localization.Format("CHEST_PET_SHOW", chestVshow, chestVshow);
            return;
        }
        List<int> values = [.. RadarOrder.Select(type => Store.GetPbCardAblity(m_cardInfo, type))];
        foreach (var (label, value) in m_abilityLabelList.Zip(values))
            label.Text = $"{value}";
        m_drawAbility.SetAbilityPoint(values);
    }

    private void OnClickDrag(Vector2 delta) => m_curPetObj.TurnBy(delta);
}
