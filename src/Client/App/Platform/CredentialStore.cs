/*
 * Keeps named texts as AES-GCM encrypted files. Write and Read share one layout, nonce, tag and
 * then ciphertext, and both get their cipher from OpenCipher, which makes the folder and the key
 * when they are missing. File errors are logged and not thrown: Read then answers with the empty
 * text, and Write returns without telling its caller.
 */
using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Client.App.Platform;

/// <summary>
/// Stands in for the phone's protected storage. Entries are encrypted with a random key of this installation, and key
/// and entries lie in a folder that only the user can open.
/// </summary>
public static class CredentialStore
{
    private const int KeySize = 32;
    private const int NonceSize = 12;
    private const int TagSize = 16;

    private static string Folder => Path.Combine(JxAppManager.GetDataPath(), "Credentials");

    /// <summary>The entry, or the empty text when it is missing or damaged.</summary>
    public static string Read(string name)
    {
        var path = Path.Combine(Folder, name);
        try
        {
            // A file under 28 bytes cannot hold nonce and tag. One of exactly 28 is a valid entry
            // with an empty text, and one of 40 holds 12 bytes of text.
            if (!File.Exists(path) || File.ReadAllBytes(path) is not { Length: >= NonceSize + TagSize } entry)
                return "";
            var plain = new byte[entry.Length - NonceSize - TagSize];
            using var cipher = OpenCipher();
            // Checks the tag as well: an altered entry, or one written under another key, throws a
            // CryptographicException and so reads as empty.
            cipher.Decrypt(
                entry.AsSpan(0, NonceSize),
                entry.AsSpan(NonceSize + TagSize),
                entry.AsSpan(NonceSize, TagSize),
                plain
            );
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error) when (error is CryptographicException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The stored {name} cannot be read: {error.Message}");
            return "";
        }
    }

    public static void Write(string name, string value)
    {
        // The nonce is drawn anew for each write, since GCM must not use one twice under the same
        // key.
        var (nonce, tag, text) = (
            RandomNumberGenerator.GetBytes(NonceSize),
            new byte[TagSize],
            Encoding.UTF8.GetBytes(value)
        );
        try
        {
            using var cipher = OpenCipher();
            cipher.Encrypt(nonce, text, text, tag);
            WholeFile.Write(Path.Combine(Folder, name), [.. nonce, .. tag, .. text]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{name} cannot be stored: {error.Message}");
        }
    }

    private static AesGcm OpenCipher()
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(Folder);
        else
            Directory.CreateDirectory(
                Folder,
                UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute
            );
        // The key lies among the entries, so no entry may be named "key".
        var key = new FileInfo(Path.Combine(Folder, "key"));
        // A key of the wrong length is replaced too, after which entries made with the old one
        // read as empty.
        if (key is not { Exists: true, Length: KeySize })
            WholeFile.Write(key.FullName, RandomNumberGenerator.GetBytes(KeySize));
        return new(File.ReadAllBytes(key.FullName), TagSize);
    }
}
