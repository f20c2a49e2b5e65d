/*
 * Raised by SecretGiftArea after a chest's item is given and the next chest is wrapped.
 */
namespace Zund.LocalServer.Store;

public sealed record SecretGiftOpened;
