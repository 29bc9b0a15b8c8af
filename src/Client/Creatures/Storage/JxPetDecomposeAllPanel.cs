/*
 * Lets the player tick creatures for release, sums the materials they would leave, and sends one
 * request for them all. SetData takes the lists from the opener and builds the grid; Refresh later
 * reads the stores again and carries the ticks over by creature id. Clicks and the rarity menu
 * both change m_CurrentSelectPetInfo, from which the marks, the material sums and the confirmation
 * are drawn. On confirmation the opener's callback hears the cards before the request leaves, and
 * the window closes when a successful reply arrives.
 */
namespace Fernreach.Client.Creatures.Storage;

public class WP_PropertyDecomposeAllData : WindowPopupModeBase
{
    public List<Card> AllCards = [];

    /// <summary>Those that start out chosen.</summary>
    public List<Card> cards = [];

    /// <summary>Is told which creatures are about to go.</summary>
    public Callback<List<Card>>? RefrshList;

    public override string v_PrefabPath => "JxPetDecomposeAll_UIRoot";
}

/// <summary>Releases any number of stored creatures for materials.</summary>
public class JxPetDecomposeAllPanel : ListeningPopup
{
    /// <summary>The rows of the menu that ticks a whole rarity at once.</summary>
    public enum ShowType
    {
        /// <summary>
        /// The order must match FilterKeys, because the menu's index is cast to this type. The
        /// value plus LowestRarity gives the m_rare to look for: RARE is 1 and so picks creatures
        /// of m_rare 3.
        /// </summary>
        COMMON,
        RARE,
        RARITY,
        HIGHEST,
        GOD_PET,
        ALL,
    }

    private const int SortType = 5;
    private const int LowestRarity = 2;
    /// <summary>
    /// From this m_rare upwards the confirmation adds a warning. In the menu it is the rarity of
    /// HIGHEST, 3 + 2.
    /// </summary>
    private const int PreciousRarity = 5;
    private static readonly string[] FilterKeys =
    [
        "COMMON",
        "RARE",
        "RARITY",
        "HIGHEST",
        "GOD_PET",
        "NG_Pet_Decompose_AllType",
    ];

    [Bound]
    public Grid MaterialItemGrid = null!;

    [Bound]
    public SceneObject PetGrid = null!;

    [Bound]
    public DropDown PopupListButton = null!;

