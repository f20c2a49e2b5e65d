namespace Zund.Engine;

/// <summary>Actions that run side by side, and where each event leads from here.</summary>
public sealed class MachineState(string name, StateAction[] actions)
{
    private readonly Dictionary<string, string> _transitions = [];

    public string Name => name;
    public IReadOnlyList<StateAction> Actions => actions;

    internal bool IsFinished => Array.TrueForAll(actions, static action => action.IsFinished);

    public MachineState On(string machineEvent, string target)
    {
        _transitions[machineEvent] = target;
        return this;
    }

    /// <summary>Where to go when every action has finished.</summary>
    public MachineState Then(string target) => On(StateMachine.Finished, target);

    internal string? TargetOf(string machineEvent) => _transitions.GetValueOrDefault(machineEvent);
}
