namespace tovo.Items;

/// <summary>What can be done with an owned item from the bag.</summary>
public enum ItemAction
{
    None,

    /// <summary>The item is spent on another screen, to which a button leads.</summary>
    Information,
    MultipleUse,
    SingleUse,
    Pack,
}
