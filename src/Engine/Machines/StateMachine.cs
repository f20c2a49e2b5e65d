namespace Zund.Engine;

/// <summary>
/// Runs a graph of named states, from the first one added. A move that an action asks for while the machine runs it is
/// made as soon as that step returns, and the state's later actions are left out; any other is made at once.
/// </summary>
public sealed class StateMachine : Component
{
    /// <summary>Raised when every action of the state has finished.</summary>
    public const string Finished = "FINISHED";

    private const int MostMovesAtOnce = 1000;

    private readonly List<MachineState> _states = [];
    private readonly Dictionary<string, string> _globalTransitions = [];
    private MachineState? _next;
    private MachineState? _awaitsSuccessor;
    private bool _isStepping;
    private bool _hasRaisedFinished;

    public MachineState? Current { get; private set; }

    /// <summary>Otherwise a machine that is enabled again goes on in its state.</summary>
    public bool RestartOnEnable { get; set; }

    /// <summary>What the actions' authoring checks find.</summary>
    public IEnumerable<string> Problems =>
        _states.SelectMany(state => state.Actions).Select(action => action.ErrorCheck()).OfType<string>();

    /// <summary>Adds a state that only its own transitions leave.</summary>
    public MachineState State(string name, params StateAction[] actions)
    {
        var state = new MachineState(name, actions);
        foreach (var action in actions)
            action.Machine = this;
        _states.Add(state);
        _awaitsSuccessor?.Then(name);
        _awaitsSuccessor = null;
        return state;
    }

    /// <summary>Adds a state that, when finished, goes on to the one added next.</summary>
    public MachineState Step(string name, params StateAction[] actions) => _awaitsSuccessor = State(name, actions);

    /// <summary>A transition from every state that has none of its own for the event.</summary>
    public void Always(string onEvent, string target) => _globalTransitions[onEvent] = target;

    public MachineState GetState(string name) =>
        _states.Find(state => state.Name == name) ?? throw new ArgumentException($"{Node.Path} has no state {name}");

    public void SetState(string name)
    {
        _next = GetState(name);
        Advance();
    }

    /// <summary>An event without a transition changes nothing.</summary>
    public void Send(string? machineEvent)
    {
        if (machineEvent == null || Current == null || !IsActiveAndEnabled || _next != null)
            return;
        if ((Current.TargetOf(machineEvent) ?? _globalTransitions.GetValueOrDefault(machineEvent)) is { } target)
            SetState(target);
    }

    protected override void OnEnabled()
    {
        if (Current == null || RestartOnEnable)
            _next ??= _states.FirstOrDefault();
        Advance();
    }

    protected override void OnDisabled()
    {
        if (!RestartOnEnable)
            return;
        _next = null;
        Leave();
    }

    protected override void OnUpdate()
    {
        RunActions(static action => action.Update());
        Advance();
    }

    /// <summary>Makes the moves that are due.</summary>
    internal void Advance()
    {
        for (var moves = 0; !_isStepping && IsActiveAndEnabled; moves++)
        {
            if (_next == null && !_hasRaisedFinished && Current is { IsFinished: true } finished)
            {
                _hasRaisedFinished = true;
                var target = finished.TargetOf(Finished) ?? _globalTransitions.GetValueOrDefault(Finished);
                _next = target == null ? null : GetState(target);
            }
            if (_next == null)
                return;
            if (moves == MostMovesAtOnce)
                throw new InvalidOperationException($"{Node.Path} goes round in circles at {_next.Name}");
            Leave();
            (Current, _next, _hasRaisedFinished) = (_next, null, false);
            RunActions(static action => action.Enter());
        }
    }

    private void Leave()
    {
        (var left, Current) = (Current, null);
        (var wasStepping, _isStepping) = (_isStepping, true);
        foreach (var action in left?.Actions ?? [])
            Stage.Guard(action.Exit);
        _isStepping = wasStepping;
    }

    private void RunActions(Action<StateAction> step)
    {
        if (Current is not { } state)
            return;
        _isStepping = true;
        try
        {
            for (var i = 0; i < state.Actions.Count && _next == null && Current == state; i++)
                step(state.Actions[i]);
        }
        finally
        {
            _isStepping = false;
        }
    }
}
