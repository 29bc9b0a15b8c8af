namespace Fernreach.Client.Economy.Wallet;

/// <summary>Keeps the purse off the screen while its object is shown: for what darkens a window from inside, under the purse's own camera.</summary>
public sealed class HidesPurse : Component
{
    protected override void OnEnable() => Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);

    protected override void OnDisable() =>
        Messenger.Broadcast(
            JxMacro.CST_HIDE_CURRENCY_PANEL,
            JxUIWindowMgr.SharedInstance?.IsEmpty() != false
                || JxUIWindowMgr.IsHideCurrencyBar(JxUIWindowMgr.m_staCurrWindowId)
        );
}
