namespace tovo.Events;

/// <summary>The running events that this device has met, kept in the preferences.</summary>
public sealed class ActiveEventsData
{
    public const string PreferenceKey = "ActiveEventsData";

    public List<EventsData> data { get; private init; } = [];

    /// <summary>What cannot be read counts as an empty list.</summary>
    public static ActiveEventsData Load() =>
        new()
        {
            data =
            [
                .. from json in JsonReading
                    .ParseObject(Preferences.GetString(PreferenceKey))
                    .GetValue("data")
                    .Elements()
                select new EventsData(json.Text("EventName"), json.Long("StartTime"), json.Long("EndTime"))
                {
                    Seen = json.Bool("Seen"),
                },
            ],
        };

    public EventsData? Find(GameEvent running)
    {
        // Once a second for each event, so it allocates nothing.
        foreach (var met in data)
            if (met.IsOf(running))
                return met;
        return null;
    }

    public void Save()
    {
        var records = data.Select(met => new JsonObject
        {
            ["EventName"] = met.EventName,
            ["StartTime"] = met.StartTime,
            ["EndTime"] = met.EndTime,
            ["Seen"] = met.Seen,
        });
        Preferences.SetString(PreferenceKey, new JsonObject { ["data"] = new JsonArray([.. records]) }.ToJsonString());
        Preferences.Save();
    }
}
