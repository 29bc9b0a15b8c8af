/*
 * Collects the grades that the player ticks and passes them to the callback given in SetData. The
 * three tick boxes share one list: OnCreate hands it to each, and a click there adds the box's
 * grade or removes it. Confirm passes on that same list, which may be empty, and then closes the
 * popup.
 */
namespace Fernreach.Client.Items.Stones;

/// <summary>Who hears the chosen grades.</summary>
public class WP_DecomposeData : WindowPopupModeBase
{
    public Callback<List<JxUIDecomposePopup.enDecomposeType>>? v_OnClickCallBack;

    public override string v_PrefabPath => "Characters/Decompose/Decompose_Popup";
}

/// <summary>Asks which grades to break down all at once.</summary>
public class JxUIDecomposePopup : WindowPopupBase
{
    [Bound]
    public DecomposeBtn m_CommonObj = null!;

    [Bound]
    public DecomposeBtn m_RareObj = null!;

    [Bound]
    public DecomposeBtn m_EpicObj = null!;

    /// <summary>In the order in which they were chosen.</summary>
    private readonly List<enDecomposeType> m_SelectType = [];
    private Callback<List<enDecomposeType>>? m_OnClickCallBack;

    public enum enDecomposeType
    {
        /// <summary>
        /// Counting starts at 2, so Rare is 3 and Epic 4.
        /// </summary>
        Common = 2,
        Rare,
        Epic,
    }

    public override void SetData(WindowPopupModeBase data) =>
        m_OnClickCallBack = ((WP_DecomposeData)data).v_OnClickCallBack;

    protected override void OnCreate()
    {
        m_CommonObj.Init(enDecomposeType.Common, m_SelectType);
        m_RareObj.Init(enDecomposeType.Rare, m_SelectType);
        m_EpicObj.Init(enDecomposeType.Epic, m_SelectType);
    }

    private void Confirm()
    {
        // Without a callback the choice has no receiver, so a hint shows and the popup stays open.
        if (m_OnClickCallBack == null)
        {
            JxPopupWindow.ShowText("NG_Decompose");
            return;
        }
        m_OnClickCallBack(m_SelectType);
        F_Close();
    }
}
