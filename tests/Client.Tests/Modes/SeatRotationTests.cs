/*
 * Checks the yaw that a royal battle attacker takes towards a target seat.
 */
namespace Fernreach.Client.Tests.Modes;

public sealed class SeatRotationTests
{
    /// <summary>
    /// A neighbour about 90 degrees up lowers the yaw by 44, one below raises it by 44: 225 becomes
    /// 181 or 269. The turn wraps at 360, and otherwise the yaw just loses its fraction.
    /// </summary>
    [Theory]
    [InlineData(225, 315, 181)]
    [InlineData(225, 135, 269)]
    [InlineData(223, 318, 179)]
    [InlineData(315, 45, 271)]
    [InlineData(45, 315, 89)]
    [InlineData(224.9f, 45, 224)]
    [InlineData(100, 190, 100)]
    public void A_royal_attacker_turns_only_towards_a_neighbouring_seat(float own, float target, float yaw) =>
        Assert.Equal(yaw, JxRealPvpDataMgr.GetRoyalPvpRotateY(own, target));
}
