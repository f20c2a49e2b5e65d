/*
 * Holds the answers that IPushService.CheckDependencies can hand to its callback.
 */
namespace Zund.Services;

public enum DependencyStatus
{
    Available,
    UnavailableDisabled,
    UnavailableOther,
}
