/*
 * Keeps the stamina bar and the pulse in step with the lord's state. Stamina reports and hero
 * updates each restart UpdateInfo, which then runs every second until no skill points are left and
 * stamina is full.
 */
namespace tovo.Heroes;

/// <summary>The lord's portrait with his stamina. It beckons for as long as he has skill points to spend.</summary>
public sealed class UIHeroDisplay : View
{
    private ProgressBar staminaProgressBar = null!;
    private Tween? heroPortraitSkills;

    public bool IsAnimating => heroPortraitSkills is { IsPlaying: true };

    private static HeroHandler Lords => Game.Instance.HeroHandler;

    public void UpdateInfo()
    {
        var stamina = Lords.Stamina;
        if (stamina != null)
            staminaProgressBar.Value = stamina.Share;
        // While points remain, both the pulse and the refresh go on, so that a later run notices
        // when they are spent.
        if (Lords.Hero.AvailableSkillPoints > 0)
            return;
        heroPortraitSkills?.Kill();
        heroPortraitSkills = null;
        // A full bar needs no more refreshing; the next stamina report or level-up starts it
        // again.
        if (stamina != null && stamina.Amount >= stamina.Capacity)
            CancelInvoke(UpdateInfo);
    }

    public void OnLevelUp()
    {
        StartHeroAnimation();
        RestartRefresh();
    }

    public void StartHeroAnimation()
    {
        // A second pulse would overwrite the field, and the first could then no longer be killed.
        if (!IsAnimating)
            heroPortraitSkills = LordWidgets.Beckon(Node);
    }

    protected override Node Build() =>
        HeroBust
            .Framed(170)
            .With(staminaProgressBar = Theme.ProgressBar(Tone.Plain, 26).Width(130).Anchor(Align.Bottom, 0, -6));

    protected override void OnEnabled()
    {
        // The subscription reports at once, which starts the refresh.
        WhileEnabled(Lords.StaminaProperty.Subscribe(_ => RestartRefresh()));
        if (Lords.Hero.AvailableSkillPoints > 0)
            StartHeroAnimation();
        WhileEnabled(HeroHandler.heroUpdate.Subscribe(OnLevelUp));
    }

    protected override void OnDisabled() => CancelInvoke(UpdateInfo);

    private void RestartRefresh()
    {
        // Cancelling first keeps repeated reports from stacking up several refreshes.
        CancelInvoke(UpdateInfo);
        Repeat(UpdateInfo, 0.001, 1);
    }
}
