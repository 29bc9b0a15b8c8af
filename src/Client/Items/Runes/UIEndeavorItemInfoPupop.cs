/*
 * Lays out a card for the rune in question and, if the data names a worn rune, a second one for
 * comparison. SetData stores the data before it adds a card, because AddPanel takes the callbacks
 * from there. Each callback is wrapped so that the popup closes before the action runs.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>A rune, the one that it would replace, and who hears the buttons.</summary>
public class WP_EndeavorItemInfoData : WindowPopupModeBase
{
    public required EndeavorItemMode v_ItemInfo;
    public EndeavorItemMode? v_WearPartItemInfo;
    public bool v_IsWear;
    public Callback<EndeavorItemMode>? v_OnClickStrengthen;
    public Callback<EndeavorItemMode>? v_OnClickWear;
    public Callback<EndeavorItemMode>? v_OnClickDown;

    public override string v_PrefabPath => "EndeavorItemInfoPopup";
}

/// <summary>Describes a rune, beside the one that is worn in its slot.</summary>
public class UIEndeavorItemInfoPupop : WindowPopupBase
{
    [Bound]
    public SceneObject m_ItemInfoPanel = null!;

    [Bound]
    public Grid m_Grid = null!;

    private WP_EndeavorItemInfoData m_Data = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        m_Data = (WP_EndeavorItemInfoData)data;
        AddPanel(m_Data.v_ItemInfo, m_Data.v_IsWear);
        // This rune is the worn one, so its card offers GetDown whatever v_IsWear says about the
        // first.
        if (m_Data.v_WearPartItemInfo is { } worn)
            AddPanel(worn, isWorn: true);
        m_Grid.Arrange();
    }

    private void AddPanel(EndeavorItemMode rune, bool isWorn) =>
        m_Grid
            .AddCopy<UIEndeavorItemInfoPanel>(m_ItemInfoPanel)
            .F_SetMode(
                rune,
                isWorn ? UIInfoMiddle.enBtnType.GetDown : UIInfoMiddle.enBtnType.Wear,
                CloseThen(m_Data.v_OnClickStrengthen),
                CloseThen(m_Data.v_OnClickWear),
                CloseThen(m_Data.v_OnClickDown)
            );

    /// <summary>
    /// The result is never null: with no action given, the callback still closes the popup.
    /// </summary>
    private Callback<EndeavorItemMode> CloseThen(Callback<EndeavorItemMode>? action) =>
        rune =>
        {
            F_Close();
            action?.Invoke(rune);
        };
}
