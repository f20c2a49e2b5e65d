namespace tovo.UI;

public static partial class Theme
{
    public const float ButtonHeight = 104;
    public const float SmallButtonHeight = 80;

    /// <summary>Named after its term. In a column it keeps its own width and sits in the middle.</summary>
    public static Button Button(string term, Action? onClick = null, Tone tone = Tone.Green) =>
        Button(out _, term, onClick, tone);

    /// <summary>The same, handing out its caption for code to change.</summary>
    public static Button Button(
        out Label caption,
        string? term = null,
        Action? onClick = null,
        Tone tone = Tone.Green
    ) => Button(caption = ButtonText(term), onClick, tone).Named(term ?? "Button");

    /// <summary>A button with any face, such as a row of an icon and a <see cref="ButtonText"/>.</summary>
    public static Button Button(Node face, Action? onClick = null, Tone tone = Tone.Green) =>
        Pressable(Ui.Stack(face.Align(Align.Center)).Background(Toned("button", tone)).GreyAs("button_green"), onClick)
            .Pad(32, 8, 32, 20)
            .MinWidth(280)
            .MinHeight(ButtonHeight)
            .Align(Align.Center)
            .Named("Button")
            .Do(button => button.Stake = StakeOf(tone));

    /// <summary>A button that a lock may mark: it still takes clicks, which then say what opens it.</summary>
    public static Button LockableButton(string term, Action onClick) =>
        Button(Ui.Row(8, Icon("icon_lock", 48), ButtonText(term)), onClick).Named(term);

    public static void ShowLocked(this Button button, bool isLocked)
    {
        button.SetTone(isLocked ? Tone.Plain : Tone.Green);
        button
            .Node.GetAllInChildren<Image>(includeInactive: true)
            .First(image => image.SpriteName == "icon_lock")
            .SetActive(isLocked);
    }

    /// <summary>A price in gold, under a caption if a term is given.</summary>
    public static Button GoldButton(out Label price, Action? onClick = null, string? term = null) =>
        PriceButton(out price, "icon_coin", onClick, term, Tone.Gold);

    /// <summary>An icon and an amount or a time, under a caption if a term is given.</summary>
    public static Button PriceButton(
        out Label price,
        string icon,
        Action? onClick = null,
        string? term = null,
        Tone tone = Tone.Green
    )
    {
        var cost = Ui.Row(8, Icon(icon, term == null ? 52 : 42), price = ButtonText().Named("Price"));
        var face =
            term == null
                ? cost
                : Ui.Column(0, ButtonText(term).FontSize(28), cost).AlignChildren(Align.Center).Margin(0, 5);
        return Button(face, onClick, tone).Named(term ?? "Buy").Spending();
    }

    /// <summary>Uses up an item.</summary>
    public static Button UseButton(Action onClick) => Button("Use", onClick).Spending();

    /// <summary>A round button, named after its icon.</summary>
    public static Button IconButton(string icon, Action? onClick = null, Tone tone = Tone.Blue, float size = 96) =>
        Pressable(
                Ui.Stack(Icon(icon, size * 0.58f).Anchor(Align.Center, 0, size * 0.03f))
                    .Background(Toned("button_round", tone))
                    .GreyAs("button_round_blue"),
                onClick
            )
            .Size(size)
            .Named(icon)
            .Do(button => button.Stake = StakeOf(tone));

    /// <summary>On a named screen, the back key presses it too.</summary>
    public static Button CloseButton(Action? onClick = null) => Cross().Leaving<UICloseWindowButton>(onClick);

    /// <summary>Hides a panel that is no window, screen or modal.</summary>
    public static Button HideButton(Node view) =>
        Cross().Do(button => button.Node.Add(new UICloseButton { view = view }));

    public static Button BackButton(Action? onClick = null) =>
        IconButton("icon_back", tone: Tone.Blue, size: 108).Named("Back").Leaving<UIBackButton>(onClick);

