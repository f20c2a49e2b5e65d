namespace Zund.Harness;

/// <summary>
/// A second client on a scenario's server and clock, with statics of its own. Its lambdas may read captured numbers
/// and texts, and return such, but share no object with the first client. Whichever of the two plays, both run frames.
/// </summary>
public sealed class Guest
{
    private readonly Func<object[], object?> _call;

    internal Guest(Func<object[], object?> call) => _call = call;

    public int PlayerId => Read(game => game.PlayerId);

    public Guest Do(Action<Play> play)
    {
        _call(PackedLambda.Pack(play));
        return this;
    }

    public T Read<T>(Func<Play, T> read) => (T)_call(PackedLambda.Pack(read))!;
}
