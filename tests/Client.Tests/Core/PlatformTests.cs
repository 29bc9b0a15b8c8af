/*
 * Covers the platform layer: the parsed configuration, the purchase record, review mode, payment
 * confirmation, and the choices made from screen and memory size. The calculations are called
 * directly on JxAppManager. The review and payment tests go through the Android bridge component,
 * which works on static state. For payments, the nested Platform takes the place of the native
 * activity and notes which orders are struck off.
 */
using System.Text.Json.Nodes;
using PlatformID = Fernreach.Client.App.Platform.PlatformID;

namespace Fernreach.Client.Tests.Core;

public sealed class PlatformTests : EngineTest
{
    [Fact]
    public void A_configuration_keeps_some_defaults_and_switches_others_off()
    {
        var config = new JxPlatformDataMgr();
        Assert.True(config.ShowPrivacy());

        // The later id wins over the 7, the commented one is skipped, and the domain keeps its
        // second equals sign. A flag written as 1 counts as on, whereas TRUE does not.
        config.ParseConfig(
            "id = 7\r\nid = 1002\n// id = 3\ndomain = http://a/?x=y\nsmallPackage = TRUE\nshowBBS = 1\nnotExistLogoutChannel = a,,fernreach"
        );

        Assert.Equal((PlatformID.E_YING_YONG_BAO, "http://a/?x=y/home/Code"), (config.GetID(), config.GetLoginUrl()));
        Assert.True(config.IsShowBbsBtn() && config.NeedHFP() && config.IsShowRechargeInReview());
        Assert.False(config.ShowPrivacy() || config.IsSmallPackage() || config.IsExistLogout());
    }

    [Fact]
    public void The_purchase_record_has_its_members_in_order_and_only_one_that_is_not_text()
    {
        var record = JsonNode
            .Parse(SdkFuncPurchaseParamInfo.Create("5", "9", "600", "ext", "Pouch", true, false))!
            .AsObject();

        Assert.Equal(
            "orderId goodId price balance userId userName roleId roleName roleLv vipLv vipExpPercent vipExpVal zoneId zoneName "
                + "serverId serverName guildName gameVer extraData roleCreateTime goodName isAppstore crystalLeft goldLeft isFirstPay",
            string.Join(' ', record.Select(member => member.Key))
        );
        // The casts to string throw on a JSON number, so they also prove that "0" is text. The key
        // list above shows that userName is present even though its value is null.
        Assert.Equal(
            ("0", null, "z1", "0", true),
            (
                (string?)record["userId"],
                (string?)record["userName"],
                (string?)record["zoneName"],
                (string?)record["vipExpPercent"],
                (bool)record["isFirstPay"]!
            )
        );
    }

    [Fact]
    public void Review_mode_needs_the_platforms_word()
    {
        var bridge = new SceneObject().Add<JxAndroidSdkMgr>();
        // The request alone does not start review mode. The bridge has to report "0" as well, and
        // a later "1" ends it again.
        JxAppManager.SetForApCheck(true);
        Assert.False(JxAppManager.IsApCheck());
        bridge.ResVersionNotify("0");
        Assert.True(JxAppManager.IsApCheck());
        bridge.ResVersionNotify("1");
        Assert.False(JxAppManager.IsApCheck());
    }

    [Fact]
    public void A_confirmed_payment_strikes_off_its_own_record_and_not_that_of_a_newer_order()
    {
        var (platform, config) = (new Platform(), JxPlatformDataMgr.SharedInstance);
        // The configuration is shared, so the id is remembered here and put back in the finally
        // block, along with the login state and the activity.
        var ordinary = config.GetID();
        JxAndroidSdkMgr.currentActivity = platform;
        config.ParseConfig($"id = {(int)PlatformID.E_YING_YONG_BAO}");
        JxAndroidSdkMgr.SetLoginState(true);
        try
        {
            new SceneObject().Add<JxAndroidSdkMgr>().VerifyOrder(1, "");
            // Order 2 is created while order 1 is still being verified. The confirmation that
            // follows names no order, so it has to be matched to the one under verification, not
            // to the newest.
            Answer(ReplyFrame.Of(ProtocolId.E_CHARGING_GET_ORDER_ID_1801, new CreateOrderSC { orderId = 2 }));
            Answer(ReplyFrame.Of(ProtocolId.E_CHARGING_AUTH_REQ_1803));
            Assert.Equal(["1"], platform.StruckOff);
        }
        finally
        {
            JxAndroidSdkMgr.currentActivity = null;
            JxAndroidSdkMgr.SetLoginState(false);
            config.ParseConfig($"id = {(int)ordinary}");
        }

        // Delivers a reply as a network broadcast, so no connection is needed.
        static void Answer(ReplyFrame reply) => Messenger.Broadcast(JxMacro.CST_NETWORK_CMD, new RspMsgCntx(reply));
    }

    /// <summary>
    /// The scale is the screen's ratio divided by 16:9: 1.6 gives 0.9 and 1.333 gives 0.75. Wider
    /// screens stay at 1, and so does 1440 by 840, which at 1.714 is just slightly too tall.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1f)]
    [InlineData(1366, 768, 1f)]
    [InlineData(2340, 1080, 1f)]
    [InlineData(1440, 840, 1f)]
    [InlineData(2560, 1600, 0.9f)]
    [InlineData(1024, 768, 0.75f)]
    public void Only_a_screen_taller_than_the_design_has_bars(float width, float height, float scale) =>
        Assert.Equal(scale, JxAppManager.HeightScaleOf(width / height), 0.0001f);

    /// <summary>
    /// The nearest ratio does not decide: 3040 by 1440 is 2.11, close to the 2.17 of 19.5:9, yet it
    /// counts as 16:9.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, ScreenAspect.E_16_9)]
    [InlineData(1024, 768, ScreenAspect.E_4_3)]
    [InlineData(1550, 1000, ScreenAspect.E_3_2)]
    [InlineData(2560, 1600, ScreenAspect.E_16_10)]
    [InlineData(2340, 1080, ScreenAspect.E_19_5__9)]
    [InlineData(3040, 1440, ScreenAspect.E_16_9)]
    public void Screens_are_told_apart_by_their_ratio(float width, float height, ScreenAspect aspect) =>
        Assert.Equal(aspect, JxAppManager.AspectOf(width / height));

    /// <summary>
    /// A stored 0 leaves the choice to memory, with 3096 MB still in the middle step. A stored -1
    /// shows nobody, and a positive number is taken as it is.
    /// </summary>
    [Theory]
    [InlineData(0, 2048, 5)]
    [InlineData(0, 3096, 10)]
    [InlineData(0, 3097, 15)]
    [InlineData(-1, 8000, 0)]
    [InlineData(22, 1000, 22)]
    public void Memory_decides_how_many_players_show_unless_the_player_chose(int stored, int memoryMb, int shown) =>
        Assert.Equal(shown, JxAppManager.VisiblePlayerCount(stored, memoryMb));

    private sealed class Platform : IPlatformActivity
    {
        public List<object> StruckOff { get; } = [];

        public object? Call(string method, params object[] arguments)
        {
            if (method == "deleteFromlocal")
                StruckOff.AddRange(arguments);
            return null;
        }
    }
}
