/*
 * Drives the picture, button and two state objects of a single card slot for JxMonthPanel. The
 * constructor finds the children by path and hooks the button once; each SetState then swaps the
 * action behind it, so the same press buys or claims according to the last state set.
 */
namespace Fernreach.Client.Economy.Cards;

public partial class JxMonthPanel
{
    /// <summary>The slot of one card.</summary>
    private sealed class MonthControl
    {
        private readonly enMonthType m_MonthType;
        private readonly Label m_BtnLabel,
            m_HaveBuyLabel;
        private readonly SceneObject m_DontBuyState,
            m_HaveBuyState;
        private Action<enMonthType>? m_CallBack;

        public MonthControl(SceneObject slot, enMonthType type)
        {
            m_MonthType = type;
            (m_DontBuyState, m_HaveBuyState) = (slot.Child("State/State_0"), slot.Child("State/State_1"));
            (m_BtnLabel, m_HaveBuyLabel) = (slot.Child<Label>("Btn/Label"), m_HaveBuyState.Child<Label>("Label"));
            slot.Child<Picture>("Texture").Texture = JxFileUtils.CreateTextureFromFile($"Month_{(int)type}.png");
            slot.Child("Btn").OnClick(OnClick);
        }

        public enum enState
        {
            DontBuy,
            HaveBuy,
        }

        public void SetState(enState state, int days, Action<enMonthType> press)
        {
            m_CallBack = press;
            m_DontBuyState.SetActive(state == enState.DontBuy);
            m_HaveBuyState.SetActive(state == enState.HaveBuy);
            // The label sits under m_HaveBuyState, so its text stays hidden in the DontBuy state.
            m_HaveBuyLabel.Text = Localization.Format("SHOP_TITLE_15", days);
            m_BtnLabel.Text = Localization.Get(state == enState.HaveBuy ? "RECEIVE_REWARD" : "BUY");
        }

        /// <summary>
        /// Before the first SetState there is no action, and a press does nothing.
        /// </summary>
        private void OnClick() => m_CallBack?.Invoke(m_MonthType);
    }
}
