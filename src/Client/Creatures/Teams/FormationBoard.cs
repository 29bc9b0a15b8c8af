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

    private readonly Card?[] m_TeamArray = new Card?[FormationText.Places];
    private LoopListMgr<Card, FormationCell>? mCardLoopMgr;

    /// <summary>The creatures to list, asked for again after every change.</summary>
    public Func<List<Card>> Offer { get; set; } = () => [];

    /// <summary>The reason why a creature cannot be placed, if there is one. Such a creature is listed in grey.</summary>
    public Func<Card, string?> Refusal { get; set; } = _ => null;

    /// <summary>Raised whenever the places have been drawn anew.</summary>
    public event Action? Changed;

    public string NoHolderKey { get; set; } = "ACTIVITY_TITLE_171";
    public bool KeepsOne { get; set; } = true;

    /// <summary>Shows health in place of held items.</summary>
    public bool ShowsHealth { get; set; }

    public List<Card> Placed => [.. m_TeamArray.OfType<Card>()];

    /// <summary>The team with its gaps.</summary>
    public string Text => FormationText.Write(m_TeamArray.Select(card => card?.id ?? 0));

    public IEnumerable<PositionInfo> m_PositionLsit =>
        m_TeamArray
            .Index()
            .Where(place => place.Item != null)
            .Select(place => new PositionInfo(place.Index, place.Item!));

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
        Array.Clear(m_TeamArray);
        team.Take(openPlaces).ToArray().CopyTo(m_TeamArray, 0);
        foreach (var (index, place) in m_places.Index())
        {
            place.SetActive(index < openPlaces);
            place.Child("Pet").OnClick(() => RemovePvpList(index));
            place.Child("GetBtn").OnClick(() => OnClickGetFruitBtn(m_TeamArray[index]));
        }
        mCardLoopMgr ??= new(
            new LoopListBaseInfo
            {
                Target = m_listArea,
                PrefabName = "ElfCenterIcon",
                LineCount = 6,
                ItemSpace = 130,
                WrapHeight = 106,
                ViewSize = new(0, 0, 780, 318),
                GridPos = new(-325, 106),
            },
            null,
            ShowCandidate,
            ShowCandidate
        );
        this.DrawFromStores(Refresh);
    }

    public int GetUpTeamTotal() => m_TeamArray.Count(card => card != null);

    public void Redraw()
    {
        DrawPlaces();
        SetCanUpTreamCard(Offer());
        Changed?.Invoke();
    }

    private static Card? Owned(Card? card) => JxCharacterDataMgr.SharedInstance.GetPbCard(card?.id ?? 0);

    private static void SetCardEquipment(JxUIItemBaseSlot icon, Card? card)
    {
        var held = Owned(card) is { } owned ? JxCharacterDataMgr.GetCardTakeExpendItemInfo(owned) : null;
        icon.SetActive(held != null);
        if (held != null)
            icon.Create(held.m_id);
    }

    private static void SetBlood(Slider bar, Card? card)
    {
        bar.SetActive(card != null);
        if (card != null)
            JxCharacterDataMgr.UpdateCharacterHpSlider(bar, card);
    }

    /// <summary>Whoever has been placed stays there for as long as the player has them, and as they are in this mode.</summary>
    private void Refresh()
    {
        var offered = Offer();
        foreach (var (place, card) in m_TeamArray.Index().Where(member => member.Item != null).ToList())
            m_TeamArray[place] = offered.Find(other => other.id == card!.id) ?? (Owned(card) == null ? null : card);
        Redraw();
    }

    private int PlaceOf(Card card) => Array.FindIndex(m_TeamArray, member => member?.id == card.id);

    private void SetCanUpTreamCard(List<Card> cards)
    {
        m_Tips.SetActive(cards.Count == 0);
        mCardLoopMgr?.RefreshList(cards);
    }

    private void OnClickPvpList(Card card)
    {
        var (place, free) = (PlaceOf(card), Array.IndexOf(m_TeamArray, null));
        if (place >= 0)
            RemovePvpList(place);
        else if (free >= 0 && m_places[free].IsActive)
            SetCardUpTeam(card, free);
        else
            JxPopupWindow.ShowText("NG_Team_Have_Full");
    }

    private void SetCardUpTeam(Card card, int place)
    {
        if (Refusal(card) is { } reason)
            JxPopupWindow.ShowPopupWindow(reason);
        else
            Put(card, place);
    }

    private void RemovePvpList(int place)
    {
        if (KeepsOne && GetUpTeamTotal() <= 1)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_320");
        else
            Put(null, place);
    }

    private void Put(Card? card, int place)
    {
        m_TeamArray[place] = card;
        Redraw();
    }

    private void OnClickGetFruitBtn(Card? member)
    {
        if (Owned(member) is { } card)
            JxChooseEquipmentWindow.Create(JxChooseEquipmentWindow.EquipmentType.E_Consume, null, null, card);
        else
            JxPopupWindow.ShowText(NoHolderKey);
    }

    private void DrawPlaces()
    {
        foreach (var (place, card) in m_places.Zip(m_TeamArray))
        {
            SetCard(place.Child<JxUICharacterBaseSlot>("Pet"), place.Child<Slider>("Blood"), card);
            place.Child("Pet").Require<HitBox>().Enabled = card != null;
            place.Child("GetBtn").SetActive(!ShowsHealth);
            SetCardEquipment(place.Child<JxUIItemBaseSlot>("GetBtn/Item"), card);
        }
    }

    private void ShowCandidate(FormationCell cell, Card card)
    {
        cell.Object.Name = $"{card.id}";
        cell.m_select.SetActive(PlaceOf(card) >= 0);
        cell.m_pet.OnClick(() => OnClickPvpList(card));
        SetCard(cell.m_pet, cell.m_blood, card);
        cell.m_pet.GreyIconSet(Refusal(card) != null);
    }

    private void SetCard(JxUICharacterBaseSlot icon, Slider blood, Card? card)
    {
        SetBlood(blood, ShowsHealth ? card : null);
        if (card == null)
        {
            icon.Clear();
            return;
        }
        icon.Create(card);
        icon.HideNameLabel(true);
    }
}

/// <summary>A placed creature and its position, counted from 0.</summary>
public sealed record PositionInfo(int v_Index, Card v_Card)
{
    public long v_CardID => v_Card.id;
}
