namespace Fernreach.Client.Social.Chat;

/// <summary>Stacks the rows of a channel, oldest first.</summary>
public class JxChatGrid : Component
{
    /// <summary>From one row to the next, if its text takes one line.</summary>
    private const float Pitch = 100;

    public bool m_hideInactiveBool = true;
    public Action? onReposition;

    private bool m_repositionBool;

    /// <summary>True asks for one layout for all the rows that this frame adds.</summary>
    public bool repositionNow
    {
        set => m_repositionBool |= value;
    }

    public void Reposition()
    {
        m_repositionBool = false;
        float y = 0;
        foreach (var row in Object.Children.Where(row => !row.IsDoomed && (row.IsActive || !m_hideInactiveBool)))
        {
            row.LocalPosition = new(0, y, 0);
            y -= Pitch + row.Require<JxChatTextItem>().ExtraHeight;
        }
        onReposition?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (m_repositionBool)
            Reposition();
    }
}
