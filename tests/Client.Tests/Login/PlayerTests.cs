/*
 * Checks the player's wallet, level and VIP record, and the choice of the server offered at login.
 * Each case gets a new player, but the level rules come from a shared manager that has to be
 * loaded first.
 */
namespace Fernreach.Client.Tests.Login;

public sealed class PlayerTests : EngineTest
{
    private readonly JxPlayer _player = new();

    [Fact]
    public void Crystal_follows_the_total_and_the_others_the_difference()
    {
        _player.UpdatePlayerData([
            new()
            {
                itemId = (int)ItemId.E_CRYSTAL,
                itemCount = 50,
                itemRemain = 1200,
            },
            new()
            {
                itemId = (int)ItemId.E_GOLD,
                itemCount = -5,
                itemRemain = 99,
            },
            new() { itemId = (int)ItemId.E_TIRED, itemCount = -30 },
            new() { itemId = (int)ItemId.E_ACTION_POWER, itemCount = 9 },
        ]);
        // Crystal takes the remaining total of 1200 and ignores the change of 50. Gold adds its
        // change of -5 to 0, may go below zero and ignores the 99. Tiredness stops at 0, and the
        // action power sent here leaves GetAp at 0.
        Assert.Equal((1200, -5, 0, 0), (_player.GetCrystal(), _player.GetGold(), _player.GetTired(), _player.GetAp()));
    }

    [Fact]
    public void Experience_walks_the_levels_and_is_dropped_at_the_last()
    {
        JxUserDataMgr.SharedInstance.LoadLocalData();
        var levels = JxUserDataMgr.SharedInstance.GetUserLvExpList();
        _player.SetLv(1);

        // The needs of levels 1 and 2 plus one point lead to level 3 with 1 left over.
        _player.LevelUp(levels[0].m_exp + levels[1].m_exp + 1);
        Assert.Equal((3, 1), (_player.GetLv(), _player.GetCurrExp()));
        // The largest int comes on top of the 1 already held, so the sum must not overflow on the
        // way to the last level.
        _player.LevelUp(int.MaxValue);
        Assert.Equal((levels.Count, 0), (_player.GetLv(), _player.GetCurrExp()));
    }

    [Fact]
    public void A_payment_before_any_vip_record_creates_one()
    {
        _player.SetVipInfo(new PrepaidSC { vipLv = 2 });
        Assert.Equal(2, _player.GetVipLv());
    }

    /// <summary>
    /// Server 3 was played last and wins. 0 matches no server, and 4 is deluxe and so passed over,
    /// although it is recommended and first in the list. Both fall back to server 2.
    /// </summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(0, 2)]
    [InlineData(4, 2)]
    public void The_default_server_is_the_last_played_of_this_version_or_the_recommended_one(int previous, int expected)
    {
        List<ServerItem> servers =
        [
            new()
            {
                srvId = 4,
                isDeluxe = true,
                recommend = true,
            },
            new() { srvId = 1 },
            new() { srvId = 2, recommend = true },
            new() { srvId = 3 },
        ];
        Assert.Equal(expected, GameServers.Default(servers, previous)?.srvId);
    }
}
