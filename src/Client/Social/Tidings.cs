namespace Fernreach.Client.Social;

/// <summary>Lines about what other players have just done, for which the player need not be on the main screen.</summary>
public static class Tidings
{
    /// <summary>Waits until a battle is over, and says nothing of what had happened before the player entered the world.</summary>
    public static void Tell(string key, params ReadOnlySpan<object?> values) => TellUnless(() => false, key, values);

    /// <summary>For what a window shows as well: says nothing while that is open.</summary>
    public static void TellUnless(Func<bool> isShown, string key, params ReadOnlySpan<object?> values)
    {
        if (JxCityMainUICtrl.GetInstance() == null)
            return;
        var line = Localization.Format(key, values);
        Attention.InPassing(() =>
        {
            if (!isShown())
                JxPopupWindow.ShowPopupWindow(line);
        });
    }

    /// <summary>For what the main screen shows in its own way: says it only while a window covers that screen.</summary>
    public static void TellInWindows(string key, params ReadOnlySpan<object?> values)
    {
        if (Attention.HasWindow)
            Tell(key, values);
    }
}
