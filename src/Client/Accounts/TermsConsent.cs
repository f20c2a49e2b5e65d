namespace tovo.Accounts;

/// <summary>The tick box with which the player accepts the terms of use and the privacy policy.</summary>
public sealed class TermsConsent : View
{
    private const string Ink = "[2F0B0BFF]";
    private const string Red = "[FF3535FF]";

    private Toggle termsTogle = null!;
    private Label termsTogleLabel = null!;

    /// <summary>A term in one colour, with its two links.</summary>
    public static string Markup(string term, string colour = Ink)
    {
        var text = Localization.Get(
            term,
            ("ToS", Link(Constants.TERMS_OF_USE_URL, "TermsOfService")),
            ("PP", Link(Constants.PRIVACY_POLICY_URL, "PrivacyPolicy"))
        );
        return $"{colour}{text}[-]";

        string Link(string url, string name) =>
            $"[-][url={url}][u][3AC6E9FF]{Localization.Get(name)}[-][/u][/url]{colour}";
    }

    /// <summary>For screens where to connect is to accept.</summary>
    public static Label Notice() =>
        Theme.Strong().Worded(() => Markup("LinkTermsNotice")).FontSize(30).Centered().Balanced().WithLinks();

    /// <summary>Whether the box is ticked; if not, the text turns into a red reminder.</summary>
    public bool Demand()
    {
        if (!termsTogle.IsOn)
            SetTermsErrorValues();
        return termsTogle.IsOn;
    }

    protected override Node Build() =>
        Ui.Row(
            Theme.SmallGap,
            termsTogle = Theme.Checkbox(onChanged: OnTicked).Named("Terms"),
            termsTogleLabel = Theme.Strong().FontSize(30).Grow().WithLinks()
        );

    protected override void OnEnabled() => SetTermsInitValueTogle();

    private void SetTermsInitValueTogle() => (termsTogle.IsOn, termsTogleLabel.Text) = (true, Markup("acceptPPandToS"));

    private void OnTicked(bool isOn)
    {
        if (isOn)
            SetTermsInitValueTogle();
    }

    private void SetTermsErrorValues() => termsTogleLabel.Text = Markup("acceptPPandToSError", Red);
}
