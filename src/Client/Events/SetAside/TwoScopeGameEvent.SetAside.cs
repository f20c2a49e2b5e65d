/*
 * Tells which scopes the event has by their details.
 */
namespace tovo.Events;

// What nothing calls now.
public abstract partial class TwoScopeGameEvent
{
    public bool SoloParticipation => SoloDetails != null;
    public bool AllianceParticipation => AllianceDetails != null;
}
