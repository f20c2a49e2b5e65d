using System.Security.Cryptography;
using System.Text.RegularExpressions;
using static Zund.LocalServer.Accounts.AccountBook;

namespace Zund.LocalServer.Accounts;

/// <summary>Registering an address, logging out, and the letter with a new password.</summary>
public sealed class EmailArea : Area
{
    /// <summary>A new password that takes the old one's place only when it is used, so asking locks nobody out.</summary>
    public sealed class PasswordReset
    {
        public Login? Login { get; set; }
        public DateTimeOffset ExpiresAt { get; set; }
    }

    private const int ShortestPassword = 6;
    private const int LongestField = 254;

    private static readonly TimeSpan LetterLasts = TimeSpan.FromHours(1);

    public override void Register(Registry on)
    {
        on.Route("auth.authHandler.register", RegisterAddress);
        on.Route("auth.authHandler.logOut", LogOut);
        on.OpenRoute("connector.accountHandler.resetPassword", SendLetter);
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { accountEmail = player.World.Peek<AccountBook>()?.LoginIdOf(player.Id, Email) });

    internal static int? SignIn(World world, string address, string password)
    {
        var accounts = world.Get<AccountBook>();
        if (accounts.Find(Email, address.Trim()) is not { } login)
            return null;
        var player = world.GetPlayer(login.PlayerId);
        var reset = player.Find<PasswordReset>();
        if (!login.Accepts(password))
        {
            if (
                reset is not { Login: { } replacement }
                || reset.ExpiresAt < world.Now
                || !replacement.Accepts(password)
            )
                return null;
            accounts.Logins[KeyOf(Email, address.Trim())] = replacement;
        }
        if (reset != null)
        {
            player.Remove<PasswordReset>();
            world.AfterCommit.Add(() => Burn(LetterPath(player)));
        }
        return player.Id;
    }

    private static Reply RegisterAddress(Request request)
    {
        var accounts = request.World.Get<AccountBook>();
        var (address, password) = (request.Text("email", LongestField).Trim(), request.Text("password", LongestField));
        Require(Regex.IsMatch(address, @"\A[-\w.+]+@[-\w.+]+\.[a-zA-Z]{2,}\z") && password.Length >= ShortestPassword);
        Require(accounts.LoginIdOf(request.PlayerId, Email) == null);
        if (accounts.Find(Email, address) != null)
            return new Reply(Reply.Failure, new { msg = new { code = "ER_DUP_ENTRY" } });
        accounts.Link(request.PlayerId, Email, address, password);
        request.Player.Raise(new AddressRegistered());
        return new Reply(Reply.Success);
    }

    private static void LogOut(Request request)
    {
        var (accounts, session) = (request.World.Get<AccountBook>(), request.Session);
        // Nothing would lead back to a kingdom that only this device can open.
        Require(accounts.Logins.Values.Any(login => login.PlayerId == request.PlayerId));
        accounts.Devices[session.Device] = SignedOut;
        request.World.AfterCommit.Add(() => (session.PlayerId, session.Listening) = (0, false));
    }

    private static object? SendLetter(Request request)
    {
        var address = request.Text("email", LongestField).Trim();
        var login = request.World.Get<AccountBook>().Find(Email, address) ?? throw Refuse(InvalidRequest);
        var player = request.World.GetPlayer(login.PlayerId);
        var password = RandomNumberGenerator.GetString("abcdefghjkmnpqrstuvwxyz23456789", 12);
        var reset = player.Get<PasswordReset>();
        (reset.Login, reset.ExpiresAt) = (Login.For(player.Id, password), player.Now + LetterLasts);
        Write(
            LetterPath(player) ?? throw Refuse(InvalidRequest),
            $"""
            To: {address}
            Subject: Your new password for Zund

            Dear {player.Profile.Name},

            sign in within an hour with this password, and it replaces your old one:

                {password}

            Note it down, because this letter is burnt once you have signed in.
            If you did not ask for it, your old password still works.

            (No mail is sent: this file stands in for it.)

            """
        );
        return null;
    }

    private static string? LetterPath(Player player) =>
        player.World.Loop.DataFolder is { } folder
            ? Path.Combine(folder, "letters", $"password-{player.Id}.txt")
            : null;

    /// <summary>For the eyes of this machine's user only.</summary>
    private static void Write(string path, string text)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var letter = new StreamWriter(path, options);
        letter.Write(text);
    }

    private static void Burn(string? path)
    {
        try
        {
            if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("Could not delete {Path}: {Reason}", path, error.Message);
        }
    }
}
