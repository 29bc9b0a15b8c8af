/*
 * Handles the marks on runes that serve as materials: a caller enters strengthening or fusion with
 * a list, the player marks runes, and F_GetSelectList returns them. The mark lives in each entry's
 * v_SelectStrength and the icons mirror it, so code that changes entries has to refresh them
 * through ShowMarks or _icons.Show. Strengthening reports changes through _onMarksChanged, while
 * fusion has no listener and limits the marks to what the recipe takes.
 */
namespace Fernreach.Client.Items.Runes;

// Marking the materials of a strengthening or a fusion.
public partial class UIEndeavorPopUpLeftPanel
{
    [Bound]
    public SceneObject m_AllSelect = null!;

    [Bound]
    public SceneObject m_OneKeySelect = null!;

    [Bound]
    public SceneObject m_FuseRuleBtn = null!;

    /// <summary>0 for none.</summary>
    private int m_FuseTargetStar;

    /// <summary>The filter's ticks when it was last used.</summary>
    private List<bool> m_BtnSelectType = [];
    private Callback? _onMarksChanged;

    /// <summary>The rune that is strengthened needs no materials any more.</summary>
    private bool _isAtTop;

    /// <summary>How many more runes the fusion takes.</summary>
    private int FusionRoom =>
        (EndeavorData.Table.Fusion(m_FuseTargetStar)?.m_fuseRuneNum ?? 0) - F_GetSelectList().Count;

    public void F_SetStrengthMode(List<EndeavorItemMode> runes, Callback onMarksChanged, bool isAtTop)
    {
        (State, m_Data, _onMarksChanged, _isAtTop) = (enStateType.Strength, runes, onMarksChanged, isAtTop);
        SortA2ZMode();
    }

    public void F_SetFuseMode(List<EndeavorItemMode> runes, int targetStar)
    {
        (State, m_Data, _onMarksChanged, m_FuseTargetStar) = (enStateType.Fuse, runes, null, targetStar);
        // Marks left from earlier would count against FusionRoom. F_SetStrengthMode, in contrast,
        // keeps the marks it finds.
        runes.ForEach(rune => rune.v_SelectStrength = false);
        SortA2ZMode();
    }

    /// <summary>
    /// Passes the whole of m_Data, not the filtered m_CurrentList, so that another target can find
    /// its runes.
    /// </summary>
    public void F_SetFuseTargetSelect(int star) => F_SetFuseMode(m_Data, star);

    public List<EndeavorItemMode> F_GetSelectList() => m_CurrentList.FindAll(rune => rune.v_SelectStrength);

    /// <summary>Brings the icons' marks into line with their entries, without scrolling.</summary>
    public void ShowMarks()
    {
        foreach (var icon in m_ItemEndLess.GetAllInChildren<UIEndeavorItem>(includeInactive: true))
            icon.F_SetSelectState(icon.F_GetMode().v_SelectStrength);
    }

    private void SetStrengthPanel(List<EndeavorItemMode> runes) => Show(enStateType.Strength, runes);

    private void SetFusePanel(List<EndeavorItemMode> runes) => Show(enStateType.Fuse, runes);

    private void FlipMark(EndeavorItemMode rune)
    {
        // Strengthening flips freely. A fusion needs a target first, and room only to add a mark,
        // so a full recipe can still lose one. The checks stop at the first that fails, which
        // shows one message at most.
        if (State == enStateType.Strength || HasFuseTarget() && (rune.v_SelectStrength || HasFusionRoom()))
            rune.v_SelectStrength = !rune.v_SelectStrength;
        OnMarksChanged();
    }

    private void OnMarksChanged()
    {
        ShowMarks();
        _onMarksChanged?.Invoke();
    }

    private bool HasFuseTarget()
    {
        if (m_FuseTargetStar == 0)
            JxPopupWindow.ShowText("Rune_Fuse_Target01");
        return m_FuseTargetStar > 0;
    }

    private bool HasFusionRoom()
    {
        if (FusionRoom < 1)
            JxPopupWindow.ShowText("RUNES_ENOUGH_MARKED");
        return FusionRoom > 0;
    }

    private void OnClickOneKeySelect()
    {
        if (!HasFuseTarget() || !HasFusionRoom())
            return;
        var unmarked = m_CurrentList.FindAll(rune => !rune.v_SelectStrength);
        if (unmarked.Count == 0)
            JxPopupWindow.ShowText("RUNES_ALL_MARKED");
        // Take gets its number before the loop starts, so the new marks do not shrink it: a recipe
        // of 5 with 2 marked gets the first 3 unmarked runes, which are the lowest in level.
        foreach (var rune in unmarked.Take(FusionRoom))
            rune.v_SelectStrength = true;
        _icons.Show(m_CurrentList.Count);
    }

    private void OnAllSelect() =>
        WindowPopupBase.F_Create<UISelectPanel>(
            new WP_UISelectPanelData { onClickSelect = HandleSeleteResult, BtnSelect = m_BtnSelectType }
        );

    private void HandleSeleteResult(List<ItemQuality> qualities, List<int> stars, List<bool> ticks)
    {
        m_BtnSelectType = ticks;
        RuneFilter filter = new(qualities, stars, []);
        // The filter's result replaces all earlier marks, including those made by hand.
        m_Data.ForEach(rune => rune.v_SelectStrength = filter.Admits(rune));
        OnMarksChanged();
    }

    private void OnClickFuseRule() => JxQueryWindow.Tell("RUNES_FUSE", Localization.Get("Rune_Fuse_Rule"));
}
