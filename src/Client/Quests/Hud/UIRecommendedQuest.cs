/*
 * Runs the adviser's portrait, speech bubble and arrow. Once started, it waits in Greet for a
 * user, sets the portrait and plays StartAdvisorAnimation, which ends by starting the speech
 * bubble; HighlightQuest calls for attention much longer. The bubble's passes are put together
 * from Swell and Wiggle, and Speak adds the pause and the repeats.
 */
namespace tovo.Quests;

/// <summary>The adviser over the city, who draws attention to the recommended quest. A tap leads there.</summary>
public sealed class UIRecommendedQuest : View
{
    private const float Pause = 5;

    private Image advisor = null!;
    private Node speechBubble = null!;
    private Node arrow = null!;

    /// <summary>
    /// Reads the user, so Greet and OnEnabled both check HasUser first. A PlayerSide of 1 gives
    /// "1_advisor_circle".
    /// </summary>
    public void UpdateAdviser() => advisor.SpriteName = $"{(int)Game.Instance.User.PlayerSide}_advisor_circle";

    public void ShowQuestArrow() => arrow.SetActive(true);

    public void DeactivateArrow() => arrow.SetActive(false);

    public void StartAdvisorAnimation()
    {
        // The sequence waits 3 s, shrinks the portrait in 0.1 s and bounces it back in 3 * 0.2 s,
        // so the bubble starts after 3.7 s.
        var pop = Tween.Sequence().AppendInterval(3).Append(advisor.Node.TweenScale(0, 0.1f).SetEase(Ease.Linear));
        foreach (var scale in (float[])[1.1f, 0.8f, 1])
            pop.Append(advisor.Node.TweenScale(scale, 0.2f).SetEase(Ease.InOutQuad));
        pop.SetId("sequence_01").SetTarget(Node).OnComplete(StartSpeechBubbleAnimation);
    }

    public void StartSpeechBubbleAnimation()
    {
        // A right-to-left language gets an empty pass here, so the bubble only fades in.
        var pass = Localization.IsRightToLeft ? Tween.Sequence() : Wiggle(Swell(Ease.InOutQuad, Ease.InOutQuad));
        Speak(pass, times: 2);
    }

    public void HighlightQuest()
    {
        var pass = Swell(Ease.InCubic, Ease.OutCubic);
        // With the wiggle a pass lasts 0.6 + 0.4 + 5 = 6 s, so 50 of them go on for 300 s.
        Speak(Localization.IsRightToLeft ? pass : Wiggle(pass), times: 50);
    }

    protected override Node Build() =>
        Ui.Stack(
            Theme.HudButton(advisor = Theme.Icon("0_advisor_circle", 124), null, Advise).Named("Ask Adviser"),
            speechBubble = Theme
                .Icon("quest_speech_bubble", 64)
                .Anchor(Align.TopRight, 30, 22)
                .Opacity(0)
                .IgnoresInput(),
            arrow = Theme
                .Icon("guide_arrow", 120)
                .Anchor(Align.Top, 0, 124)
                .IgnoresInput()
                .Named("Adviser Arrow")
                .Hidden()
        );

    protected override void OnStarted() => GameManager.Instance.StartRoutine(Greet());

    // Another account may be of another side.
    protected override void OnEnabled() =>
        WhileEnabled(
            GameManager.Instance.recommendedQuest.Where(_ => Game.Instance.HasUser).Subscribe(_ => UpdateAdviser())
        );

    protected override void OnUpdate()
    {
        if (!arrow.Active)
            return;
        // One arrow at a time: it waits while another leads the player.
        arrow.Opacity(UIManager.Instance.ActiveGuideArrow == null ? 1 : 0);
        // The sine swings the offset between 108 and 140.
        arrow.Offset(0, 124 + 16 * (float)Math.Sin(Clock.Time * 7));
    }

    private static void Advise()
    {
        if (GameManager.Instance.recommendedQuest.Value is { } quest)
            QuestHelper.Instance.GuideQuest(quest);
        else
            WindowGameOverlay.Instance.MissionsPanel.OpenMainQuestsScreen();
    }

    private IEnumerator Greet()
    {
        while (!Game.Instance.HasUser)
            yield return null;
        UpdateAdviser();
        StartAdvisorAnimation();
    }

    private void Speak(Sequence pass, int times)
    {
        speechBubble.Fade(1, 0.5f);
        // The pause is part of the pass, so it is repeated with each loop.
        pass.AppendInterval(Pause).SetLoops(times).SetTarget(speechBubble);
    }

    private Sequence Swell(Ease up, Ease down) =>
        Tween
            .Sequence()
            .Append(speechBubble.TweenScale(1.1f, 0.3f).SetEase(up))
            .Append(speechBubble.TweenScale(1, 0.3f).SetEase(down));

    private Sequence Wiggle(Sequence pass)
    {
        // The last angle of 0 leaves the bubble upright for the pause and the next pass.
        foreach (var degrees in (float[])[-1, 1, -1, 0])
            pass.Append(speechBubble.TweenLocalRotation(new Vector3(0, 0, degrees), 0.1f).SetEase(Ease.InSine));
        return pass;
    }
}
