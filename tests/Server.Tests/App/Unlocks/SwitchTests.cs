/*
 * Checks that a feature's switch reaches the client at login and again when a level gain opens it.
 * LateFair, a feature made for this test, reports its switch whenever the switches are gathered.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.App.Unlocks;

public sealed class SwitchTests
{
    [Fact]
    public void A_features_switch_comes_with_the_login_and_once_more_after_several_levels()
    {
        using var host = new TestServer();
        var client = host.Join(PreparedSave.FirstRoute);
        Assert.False(IsOpen());

        // This jumps past the threshold to level 10 in one edit, and must cause one push, not one
        // per level.
        host.Server.Edit(client.PlayerId, player => player.Get<Levels>().RaiseTo(LateFair.Level + 1));

        Assert.Single(client.Send(E_HEART_BEAT_1000), frame => frame.Id == E_ACTIVITY_SWITCH_7140);
        Assert.True(IsOpen());

        bool IsOpen() =>
            client
                .Received<ActSwitchSC>(E_ACTIVITY_SWITCH_7140)
                .actSwitchInfo.Single(entry => entry.type == LateFair.Switch)
                .isOpen;
    }

    public sealed class LateFair : Feature
    {
        public const int Switch = 9001,
            Level = 9;

        [Listens]
        private void Offer(GatheringSwitches list) => list.Add(Switch, isOpen: Get<Profile>().State.Level >= Level);
    }
}
