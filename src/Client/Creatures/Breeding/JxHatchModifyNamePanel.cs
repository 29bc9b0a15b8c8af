/*
 * Takes a new name for an egg. Show opens the panel with an empty input; confirming sends the text
 * through the enclosing JxHatchComputerPanel and hides the panel without waiting for a reply.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>Names the incubator's selected egg.</summary>
public sealed class JxHatchModifyNamePanel : Component
{
    [Bound]
    private TextInput m_nameInput = null!;

    private JxHatchComputerPanel m_computerPanel => GetInParents<JxHatchComputerPanel>()!;

    public void Show()
    {
        Object.SetActive(true);
        m_nameInput.Text = "";
    }

    private void CloseBtnListen() => Object.SetActive(false);

    private void ComfirmBtnListen()
    {
        // An empty name leaves the panel open, so the player can still type one.
        if (m_nameInput.Text == "")
        {
            JxPopupWindow.ShowText("PLEASE_INPUT_MODIFIED_NAME");
            return;
        }
        m_computerPanel.Send(
            JxHatchComputerPanel.EggActionType.CHANGE_NAME,
            new() { type = ActionType.CHANGE_NAME, name = m_nameInput.Text }
        );
        CloseBtnListen();
    }
}
