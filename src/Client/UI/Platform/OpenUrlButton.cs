/*
 * Passes the url given at construction to Utils.OpenUrl on click.
 */
namespace tovo.UI;

public sealed class OpenUrlButton(string url) : ButtonBehaviour
{
    public override void OnClick() => Utils.OpenUrl(url);
}
