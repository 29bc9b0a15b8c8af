namespace Fernreach.Client.Economy.Activities;

/// <summary>The activities for VIP players.</summary>
public class JxUIVIPActivityPopup : Component
{
    public static void F_Create(List<Activity> activities) => Pending.Feature();
}
