namespace Fernreach.Client.Login.Accounts;

/// <summary>Remembers the last own account on each server between runs. An empty value never replaces a remembered one.</summary>
public sealed class JxUserAccount
{
    private const string AccountKey = "UserAccountId";
    private const string PasswordKey = "UserAccountPw";
    private const string QuickAccountKey = "QuickRegisteredAccountId";

    private string _server = "";
    private string? m_accountId;
    private string? m_password;

    public static JxUserAccount SharedInstance { get; } = new();

    /// <summary>
    /// Whose accounts these are: a shared server's address, or nothing for the game's own server. One player's game alone
    /// must not make room for an account on a friend's server.
    /// </summary>
    public string Server
    {
        get => _server;
        set => (_server, m_accountId, m_password) = (value, null, null);
    }

    /// <summary>Whether the remembered account may belong to another server, as all did when there was room for one only.</summary>
    public bool IsFromElsewhere => Server != "" && Preferences.GetString(Own(AccountKey)) == "";

    public string GetAccountId() => m_accountId ??= Preferences.GetString(Known(AccountKey));

    public string GetPassword() => m_password ??= CredentialStore.Read(Known(PasswordKey));

    public void SetAccountId(string? accountId)
    {
        if (string.IsNullOrEmpty(accountId) || (accountId == m_accountId && !IsFromElsewhere))
            return;
        // The password goes along, or the next start would look for it in vain.
        if (IsFromElsewhere && GetPassword() != "")
            CredentialStore.Write(Own(PasswordKey), GetPassword());
        Preferences.SetString(Own(AccountKey), m_accountId = accountId);
    }

    public void SetPassword(string? password)
    {
        if (!string.IsNullOrEmpty(password) && password != m_password)
            CredentialStore.Write(Own(PasswordKey), m_password = password);
    }

    public bool IsQuickRegistered(string accountId) =>
        accountId.Length > 0 && accountId == Preferences.GetString(Known(QuickAccountKey));

    public void MarkQuickRegistered(string accountId) => Preferences.SetString(Own(QuickAccountKey), accountId);

    private string Known(string key) => IsFromElsewhere ? key : Own(key);

    /// <summary>Also the name of a file.</summary>
    private string Own(string key) =>
        Server == ""
            ? key
            : $"{key}-{string.Concat(Server.Select(part => char.IsAsciiLetterOrDigit(part) ? part : '_'))}";
}
