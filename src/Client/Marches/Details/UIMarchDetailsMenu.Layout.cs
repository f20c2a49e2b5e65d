/*
 * Builds the march menu's node tree and plays its button and fade animations. Build puts a card
 * with portrait, name, troops and time at the top and three round buttons at the bottom, and fills
 * the fields that the menu's other methods later write to. The buttons start hidden and get their
 * icon, caption and action only when a march is shown, so the fields are usable only after Build
 * has run.
 */
namespace tovo.UI;

public sealed partial class UIMarchDetailsMenu
{
    private const string ShowTrigger = "show";
    private const string HideTrigger = "hide";

    private const string campSprite = "march_camp";
    private const string recallSprite = "marchRecall";
    private const string attackSprite = "attack_icon";
    private const string assistRallySprite = "rally_icon";
    private const string scoutSprite = "scout_icon";
    private const string speedupSprite = "march_boots_special";
    private const string scoutAvatarSprite = "scout_icon";

    /// <summary>
    /// Keyed by sprite name and holding localization terms. Offer looks its sprite up here without
    /// a fallback, so a new button sprite needs an entry or the lookup throws.
    /// </summary>
    private static readonly Dictionary<string, string> Captions = new()
    {
        [campSprite] = "MarchCamp",
        [recallSprite] = "MarchMenuRecall",
        [attackSprite] = "TileAttack",
        [assistRallySprite] = "TileRally",
        [scoutSprite] = "TileScout",
        [speedupSprite] = "SpeedUp",
    };

    private Panel _canvasGroup = null!;
    private ProgressBar troopPowerSlider = null!;
    private Image flagImage = null!;
    private Image avatarImage = null!;
    private Label userNameText = null!;
    private Label troopCountText = null!;
    private Label marchTimerText = null!;
    private Node buttonsArea = null!;
    private ButtonWithBkg firstButton = null!;
    private ButtonWithBkg secondButton = null!;
    private ButtonWithBkg thirdButton = null!;

    /// <summary>
    /// Made anew at each read from the current fields, so it is of use only once Build has assigned
    /// them.
    /// </summary>
    private ButtonWithBkg[] Buttons => [firstButton, secondButton, thirdButton];

    // The march stands in the middle, between the card and the buttons.
    protected override Node Build()
    {
        Node.Add(new WorldWidgets(MapController.Instance.MapCamera) { SortingLayer = MapLayers.OverFog, Order = 1 });
        // Its buttons take a tap before the map under them does.
        Node.Require<Canvas>().Order = SortingOrder.Hud - 1;
        buttonsArea = Ui.Stack(
            firstButton = Round(-160, 64, Tone.Blue),
            secondButton = Round(0, 20, Tone.Green),
            thirdButton = Round(160, 64, Tone.Red)
        );
        // The panel covers both the card and the buttons, so fading it fades the whole menu at
        // once.
        return _canvasGroup = Ui.Stack(Card().Anchor(Align.Top), buttonsArea).Size(500, 560).GetOrAdd<Panel>();
    }

    private static ButtonWithBkg Round(float x, float y, Tone tone)
    {
        // The camp icon only fills the place until Offer sets the real one.
        var button = Theme.IconButton(campSprite, tone: tone, size: 128);
        var holder = button.Anchor(Align.Bottom, x, y).Hidden().Node;
        // The holder is already hidden at this point, so the search has to include inactive nodes.
        var face = holder.GetAllInChildren<Image>(includeInactive: true).Last();
        // This label is the child that Offer later finds to set the caption. It sits 26 below the
        // button's bottom edge and blocks input.
        Theme
            .Outlined()
            .FontSize(28)
            .OneLine()
            .Centered()
            .Width(154)
            .Anchor(Align.Bottom, 0, -26)
            .BlocksInput()
            .In(holder);
        // Hiding takes half of HideSeconds, 0.2 s of 0.4 s, so the buttons are done before the
        // menu goes back to the pool.
        holder
            .Add<Animator>()
            .Add(new Clip(ShowTrigger, 0.25f, time => holder.LocalScale = new Vector3(Ease.OutBack.At(time))))
            .Add(new Clip(HideTrigger, HideSeconds / 2, time => holder.LocalScale = new Vector3(1 - time)));
        return holder.Add(new ButtonWithBkg(face));
    }

    private Node Card() =>
        Ui.Row(
                12,
                Theme.Portrait(out avatarImage, size: 116),
                Ui.Column(
                        2,
                        Ui.Row(
                            8,
                            flagImage = Ui.Image().Size(42, 28),
                            userNameText = Theme.Body().FontSize(30).OneLine().Grow()
                        ),
                        (troopPowerSlider = Theme.ProgressBar()).Do(bar => troopCountText = bar.Label),
                        Theme.IconAmount(Theme.Icon("icon_hourglass", 34), marchTimerText = Theme.Strong().FontSize(28))
                    )
                    .Grow()
            )
            .Pad(14, 10, 22, 14)
            .Width(500)
            .Background("hud_panel")
            .OnDark();

    private void HideButtons() => Array.ForEach(Buttons, button => button.SetActive(false));

    /// <summary>
    /// Buttons that are off, or whose area is off, are skipped. The trigger therefore has to come
    /// after the buttons have been chosen and switched on.
    /// </summary>
    private void StartButtonAnimation(string trigger)
    {
        foreach (var button in Buttons.Where(button => button.Node.ActiveInHierarchy))
            button.Get<Animator>()?.SetTrigger(trigger);
    }

    private void AnimateOut()
    {
        StartButtonAnimation(HideTrigger);
        // A fade-in may still be running if the menu is hidden soon after it appeared, and it
        // would pull against this fade.
        _canvasGroup.Node.KillTweens();
        _canvasGroup.Fade(0, HideSeconds / 2);
    }
}
