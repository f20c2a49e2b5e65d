namespace tovo.Net;

/// <summary>The one way to ask the server for something and to act on its answer.</summary>
public static class Server
{
    private static readonly HashSet<object> UnderWay = [];

    /// <summary>For a refusal that the player need not hear of.</summary>
    public static void Silently(Response refusal) { }

    /// <summary>Tells the player of a refusal: with the server's reason if that is a term, else to try again later.</summary>
    public static void Explain(Response refusal) => UINotification.Instance.ShowRefusal(refusal);

    /// <summary>
    /// Sends a request and waits for its reply. Nothing follows once the asker is hidden, or when a new log-in has cut the
    /// reply off. A refusal is explained to the player, unless somebody else hears of it.
    /// </summary>
    /// <param name="asker">Whom the routine runs on. The game manager is never hidden.</param>
    /// <param name="accepted">Gets the reply's message.</param>
    /// <param name="refused">Also for a request that got no reply, which has the code 0.</param>
    /// <param name="answered">Hears last whether the server agreed.</param>
    /// <param name="loader">Whether the loader covers the screen meanwhile.</param>
    /// <param name="once">What the request is about: nothing is sent while another about the same waits for its reply.</param>
    public static Routine Ask(
        Component asker,
        Func<Response, IEnumerator> request,
        Action<JsonNode>? accepted = null,
        Action<Response>? refused = null,
        Action<bool>? answered = null,
        bool loader = false,
        object? once = null
    )
    {
        refused ??= answered == null ? Explain : Silently;
        return asker.StartRoutine(Exchange());

        IEnumerator Exchange()
        {
            var (game, response) = (GameManager.Instance, new Response());
            var (askedAt, isSent) = (game.Resets, false);
            // What follows the reply may ask about the same again.
            yield return once == null ? Send() : Once(once, Send);
            if (!isSent || askedAt != game.Resets)
                yield break;
            if (response.Succeeded)
                accepted?.Invoke(response.Message);
            else
                refused(response);
            answered?.Invoke(response.Succeeded);

            IEnumerator Send()
            {
                isSent = true;
                return loader ? BehindLoader(request(response)) : request(response);
            }
        }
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
