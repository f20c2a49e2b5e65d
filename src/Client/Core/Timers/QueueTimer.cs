namespace tovo.Troops;

/// <summary>A timed action, counted down on the device's clock. Only the server's push ends the action itself.</summary>
public abstract partial class QueueTimer
{
    private DateTime _finishTime;
    private int _realTime;

    protected QueueTimer() { }

    protected QueueTimer(JsonNode? json)
    {
        _finishTime = Clock.UtcNow.AddSeconds(json.Int("time_left"));
        _realTime = json.Int("real_time");
    }

    /// <summary>Whole seconds to go; negative once the end has passed.</summary>
    public virtual int TimeLeft
    {
        get => (int)(_finishTime - Clock.UtcNow).TotalSeconds;
        set => _finishTime = Clock.UtcNow.AddSeconds(value);
    }

    /// <summary>When to show <see cref="TimeLeft"/> anew, so that all displays of a timer change together.</summary>
    public double UntilNextSecond =>
        (_finishTime - Clock.UtcNow).TotalSeconds is > 0 and var left ? left % 1 + 0.001 : 1;

    /// <summary>The full duration in seconds.</summary>
    public virtual int RealTime
    {
        get => _realTime;
        set => _realTime = value;
    }

    public virtual string Description { get; set; } = "";
    public ReactiveProperty<int> HelpRequestedProperty { get; } = new();

    /// <summary>The share that is done, from 0 to 1; 0 while the full duration is unknown.</summary>
    public float Progress => RealTime > 0 ? Math.Clamp(1 - (float)TimeLeft / RealTime, 0, 1) : 0;

    public string TimeLeftText => Utils.FormatTime(Math.Max(0, TimeLeft));

    /// <summary>Whether bars and menus offer to end it for nothing.</summary>
    public virtual bool CanFinishFree => false;

    public virtual bool CanAskForHelp => false;

    public bool IsSameKind(QueueTimer other) => other.GetType() == GetType();

    /// <summary>The word by which requests name this timer.</summary>
    public virtual string GetStringType() => "";

    public virtual string GetVideoAdStringType() => GetStringType();

    public virtual string GetCollectTexture() => "";

    public virtual QuestReward GetRewardType() => QuestReward.Food;

    /// <summary>Reports a request for help on this timer to the metrics.</summary>
    public virtual void Log() => LogHelpRequest("Request Help Build");

    public virtual void ExpireTimer() => TimeLeft = 0;

    /// <summary>Takes over a fresher timer's times, so that the views that hold this one go on showing it.</summary>
    public void CopyTimesFrom(QueueTimer fresher)
    {
        TimeLeft = fresher.TimeLeft;
        RealTime = fresher.RealTime;
    }

    public override string ToString() => "[QueueTimer]";

    protected static void LogHelpRequest(string action) =>
        MetricsManagerHandler.Log_ActionCityView("Request Help", action);
}
