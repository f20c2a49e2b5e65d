namespace Zund.Engine;

/// <summary>What a click on a button costs the player.</summary>
public enum Stake
{
    None,

    /// <summary>It answers a question, cannot be taken back or leads away.</summary>
    Decision,

    /// <summary>It pays or uses something up.</summary>
    Payment,
}
