namespace Fernreach.Client.Economy.Gifts;

/// <summary>One day of the sign-in calendar.</summary>
public class SignInIcon : Component
{
    /// <summary>Marks today.</summary>
    [Bound]
    public SceneObject m_Mask0 = null!;

    /// <summary>Marks a gift that has been received.</summary>
    [Bound]
    public SceneObject m_Mask2 = null!;

    [Bound]
    public SceneObject m_Pos = null!;

    [Bound]
    public Label m_StatusLabel = null!;

    public JxRegnRun? m_JxRegnRun;

    /// <param name="day">From 0.</param>
    public void TransportDade(JxSignInData info, int day)
    {
        m_StatusLabel.Text = Localization.Format("REGN_DAY_TIP", day + 1);
        m_JxRegnRun = JxRegnRun.Create(
            m_Pos,
            new() { itemId = info.m_signInItems, itemCount = info.m_signInItemCount }
        );
    }
}
