/*
 * Shows one base stat as a number and a bar, and asks for a point when its plus button is clicked.
 * The node changes no stat itself: it broadcasts m_style, the stat's type, and
 * JxCharacterShowAbilityWindow sends the request and calls Init again with the new value.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>A base stat with its bar, and a button that asks for a point to be added to it.</summary>
public class JxAttrNode : Component
{
    private const float HighestValue = 255;
    private const float RoomForPlus = 40;

    [Bound]
    public Label ProgressLabel = null!;

    [Bound]
    public Slider AttrSlider = null!;

    [Bound]
    public SceneObject m_plusBtn = null!;

    private int m_baseNum;
    private int m_maxCanAdd;
    private int m_style = 1;

    public bool m_isCanOperate { get; private set; }

    public void Init(int value, bool isCanOperate, int maxCanAdd, int style)
    {
        (m_baseNum, m_isCanOperate, m_maxCanAdd, m_style) = (value, isCanOperate, maxCanAdd, style);
        (ProgressLabel.Text, AttrSlider.Value) = ($"{value}", value / HighestValue);
        ShowPlus(isCanOperate);
    }

    public void OnclickPlusBtn()
    {
        // Both limits must allow it: points left on the creature and room below this stat's cap.
        if (JxCharacterShowAbilityWindow.CanAllotNum > 0 && m_baseNum < m_maxCanAdd)
            Messenger.Broadcast(JxMacro.E_LEGEND_ADD_TASK, m_style);
        else
            ShowTips();
    }

    public void ShowTips()
    {
        if (JxCharacterShowAbilityWindow.CanAllotNum <= 0)
            JxPopupWindow.ShowText("LEGEND_TIP1");
        else if (m_baseNum >= m_maxCanAdd)
            JxPopupWindow.ShowText("LEGEND_TIP3");
    }

    /// <summary>The bar is shorter beside the button.</summary>
    private void ShowPlus(bool isShown)
    {
        // The button's state records which layout is in force. Without this return, repeated calls
        // would shrink the bar each time.
        if (m_plusBtn.IsActive == isShown)
            return;
        m_plusBtn.SetActive(isShown);
        float change = isShown ? -RoomForPlus : RoomForPlus;
        AttrSlider.Require<Widget>().Width += change;
        AttrSlider.Fill!.Width += change;
        // Half the change makes up for a centred bar growing on both sides: 40 narrower means 20
        // to the left, which keeps its left edge in place.
        AttrSlider.Object.LocalPosition += new Vector3(change / 2, 0, 0);
    }
}
