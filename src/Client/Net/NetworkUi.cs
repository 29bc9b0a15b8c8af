namespace Fernreach.Client.Net;

/// <summary>All that the transport shows to the player. Its tests, which load no windows, put a recorder here.</summary>
public class NetworkUi
{
    /// <summary>In seconds. Whoever reads later that the server is back has long been playing again.</summary>
    private const float ReturnLifetime = 10;

    public static NetworkUi Current { get; set; } = new();

    /// <summary>Before the game has begun, the player simply presses the same button again.</summary>
    public virtual bool OffersRetry => JxAppManager.m_staHadLogined || JxAppManager.m_isCheckingFunctionSwitch;

    public virtual void ShowMessage(string text) => JxPopupWindow.ShowPopupWindow(text);

    public virtual void ShowAuctionNotReady() => ShowMessage(JxLocalization.Get("SERVER_DATA_IS_NOTREADY"));

    public virtual void ShowWaiting(float timeOut) => JxWaitingWindow.ShowWaitingWindow(timeOut);

    public virtual void HideWaiting() => JxWaitingWindow.HideWaitingWindow();

    public virtual void ShowLoginRefusal(string text) => ShowDialog(text, "GOT_IT", null);

    /// <param name="trouble">What the server says is wrong with it; null if it cannot be reached.</param>
    public virtual void ShowFailure(string? trouble, Callback? retry) =>
        ShowDialog(
            trouble ?? JxLocalization.Get("NETWORK_CONNECT_FAILED"),
            retry is null ? "GOT_IT" : "PLEASE_TRY_AGAIN",
            retry
        );

    public virtual void HideFailure(Callback retry) => JxQueryWindow.Withdraw(retry);

    /// <summary>Tells in passing that the server does not answer what the game asks by itself.</summary>
    public virtual void ShowOutage(string? trouble) => Announce(trouble ?? JxLocalization.Get("SERVER_SILENT"));

    public virtual void ShowReturn() => Announce(JxLocalization.Get("SERVER_RETURNED"), ReturnLifetime);

    /// <summary>False once another question has taken the place of the failure.</summary>
    public virtual bool StillOffers(Callback retry) => JxQueryWindow.IsAsking(retry);

    /// <summary>
    /// In place of what the band shows: a slow line must not say that the server is gone when it is back. The band keeps off windows, and in one
    /// of them the player may be waiting for somebody.
    /// </summary>
    private static void Announce(string text, float lifetime = float.PositiveInfinity)
    {
        JxMarqueeWindow.CloseMarqueeWindow();
        JxMarqueeWindow.Create(text, repeat: 1, lifetime);
        JxAppManager.TellInWindows(text);
    }

    private static void ShowDialog(string text, string buttonKey, Callback? onButton) =>
        JxQueryWindow.ShowQueryWindow(
            JxLocalization.Get("CONNECTION"),
            text,
            JxLocalization.Get(buttonKey),
            null,
            onButton,
            null,
            true,
            false
        );
}
