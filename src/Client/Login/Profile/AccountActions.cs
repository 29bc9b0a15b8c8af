/*
 * Gathers the account requests and the handling of their accepted answers, so that several dialogs
 * can share them. The Send methods only post a request and return; the dialog that hears the
 * answer then calls the matching On method, which updates the player, the dialog's own widget and
 * the main city screen. The only state kept here is the name limit, stored in the preferences for
 * each player id.
 */
namespace Fernreach.Client.Login.Profile;

/// <summary>What both settings dialogs and their popups do to the player's account.</summary>
public static class AccountActions
{
    private const int MaxNameLength = 7;

    public static string VersionText => Localization.Format("GAME_VERSION", JxAppManager.CST_GAME_VERSION);

    public static void LogOut()
    {
        JxAndroidSdkMgr.SdkLogout();
        JxStatisticsSdk.Logout();
    }

    /// <summary>
    /// Prepares a field for a new name. A first name may be longer than the later ones, and whoever had such a name may take it again.
    /// </summary>
    public static void LimitName(TextInput input)
    {
        var player = JxPlayer.sharedInstance;
        var key = $"{JxPerferKeys.LongestName}{player.GetId()}";
        // The limit can only grow. With nothing stored and a name of 9 letters it becomes 9, and
        // after a change to a name of 5 it is still 9, because 9 was stored.
        int longest = Math.Max(Preferences.GetInt(key, MaxNameLength), player.GetName().Length);
        Preferences.SetInt(key, input.Limit = longest);
        input.Placeholder = Localization.Format("SystemSettingText6", longest);
    }

    /// <summary>
    /// Sends whatever it is given; JxModifyNickNamePanel rejects empty and unchanged names before
    /// it calls this.
    /// </summary>
    public static void SendName(string name) =>
        HttpMgr.HttpCmdRequest(ProtocolId.E_CONFIRM_RENAME_MSG_6002, new ResetNameCS { resetName = name }, true);

    public static void SendPortrait(string portrait) =>
        HttpMgr.HttpCmdRequest(ProtocolId.E_MODIFY_PORTRAIT_MSG_6003, new ResetIconCS { iconUrl = portrait }, true);

    public static void SendGiftCode(string code, string emptyKey) =>
        SendUnlessEmpty(code, emptyKey, ProtocolId.E_EXCHANGE_CDKEY_MSG_6101, new SendCDKeyCS { cdkey = code });

    public static void SendBugReport(string report, string emptyKey) =>
        SendUnlessEmpty(report, emptyKey, ProtocolId.E_SUBNIT_BUG_MSG_6201, new SendBugMsgCS { bugStr = report });

    public static void FillWithRandomName(TextInput input) =>
        input.Text = JxNameRandom.SharedInstance.GetRandName(JxPlayer.sharedInstance.GetName()) ?? "";

    /// <summary>Takes on the name that the server has accepted.</summary>
    public static void OnRenamed(string name, Label shown)
    {
        JxPlayer.sharedInstance.SetName(shown.Text = name);
        // The main city screen may not exist at this moment, and then only the player and the
        // dialog's label change.
        JxCityMainUICtrl.GetInstance()?.m_nameLabel?.Text = name;
        JxPopupWindow.ShowText("RENAME_SUCCEFUL");
    }

    public static void OnPortraitChanged(string portrait, Sprite shown)
    {
        JxPlayer.sharedInstance.ChoosePortrait(shown.SpriteName = portrait);
        JxCityMainUICtrl.GetInstance()?.m_portrait?.SpriteName = portrait;
        JxPopupWindow.ShowText("MODIFY_PORTRAIT_SUCC");
    }

    public static void OnBugReported(TextInput input)
    {
        input.Text = "";
        JxPopupWindow.ShowText("SUBMIT_BUG_SUCCESS");
    }

    /// <summary>
    /// An empty text shows the message under emptyKey and sends nothing. Only a length of 0 counts
    /// as empty, so a single space is sent.
    /// </summary>
    private static void SendUnlessEmpty(string text, string emptyKey, ProtocolId id, object request)
    {
        if (text.Length == 0)
            JxPopupWindow.ShowText(emptyKey);
        else
            HttpMgr.HttpCmdRequest(id, request, true);
    }
}
