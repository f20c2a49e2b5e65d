/*
 * Invites the player into the arena, with one button for the rules and one to enter. SetupVisuals
 * connects the enter button and starts loading the bundle with the rule pictures. When it has
 * loaded, ShowPictures hands the pictures to the rules window.
 */
namespace tovo.Events;

/// <summary>The way into the battle royale.</summary>
public sealed class UIGameEventBattleRoyaleEnter : UIGameEventBlock
{
    private const string Bundle = "battleroyale_how_it_works";
    private static readonly Vector2 PictureSize = new(594, 391);

    private Button buttonEnter = null!;
    private Label buttonEnterLabel = null!;
    private Label _levelNeeded = null!;

    private static UIBattleRoyaleHowItWorks Rules => GameManager.Instance.uiScripts.battleRoyaleHowItWorks;

    /// <summary>It changes when the event begins.</summary>
    public string Caption
    {
        set => buttonEnterLabel.Term = value;
    }

    /// <param name="level">0 if the castle is large enough.</param>
    public void ShowLevelNeeded(int level)
    {
        // With level 0 the line is hidden, and with 10 it appears and names castle level 10.
        _levelNeeded.SetActive(level > 0);
        _levelNeeded.Text = Localization.Get("EnterArenaNotLevel10NotificationTitle", ("CASTLE_LEVEL", level));
    }

    public void SetupVisuals(Action onClickEnter)
    {
        // Replaces the handler instead of adding one, so a repeated setup does not enter twice.
        buttonEnter.Clicked.Set(onClickEnter);
        // On the manager, as the rules hide this block.
        GameManager.Instance.StartRoutine(GameManager.Instance.LoadAssetBundle(Bundle, ShowPictures));
    }

    /// <summary>
    /// Pictures are numbered from 1, and their count comes from the rules window, so the bundle
    /// needs a basic_rule_image for each rule.
    /// </summary>
    private static void ShowPictures() =>
        Rules.SetTextures([
            .. Enumerable
                .Range(1, UIBattleRoyaleHowItWorks.Rules)
                .Select(number => Picture($"basic_rule_image_{number}")),
        ]);

    /// <summary>
    /// If the bundle lacks the picture, a sprite of the same name and a fixed size takes its place,
    /// so the rules window still gets its full number.
    /// </summary>
    private static Sprite Picture(string name) =>
        BundleManager.Instance!.GetSpriteFromBundle(Bundle, name) ?? new Sprite(name, PictureSize, _ => { });

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(Theme.Gap, Theme.Icon("event_arena", 140), Theme.Body("ArenaEventInvitation").Grow()),
            Theme.Buttons(
                Theme.Button("EventHowItWorks", null, Tone.Blue).Opens(() => Rules.thisPanel),
                buttonEnter = Theme.Button(out buttonEnterLabel).Named("Enter Arena")
            ),
            _levelNeeded = Theme.Strong().Tint(Palette.Danger).Centered().Hidden()
        );
}
