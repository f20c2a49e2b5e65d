/*
 * Carries a title and a text as one value, compared by content.
 */
namespace tovo.UI;

public sealed record Notification(string title, string textContent);
