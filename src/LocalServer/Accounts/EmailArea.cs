/*
 * Ties an e-mail address and password to a player's account, signs a device out, and replaces a
 * forgotten password by way of a letter written to disk. Registering and resetting both take two
 * steps: the request is checked and the slow hash made in an Aside, whose returned function then
 * gets the world afresh and stores the result. A reset lies beside the login in AccountBook and
 * leaves that untouched; ReplacementOf offers it until it expires, and EndReset removes it
 * together with its letter.
 */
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

    /// <summary>
    /// Less LetterStays, this leaves two minutes in which asking again brings no new letter. One
    /// written at 12:00 expires at 13:00: at 12:01 the limit is 12:59 and it stays, at 12:02 the
    /// limit is 13:00 and it is replaced.
    /// </summary>
    private static readonly TimeSpan LetterLasts = TimeSpan.FromHours(1);

    /// <summary>A letter that lasts longer than that is not replaced.</summary>
    private static readonly TimeSpan LetterStays = TimeSpan.FromMinutes(58);

    public override void Register(Registry on)
    {
        on.Route("auth.authHandler.register", RegisterAddress);
        on.Route("auth.authHandler.logOut", LogOut);
        on.OpenRoute("connector.accountHandler.resetPassword", SendLetter);
    }

    /// <summary>
    /// The address comes out in lower case however it was typed, since KeyOf lowers it; it is null
    /// for a player who has none.
    /// </summary>
    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { accountEmail = player.World.Peek<AccountBook>()?.LoginIdOf(player.Id, Email) });

    /// <summary>What the player's last letter lets him sign in with.</summary>
    internal static Login? ReplacementOf(World world, int playerId) =>
        world.PeekPlayer<PasswordReset>(playerId) is { } reset && reset.ExpiresAt >= world.Now ? reset.Login : null;

    internal static void EndReset(Player player)
    {
        if (player.Find<PasswordReset>() == null)
            return;
        player.Remove<PasswordReset>();
        // Burning waits for the commit, so the letter outlasts a removal that is not committed.
        player.World.AfterCommit.Add(() => Burn(LetterPath(player)));
    }

    private static object RegisterAddress(Request request)
    {
        var (address, password) = (request.Text("email", LongestField).Trim(), request.Text("password", LongestField));
        // Only the address has been trimmed: spaces at the ends of a password count as part of it.
        Require(Regex.IsMatch(address, @"\A[-\w.+]+@[-\w.+]+\.[a-zA-Z]{2,}\z") && password.Length >= ShortestPassword);
        SigningIn.RequireLeisure(request);
        var playerId = request.PlayerId;
        return new Aside(() =>
        {
            var login = Login.For(playerId, password);
            return next => RegisterAddress(next, address, login);
        });
    }

    /// <summary>
    /// Runs once the hash is made. By then the session may have changed players or the address may
    /// have been taken, so both are checked here, just before linking. A second address for the
    /// same player is refused, while one already in use, whatever its capitals, is answered with a
    /// failure code.
    /// </summary>
    private static Reply RegisterAddress(Request request, string address, Login login)
    {
        var accounts = request.World.Get<AccountBook>();
        Require(login.PlayerId == request.PlayerId && accounts.LoginIdOf(request.PlayerId, Email) == null);
        if (accounts.Find(Email, address) != null)
            return new Reply(Reply.Failure, new { msg = new { code = "ER_DUP_ENTRY" } });
        accounts.Link(Email, address, login);
        request.Player.Raise(new AddressRegistered());
        return new Reply(Reply.Success);
    }

    private static void LogOut(Request request)
    {
        var (accounts, session) = (request.World.Get<AccountBook>(), request.Session);
        // Nothing would lead back to a kingdom that only this device can open.
        Require(accounts.Logins.Values.Any(login => login.PlayerId == request.PlayerId));
        // The negative id keeps the memory of the account: player 7 is stored as -7, and
        // AccountBook.Knows, which compares absolute values, still recognises the device.
        accounts.Devices[session.Device] = -request.PlayerId;
        // The session lets go of the player only after the commit, so it never forgets him while
        // the book still has him signed in here.
        request.World.AfterCommit.Add(() => (session.PlayerId, session.Listening) = (0, false));
    }

    /// <summary>Who plays in this window can open it. On somebody else's server, the player has to ask him.</summary>
    private static object? Describe(Player player) =>
        player.World.Loop.IsPrivate ? new { letter = LetterPath(player) } : null;

    private static object? SendLetter(Request request)
    {
        var address = request.Text("email", LongestField).Trim();
        var login = request.World.Get<AccountBook>().Find(Email, address) ?? throw Refuse(InvalidRequest);
        // Whoever asks again at once is shown the same letter, so asking without end costs nothing.
        if (request.World.PeekPlayer<PasswordReset>(login.PlayerId)?.ExpiresAt > request.World.Now + LetterStays)
            return Describe(request.World.GetPlayer(login.PlayerId));
        return new Aside(() =>
        {
            // The alphabet leaves out i, l, o, 0 and 1, which are easily confused when copied by
            // hand.
            var password = RandomNumberGenerator.GetString("abcdefghjkmnpqrstuvwxyz23456789", 12);
            var replacement = Login.For(login.PlayerId, password);
            // The plain password goes on only into the letter; the reset keeps its salted hash.
            return next => SendLetter(next.World.GetPlayer(login.PlayerId), address, password, replacement);
        });
    }

    private static object? SendLetter(Player player, string address, string password, Login replacement)
    {
        // A newer reset overwrites the older one, whose password then no longer works. Its letter
        // is overwritten too, since the path depends only on the player's id.
        var reset = player.Get<PasswordReset>();
        (reset.Login, reset.ExpiresAt) = (replacement, player.Now + LetterLasts);
        // Without a data folder there is nowhere to put a letter, and the request is refused.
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
        return Describe(player);
    }

    private static string? LetterPath(Player player) =>
        player.World.Loop.DataFolder is { } folder
            ? Path.Combine(folder, "letters", $"password-{player.Id}.txt")
            : null;

    /// <summary>For the eyes of this machine's user only.</summary>
    private static void Write(string path, string text)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // Setting this mode throws on Windows. Elsewhere it takes effect only when the file is
        // created, so a letter that is written over keeps the mode it had.
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var letter = new StreamWriter(path, options);
        letter.Write(text);
    }

    /// <summary>
    /// A null path counts as no file. A failed deletion is only logged, because the reset itself is
    /// already gone by then.
    /// </summary>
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
