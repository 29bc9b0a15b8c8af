using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Server.Accounts;

/// <summary>Tickets and session ids: handed to the client once, and stored only as a digest.</summary>
internal static class Secret
{
    public static string Create(int length = 32) => RandomNumberGenerator.GetHexString(length, lowercase: true);

    public static string Digest(string? secret) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret ?? "")));
}
