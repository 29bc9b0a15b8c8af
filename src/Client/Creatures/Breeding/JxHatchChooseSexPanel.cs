/*
 * Asks for the sex of the selected egg and passes it to the parent JxHatchComputerPanel, whose
 * Send adds the egg's id.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>Chooses the sex of the incubator's selected egg.</summary>
public sealed class JxHatchChooseSexPanel : Component
{
    [Bound]
    private Toggle m_maleBtn = null!;

    [Bound]
    private Label m_costLabel = null!;

    private JxHatchComputerPanel m_computerPanel => GetInParents<JxHatchComputerPanel>()!;
    /// <summary>
    /// An unticked male toggle counts as female; there is no third state.
    /// </summary>
    private SexType m_sexType => m_maleBtn.Value ? SexType.E_MALE : SexType.E_FEMALE;

    public void Show()
    {
        Object.SetActive(true);
        // Each opening starts from male, whatever was chosen before.
        m_maleBtn.Value = true;
        // The cost label stays empty if the price has no entry.
        m_costLabel.Text = JxPersonalityDataMgr
            .SharedInstance.GetLocalTypeValueInfo(TypedConstant.EggGenderPrice)
            ?.m_nums
            ?? "";
    }

    private void CloseBtnListen() => Object.SetActive(false);

    private void ConfirmBtnListen()
    {
        m_computerPanel.Send(
            JxHatchComputerPanel.EggActionType.SELECT_SEX,
            new() { type = ActionType.SELECT_SEX, sex = (int)m_sexType }
        );
        CloseBtnListen();
    }
}
