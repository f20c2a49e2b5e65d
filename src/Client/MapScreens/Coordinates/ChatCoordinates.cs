/*
 * Turns the text of a coordinate link into numbers and, on a click, takes the map there. Set
 * parses and checks the text, and a click does nothing unless that check passed.
 */
using System.Globalization;

namespace tovo.MapScreens;

/// <summary>The link to a place that a message may hold.</summary>
public sealed class ChatCoordinates : Component
{
    public bool IsValidFront { get; private set; }

    /// <summary>The kingdom, by the number that players see.</summary>
    public int coordFront { get; private set; }
    public int coordX { get; private set; }
    public int coordY { get; private set; }

    /// <param name="coords">"#kingdom:x:y", with or without a "~" at either end.</param>
    public void Set(string coords)
    {
        // Cleared first, so that text which fails to parse cannot leave an earlier link clickable.
        IsValidFront = false;
        // "~#12:30:45~" yields 12, 30 and 45. A missing, extra or non-numeric part fails the
        // pattern.
        if (coords.Replace("#", "").Trim('~').Split(':').Select(Parse).ToList() is not [{ } front, { } x, { } y])
            return;
        (coordFront, coordX, coordY) = (front, x, y);
        // No lower bound is needed for x and y, because Parse accepts no sign.
        IsValidFront =
            x < KingdomsHandler.KingdomWidth
            && y < KingdomsHandler.KingdomHeight
            && KingdomsHandler.GetRealKingdomId(front) != -1;
    }

    public void Reset() => (IsValidFront, coordFront, coordX, coordY) = (false, 0, 0, 0);

    public void OnClick() => OpenChatCoordinates();

    public void OpenChatCoordinates()
    {
        if (!IsValidFront)
            return;
        GameManager.Instance.GoToMapCoordinates(coordX, coordY, coordFront);
        WindowGameOverlay.Instance.HideChatFullWindow();
    }

    /// <summary>
    /// Null for empty text, for a sign and for a number too large for an int.
    /// </summary>
    private static int? Parse(string digits) =>
        int.TryParse(digits.Trim(), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
