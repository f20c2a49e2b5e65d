using System.Security.Cryptography;
using System.Text;

namespace Zund.LocalServer.Accounts;

/// <summary>Which device and which sign-in lead to which player. Part of the world's state.</summary>
public sealed class AccountBook
{
    public const int SignedOut = 0;

    public const string Email = "email";
    public const string Facebook = "facebook";
    public const string GooglePlay = "googlePlay";

    /// <summary>A secret that opens a player's account, salted. Its hash is slow: make and check it in an <see cref="Aside"/>.</summary>
    public sealed record Login(int PlayerId, byte[] Salt, byte[] SecretHash)
    {
        /// <summary>Tells whether it has been replaced since it was read.</summary>
        public bool Is(Login? other) =>
            PlayerId == other?.PlayerId && SecretHash.AsSpan().SequenceEqual(other.SecretHash);

        public static Login For(int playerId, string secret)
        {
            var salt = RandomNumberGenerator.GetBytes(16);
            return new Login(playerId, salt, Hash(secret, salt));
        }

        public bool Accepts(string secret) => CryptographicOperations.FixedTimeEquals(SecretHash, Hash(secret, Salt));
    }

    /// <summary>The highest id given to a human so far.</summary>
    public int PlayerCount { get; set; }

    /// <summary>Numbers the log-ins, so that an order can name the link that it went by.</summary>
    public long LastLink { get; set; }

    /// <summary>A seeded player who goes to the next unknown device.</summary>
    public int? Unclaimed { get; set; }

    /// <summary>
    /// Player ids by <see cref="DeviceKey"/>. A device that has left its account has <see cref="SignedOut"/>, or the id made negative.
    /// </summary>
    public Dictionary<string, int> Devices { get; init; } = [];

    /// <summary>The device of the window that the save belongs to, and not of those who have only visited it.</summary>
    public string? OwnDevice { get; set; }
    public Dictionary<string, Login> Logins { get; init; } = [];
    public HashSet<int> Banned { get; init; } = [];

    /// <summary>Lets an e-mail address and password, or a service's id and token, open an account.</summary>
    public void Link(string loginType, string loginId, Login login) => Logins[KeyOf(loginType, loginId)] = login;

    public void Unlink(int playerId, string loginType)
    {
        if (LoginIdOf(playerId, loginType) is { } loginId)
            Logins.Remove(KeyOf(loginType, loginId));
    }

    public Login? Find(string loginType, string loginId) => Logins.GetValueOrDefault(KeyOf(loginType, loginId));

    /// <summary>The player's address or id of that type, in lower case; he has at most one.</summary>
    public string? LoginIdOf(int playerId, string loginType) =>
        Logins
            .FirstOrDefault(login =>
                login.Value.PlayerId == playerId && login.Key.StartsWith(KeyOf(loginType, ""), StringComparison.Ordinal)
            )
            .Key?[KeyOf(loginType, "").Length..];

    /// <summary>Whether this device has ever entered that account.</summary>
    public bool Knows(string device, int playerId) => Math.Abs(Devices.GetValueOrDefault(device)) == playerId;

    /// <summary>A client's id opens its account, so only its hash is kept. It is random, and needs no salt.</summary>
    public static string DeviceKey(string clientId) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(clientId)));

    public static string KeyOf(string loginType, string loginId) => $"{loginType}:{loginId.ToLowerInvariant()}";

    private static byte[] Hash(string secret, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(secret, salt, iterations: 210_000, HashAlgorithmName.SHA512, outputLength: 32);
}
