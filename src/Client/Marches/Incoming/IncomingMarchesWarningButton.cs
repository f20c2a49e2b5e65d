/*
 * Draws a round sign with two spreading ripples for one incoming march and reports the end of each
 * pulse. Build creates the images and a looping clip, and Setup then gives them the colour and
 * icon of the march type. The clip calls Pose to move the ripples and raises OnAnimationFinished
 * at its end, which the warning area uses to pass the turn on. OnClick is called by that area too,
 * since the button takes no presses itself.
 */
namespace tovo.UI;

/// <summary>The pulsing sign of one incoming march. A tap opens the watchtower, or leads to building one.</summary>
public sealed class IncomingMarchesWarningButton : View
{
    private const string Pulse = "pulse";
    private const float PulseSeconds = 1.6f;

    private Graphic[] glowImages = null!;
    private Image iconBackgroundImage = null!;
    private Image iconImage = null!;

    public event Action? OnAnimationFinished;

    public IncomingMarch attachedMarch { get; private set; } = null!;

    /// <summary>
    /// Needs the images that Build creates, so the view must be built first. The march's type is
    /// read here once, for both the colours and the icon.
    /// </summary>
    public void Setup(IncomingMarch march)
    {
        attachedMarch = march;
        // The omen decides the colours: green for good, red for bad, and gold for whatever else.
        var (omen, icon) = MarchKind.Of(march.MarchType).Warning;
        var (glowing, backing) = omen switch
        {
            MarchKind.Omen.Good => (Color.Hex(0x8CFF6A), "button_round_green"),
            MarchKind.Omen.Bad => (Color.Hex(0xFF3A22), "button_round_red"),
            _ => (Palette.BrightGold, "button_round_gold"),
        };
        (iconBackgroundImage.SpriteName, iconImage.SpriteName) = (backing, icon);
        Array.ForEach(glowImages, glow => glow.Color = glowing);
    }

    public void OnPulseAnimationFinished() => OnAnimationFinished?.Invoke();

    public void OnClick()
    {
        // A negative tile id means that there is no watchtower. Then a friendly march gets a plain
        // message, and another one the advice to build a tower.
        var tower = Game.Instance.GetWatchtowerTileId();
        if (tower >= 0)
            BuildingScreens.OpenDetails(tower);
        else if (MarchKind.Of(attachedMarch.MarchType).Warning.Omen == MarchKind.Omen.Good)
            UINotification.Instance.ShowTerms("HudIncoming", "IncomingMarchOfFriend");
        else
            AdviseTower();
    }

    protected override Node Build()
    {
        glowImages = [Ripple(), Ripple()];
        // The event at 1 sits at the end of the looping clip, so it is raised once per round,
        // every 1.6 seconds.
        Node.Add(new Animator { DefaultClip = Pulse })
            .Add(new Clip(Pulse, PulseSeconds, Pose) { Loops = true, Events = [(1, OnPulseAnimationFinished)] });
        return Ui.Stack(
                glowImages[0],
                glowImages[1],
                iconBackgroundImage = Ui.Image().Cover(),
                iconImage = Theme.Icon(size: 86)
            )
            .Size(120);

        static Graphic Ripple() => Ui.Box(Color.White, 60).Cover().IgnoresInput();
    }

    private static void AdviseTower()
    {
        UINotification.Instance.ShowTerms("WatchtowerBuildingName", "WatchtowerBuildingLongDescription");
        // The guide starts in the city view alone, and when the building limit for a watchtower is
        // above 0; otherwise the message is all the player gets.
        if (GameManager.inCityView && BuildingAllowance.Of(BuildingsTypes.WATCHTOWER).Limit > 0)
            GameManager.Instance.GuideBuildingUpgrade(BuildingsTypes.WATCHTOWER, maxLevel: 1);
    }

    private void Pose(float time)
    {
        for (var i = 0; i < glowImages.Length; i++)
        {
            // The ripples are spaced evenly over the cycle. At time 0.75 the first has spread
            // 0.75, and the second (0.75 + 0.5) % 1 = 0.25. The cast to float keeps 1 / 2 from
            // becoming 0.
            var spread = (time + (float)i / glowImages.Length) % 1;
            // Scale grows from 0.9 to nearly 1.6 while opacity falls from 0.85 toward 0, so the
            // jump back to the start is hidden. Just the alpha is replaced, which keeps the colour
            // set by Setup.
            glowImages[i].Node.LocalScale = new Vector3(0.9f + 0.7f * spread);
            glowImages[i].Color = glowImages[i].Color with { A = 0.85f * (1 - spread) };
        }
    }
}
