/*
 * Keeps the species now listed in m_AllRBinfo and lets the grid create cells for them through
 * CreateCell. Sorting goes through F_SetRBInfo and searching through Search, and both end in
 * SetRBList, which replaces the list, shows it from the wanted species on and opens a page through
 * the callback. m_AllDic maps species ids to the entries created since the last refill, so that
 * marks and selection can be renewed without rebuilding the grid; m_ShowCard remembers the
 * selection for cells created later.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The handbook's list of species, with its sorting and search.</summary>
public sealed class JxUIRBListFrame
{
    public enum RBSortType
    {
        Rare = 0,
        Type = 1,
        ID = 2,
        Max = 3,
    }

    /// <summary>
    /// The position in the drop-down is cast to RBSortType, so these keys must keep the order of
    /// its values.
    /// </summary>
    private static readonly string[] SortKeys = ["RARE_NONE", "SORT_TYPE_3", "HandBookID"];

    private readonly Callback<int> m_OnClickRB;
    private readonly CellGrid m_endlessView;
    private readonly DropDown _order;
    private readonly SceneObject m_RBInfoObj;
    private readonly SceneObject m_SearchObj;
    private readonly SceneObject m_BreackObj;
    private readonly Label m_RBTotalLabel;
    private readonly TextInput m_UIInput;

    /// <summary>The latest entry of each species; those that have scrolled away are destroyed.</summary>
    private readonly Dictionary<int, RBHandBookInfoMode> m_AllDic = [];
    private List<JxLocalCharacterInfo> m_AllRBinfo = [];
    private JxLocalCharacterInfo? m_ShowCard;

    /// <param name="trans">A copy of the template "HandbookList".</param>
    public JxUIRBListFrame(SceneObject trans, Callback<int> onClickRB)
    {
        (m_OnClickRB, _order) = (onClickRB, trans.Child<DropDown>("Top/Button"));
        (m_RBInfoObj, m_SearchObj, m_BreackObj) = (
            trans.Child("RB"),
            trans.Child("Bottom/Search"),
            trans.Child("Bottom/breack")
        );
        (m_RBTotalLabel, m_UIInput) = (trans.Child<Label>("Top/Label_Total"), m_SearchObj.Child<TextInput>("Input"));
        m_endlessView = new CellGrid(
            trans.Child("Grid"),
            columns: 4,
            rows: 4,
            cellWidth: 104,
            cellHeight: 104,
            CreateCell
        );
        _order.Items = [.. SortKeys.Select(Localization.Get)];
        _order.Index = (int)RBSortType.ID;
        // Attached after Items and Index are set, so that the setup cannot refill the list.
        _order.Changed = _ => F_SetRBInfo(AllSpecies, (RBSortType)_order.Index, 0);
        m_SearchObj.Child("Sprite_button").OnClick(Search);
        m_UIInput.Submitted = _ => Search();
        m_BreackObj.OnClick(EndSearch);
    }

    private static List<JxLocalCharacterInfo> AllSpecies => JxCharacterDataMgr.SharedInstance.GetLocalCharacterList();

    /// <summary>
    /// Keeps only listed species. The rarity is negated to put the highest first, so 5 sorts as -5
    /// before 3 as -3; equal keys keep the order of infos, as OrderBy is stable.
    /// </summary>
    public void F_SetRBInfo(List<JxLocalCharacterInfo> infos, RBSortType type, int showCardId) =>
        SetRBList(
            [
                .. infos
                    .Where(IsListed)
                    .OrderBy(species =>
                        type switch
                        {
                            RBSortType.ID => species.m_id,
                            RBSortType.Type => species.m_type,
                            RBSortType.Rare => -species.m_rare,
                            _ => 0,
                        }
                    ),
            ],
            showCardId
        );

    /// <summary>
    /// The total counts all listed species, not those now shown, so a search does not change it.
    /// </summary>
    public void F_SetCollection(int collection) =>
        F_SetRBListTotal(Localization.Format("HandBookNum", collection, AllSpecies.Count(IsListed)));

    public void F_SetRBListTotal(string text) => m_RBTotalLabel.Text = text;

    public bool F_IsHaveSetRBInfo() => m_AllRBinfo.Count > 0;

    public void UpdateAll()
    {
        foreach (var entry in m_AllDic.Values)
            entry.UpdateInfo();
    }

    private static bool IsListed(JxLocalCharacterInfo species) => species.m_isInPetindex == 1;

    private void SetRBList(List<JxLocalCharacterInfo> list, int showCardId)
    {
        // The new list and the emptied dictionary must be in place before Show, since CreateCell
        // reads the one and writes the other.
        m_AllRBinfo = list;
        m_AllDic.Clear();
        // FindIndex gives -1 for a species that is not in the list, which Max turns into the start
        // of the list.
        m_endlessView.Show(list.Count, Math.Max(list.FindIndex(species => species.m_id == showCardId), 0));
        // A morsel has a page, though the list leaves it out.
        if ((JxCharacterDataMgr.SharedInstance.GetLocalCharacter(showCardId) ?? list.FirstOrDefault()) is { } shown)
            OnClickRB(shown);
    }

    /// <summary>
    /// Serves clicks and refills alike. Entries of destroyed cells may still be in m_AllDic, which
    /// F_SetSelect allows for.
    /// </summary>
    private void OnClickRB(JxLocalCharacterInfo species)
    {
        m_ShowCard = species;
        m_OnClickRB(species.m_id);
        foreach (var (id, entry) in m_AllDic)
            entry.F_SetSelect(id == species.m_id);
    }

    /// <summary>
    /// A species that scrolls back into view gets a new entry in place of its old one. Cells
    /// created while SetRBList refills the grid still compare with the former choice; OnClickRB
    /// then corrects the selection.
    /// </summary>
    private SceneObject CreateCell(SceneObject row, int index)
    {
        var (species, cell) = (m_AllRBinfo[index], m_RBInfoObj.ShowCopy(row));
        var entry = m_AllDic[species.m_id] = new RBHandBookInfoMode(cell, species, OnClickRB);
        entry.F_SetSelect(species == m_ShowCard);
        return cell;
    }

    private void Search()
    {
        var text = m_UIInput.Text;
        var found = AllSpecies.FindAll(species =>
            IsListed(species) && species.m_name.Contains(text, StringComparison.OrdinalIgnoreCase)
        );
        // An empty text or a search without matches only shows a message and leaves the list as it
        // is.
        if (text == "" || found.Count == 0)
        {
            JxPopupWindow.ShowText(text == "" ? "SEARCH_CANNOT_EMPTY" : "SEARCH_CANNOT_FIND");
            return;
        }
        // The matches stay in the store's order, whatever sorting is chosen in the drop-down.
        SetRBList(found, 0);
        ShowSearchBar(false);
    }

    /// <summary>
    /// Goes back to the order by id, even if another was chosen before the search.
    /// </summary>
    private void EndSearch()
    {
        ShowSearchBar(true);
        _order.Index = (int)RBSortType.ID;
        F_SetRBInfo(AllSpecies, RBSortType.ID, 0);
    }

    private void ShowSearchBar(bool show)
    {
        m_SearchObj.SetActive(show);
        m_BreackObj.SetActive(!show);
    }

    /// <summary>One species of the list: its portrait on its rarity, and whether it has been collected.</summary>
    public sealed class RBHandBookInfoMode
    {
        private readonly SceneObject m_Self;
        private readonly SceneObject m_Select;
        private readonly Sprite m_rbBallIcon;
        private readonly Sprite m_iconSprite;
        private readonly Sprite m_depthBg;
        private JxLocalCharacterInfo m_RBInfo;

        public RBHandBookInfoMode(
            SceneObject self,
            JxLocalCharacterInfo species,
            Callback<JxLocalCharacterInfo> onClick
        )
        {
            (m_Self, m_Select, m_RBInfo) = (self, self.Child("Select"), species);
            (m_rbBallIcon, m_iconSprite, m_depthBg) = (
                self.Child<Sprite>("Ball"),
                self.Child<Sprite>("RB"),
                self.Child<Sprite>("Bg")
            );
            // The field is read at the time of the click, so a species set later is the one
            // reported.
            self.OnClick(() => onClick(m_RBInfo));
            F_SetInfo(species);
        }

        [Unused]
        public JxLocalCharacterInfo F_GetCardInfo() => m_RBInfo;

        /// <summary>Changes the species, but not what is drawn.</summary>
        [Unused]
        public void F_SetCardInfo(JxLocalCharacterInfo species) => m_RBInfo = species;

        public void F_SetInfo(JxLocalCharacterInfo species)
        {
            m_RBInfo = species;
            m_iconSprite.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(
                species.m_modelName,
                species.m_isFlash > 0
            );
            // The sprite is named after the model for both variants; m_isFlash matters only for
            // the choice of atlas.
            m_iconSprite.SpriteName = species.m_modelName;
            m_rbBallIcon.SpriteName = JxRbHandBookPanel.m_PetFind.Contains(species.m_id) ? "G_RBBall1" : "G_RBBall2";
            m_depthBg.SpriteName = $"quality_bg_{JxCharacterDataMgr.FrameGradeOf(species.m_rare)}";
        }

        /// <summary>
        /// Draws the same species again to pick up a changed m_PetFind; an entry whose cell has
        /// been destroyed is skipped.
        /// </summary>
        public void UpdateInfo()
        {
            if (m_Self != null)
                F_SetInfo(m_RBInfo);
        }

        public void F_SetSelect(bool isSelected) => m_Select.OrNull()?.SetActive(isSelected);
    }
}
