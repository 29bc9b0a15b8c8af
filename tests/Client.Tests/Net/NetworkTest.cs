/*
 * Installs the test object as the current NetworkUi, so that what the transport wants to show ends
 * up in Shown, Waiting and Retry instead of on a screen. Record adds what Messenger broadcasts to
 * Heard, Accept hands out the server's end of a connection, and StepUntil drives the game loop
 * between the two. Loop, messenger and current UI are shared state, so the constructor sets them
 * up and Dispose puts them back for the next test.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Fernreach.Client.Tests.Net;

/// <summary>A fresh engine, a listening loopback port, and a record of what the transport broadcasts and shows.</summary>
public abstract class NetworkTest : NetworkUi, IDisposable
{
    private protected NetworkTest()
    {
        GameLoop.Reset();
        Current = this;
        Listener.Start();
    }

    public override bool OffersRetry => LoggedIn;

    /// <summary>
    /// Port 0 lets the system pick a free port, so Port is meaningful only after Start.
    /// </summary>
    protected TcpListener Listener { get; } = new(IPAddress.Loopback, 0);
    protected int Port => ((IPEndPoint)Listener.LocalEndpoint).Port;
    protected List<string> Heard { get; } = [];
    protected List<string> Shown { get; } = [];
    protected bool LoggedIn { get; set; } = true;
    protected bool Waiting { get; private set; }
    protected Callback? Retry { get; set; }

    public sealed override void ShowMessage(string text) => Shown.Add($"popup {text}");

    public sealed override void ShowAuctionNotReady() => Shown.Add("no auction");

    public sealed override void ShowLoginRefusal(string text) => Shown.Add($"dialog {text}");

    public sealed override void ShowWaiting(float timeOut) => Waiting = true;

    public sealed override void HideWaiting() => Waiting = false;

    public sealed override void ShowFailure(string? trouble, Callback? retry)
    {
        Retry = retry;
        Shown.Add(trouble ?? "failure");
    }

    public sealed override void HideFailure(Callback retry) => Retry = null;

    public sealed override void ShowOutage(string? trouble) => Shown.Add(trouble ?? "gone");

    public sealed override void ShowReturn() => Shown.Add("back");

    /// <summary>
    /// HttpMgr learns from this whether its offer still stands; a test that sets Retry to null or
    /// gets a newer failure withdraws it.
    /// </summary>
    public sealed override bool StillOffers(Callback retry) => Retry == retry;

    void IDisposable.Dispose()
    {
        GameLoop.Reset();
        Messenger.Cleanup();
        Listener.Dispose();
        Current = new NetworkUi();
    }

    /// <summary>
    /// The condition is checked before the first step, so one that already holds steps nothing. The
    /// limit is 20 seconds of real time, while step is the game time that each frame adds.
    /// </summary>
    protected static void StepUntil(Func<bool> condition, float step = 0)
    {
        var patience = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(patience.Elapsed < TimeSpan.FromSeconds(20), "The condition never came true.");
            Thread.Sleep(1);
            GameLoop.Step(step);
        }
    }

    protected void Record<T>(JxMacro global, JxMacro ordinary)
        where T : ReceivedMessage
    {
        Messenger.AddListener<T>(global, message => Heard.Add($"global {(int)message.msgType}"));
        Messenger.AddListener<T>(ordinary, message => Heard.Add($"{(int)message.msgType}"));
    }

    protected NetworkStream Accept()
    {
        // Polling first turns a missing connection into a failed assertion instead of an endless
        // wait in AcceptSocket.
        Assert.True(Listener.Server.Poll(TimeSpan.FromSeconds(20), SelectMode.SelectRead), "Nobody connected.");
        return new(Listener.AcceptSocket(), ownsSocket: true) { ReadTimeout = 20_000 };
    }
}
