namespace tovo.Net;

/// <summary>Whom to log in as. With nothing set, or without one, the device's own account is entered.</summary>
public sealed class LoginParams
{
    public bool forceFbSignUp { get; private set; }
    public bool forceGooglePlay { get; private set; }
    public EmailSignIn? emailSignIn { get; private set; }
    public bool startNewAccount { get; private set; }
    public string googleId { get; private set; } = "";
    public string accesToken { get; private set; } = "";

    private (string UserId, string AccessToken) _facebook = ("", "");

    public LoginParams SetForFacebookLogIn(string userId, string accessToken)
    {
        (forceFbSignUp, _facebook) = (true, (userId, accessToken));
        return this;
    }

    public LoginParams SetGoogleInfo(string id, string token)
    {
        (forceGooglePlay, googleId, accesToken) = (true, id, token);
        return this;
    }

    public LoginParams SetForEmailSignIn(string email, string password)
    {
        emailSignIn = new EmailSignIn(email, password);
        return this;
    }

    public LoginParams SetForNewAccount()
    {
        startNewAccount = true;
        return this;
    }

    /// <summary>Adds the first way of logging in that is set to a connector entry.</summary>
    public void WriteTo(JsonObject entry)
    {
        if (forceFbSignUp)
        {
            WriteSocial(entry, "facebook", _facebook.UserId, _facebook.AccessToken);
            entry["windowLocationHref"] = "";
        }
        else if (forceGooglePlay)
            WriteSocial(entry, "googlePlay", googleId, accesToken);
        else if (emailSignIn != null)
            (entry["loginType"], entry["email"], entry["password"]) = ("email", emailSignIn.em, emailSignIn.pas);
        else if (startNewAccount)
            entry["startNewAccount"] = true;
    }

    private static void WriteSocial(JsonObject entry, string type, string id, string token) =>
        (entry["loginType"], entry["loginId"], entry["accessToken"]) = (type, id, token);
}
