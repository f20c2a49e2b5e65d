namespace tovo.Accounts;

/// <summary>Pictures that are known by an address.</summary>
public static class WebPictures
{
    public delegate void LoadPictureCallback(Sprite picture);

    /// <summary>Downloads for as long as the host is active. A picture that cannot be had never arrives.</summary>
    public static void LoadPictureURL(this Component host, string url, LoadPictureCallback callback) =>
        host.StartRoutine(LoadPictureEnumerator(url, callback));

    private static IEnumerator LoadPictureEnumerator(string url, LoadPictureCallback callback)
    {
        Sprite? picture = null;
        if (url.StartsWith(LocalPerson.SpriteScheme, StringComparison.Ordinal))
            Sprites.TryGet(url[LocalPerson.SpriteScheme.Length..], out picture);
        else if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
        {
            var download = HTTPRequestManager.Download(address);
            yield return Wait.Until(() => download.IsCompleted);
            picture = download.IsCompletedSuccessfully ? Sprite.Decode(url, download.Result) : null;
        }
        if (picture != null)
            callback(picture);
    }
}
