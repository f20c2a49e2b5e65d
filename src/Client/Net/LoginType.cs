namespace tovo.Net;

/// <summary>The identity that a connection logged in with.</summary>
public enum LoginType
{
    None,
    Email,
    Facebook,
    Googleplay,
}
