namespace Fernreach.Client.Economy.Shops;

/// <summary>The UI system's copy of the player's VIP standing.</summary>
public sealed class Vip
{
    public int vipLv;
    public float vipRate;
    public int vipNeedCrystal;
}
