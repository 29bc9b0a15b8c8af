namespace Fernreach.Client.Items.Collections;

/// <summary>Presents a badge that the player has earned.</summary>
public class JxGetBadgeWindow : Component
{
    public static void Create(BadgeInfo badge) => Pending.Feature();
}