    /// <summary>Makes anything a <see cref="ScaleButton"/>, as all the buttons here are.</summary>
    public static ScaleButton Pressable(Node content, Action? onClick = null) =>
        content.GetOrAdd<ScaleButton>().Do(button => Ui.Button(button, onClick));

    /// <summary>Gives a button a sound in place of the tap, perhaps only when its click will do the deed.</summary>
    public static T Sound<T>(this T button, ButtonSound.Type sound, Func<bool>? when = null)
        where T : IHasNode => button.Do(it => it.Node.Add(new ButtonSound(sound, when)));

    /// <summary>Marks a button that pays or uses something up. A row of clicks then pays for no second thing.</summary>
    public static Button Spending(this Button button) => button.Do(it => it.Stake = Stake.Payment);

    /// <summary>
    /// Marks one that answers a question, cannot be taken back or leads away, as red buttons are from the start. It takes no
    /// click that came too soon to be meant for it.
    /// </summary>
    public static Button Deciding(this Button button) => button.Do(it => it.Stake = Stake.Decision);

    /// <summary>Makes a button show a window of the history, which is not built before the click.</summary>
    public static T Opens<T>(this T button, Func<Node> window)
        where T : IHasNode =>
        button.Do(it => it.Node.Add(new UIWindowButton { action = UIWindowButton.Action.Show, FindWindow = window }));

    /// <summary>A button that opens a web page.</summary>
    public static Button LinkButton(string term, string url) =>
        Button(term, tone: Tone.Blue).Do(button => button.Node.Add(new OpenUrlButton(url)));

    /// <summary>A tap on it pops up a line that says what it is.</summary>
    public static T Hint<T>(this T target, string term)
        where T : IHasNode => target.OnTap(() => GameManager.Instance.uiScripts.Hint.Show(target.Node, term));

    public static Button InfoButton(Action? onClick = null, float size = 72) =>
        Pressable(Icon("icon_info", size), onClick).Named("Info");

    public static Label ButtonText(string? term = null) =>
        Write(TextStyles.Button, term).OneLine().Shrink(0.6f).Named("Caption");

    /// <summary>Buttons side by side, equally wide.</summary>
    public static Node Buttons(params Node?[] buttons)
    {
        foreach (var button in buttons)
            button?.FillWidth().MinWidth(0).MaxWidth(420);
        return Ui.Row(Gap, buttons).AlignChildren(Align.Center).FillWidth().Named("Buttons");
    }

    /// <summary>Makes a button fit a list row.</summary>
    public static Button Small(this Button button)
    {
        foreach (var label in button.Node.GetAllInChildren<Label>(includeInactive: true))
            label.FontSize = Math.Min(label.FontSize, 30);
        return button
            .Pad(22, 6, 22, 16)
            .MinWidth(190)
            .MinHeight(SmallButtonHeight)
            .Background(image => image.DetailScale = 0.8f);
    }

    /// <summary>A button's first line, for code to change.</summary>
    public static Label Caption(this Button button) =>
        button.Node.GetAllInChildren<Label>(includeInactive: true).First();

    /// <summary>Recolours a button that <see cref="Button(Node, Action, Tone)"/> made.</summary>
    public static void SetTone(this Button button, Tone tone)
    {
        button.Background(Toned("button", tone));
        if (tone == Tone.Red)
            button.Deciding();
    }

    private static Stake StakeOf(Tone tone) => tone == Tone.Red ? Stake.Decision : Stake.None;

    /// <summary>A gold button's own grey is so light that it looks live.</summary>
    private static Node GreyAs(this Node button, string sprite) =>
        button.Background(image => image.GreySprite = Sprites.Get(sprite));

    private static Button Cross() =>
        IconButton("icon_close", tone: Tone.Red, size: 108).Named("Close").Do(button => button.Stake = Stake.None);

    private static Button Leaving<T>(this Button button, Action? onClick)
        where T : UICloseWindowButton, new()
    {
        var behaviour = button.Node.Add<T>();
        if (onClick == null)
            button.Clicked.Clear();
        else
            behaviour.SetAction(onClick);
        return button;
    }
}
