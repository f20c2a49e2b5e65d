using static tovo.Tutorial.AdvisorNotification;

namespace tovo.Tutorial;

/// <summary>Has someone speak until the player taps.</summary>
/// <param name="term">Null for the welcome.</param>
public sealed class Say(string? term, Character speaker = Character.ADVISOR) : StateAction
{
    /// <summary>Otherwise it finishes at once, and the words stay for as long as the state.</summary>
    public bool WaitsForTap { get; init; } = true;

    /// <summary>Who is asked for a tap is first let read how his fight has ended.</summary>
    private bool HasToWait => WaitsForTap && MapManager.HasInstance && MapManager.Instance.UIHelper.ShowsOutcome;

    private static AdvisorNotification Adviser => GameManager.Instance.uiScripts.advisorNotification;

    protected override void OnEnter()
    {
        Adviser.Tapped.Add(Finish);
        if (!HasToWait)
            Speak();
        if (!WaitsForTap)
            Finish();
    }

    protected override void OnUpdate()
    {
        if (HasToWait)
            return;
        // The last step's arrow may have taken the adviser along.
        if (!Adviser.IsSpeaking)
            Speak();
        if (WaitsForTap)
            Adviser.AskForTap();
    }

    protected override void OnExit()
    {
        Adviser.Tapped.Remove(Finish);
        Adviser.Hide();
    }

    private void Speak()
    {
        // In a wide window the HUD's buttons stand on the left, and nothing does on the right.
        var side = speaker == Character.ADVISOR || Screen.IsWide ? Orientation.RIGHT : Orientation.LEFT;
        if (term == null)
            Adviser.Show();
        else
            Adviser.ShowBrief(Words(term), speaker, side, WaitsForTap, flipVertical: !WaitsForTap);
    }

    // Without a side, the player's own adviser is not the one who welcomes him.
    private static string Words(string term) => Localization.Get(term, ("NAME", GameManager.AdviserName));
}
