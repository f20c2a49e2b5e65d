namespace tovo.Troops;

/// <summary>A timed action, counted down on the device's clock. Only the server's push ends the action itself.</summary>
public abstract partial class QueueTimer
{
    /// <summary>What the button on its row in the queue does while nothing about it is free.</summary>
    public enum Command
    {
        None,
        SpeedUp,
        Recall,
        ShowDetails,
    }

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

    /// <summary>On its row in the queue.</summary>
    public abstract string Icon { get; }

    /// <summary>Under the building that is at work, and where it is sped up.</summary>
    public virtual string WorkIcon => IsCollected ? Icon : "speedup_l";

    /// <summary>The type of building whose every one shows it, and on which its result waits for a tap; 0 for most.</summary>
    public virtual int Workplace => 0;
    public bool IsCollected => Workplace != 0;

    /// <summary>Whether it is out on the map, where neither videos nor the town's speed-ups shorten it.</summary>
    public virtual bool IsOnMap => false;

    /// <summary>The one that the state holds for the same action: a log-in may have replaced this one.</summary>
    public virtual QueueTimer Latest => this;

    /// <summary>The last seconds, for which nothing need be paid; null if there are none.</summary>
    public virtual uint? FreeSeconds => null;

    /// <summary>Whether bars and menus offer to end it for nothing.</summary>
    public bool CanFinishFree => TimeLeft <= FreeSeconds;

    public virtual bool CanAskForHelp => false;
    public virtual Command UsualCommand => Command.SpeedUp;

    public bool IsSameKind(QueueTimer other) => other.GetType() == GetType();

    /// <summary>The word by which requests name this timer.</summary>
    public virtual string GetStringType() => "";

    public virtual string GetVideoAdStringType() => GetStringType();

    public string GetCollectTexture() => IsCollected ? Icon : "";

    public QuestReward GetRewardType() => IsCollected ? QuestReward.Power : QuestReward.Food;

    /// <summary>Takes the result that waits on its buildings.</summary>
    public virtual void Collect() { }

    /// <summary>Does what its button says, but for speeding it up.</summary>
    public virtual void Execute() { }

    /// <summary>Its row has run out and gone.</summary>
    public virtual void OnRowEnded() { }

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
