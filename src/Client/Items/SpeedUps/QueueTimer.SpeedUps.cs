namespace tovo.Troops;

public abstract partial class QueueTimer
{
    /// <summary>The types of speed-up that shorten it, in the order in which they are offered.</summary>
    protected virtual ItemSpeedUp.Type[] SpeedUpTypes => IsOnMap ? [] : [ItemSpeedUp.Type.Normal];

    /// <summary>The items that shorten it, owned or for sale; the shortest of each type comes first.</summary>
    public virtual IEnumerable<Item> ListSpeedUps(ItemsHandler items) =>
        SpeedUpTypes.SelectMany(type => items.GetMyAndStoreItemsSpeedUp(type).OrderBy(item => item.Quantity));
}
