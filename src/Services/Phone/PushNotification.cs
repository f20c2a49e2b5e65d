/*
 * Carries what IPushService.MessageReceived delivers; Data and its values may be null.
 */
namespace Zund.Services;

public sealed record PushNotification(bool Opened, IReadOnlyDictionary<string, string?>? Data);
