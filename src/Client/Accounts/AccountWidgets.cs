namespace tovo.Accounts;

/// <summary>What the account screens' layouts share.</summary>
internal static class AccountWidgets
{
    public const string FacebookIcon = "fb_icon_round";
    public const string GamesIcon = "google_play_services_button";

    /// <summary>A button with a picture before its caption.</summary>
    public static Button IconButton(string icon, string term, Action? onClick, Tone tone = Tone.Blue) =>
        Theme.Button(Ui.Row(14, Theme.Icon(icon, 60), Theme.ButtonText(term)), onClick, tone).Named(term);

    /// <summary>A large picture in a glow, to lead a dialog.</summary>
    public static Node Emblem(Image icon) =>
        Ui.Stack(Theme.Icon("fx_glow", 320).Anchor(Align.Center), icon.Size(200)).Height(210);

    /// <summary>The first page of a link's dialog: what the service offers, and on what terms.</summary>
    public static Node LinkIntro(string icon, string offerTerm, Node terms, Action connect) =>
        Ui.Column(
            Theme.Gap,
            Theme.Banner("account_bridge", height: 380).With(Theme.Icon(icon, 150).Anchor(Align.Top, y: -30)),
            Theme.Body(offerTerm).Centered(),
            terms,
            IconButton(icon, "LinkAccountButton", connect, Tone.Green)
        );

    /// <summary>A field under its caption, and named after it.</summary>
    public static Node Field(string term, out TextField field, FieldKind kind = FieldKind.Line) =>
        Ui.Column(6, Theme.Strong(term + "Label").FontSize(30), field = Theme.Field(null, kind, 128).Named(term));

    public static Label ErrorLabel() => Theme.Strong().Tint(Palette.Danger).Centered().Named("Error").Hidden();

    /// <summary>Opens the address of whichever of the label's links is tapped.</summary>
    public static Label WithLinks(this Label label) =>
        label.OnTap(() =>
        {
            if (label.UrlAt(Pointer.Position) is not { } url)
                return;
            Log.Information("LINK CLICK");
            Utils.OpenUrl(url);
        });

    /// <summary>Shows one child and hides the others.</summary>
    public static void ShowOnly(this Node container, Node? view)
    {
        foreach (var child in container.Children.ToList())
            child.SetActive(child == view);
    }
}
