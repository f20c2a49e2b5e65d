/*
 * Carries an optional log-in choice together with a blocker flag.
 */
namespace tovo.Net;

public sealed record LoginCallParams(LoginParams? login, bool showBlocker);
