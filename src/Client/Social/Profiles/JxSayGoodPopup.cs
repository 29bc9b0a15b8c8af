/*
 * The popup's opener puts the gifts into a WP_SayGoodData, which comes back through SetData; that
 * casts it and hands the list to SetGift, which makes one slot per gift in the grid.
 */
namespace Fernreach.Client.Social.Profiles;

/// <summary>Opens the <see cref="JxSayGoodPopup"/>.</summary>
public sealed class WP_SayGoodData : WindowPopupModeBase
{
    public List<ItemMsg> v_GiftList = [];

    public override string v_PrefabPath => "UIWindows/SayGoodPopup";
}

/// <summary>Lists the gifts that come with a like.</summary>
public sealed class JxSayGoodPopup : WindowPopupBase
{
    private const float RowWidth = 500;

    [Bound]
    private Grid m_Grid = null!;

    public override void SetData(WindowPopupModeBase data) => SetGift(((WP_SayGoodData)data).v_GiftList);

    public void SetGift(List<ItemMsg> gifts)
    {
        gifts.ForEach(gift => JxUIItemBaseSlot.F_Create(gift, null, m_Grid.Object, Vector3.One, true));
        // Four gifts get cells 125 wide, two get 250. An empty list keeps the width the grid has,
        // as dividing by zero would make it infinite.
        if (gifts.Count > 0)
            m_Grid.CellWidth = RowWidth / gifts.Count;
        m_Grid.Arrange();
    }
}
