/*
 * Builds a chest's card and animates it in code. Two clips drive the picture: a looping idle one
 * that breathes and an opening one that rattles, bursts and then reports its end through the
 * opened callback. Both compute a pose from the clip's progress, 0 to 1, and pass it to Pose,
 * which alone touches the chest and its rays.
 */
namespace tovo.Construction;

public sealed partial class TavernChestView
{
    private const float OpeningSeconds = 1.6f;

    /// <summary>The share of the opening that the chest spends rattling before its lid flies up.</summary>
    private const float BurstAt = 0.55f;

    private Image _chest = null!;
    private Image _rays = null!;

    private bool IsSecret => kind == TavernState.ChestKind.Secret;
    private string KeySprite => IsSecret ? "key-silver" : "key-gold";
    private string ShutSprite => IsSecret ? "tavern_chest_secret" : "tavern_chest_mystery";
    private string OpenSprite => IsSecret ? "tavern_chest_secret_open" : "tavern_chest_mystery_open";

    /// <summary>
    /// The free button and the key button report the same click; CheckChestTimer shows one of them
    /// at a time, and the window decides how the chest is paid for.
    /// </summary>
    protected override Node Build() =>
        Theme.Card(
            IsSecret ? Tone.Blue : Tone.Gold,
            Theme.Heading($"TavernChest{kind}").OneLine().Centered(),
            Stand().Grow(),
            _status = Theme.Strong().Centered().Height(100),
            _openButton = Theme.Button("TavernOpenFree", clicked).Spending().FillWidth(),
            _openButtonKey = Theme
                .Button(Ui.Row(8, Theme.Icon(KeySprite, 60), Theme.ButtonText("TavernOpenWithKey")), clicked, Tone.Blue)
                .FillWidth()
                .Spending()
                .Named("TavernOpenWithKey")
        );

    private Node Stand()
    {
        var stand = Ui.Stack(
                Theme.Icon("fx_glow", 420).Anchor(Align.Center).Opacity(0.45f),
                _rays = Theme.Rays(640),
                _chest = Theme.Icon(size: 400).Anchor(Align.Center, 0, 14),
                Theme
                    .Pill(Theme.Icon(KeySprite, 52), _keys = Theme.Strong().OneLine())
                    .Anchor(Align.BottomRight, -12, 12)
                    .Named("Keys")
            )
            .Background("frame_well_dark")
            .Clip(16);
        // Wraps the chest's picture in a button, so it must follow the creation of _chest above.
        _openMultipleButton = Ui.Button(_chest.Named("Chest"), clicked).Spending();
        _animator = stand
            .Add<Animator>()
            .Add(new Clip("idle", 2.4f, Breathe) { Loops = true })
            .Add(
                new Clip("open", OpeningSeconds, PoseOpening)
                {
                    Events = [(BurstAt, () => SoundManager.Instance.PlayRewardSound()), (1, opened)],
                }
            );
        return stand;
    }

    private void Breathe(float time) => Pose(ShutSprite, 1 + 0.015f * MathF.Sin(time * MathF.Tau), tilt: 0, light: 0);

    private void PoseOpening(float time)
    {
        if (time < BurstAt)
        {
            // Strain grows from 0 to 1 while the chest shrinks to 0.9 and swings five times, ever
            // wider. At strain 0.25 the sine is 1 and the tilt 2 degrees, of at most 8.
            var strain = time / BurstAt;
            Pose(ShutSprite, 1 - 0.1f * strain, tilt: 8 * strain * MathF.Sin(strain * 5 * MathF.Tau), light: 0);
            return;
        }
        // The factor 2.5 ends the burst early: it reaches 1 at 0.55 + 0.45 / 2.5 = 0.73. The scale
        // peaks at 1.18 halfway, returns to 1, and the open chest then holds still with full rays.
        var burst = Math.Min(1, 2.5f * (time - BurstAt) / (1 - BurstAt));
        Pose(OpenSprite, 1 + 0.18f * MathF.Sin(burst * MathF.PI), tilt: 0, light: burst);
    }

    private void Pose(string sprite, float scale, float tilt, float light)
    {
        _chest.SpriteName = sprite;
        _chest.Scale(scale).Rotate(tilt);
        _rays.Scale(light).SetActive(light > 0);
    }
}
