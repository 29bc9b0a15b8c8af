/*
 * Offers in-place byte passes, Base64 text, DES and a keyed scrambler. Inversion, Offset and
 * Overturn change the caller's array and step through it by the same Stride. ZED's text forms run
 * a keyed pass first, then those three with settings taken from the key's check digit, and carry
 * the result as Base64; decryption runs the same steps backwards.
 */
using System.Text;

namespace Fernreach.Client.Util.Scrambling;

/// <summary>Encodings and byte scramblers. They hide data from a casual look and must not guard secrets.</summary>
public static class EncryptUtils
{
    private const int CheckModulus = 7;

    /// <summary>XORs every selected byte of the range; <paramref name="interval"/> bytes are skipped between two.</summary>
    public static void Inversion(byte[] source, int offset, int size, int interval, int inv)
    {
        // With size 5 and interval 1 this touches bytes 0, 2 and 4. A second run with the same
        // arguments restores them.
        for (var i = 0; i < size; i += Stride(interval))
            source[offset + i] ^= (byte)inv;
    }

    /// <summary>Adds to every selected byte of the range.</summary>
    [Unused]
    public static void Offset(byte[] source, int start, int size, int interval, int offset0)
    {
        // Sums wrap at 256, so a negative offset undoes a positive one: -6 becomes 250, and adding
        // 6 and then 250 changes nothing.
        for (var i = 0; i < size; i += Stride(interval))
            source[start + i] += (byte)offset0;
    }

    /// <summary>Swaps every selected byte of the range's first half with its mirror image.</summary>
    [Unused]
    public static void Overturn(byte[] source, int offset, int size, int interval)
    {
        // A negative size becomes an empty range, and the loop then does nothing. For size 5 the
        // pairs are 0 with 4 and 1 with 3, while the middle byte stays.
        var range = source.AsSpan(offset, Math.Max(size, 0));
        for (var i = 0; i < size / 2; i += Stride(interval))
            (range[i], range[^(i + 1)]) = (range[^(i + 1)], range[i]);
    }

    /// <summary>
    /// Remainders run from 0 to 6, but their XOR can reach 7: bytes 6 and 8 give 6 ^ 1 = 7. An
    /// empty range gives 0.
    /// </summary>
    [Unused]
    public static int GetCheckDigit(byte[] buffer, int offset, int size) =>
        buffer.Skip(offset).Take(size).Aggregate(0, (digit, value) => digit ^ (value % CheckModulus));

    /// <summary>
    /// A negative interval counts as 0, so the step is at least 1 and the loops end.
    /// </summary>
    private static int Stride(int interval) => Math.Max(interval, 0) + 1;

    [Unused]
    public static class Base64
    {
        public static string Encode(byte[] data) => Convert.ToBase64String(data);

        public static string EncodeString(string src) => Encode(Encoding.UTF8.GetBytes(src));

        public static byte[] Decode(string str) => Convert.FromBase64String(str);

        /// <summary>
        /// Malformed text gives null here, whereas Decode throws.
        /// </summary>
        public static string? DecodeString(string str) =>
            System.Buffers.Text.Base64.IsValid(str) ? Encoding.UTF8.GetString(Decode(str)) : null;
    }

    /// <summary>DES in cipher-block chaining; the eight-byte key is the initialisation vector too.</summary>
    public static class DES
    {
        [Unused]
        public static byte[]? Encrypt(byte[] src, byte[] key) => Run(key, cipher => cipher.EncryptCbc(src, key));

        [Unused]
        public static byte[]? Decrypt(byte[] src, byte[] key) => Run(key, cipher => cipher.DecryptCbc(src, key));

        /// <summary>
        /// An empty result is turned into null, so an empty source encrypts to one padding block
        /// but decrypts to null. A key of the wrong length throws.
        /// </summary>
        private static byte[]? Run(byte[] key, Func<System.Security.Cryptography.DES, byte[]> transform)
        {
            using var cipher = System.Security.Cryptography.DES.Create();
            cipher.Key = key;
            return transform(cipher) is { Length: > 0 } result ? result : null;
        }
    }

    /// <summary>A keyed byte scrambler. The text forms add three passes that depend on the key's check digit.</summary>
    public static class ZED
    {
        private const int CycleLength = 29;
        private const int Addend = 83;

        [Unused]
        public static string Encrypt(string src, string encryptKey)
        {
            var key = Encoding.UTF8.GetBytes(encryptKey);
            var digit = GetCheckDigit(key, 0, key.Length);
            var data = Encrypt(Encoding.UTF8.GetBytes(src), key);
            // A digit of 5, for example, inverts every second byte, swaps at every third position
            // and adds 6 to every second byte.
            Inversion(data, 0, data.Length, digit % 2, byte.MaxValue);
            Overturn(data, 0, data.Length, digit % 3);
            Offset(data, 0, data.Length, digit % 4, digit + 1);
            return Base64.Encode(data);
        }

        [Unused]
        public static string Decrypt(string src, string encryptKey)
        {
            var key = Encoding.UTF8.GetBytes(encryptKey);
            var digit = GetCheckDigit(key, 0, key.Length);
            var data = Base64.Decode(src);
            // The passes must be undone last to first, because Overturn moves bytes between
            // positions that the other two select.
            Offset(data, 0, data.Length, digit % 4, -(digit + 1));
            Overturn(data, 0, data.Length, digit % 3);
            Inversion(data, 0, data.Length, digit % 2, byte.MaxValue);
            return Encoding.UTF8.GetString(Decrypt(data, key));
        }

        [Unused]
        public static byte[] Encrypt(byte[] src, string password) => Encrypt(src, Encoding.UTF8.GetBytes(password));

        [Unused]
        public static byte[] Decrypt(byte[] src, string password) => Decrypt(src, Encoding.UTF8.GetBytes(password));

        /// <summary>
        /// For the one-byte key 65 and value 66 at index 0, the mask is 94, the sum 244 and the
        /// result 94 ^ 244 = 170. Decryption gets 244 back and subtracts 94, 83 and 1. Only the low
        /// byte counts, so larger sums do no harm.
        /// </summary>
        [Unused]
        public static byte[] Encrypt(byte[] src, byte[] key) =>
            [.. src.Select((value, i) => (byte)(Mask(key, i) ^ (Addend + key.Length + value + Mask(key, i))))];

        [Unused]
        public static byte[] Decrypt(byte[] src, byte[] key) =>
            [.. src.Select((value, i) => (byte)((Mask(key, i) ^ value) - Mask(key, i) - Addend - key.Length))];

        /// <summary>
        /// The output needs room for the whole source after the offset, or CopyTo throws.
        /// </summary>
        [Unused]
        public static void Encrypt(byte[] src, byte[] key, byte[] output, int offset) =>
            Encrypt(src, key).CopyTo(output, offset);

        [Unused]
        public static void Decrypt(byte[] src, byte[] key, byte[] output, int offset) =>
            Decrypt(src, key).CopyTo(output, offset);

        /// <summary>
        /// The part after the key byte falls from 29 to 1 and starts again at index 29. An empty
        /// key adds 0, which avoids a division by zero.
        /// </summary>
        private static int Mask(byte[] key, int i) =>
            (key.Length == 0 ? 0 : key[i % key.Length]) + CycleLength - i % CycleLength;
    }
}
