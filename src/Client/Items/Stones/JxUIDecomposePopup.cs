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
    /// <summary>In the order in which they were chosen.</summary>
    private readonly List<enDecomposeType> m_SelectType = [];
    private Callback<List<enDecomposeType>>? m_OnClickCallBack;

    public enum enDecomposeType
    {
        Common = 2,
        Rare,
        Epic,
    }

    public override void SetData(WindowPopupModeBase data) =>
        m_OnClickCallBack = ((WP_DecomposeData)data).v_OnClickCallBack;

    private void Flip(int grade)
    {
        if (!m_SelectType.Remove((enDecomposeType)grade))
            m_SelectType.Add((enDecomposeType)grade);
    }

    private void Confirm()
    {
        if (m_OnClickCallBack == null)
        {
            JxPopupWindow.ShowText("NG_Decompose");
            return;
        }
        m_OnClickCallBack(m_SelectType);
        F_Close();
    }
}
