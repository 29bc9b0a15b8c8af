namespace Fernreach.Client.Creatures.Breeding;

/// <summary>Chooses the sex of the incubator's selected egg.</summary>
public sealed class JxHatchChooseSexPanel : Component
{
    [Bound]
    private Toggle m_maleBtn = null!;

    [Bound]
    private Label m_costLabel = null!;

    public void Show()
    {
        Object.SetActive(true);
        m_maleBtn.Value = true;
        m_costLabel.Text = JxPersonalityDataMgr
            .SharedInstance.GetLocalTypeValueInfo(TypedConstant.EggGenderPrice)
            ?.m_nums
            ?? "";
    }

    private void CloseBtnListen() => Object.SetActive(false);

    private void ConfirmBtnListen()
    {
        GetInParents<JxHatchComputerPanel>()!
            .Send(
                new() { type = ActionType.SELECT_SEX, sex = (int)(m_maleBtn.Value ? SexType.E_MALE : SexType.E_FEMALE) }
            );
        CloseBtnListen();
    }
}
