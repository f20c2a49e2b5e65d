namespace tovo.City;

/// <summary>One building of the city. Build menus hold definition-only ones, on tile -1.</summary>
public abstract class Building(int type, int tile, int resourceType = 0)
{
    public int Type { get; } = type;
    public int Tile { get; } = tile;
    public int Level { get; set; }

    /// <summary>The grid position at log-in; buildings made later hold 0.</summary>
    public int X { get; set; }
    public int Y { get; set; }

    /// <summary>Per hour.</summary>
    public int Production { get; set; }

    /// <summary>The <see cref="ResourcesTypes"/> number it produces, 0 for none.</summary>
    public int ResourceType { get; } = resourceType;
    public bool IsResourceType => ResourceType != 0;
    public bool IsDecoration => BuildingsTypes.IsDecoration(Type);

    public virtual string Name => TypeTable.Translate(BuildingsTypes.NameTerm(Type));
    public virtual string LongDescription => TypeTable.Translate(BuildingsTypes.DescriptionTerm(Type));
    public virtual string HelpTip => TypeTable.Translate(BuildingsTypes.TipTerm(Type));
    public virtual string StringId => BuildingsTypes.stringId[Type];
}
