/*
 * Works out its length and remaining time once, from the rally it is given. With 5 minutes in all
 * and 120 seconds gone, RealTime is 300 and TimeLeft 180.
 */
namespace tovo.Marches;

/// <summary>Counts down to the start of a rally that the player has called or joined.</summary>
public class StartRallyTimer : QueueTimer
{
    public StartRallyTimer(Rally rally)
    {
        ActiveRally = rally;
        Description = Localization.Get("RallyStartsProgressBar");
        RealTime = (int)rally.Minutes * 60;
        // Needs a long: a rally without a start time has the default date as InitTime, and the
        // seconds since then exceed an int. TimeLeft then becomes 0.
        var elapsed = (long)(Game.Instance.CurrentUtcTime - rally.InitTime).TotalSeconds;
        TimeLeft = (int)Math.Max(RealTime - elapsed, 0);
    }

    public Rally ActiveRally { get; set; }

    public override string Icon => "queue_rally_icon";
    public override bool IsOnMap => true;
    public override Command UsualCommand => Command.ShowDetails;

    public override void Execute() =>
        GameManager.Instance.uiScripts.uiRally.OpenRallyDetailsByID(ActiveRally.ID, ActiveRally);

    public override void OnRowEnded() => Game.Instance.StartRallyTimers.Remove(this);
}
