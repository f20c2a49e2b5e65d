namespace tovo.Marches;

/// <summary>Counts down to the start of a rally that the player has called or joined.</summary>
public class StartRallyTimer : QueueTimer
{
    public StartRallyTimer(Rally rally)
    {
        ActiveRally = rally;
        Description = Localization.Get("RallyStartsProgressBar");
        RealTime = (int)rally.Minutes * 60;
        var elapsed = (long)(Game.Instance.CurrentUtcTime - rally.InitTime).TotalSeconds;
        TimeLeft = (int)Math.Max(RealTime - elapsed, 0);
    }

    public Rally ActiveRally { get; set; }
}
