/*
 * Says why the arena closed for the player; ArenaHelper lets the eliminated watch and counts those
 * who leave or finish as out.
 */
namespace tovo.Events;

public enum ArenaExitReason
{
    None,
    EliminatedByLava,
    EliminatedByPlayer,
    Leave,
    Finish,
}
