/*
 * Builds the dialog for the link flow: an intro, a choice between two kingdoms and a confirmation,
 * all children of one container that shows a single view at a time. The views are built together
 * and kept, so the flow's logic can fill their labels whichever one is showing. The buttons lead
 * to its click handlers, which set the stage and switch the view.
 */
namespace tovo.Accounts;

public abstract partial class FacebookLinkFlow
{
    private const string DeviceIcon = "mobile_round_icon";

    private Node container = null!;
    private Node introView = null!;
    private Node selectAccountView = null!;
    private Node confirmView = null!;
    private Label mobileUsername = null!;
    private Label mobilePower = null!;
    private Label mobileKingdom = null!;
    private Label facebookName = null!;
    private Label facebookPower = null!;
    private Label facebookKingdom = null!;
    /// <summary>
    /// Blank when built, like the four fields below; ShowConfirmWindow fills them for the side that
    /// was picked.
    /// </summary>
    private Label title = null!;
    private Label info1 = null!;
    private Label info2 = null!;
    private Label sourceName = null!;
    private Image sourceIcon = null!;

    /// <summary>What the intro says about the terms of use.</summary>
    protected abstract Node BuildTerms();

    /// <summary>
    /// BuildTerms runs in the middle of this, so a subclass must have whatever it returns ready
    /// before the view is built.
    /// </summary>
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ConnectToFacebook"),
            Close,
            container = Ui.Column(
                introView = AccountWidgets.LinkIntro(
                    AccountWidgets.FacebookIcon,
                    "FacebookConnectDescription",
                    BuildTerms(),
                    IntroButtonOnClick
                ),
                selectAccountView = Choice(),
                confirmView = Confirmation()
            )
        );

    /// <summary>
    /// Called once for each side; the out parameters let each card hand its labels to its own set
    /// of fields, which SetInfoSelectScreen fills later.
    /// </summary>
    private static Node Kingdom(
        string icon,
        string term,
        out Label name,
        out Label power,
        out Label place,
        Action pick
    ) =>
        Theme
            .Card(
                Theme.Icon(icon, 130).Align(Align.Center),
                name = Theme.Heading().Plain().OneLine().Centered(),
                Theme.IconAmount("icon_power", out power).Align(Align.Center),
                Theme.IconAmount("icon_map", out place).Align(Align.Center),
                Theme.Button(term, pick, Tone.Blue).FillWidth()
            )
            .Grow();

    private Node Choice() =>
        Ui.Column(
            Theme.Gap,
            Theme.Advice(Theme.Body("SelectAccountDescription")),
            Ui.Row(
                    Theme.Gap,
                    Kingdom(
                        DeviceIcon,
                        "SelectAccountMobile",
                        out mobileUsername,
                        out mobilePower,
                        out mobileKingdom,
                        SelectMobileAccountOnClick
                    ),
                    Kingdom(
                        AccountWidgets.FacebookIcon,
                        "SelectAccountFacebook",
                        out facebookName,
                        out facebookPower,
                        out facebookKingdom,
                        SelectFacebookAccountOnClick
                    )
                )
                .EqualHeights()
        );

    /// <summary>
    /// Going back runs ShowChoice, which also returns the stage to SelectAccount, so a flow hidden
    /// after that resumes at the choice and not here.
    /// </summary>
    private Node Confirmation() =>
        Ui.Column(
            Theme.Gap,
            title = Theme.Heading().Centered(),
            AccountWidgets.Emblem(sourceIcon = Theme.Icon()),
            sourceName = Theme.Strong().FontSize(44).Plain().Centered(),
            info1 = Theme.Body().Centered(),
            Theme.Card(Tone.Red, Ui.Row(Theme.Gap, Theme.Icon("error_icon", 88), info2 = Theme.Strong().Grow())),
            Theme.Buttons(
                Theme.Button("SelectAccountBack", ShowChoice, Tone.Plain),
                Theme.Button("SelectAccountConfirm", ConfirmOnClick).Deciding()
            )
        );
}
