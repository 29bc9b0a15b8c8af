namespace Fernreach.Client.Social.Chat;

/// <summary>Names the receiver of the next private line.</summary>
public sealed class JxPrivateInputLb : Component
{
    [Bound]
    private Label m_privateUi = null!;

    public void Change(string name) => m_privateUi.Text = name;
}