    /// <summary>Those that were ticked in the storage. A look at a creature ticks it, so they stand where they are seen.</summary>
    private HashSet<long> _broughtAlong = [];
    private List<DecompoundPetInfo> m_AllPetInfoList = [];
    /// <summary>
    /// Contains and Remove find entries here by record equality, and the materialItem lists inside
    /// compare by reference. Once Describe has built new records, the old ones no longer match and
    /// have to be looked up by id.
    /// </summary>
    private List<DecompoundPetInfo> m_CurrentSelectPetInfo = [];
    private Callback<List<Card>>? ClickBack;
    private CellGrid _pets = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        var input = (WP_PropertyDecomposeAllData)data;
        ClickBack = input.RefrshList;
        // Has to be filled before Describe runs, which puts these creatures first.
        _broughtAlong = [.. input.cards.Select(card => card.id)];
        m_AllPetInfoList = Describe(input.AllCards);
        // Keeps the order of the ticks. A ticked card without an entry in m_AllPetInfoList, such
        // as one of a species that cannot be released, drops out here.
        m_CurrentSelectPetInfo = [.. input.cards.SelectMany(card => m_AllPetInfoList.Where(pet => pet.id == card.id))];
        _pets = new CellGrid(PetGrid, columns: 7, rows: 2, cellWidth: 104, cellHeight: 102, CreateCell);
        PopupListButton.Items = [.. FilterKeys.Select(Localization.Get)];
        PopupListButton.Label?.Text = Localization.Get("ROSTER_CHOOSE_BY_RARITY");
        PopupListButton.Changed = _ => ChooseByRarity((ShowType)PopupListButton.Index);
        _pets.Show(m_AllPetInfoList.Count);
        this.DrawFromStores(Refresh);
    }

    /// <summary>The creatures outside the team that nothing holds.</summary>
    public static List<Card> FindReleasable() =>
        JxCharacterDataMgr
            .SharedInstance.GetPbCharacterList()
            .FindAll(card =>
                !JxTeamsData.SharedInstance.IsInPveFormation(card.id)
                && CreatureDuties.IsFree(card, CreatureUse.Release)
            );

    /// <summary>
    /// Sorts a copy of the list, then lifts the creatures brought along to the front.
    /// OrderByDescending is stable, so each of the two groups keeps the sorted order. Of gives null
    /// for a species without a release row, and OfType drops those.
    /// </summary>
    private List<DecompoundPetInfo> Describe(List<Card> cards) =>
        [
            .. JxCharacterDataMgr
                .SortCardListBySortType(SortType, [.. cards], false)
                .OrderByDescending(card => _broughtAlong.Contains(card.id))
                .Select(DecompoundPetInfo.Of)
                .OfType<DecompoundPetInfo>(),
        ];

    /// <summary>The ticks stay with their creatures.</summary>
    private void Refresh()
    {
        m_AllPetInfoList = Describe(FindReleasable());
        // The records are new, so the ticks are matched by id. A creature that can no longer be
        // released loses its tick.
        m_CurrentSelectPetInfo =
        [
            .. m_CurrentSelectPetInfo.SelectMany(chosen => m_AllPetInfoList.Where(pet => pet.id == chosen.id)),
        ];
        _pets.Redraw(m_AllPetInfoList.Count);
        ShowMaterials();
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var pet = m_AllPetInfoList[index];
        // The callback keeps this very record, which matches the selection only until Describe
        // builds new ones. Cells therefore have to be redrawn after the list is replaced, as
        // Refresh does.
        var icon = JxOneDecomposePet.Create(row, pet.m_PbCharacter, (_, isSelect) => RefreshByClickPet(pet, isSelect));
        icon.SetSelectMark(m_CurrentSelectPetInfo.Contains(pet));
        return icon.Object;
    }

    private void RefreshByClickPet(DecompoundPetInfo pet, bool isSelect)
    {
        // Removing first keeps a creature from being listed, and its materials counted, twice.
        m_CurrentSelectPetInfo.Remove(pet);
        if (isSelect)
            m_CurrentSelectPetInfo.Add(pet);
        ShowMaterials();
    }

    /// <summary>A rare colour is only ticked by hand.</summary>
    private void ChooseByRarity(ShowType filter)
    {
        // Replaces the whole choice, ticks made by hand included. COMMON is 0 and picks m_rare 2,
        // GOD_PET is 4 and picks 6; ALL takes any rarity but still passes over rare colours.
        m_CurrentSelectPetInfo = m_AllPetInfoList.FindAll(pet =>
            (filter == ShowType.ALL || pet.m_rare == (int)filter + LowestRarity)
            && !JxCharacterDataMgr.IsRareColour(pet.m_PbCharacter)
        );
        _pets.Show(m_AllPetInfoList.Count);
        ShowMaterials();
    }

    /// <summary>Shows the least that the chosen creatures leave.</summary>
    private void ShowMaterials()
    {
        MaterialItemGrid.Object.DestroyChildren();
        // Merges the materials by id. An amount may hold several numbers split by commas, of which
        // the first counts, or 0 if there is none: "3,5" and "2,4" of one material add up to 5.
        foreach (
            var kind in m_CurrentSelectPetInfo
                .SelectMany(pet => pet.materialItem)
                .GroupBy(material => material.m_materialId)
        )
            JxOneDecomposeMaterialItem.OnCreate(
                MaterialItemGrid.Object,
                kind.Key,
                kind.Sum(material => TableText.Numbers(material.m_materialNum, ',').FirstOrDefault())
            );
        MaterialItemGrid.Arrange();
    }

    private void OnClickConfirm()
    {
        if (m_CurrentSelectPetInfo.Count == 0)
        {
            JxPopupWindow.ShowText("No_Choice_Pet");
            return;
        }
        var warnings = Farewells.Warnings(m_CurrentSelectPetInfo.Select(pet => pet.m_PbCharacter));
        if (m_CurrentSelectPetInfo.Exists(pet => pet.m_rare >= PreciousRarity))
            warnings.Add(Localization.Get("NG_Pet_Decompose_Tips_1"));
        if (
            m_CurrentSelectPetInfo.Exists(pet => pet.m_PbCharacter is { equipments.Count: > 0 } or { runes.Count: > 0 })
        )
            warnings.Add(Localization.Get("NG_Pet_Decompose_Tips_9"));
        // A single warning is enough to ask the player first; without one the release is sent at
        // once.
        if (warnings.Count == 0)
            ConfirmDecompose();
        else
            JxQueryWindow.Ask(
                "ROSTER_RELEASE",
                string.Join('\n', [.. warnings, Localization.Get("ROSTER_RELEASE_ABOUT")]),
                ConfirmDecompose
            );
    }

    private void ConfirmDecompose()
    {
        var cards = m_CurrentSelectPetInfo.ConvertAll(pet => pet.m_PbCharacter);
        // The opener has to know the cards before the reply comes, because it takes them out of
        // the store at that point.
        ClickBack?.Invoke(cards);
        DecompoundPetInfo.Release(cards);
    }

    /// <summary>After a refusal the choice stays.</summary>
    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg is { msgType: ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406, Ok: true })
            F_Close();
    }
}
