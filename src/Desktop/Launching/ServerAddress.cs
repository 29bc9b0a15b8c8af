namespace Fernreach.Desktop.Launching;

/// <summary>The address of a server, as people write it: "192.168.1.5:7420" and "http://192.168.1.5:7420/" are the same.</summary>
public static class ServerAddress
{
    /// <returns>Null for what is no address.</returns>
    public static string? Read(string text)
    {
        text = text.Trim();
        bool isWhole = text.Contains("://");
        if (
            !Uri.TryCreate(isWhole ? text : $"http://{text}", UriKind.Absolute, out var address)
            || address.Scheme is not ("http" or "https")
        )
            return null;
        if (!isWhole && !text.Contains(':'))
            address = new UriBuilder(address) { Port = ServerOptions.UsualPort }.Uri;
        return address.AbsoluteUri.TrimEnd('/');
    }
}
