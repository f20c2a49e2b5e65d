namespace Zund.Protocol;

/// <summary>Holds a server's replies and pushes back while it is shut, as a slow line would, and keeps their order.</summary>
public sealed class Valve
{
    private readonly Lock _gate = new();
    private readonly Queue<Action> _held = [];

    public bool IsShut
    {
        get;
        set
        {
            lock (_gate)
            {
                field = value;
                while (!value && _held.TryDequeue(out var send))
                    send();
            }
        }
    }

    internal void Pass(Action send)
    {
        lock (_gate)
        {
            if (IsShut)
                _held.Enqueue(send);
            else
                send();
        }
    }
}
