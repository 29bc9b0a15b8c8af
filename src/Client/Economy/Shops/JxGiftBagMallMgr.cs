namespace Fernreach.Client.Economy.Shops;

/// <summary>The mall of gift bags.</summary>
public class JxGiftBagMallMgr : Component
{
    public static void Creat() => Pending.Feature();
}
