namespace Fernreach.Client.Items.Chests;

/// <summary>A look into a chest.</summary>
public class JxBoxShow : Component
{
    public static void Create(int chestId) => Pending.Feature();
}
