/*
 * Shows the star that a fusion aims at, what it costs, and the buttons to choose and to fuse.
 * SetData hands over the owner's callbacks and clears the star, and TargetSelectBack sets it when
 * the selection window answers. Both end in RefreshPanel, which redraws everything from
 * m_TargetStar and the fusion table.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The star that a fusion aims at, and what it takes.</summary>
public class UIFusePanel : Component
{
    [Bound]
    public UIEndeavorItem m_target = null!;

    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public SceneObject m_BottomPart = null!;

    [Bound]
    public SceneObject m_NullTips = null!;

    [Bound]
    public SceneObject m_FuseCostItemPref = null!;

    [Bound]
    public SceneObject m_Effect = null!;

    [Bound]
    public Label m_TargetLab = null!;

    [Bound]
    public Label m_NeedLab = null!;

    /// <summary>0 for none.</summary>
    private int m_TargetStar;
    private Callback<int>? m_SelectTargetBack;
    private Callback<int>? m_FuseBtnBack;

    /// <summary>
    /// Cost entries whose item id is 0 or less are empty slots, and are dropped here so that they
    /// make no cell in the grid.
    /// </summary>
    public static IEnumerable<(int ItemId, int Count)> PriceOf(JxLocalRuneFuse fusion) =>
        fusion.m_CostItem.Where(cost => cost.m_ItemId > 0).Select(cost => (cost.m_ItemId, cost.m_ItemNum));

    public void SetData(Callback<int> selectTargetBack, Callback<int> fuseBtnBack)
    {
        (m_SelectTargetBack, m_FuseBtnBack, m_TargetStar) = (selectTargetBack, fuseBtnBack, 0);
        RefreshPanel();
    }

    public void ShowEffect(bool isShown) => m_Effect.SetActive(isShown);

    public void TargetSelectBack(int star)
    {
        // Stored before the owner hears of it, so that a fuse request made from the callback
        // already carries the new star.
        m_TargetStar = star;
        m_SelectTargetBack?.Invoke(star);
        RefreshPanel();
    }

    private static string StarName(int star) => Localization.Format("Rune_Star_Num", Localization.Get($"NUM_{star}"));

    private void OnClickAddTarget() =>
        WindowPopupBase.F_Create<jxRuneFuseTargetSelectPanel>(
            new WP_RuneFuseTargetSelectPanel { onClickBack = TargetSelectBack }
        );

    /// <summary>
    /// The owner receives 0 while no target is chosen.
    /// </summary>
    private void OnClickFuse() => m_FuseBtnBack?.Invoke(m_TargetStar);

    private void RefreshPanel()
    {
        var fusion = EndeavorData.Table.Fusion(m_TargetStar);
        m_NullTips.SetActive(m_TargetStar == 0);
        m_target.SetActive(m_TargetStar > 0);
        // A tap goes through to the button beneath, which chooses another target.
        m_target.ShowStar(m_TargetStar, null);
        m_BottomPart.SetActive(fusion != null);
        // With no fusion row the bottom part is already hidden, so its labels and costs need no
        // clearing.
        if (fusion == null)
            return;
        m_TargetLab.Text = StarName(fusion.m_runeStar);
        m_NeedLab.Text = $"{StarName(fusion.m_fuseRuneStar)} x{fusion.m_fuseRuneNum}";
        m_Grid.ShowPrice(m_FuseCostItemPref, PriceOf(fusion));
    }
}
