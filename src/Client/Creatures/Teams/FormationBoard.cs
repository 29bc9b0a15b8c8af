namespace Fernreach.Client.Creatures.Teams;

/// <summary>The places of a team above the creatures that may fill them; a tap moves a creature in or out.</summary>
public class FormationBoard : Component
{
    /// <summary>Places that are shown are open. Each has a "Pet", a "Blood" bar and a "GetBtn" with an "Item".</summary>
    [Bound]
    public List<SceneObject> m_places = [];

    [Bound]
    public SceneObject m_listArea = null!;

    [Bound]
    public SceneObject m_Tips = null!;

    private readonly Card?[] _team = new Card?[FormationText.Places];
    private List<Card> _listed = [];
    private CellGrid? _list;

    /// <summary>The creatures to list, asked for again after every change.</summary>
    public Func<List<Card>> Offer { get; set; } = () => [];

    /// <summary>The key of the reason why a creature cannot be placed, if there is one.</summary>
    public Func<Card, string?> Refusal { get; set; } = _ => null;

    /// <summary>Raised whenever the places have been drawn anew.</summary>
    public event Action? Changed;

    public string NoHolderKey { get; set; } = "ACTIVITY_TITLE_171";
    public bool KeepsOne { get; set; } = true;

    /// <summary>Shows health in place of held items.</summary>
    public bool ShowsHealth { get; set; }

    public List<Card> Placed => [.. _team.OfType<Card>()];

    /// <summary>The team with its gaps.</summary>
    public string Text => FormationText.Write(_team.Select(card => card?.id ?? 0));

    public IEnumerable<PositionInfo> Positions =>
        _team.Index().Where(place => place.Item != null).Select(place => new PositionInfo(place.Index, place.Item!));

    /// <summary>Copies of creatures at the level of fair battles, if those have one.</summary>
    public static List<Card> AtFairLevel(List<Card> cards)
    {
        var level = TableText
            .Numbers(
                JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.FairBattleLevel)?.m_nums ?? ""
            )
            .FirstOrDefault();
        return level == 0
            ? cards
            : cards.ConvertAll(card => new Card
            {
                id = card.id,
                cardId = card.cardId,
                level = level,
                inHatch = card.inHatch,
            });
    }

    public void Show(IEnumerable<Card> team, int openPlaces = FormationText.Places)
    {
        Array.Clear(_team);
        team.Take(openPlaces).ToArray().CopyTo(_team, 0);
        foreach (var (index, place) in m_places.Index())
        {
            place.SetActive(index < openPlaces);
            place.Child("Pet").OnClick(() => Toggle(_team[index]));
            place.Child("GetBtn").OnClick(() => ChangeHeldItem(_team[index]));
        }
        _list ??= new CellGrid(m_listArea, columns: 6, rows: 3, cellWidth: 130, cellHeight: 106, CreateCell);
        Redraw();
    }

    public void Redraw()
    {
        DrawPlaces();
        _listed = Offer();
        m_Tips.SetActive(_listed.Count == 0);
        _list?.Redraw(_listed.Count);
        Changed?.Invoke();
    }

    protected override void OnEnable() =>
        Messenger.AddListener<Card>(JxMacro.CST_CHARACTER_INFO_IS_UPDATED, OnCreatureChanged);

    protected override void OnDisable() =>
        Messenger.RemoveListener<Card>(JxMacro.CST_CHARACTER_INFO_IS_UPDATED, OnCreatureChanged);

    private static Card? Owned(Card? card) => JxCharacterDataMgr.SharedInstance.GetPbCard(card?.id ?? 0);

    private void OnCreatureChanged(Card card) => DrawPlaces();

    private int PlaceOf(Card card) => Array.FindIndex(_team, member => member?.id == card.id);

    private void Toggle(Card? card)
    {
        if (card == null)
            return;
        var (place, free) = (PlaceOf(card), Array.IndexOf(_team, null));
        if (place < 0 && (free < 0 || !m_places[free].IsActive))
            return;
        var refusal =
            place < 0 ? Refusal(card)
            : KeepsOne && Placed.Count <= 1 ? "ACTIVITY_TITLE_320"
            : null;
        if (refusal != null)
            JxPopupWindow.ShowText(refusal);
        else if (place < 0)
            _team[free] = card;
        else
            _team[place] = null;
        Redraw();
    }

    private void ChangeHeldItem(Card? member)
    {
        if (Owned(member) is { } card)
            JxChooseEquipmentWindow.Create(JxChooseEquipmentWindow.EquipmentType.E_Consume, null, null, card);
        else
            JxPopupWindow.ShowText(NoHolderKey);
    }

    private void DrawPlaces()
    {
        foreach (var (place, card) in m_places.Zip(_team))
        {
            Dress(place, card);
            place.Child("GetBtn").SetActive(!ShowsHealth);
            var held = Owned(card) is { } owned ? JxCharacterDataMgr.GetCardTakeExpendItemInfo(owned) : null;
            var item = place.Child<JxUIItemBaseSlot>("GetBtn/Item");
            item.Object.SetActive(held != null);
            if (held != null)
                item.Create(held.m_id);
        }
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var card = _listed[index];
        var cell = ResourceMgr.CreateUiPrefab("ElfCenterIcon")!.AttachTo(row);
        cell.Name = $"{card.id}";
        cell.Child("Select").SetActive(PlaceOf(card) >= 0);
        cell.Child("Pet").OnClick(() => Toggle(card));
        Dress(cell, card);
        return cell;
    }

    private void Dress(SceneObject holder, Card? card)
    {
        var (icon, blood) = (holder.Child<JxUICharacterBaseSlot>("Pet"), holder.Child<Slider>("Blood"));
        blood.Object.SetActive(ShowsHealth && card != null);
        if (card == null)
        {
            icon.Clear();
            return;
        }
        icon.Create(card);
        icon.HideNameLabel(true);
        JxCharacterDataMgr.UpdateCharacterHpSlider(ShowsHealth ? blood : null, card);
    }
}

/// <summary>A placed creature and its position, counted from 0.</summary>
public sealed record PositionInfo(int v_Index, Card v_Card)
{
    public long v_CardID => v_Card.id;
}
