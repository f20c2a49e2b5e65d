namespace tovo.UI;

public sealed class OpenUrlButton(string url) : ButtonBehaviour
{
    public override void OnClick() => PhoneServices.Current.Browser.OpenUrl(url);
}
