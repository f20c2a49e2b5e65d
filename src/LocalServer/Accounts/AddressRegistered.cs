/*
 * Marks the moment at which EmailArea has linked a player's address.
 */
namespace Zund.LocalServer.Accounts;

public sealed record AddressRegistered;
