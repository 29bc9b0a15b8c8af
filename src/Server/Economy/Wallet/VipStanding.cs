/*
 * Turns the points in State into a VIP level by looking them up in the table of thresholds. The
 * level is not stored, so whatever changes the points changes the level at once. Credit adds
 * points and then pushes the result of Describe to the client.
 */
namespace Fernreach.Server.Economy.Wallet;

public sealed class VipState() : SavedState("vip")
{
    /// <summary>The worth in crystals of all that the player has paid for.</summary>
    public int Points { get; set; }
}

/// <summary>The VIP level, which rises with what is bought for money.</summary>
public sealed class VipStanding : Feature<VipState>
{
    private const int PreparedPoints = 600;

    public int Level => Current.m_vipLv;

    public JxLocalVipPrivilegeData Privileges => Tables.Vip.PrivilegesAt(Level) ?? new();

    /// <summary>
    /// FindLast needs the rows in ascending order of m_vipExp. Below the first threshold an empty
    /// row stands in.
    /// </summary>
    private JxLocalVipExpInfo Current =>
        Tables.Vip.m_vipExpInfoList.FindLast(row => row.m_vipExp <= State.Points) ?? new();

    [Handles(ProtocolId.E_RECHARGE_Vip_MSG_7401)]
    public GetVipInfoSC Describe()
    {
        if (Tables.Vip.m_vipExpInfoList.Find(row => row.m_vipLv == Level + 1) is not { } next)
            return new() { vipLv = Level, vipRate = 1 };
        // The rate is the progress between two thresholds: with 100 and 300 as thresholds, 150
        // points give 50 / 200 = 0.25, and 150 are still needed.
        return new()
        {
            vipLv = Level,
            vipNeedCrystal = next.m_vipExp - State.Points,
            totalNeedCrystal = next.m_vipExp,
            vipRate = (float)(State.Points - Current.m_vipExp) / (next.m_vipExp - Current.m_vipExp),
        };
    }

    public void Credit(int points)
    {
        // The points must be added before Send, because Describe reads them.
        State.Points += points;
        Send();
        Get<Exchange>().SendPrices();
    }

    [AtLogin(LoginPhase.AfterScene)]
    private void Send() => Push(ProtocolId.E_RECHARGE_Vip_MSG_7401, Describe());

    [Listens]
    private void Show(PlayerShown shown) => shown.Info.vipLv = Level;

    [Prepares(PreparedSave.WellStocked)]
    private void Patronise() => State.Points = PreparedPoints;
}
