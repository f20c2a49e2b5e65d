namespace tovo.Net;

// Not a record, whose text form would give the password away in a log.
public sealed class EmailSignIn(string email, string password)
{
    public string em { get; } = email;
    public string pas { get; } = password;
}
