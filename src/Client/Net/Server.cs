namespace tovo.Net;

/// <summary>The one way to ask the server for something and to act on its answer.</summary>
public static class Server
{
    private static readonly HashSet<object> UnderWay = [];

    /// <summary>Tells each who waits for a reply that there is none.</summary>
    private static readonly List<Action> Waiting = [];

    /// <summary>How many log-ins have cut replies off, by which longer work knows that its player has gone.</summary>
    private static int _cuts;

    /// <summary>
    /// Somebody tidies up because a reply was lost. Nobody knows yet whether he was refused, so toasts and notices keep silent:
    /// the next log-in tells the player.
    /// </summary>
    internal static bool IsUncertain { get; private set; }

    /// <summary>An order counts as not carried out.</summary>
    internal static Signal<Order> Refused { get; } = new();

    /// <summary>For a refusal that the player need not hear of.</summary>
    public static void Silently(Response refusal) { }

    /// <summary>Tells the player of a refusal: with the server's reason if that is a term, else to try again later.</summary>
    public static void Explain(Response refusal)
    {
        if (!refusal.IsLost)
            UINotification.Instance.ShowFailure(refusal.ReasonTerm);
    }

    /// <summary>
    /// For what the player gets back unless it was carried out, such as a line that he wrote: at once after a refusal, and for a
    /// lost reply once the next log-in has told.
    /// </summary>
    public static void UnlessDone(Response refusal, Action giveBack)
    {
        if (refusal is { IsLost: true, Order: { } order })
            (order.IsMinor, order.GiveBack) = (true, giveBack);
        else
            giveBack();
    }

    /// <summary>
    /// Sends a request and waits for its reply. Nothing follows once the asker is hidden. A refusal is explained to the
    /// player, unless somebody else hears of it.
    /// </summary>
    /// <param name="asker">Whom the routine runs on. The game manager is never hidden.</param>
    /// <param name="accepted">Gets the reply's message.</param>
    /// <param name="refused">
    /// Also for a reply that the link or a new log-in cut off, which has the code 0. That is before the log-in drops the
    /// player's state, so there is always the chance to tidy up.
    /// </param>
    /// <param name="answered">Hears last whether the server agreed.</param>
    /// <param name="loader">Whether the loader covers the screen meanwhile.</param>
    /// <param name="once">What the request is about: nothing is sent while another about the same waits for its reply.</param>
    /// <param name="leave">
    /// Closes the page that gave the order. After a refusal it stays instead, with all that the player has chosen on it.
    /// </param>
    public static Routine Ask(
        Component asker,
        Func<Response, IEnumerator> request,
        Action<JsonNode>? accepted = null,
        Action<Response>? refused = null,
        Action<bool>? answered = null,
        bool loader = false,
        object? once = null,
        Action? leave = null
    )
    {
        var isMinor = refused == Silently;
        refused ??= answered == null ? Explain : Silently;
        var (response, isSent, isCutOff) = (new Response(), false, false);
        return asker.StartRoutine(Exchange());

        IEnumerator Exchange()
        {
            Waiting.Add(CutOff);
            try
            {
                // What follows the reply may ask about the same again.
                yield return once == null ? Send() : Once(once, Send);
            }
            finally
            {
                Waiting.Remove(CutOff);
            }
            if (isSent && !isCutOff)
                Report(response);

            IEnumerator Send()
            {
                isSent = true;
                return loader ? BehindLoader(request(response)) : request(response);
            }
        }

        void CutOff()
        {
            isCutOff = true;
            Report(new Response { HasLeft = response.HasLeft, Order = response.Order });
        }

        void Report(Response reply)
        {
            if (reply is { IsLost: true, Order: { } lost })
                LostOrders.Add(lost, isMinor);
            else if (reply is { Succeeded: false, Order: { } order })
                Refused.Fire(order);
            var wasUncertain = IsUncertain;
            IsUncertain |= reply.IsLost;
            try
            {
                if (reply.Succeeded || reply.IsLost)
                    leave?.Invoke();
                if (reply.Succeeded)
                    accepted?.Invoke(reply.Message);
                else
                    refused(reply);
                answered?.Invoke(reply.Succeeded);
            }
            finally
            {
                IsUncertain = wasUncertain;
            }
        }
    }

    /// <summary>For work that asks more than once: a new log-in ends it, or it would go on for the next player.</summary>
    public static IEnumerator UntilLogIn(IEnumerator steps)
    {
        using var _ = steps as IDisposable;
        for (var cuts = _cuts; cuts == _cuts && steps.MoveNext(); )
            yield return steps.Current;
    }

    /// <summary>Runs the steps unless others about the same subject are under way.</summary>
    public static IEnumerator Once(object subject, Func<IEnumerator> steps)
    {
        if (!UnderWay.Add(subject))
            yield break;
        try
        {
            yield return steps();
        }
        finally
        {
            UnderWay.Remove(subject);
        }
    }

    /// <summary>A new log-in is about to drop the player's state, and whoever waits for a reply hears that none will come.</summary>
    internal static void CutOffReplies()
    {
        _cuts++;
        var waiting = Waiting.ToArray();
        Waiting.Clear();
        foreach (var cutOff in waiting)
            Stage.Guard(cutOff);
    }

    /// <summary>Runs the steps while the loader covers the screen.</summary>
    public static IEnumerator BehindLoader(IEnumerator steps)
    {
        GameManager.Instance.BlockUI();
        try
        {
            yield return steps;
        }
        finally
        {
            GameManager.Instance.UnBlockUI();
        }
    }
}
