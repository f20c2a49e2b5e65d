/*
 * Collects how to log in and writes it into the JSON entry for the connector. Each Set method
 * changes this instance and returns it for chaining, without clearing an earlier choice. Type and
 * WriteTo settle such overlaps by testing in the same order, Facebook, Google, then email, and
 * must be changed together.
 */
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

    /// <summary>
    /// A new account has no type of its own and gives None.
    /// </summary>
    public LoginType Type =>
        forceFbSignUp ? LoginType.Facebook
        : forceGooglePlay ? LoginType.Googleplay
        : emailSignIn != null ? LoginType.Email
        : LoginType.None;

    /// <summary>As whoever is logged in to Facebook when the entry is sent.</summary>
    public LoginParams SetForFacebookLogIn()
    {
        forceFbSignUp = true;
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
        // Takes effect only if no other way is set, as WriteTo tests it last.
        startNewAccount = true;
        return this;
    }

    /// <summary>Adds the first way of logging in that is set to a connector entry.</summary>
    public void WriteTo(JsonObject entry)
    {
        // With nothing set, the entry is left untouched.
        if (forceFbSignUp)
            WriteFacebook(entry);
        else if (forceGooglePlay)
            (entry["loginType"], entry["loginId"], entry["accessToken"]) = ("googlePlay", googleId, accesToken);
        else if (emailSignIn != null)
            (entry["loginType"], entry["email"], entry["password"]) = ("email", emailSignIn.em, emailSignIn.pas);
        else if (startNewAccount)
            entry["startNewAccount"] = true;
    }

    private static void WriteFacebook(JsonObject entry)
    {
        var (social, isIPhone) = (PhoneServices.Current.Social, PhoneServices.Current.Device.IsIPhone);
        // The kind of token and the key it is sent under both depend on isIPhone, so the two
        // choices must stay in step.
        var token = isIPhone ? social.AuthenticationToken : social.AccessToken;
        (entry["loginType"], entry["loginId"]) = ("facebook", token?.UserId ?? "");
        // Without a token, the id and the token go out as empty texts, and the entry still says
        // Facebook.
        entry[isIPhone ? "authToken" : "accessToken"] = token?.Text ?? "";
        // Empty until a hosting page has told its address.
        entry["windowLocationHref"] = FBcanvas.windowLocationHref;
    }
}
