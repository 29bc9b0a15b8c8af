using System.Text.Json.Nodes;

namespace Fernreach.Client.App.Platform;

/// <summary>
/// The stand-in's till. It asks the player, takes no money, and tells the game server that the order is paid, as a
/// channel's payment server would.
/// </summary>
internal sealed class PlatformPayments(string serverUrl)
{
    /// <summary>The records hold payment tokens, so they are kept with the credentials.</summary>
    private const string RecordsEntry = "Platform.PaidOrders";

    private static readonly HttpClient Http = new() { Timeout = TimeSpan.FromSeconds(15) };

    /// <summary>The order that <see cref="NextUnconfirmed"/> gave last.</summary>
    private string? _lastChecked;

    public MsdkOrderInfo? LastReceipt { get; private set; }

    private static List<MsdkOrderInfo> Records
    {
        get => JxStringUtils.JsonDeserialize<List<MsdkOrderInfo>>(CredentialStore.Read(RecordsEntry)) ?? [];
        set => CredentialStore.Write(RecordsEntry, JxStringUtils.JsonSerialize(value));
    }

    public static void Forget(string orderId) => Records = Records.FindAll(record => record.order != orderId);

    /// <summary>
    /// A paid order of the account that the game has not had confirmed, as JSON; empty when there is none. They take
    /// turns, so that one which the server refuses holds up no other.
    /// </summary>
    public string NextUnconfirmed()
    {
        var records = Records.FindAll(record => record.openId == $"{JxLoginWindow.accountId}");
        if (records.Count == 0)
            return "";
        var next = records[(records.FindIndex(record => record.order == _lastChecked) + 1) % records.Count];
        _lastChecked = next.order;
        return JxStringUtils.JsonSerialize(next);
    }

    /// <param name="orderJson">A record of <see cref="SdkFuncPurchaseParamInfo"/>.</param>
    public void Begin(string orderJson)
    {
        var order = JsonNode.Parse(orderJson)!;
        var goods = (string?)order["goodName"] is { Length: > 0 } name ? name : Localization.Get("PLATFORM_PAY_GOODS");
        var price = JxStringUtils.GetRealCurrencyVal(JxUtils.ParseInt((string?)order["price"]));
        // The order's token, and the pretend money that is left to pay with, unless nobody counts it.
        var extension = $"{order["extraData"]}".Split('|');
        var receipt = new MsdkOrderInfo
        {
            order = (string?)order["orderId"],
            payToken = extension[0],
            openId = (string?)order["userId"],
            pf = JxPlatformInfo.DefaultChannel,
        };
        PlatformDialog.Show(
            "PLATFORM_PAY_TITLE",
            Localization.Format("PLATFORM_PAY_OFFER", goods, price),
            extension is [_, var money]
                ? Localization.Format("PLATFORM_PAY_PURSE", money, PretendMoney.MostSaved)
                : Localization.Get("PLATFORM_PAY_NOTE"),
            extension.Length > 1 ? "PLATFORM_PAY_PRETEND" : "PLATFORM_PAY",
            () => Settle(receipt),
            () => Report(false)
        );
    }

    private static void Report(bool paid) =>
        PhonePlatform.Notify(
            nameof(JxAndroidSdkMgr.ChargingNotify),
            paid ? JxAndroidSdkMgr.Successful : JxAndroidSdkMgr.Failed
        );

    private static void Finish(bool paid)
    {
        Report(paid);

        // The goods ride on the next reply, and the next heartbeat may be ten seconds away.
        if (paid)
            JxAppManager.v_Instance.SendHeartBeat();
        else
            JxPopupWindow.ShowPopupWindow(Localization.Get("PLATFORM_PAY_FAILED"));
    }

    private void Settle(MsdkOrderInfo receipt)
    {
        LastReceipt = receipt;
        if (JxAndroidSdkMgr.VerifiesOrders)
        {
            Records = [.. Records, receipt];
            Report(true);
            return;
        }
        BackgroundWork.Run(() =>
        {
            var paid = TellServer(receipt);
            GameLoop.Post(() => Finish(paid));
        });
    }

    /// <summary>Without an answer the payment may have arrived all the same. It counts once, however often it is told.</summary>
    private bool TellServer(MsdkOrderInfo receipt, int attempts = 2)
    {
        try
        {
            using var form = new FormUrlEncodedContent([
                new("order", receipt.order),
                new KeyValuePair<string, string?>("token", receipt.payToken),
            ]);
            using var reply = Http.Send(
                new HttpRequestMessage(HttpMethod.Post, serverUrl + "/payments") { Content = form }
            );
            return reply.IsSuccessStatusCode;
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            return attempts > 1 && TellServer(receipt, attempts - 1);
        }
    }
}
