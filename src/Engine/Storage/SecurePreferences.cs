/*
 * Enciphers strings with AES-GCM on their way into the Preferences, under a key made by hashing
 * the secret with SHA-256. SetString stores the nonce, the tag and the ciphertext as one Base64
 * text, and Decipher takes the same layout apart for both Has and GetString. A value stored under
 * another secret fails the tag check and so reads as missing.
 */
using System.Security.Cryptography;
using System.Text;

namespace Zund.Engine;

/// <summary>Values kept enciphered inside the <see cref="Preferences"/>. One that was tampered with reads as missing.</summary>
public sealed class SecurePreferences(string secret)
{
    private const int NonceSize = 12;
    private const int TagSize = 16;

    private readonly byte[] _key = SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    public bool Has(string key) => Decipher(key) != null;

    public string GetString(string key, string fallback = "") => Decipher(key) ?? fallback;

    public void SetString(string key, string value)
    {
        var plain = Encoding.UTF8.GetBytes(value);
        var box = new byte[NonceSize + TagSize + plain.Length].AsSpan();
        // GCM must not repeat a nonce under one key, so each write draws a new one.
        RandomNumberGenerator.Fill(box[..NonceSize]);
        using var cipher = new AesGcm(_key, TagSize);
        cipher.Encrypt(box[..NonceSize], plain, box[(NonceSize + TagSize)..], box.Slice(NonceSize, TagSize));
        Preferences.SetString(key, Convert.ToBase64String(box));
    }

    private string? Decipher(string key)
    {
        try
        {
            var box = Convert.FromBase64String(Preferences.GetString(key)).AsSpan();
            // Exactly 28 bytes is valid: it is an enciphered empty string, which Has reports as
            // present.
            if (box.Length < NonceSize + TagSize)
                return null;
            var plain = new byte[box.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(_key, TagSize);
            cipher.Decrypt(box[..NonceSize], box[(NonceSize + TagSize)..], box.Slice(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }
}
