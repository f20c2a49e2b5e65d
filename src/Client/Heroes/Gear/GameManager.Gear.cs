namespace tovo.Core;

// What equipment and supplies have in common.
public partial class GameManager
{
    /// <summary>The server has answered or pushed something that may have changed the lord's equipment or supplies.</summary>
    public static Signal GearChanged { get; } = new();

    private void OnGearPush(string eventName, Action<JsonNode?> handler) =>
        OnPush(eventName, LordOnly(handler + (_ => GearChanged.Fire())));

    /// <summary>Sends a request behind the loader. A refusal is explained to the player.</summary>
    private void RequestGear(
        Func<Response, IEnumerator> request,
        Action<JsonNode>? accepted = null,
        Action? refused = null
    ) =>
        Server.Ask(
            this,
            request,
            accepted,
            refused: refusal =>
            {
                refused?.Invoke();
                Server.Explain(refusal);
            },
            answered: _ => GearChanged.Fire(),
            loader: true
        );

    /// <summary>A chest's entries, without those that this client does not know.</summary>
    private static (T Definition, int Amount)[] ReadChest<T>(JsonNode? entries, Func<int, T?> find)
        where T : class =>
        [
            .. from entry in entries.Children()
            let definition = find(entry.Int("id"))
            where definition != null
            select (definition, entry.Int("amount")),
        ];

    /// <summary>Applies the push that moves the end of a running equipment or supply upgrade.</summary>
    private void RefreshHeroUpgradeTimer(HeroUpgradeTimer? timer, JsonNode? body)
    {
        if (timer == null)
            return;
        MergeOwnHelp(timer.GetStringType(), body, level: timer.Level);
        (timer.TimeLeft, timer.RealTime) = (body.Int("time_left", 1), body.Int("real_time", 1));
        CloseScreensIfEnded(timer);
    }

    private static void AnnounceHeroUpgrade(string term, (string, object?) subject, int level) =>
        UINotification.Instance.Show(
            Localization.Get(term + "Title"),
            Localization.Get(term + "Description", subject, ("LEVEL", level)),
            "construction_icon"
        );
}
