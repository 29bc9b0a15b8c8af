/*
 * Provides the one player object that the currency bar, the gold counter and the rankings ask for
 * amounts, level, name and id. It is created on the first use of sharedInstance, so callers need
 * no set-up call and no null check.
 */
namespace Fernreach.Client.Economy.Wallet;

/// <summary>The player's profile and wallet.</summary>
public partial class JxPlayer
{
    private static JxPlayer? m_self;

    public static JxPlayer sharedInstance => m_self ??= new JxPlayer();

    public int GetId() => Pending.Feature(0);

    public string GetName() => Pending.Feature("");

    public int GetLv() => Pending.Feature(0);

    public int GetCurrExp() => Pending.Feature(0);

    public int GetGold() => Pending.Feature(0);

    public int GetCrystal() => Pending.Feature(0);

    public int GetVipLv() => Pending.Feature(0);

    public float GetVipExpPercent() => Pending.Feature(0f);

    public string GetGuildName() => Pending.Feature("");

    public string GetCreateTime() => Pending.Feature("0");
}
