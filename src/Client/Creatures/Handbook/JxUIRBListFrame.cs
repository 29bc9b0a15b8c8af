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

    private static readonly string[] SortKeys = ["RARE_NONE", "SORT_TYPE_3", "HandBookID"];

    private readonly SceneObject _self;
    private readonly Callback<int> m_OnClickRB;
    private readonly CellGrid m_endlessView;
    private readonly DropDown _order;
    private List<JxLocalCharacterInfo> m_AllRBinfo = [];
    private JxLocalCharacterInfo? m_ShowCard;

    /// <param name="trans">A copy of the template "HandbookList".</param>
    public JxUIRBListFrame(SceneObject trans, Callback<int> onClickRB)
    {
        (_self, m_OnClickRB, _order) = (trans, onClickRB, trans.Child<DropDown>("Top/Button"));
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
        _order.Changed = _ => F_SetRBInfo(AllSpecies, (RBSortType)_order.Index, 0);
        trans.Child("Bottom/Search/Sprite_button").OnClick(Search);
        trans.Child("Bottom/breack").OnClick(EndSearch);
    }

    private static List<JxLocalCharacterInfo> AllSpecies => JxCharacterDataMgr.SharedInstance.GetLocalCharacterList();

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

    public void F_SetCollection(int collection) =>
        F_SetRBListTotal(Localization.Format("HandBookNum", collection, m_AllRBinfo.Count));

    public void F_SetRBListTotal(string text) => _self.Child<Label>("Top/Label_Total").Text = text;

    public bool F_IsHaveSetRBInfo() => m_AllRBinfo.Count > 0;

    public void UpdateAll() => m_endlessView.Redraw(m_AllRBinfo.Count);

    private static bool IsListed(JxLocalCharacterInfo species) => species.m_isInPetindex == 1;

    private void SetRBList(List<JxLocalCharacterInfo> list, int showCardId)
    {
        m_AllRBinfo = list;
        m_endlessView.Show(list.Count);
        if ((list.Find(species => species.m_id == showCardId) ?? list.FirstOrDefault()) is { } shown)
            OnClickRB(shown);
    }

    private void OnClickRB(JxLocalCharacterInfo species)
    {
        m_ShowCard = species;
        m_OnClickRB(species.m_id);
        UpdateAll();
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        var (species, cell) = (m_AllRBinfo[index], _self.Child("RB").Instantiate(row));
        var portrait = cell.Child<Sprite>("RB");
        portrait.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(
            species.m_modelName,
            species.m_isFlash > 0
        );
        portrait.SpriteName = species.m_modelName;
        cell.Child<Sprite>("Ball").SpriteName = JxRBHandBookPanel.m_PetFind.Contains(species.m_id)
            ? "G_RBBall1"
            : "G_RBBall2";
        cell.Child<Sprite>("Bg").SpriteName = $"quality_bg_{JxCharacterDataMgr.FrameGradeOf(species.m_rare)}";
        cell.Child("Select").SetActive(species == m_ShowCard);
        cell.OnClick(() => OnClickRB(species));
        cell.SetActive(true);
        return cell;
    }

    private void Search()
    {
        var text = _self.Child<TextInput>("Bottom/Search/Input").Text;
        var found = AllSpecies.FindAll(species =>
            IsListed(species) && species.m_name.Contains(text, StringComparison.OrdinalIgnoreCase)
        );
        if (text == "" || found.Count == 0)
        {
            JxPopupWindow.ShowText(text == "" ? "SEARCH_CANNOT_EMPTY" : "SEARCH_CANNOT_FIND");
            return;
        }
        SetRBList(found, 0);
        ShowSearchBar(false);
    }

    private void EndSearch()
    {
        ShowSearchBar(true);
        _order.Index = (int)RBSortType.ID;
        F_SetRBInfo(AllSpecies, RBSortType.ID, 0);
    }

    private void ShowSearchBar(bool show)
    {
        _self.Child("Bottom/Search").SetActive(show);
        _self.Child("Bottom/breack").SetActive(!show);
    }
}
