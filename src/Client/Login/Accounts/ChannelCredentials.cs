namespace Fernreach.Client.Login.Accounts;

/// <summary>How each distribution channel wants its player's login proven to the login server.</summary>
public static class ChannelCredentials
{
    private static string Uid => JxAndroidSdkMgr.SdkGetUid();
    private static string Name => JxAndroidSdkMgr.SdkGetUserName();
    private static string Key => JxAndroidSdkMgr.SdkGetGameKey();
    private static string Token => JxAndroidSdkMgr.SdkGetToken();
    private static string Channel => JxAndroidSdkMgr.SdkGetChannelId();
    private static string SdkUid => JxAndroidSdkMgr.SdkGetSdkUid();
    private static string ThirdPartyUid => JxAndroidSdkMgr.SdkGetThirdPartyUid();

    /// <summary>Puts a known channel's proof into the request, and for any other the typed account and password.</summary>
    public static void Fill(LoginWCS request, string channel, string account, string password)
    {
        if (ProofOf(channel, account, password) is { } proof)
        {
            request.ext = proof;
            return;
        }
        (request.account, request.platform, request.password) = (account, channel, password);
        request.ext = $"pt={channel}&account={account}&password={password}&subPt={Channel}&uid={SdkUid}&token={Token}";
    }

    private static bool IsListed(string setting, string channel) =>
        SharedSettings.Get(setting).Split(',').Contains(channel);

    private static string? ProofOf(string channel, string account, string password) =>
        channel switch
        {
            "uc" or "anzhi" or "liulian" or "liulian-gzbns" => $"pt={channel}&sid={Uid}",
            "baidu" => $"pt={channel}&accesstoken={Uid}",
            "xiaomi" => $"pt={channel}&uid={Uid}&session={Name}",
            "huawei" or "vivo" => $"pt={channel}&access_token={Uid}",
            "jinli" => $"pt={channel}&amigoToken={Uid}",
            "lianxiang" => $"pt={channel}&lpsust={Uid}",
            "yijie-qianbao" => $"pt={channel}&sdk={Uid}&uin={Name}&sess={Key}",
            "yijie-istorm" or "yijie" or "yijie-mzwjuhe" => $"pt={channel}&sdk={Channel}&uin={SdkUid}&sess={Token}",
            "zhuoyi" => $"pt={channel}&uid={Uid}&access_token={Name}",
            "dangle" => $"pt={channel}&umid={Uid}&token={Name}",
            "youku" => $"pt={channel}&sessionid={Uid}",
            "haima" => $"pt={channel}&uid={Uid}&validateToken={Name}",
            "liebao" => $"pt={channel}&username={Uid}&logintime={Name}&sign={Key}",
            "youlong" or "jifeng" or "youxin" or "muzhiwan" or "7659" or "paojiao" => $"pt={channel}&token={Uid}",
            "yingyonghui" => $"pt={channel}&ticket={Uid}",
            "huashuo" => $"pt={channel}&roleid={Uid}&roletoken={Name}",
            "htc" => $"pt={channel}&userId={Uid}&account={Name}&accountSign={Key}",
            "anqu" => $"pt={channel}&userid={Uid}&sid={Name}",
            _ when IsListed("PublisherAndroidChannels", channel) =>
                $"pt={channel}&token={Token}&subPt={Channel}&thirdPartyUid={ThirdPartyUid}",
            "17173" => $"pt={channel}&loginTime={Uid}&userName={Name}",
            "youyaoqi" => $"pt={channel}&account={account}&password={password}",
            "sanliuling" or "pptv" or "ttios" => "",
            "oppo" => $"pt={channel}&token={Uid}&ssoid={Name}",
            "chongchong" => $"pt={channel}&token={Uid}&uid={Name}",
            "jrtt" => $"pt={channel}&uId={Uid}&accessToken={Name}",
            "360" => $"pt={channel}&accessToken={Uid}",
            "sougou" => $"pt={channel}&userId={Uid}&sessionKey={Name}",
            "kupai" => $"pt={channel}&authcode={Uid}",
            "meizu" => $"pt={channel}&uid={Uid}&sessionId={Name}",
            "4399" or "91wan" => $"pt={channel}&uid={Uid}&state={Name}",
            "guopan" => $"pt={channel}&game_uin={Uid}&token={Name}",
            "kuaifa" => $"pt={channel}&openid={Uid}&token={Name}",
            "kaopu" => $"pt={channel}&url={Uid}",
            "lehihi" or "07073" => $"pt={channel}&username={Uid}&token={Name}",
            "woniu" => $"pt={channel}&sessionId={Uid}&userid={Name}",
            "xiongmaowan" => $"pt={channel}&code={Uid}",
            "le8" => $"pt={channel}&uid={JxIosSdkMgr.GetUserId()}&token={JxIosSdkMgr.GetUserName()}",
            "moge" => $"pt={channel}&username={Uid}&token={Name}&sign={Key}",
            _ when IsListed("PublisherIosChannels", channel) =>
                $"pt={channel}&token={JxIosSdkMgr.GetToken()}&subPt={JxIosSdkMgr.GetChannelId()}",
            "quick" => $"pt={channel}&token={Token}&uid={SdkUid}&sdkChannelId={Channel}&subPt={Channel}",
            "zhuodong" => $"pt={channel}&uid={Uid}&token={Token}&subPt={Channel}",
            "tt" or "tt2" => $"pt={channel}&gameid={Key}&uid={Uid}&token={Token}",
            "meizujuhe" or "ttyyb" or "4399-login" => $"pt={channel}&subPt={Channel}&uid={SdkUid}&token={Token}",
            "wandoujia" or "xy" or "tongbulv" or "hupu" or "mumayi" or "pengyouwan" =>
                $"pt={channel}&uid={Uid}&token={Name}",
            _ => null,
        };
}
