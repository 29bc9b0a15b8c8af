/*
 * Presents the new egg's name and model, and offers the way to the incubator or back to breeding.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>Shows the egg that has just been laid.</summary>
public sealed class JxHatchFinishPanel : Component
{
    [Bound]
    private EggModel m_eggMode = null!;

    [Bound]
    private Label m_name = null!;

    public void Show(Egg egg)
    {
        Object.SetActive(true);
        m_name.Text = egg.name ?? "";
        m_eggMode.Show(egg.quality, EggModel.Idle);
    }

    /// <summary>
    /// Ends in the same close as the other button, so the parents' panel is cleared either way.
    /// </summary>
    private void GoHatchBtnListen()
    {
        JxHatchComputerPanel.Create();
        CloseBtnLiten();
    }

    private void CloseBtnLiten()
    {
        GetInParents<JxHatchPanel>()!.ClearPanelData();
        Object.SetActive(false);
    }
}
