namespace Fernreach.Client.Login.Accounts;

/// <summary>Remembers the last own account between runs. An empty value never replaces a remembered one.</summary>
public sealed class JxUserAccount
{
    private const string AccountKey = "UserAccountId";
    private const string PasswordKey = "UserAccountPw";
    private const string QuickAccountKey = "QuickRegisteredAccountId";

    private string? m_accountId;
    private string? m_password;

    public static JxUserAccount SharedInstance { get; } = new();

    public string GetAccountId() => m_accountId ??= Preferences.GetString(AccountKey);

    public string GetPassword() => m_password ??= CredentialStore.Read(PasswordKey);

    public void SetAccountId(string? accountId)
    {
        if (!string.IsNullOrEmpty(accountId) && accountId != m_accountId)
            Preferences.SetString(AccountKey, m_accountId = accountId);
    }

    public void SetPassword(string? password)
    {
        if (!string.IsNullOrEmpty(password) && password != m_password)
            CredentialStore.Write(PasswordKey, m_password = password);
    }

    public bool IsQuickRegistered(string accountId) =>
        accountId.Length > 0 && accountId == Preferences.GetString(QuickAccountKey);

    public void MarkQuickRegistered(string accountId) => Preferences.SetString(QuickAccountKey, accountId);
}
