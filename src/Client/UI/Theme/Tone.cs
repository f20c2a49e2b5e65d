namespace tovo.UI;

/// <summary>The colour of a button, bar or card.</summary>
public enum Tone
{
    /// <summary>The main action; progress; something done.</summary>
    Green,

    /// <summary>Spending gold; something special.</summary>
    Gold,

    /// <summary>Going somewhere; a second action.</summary>
    Blue,

    /// <summary>Attacking, leaving, deleting.</summary>
    Red,

    /// <summary>Cancel and the like.</summary>
    Plain,
}
