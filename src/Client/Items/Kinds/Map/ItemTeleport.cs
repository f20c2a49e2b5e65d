/*
 * Reads the teleport type once, in the constructor, and derives the icon, the texts and the owned
 * row from it. A use first passes through MindGuests. Afterwards only the random kind moves the
 * view from here: AfterUseItem clears the screens and starts ShowNewHome, which waits and then
 * opens the map at the user's position.
 */
namespace tovo.Items;

public sealed class ItemTeleport : Item<BaseItemTeleport>
{
    /// <summary>Leaves the server time to push the new position.</summary>
    private const float ShowCityDelay = 0.6f;

    public enum Type
    {
        None,
        Beginner,
        Advanced,
        Random,
    }

    public ItemTeleport(JsonNode json)
        : base(new() { ItemCategory = ItemsHandler.ItemCategory.Other, Quantity = 1 })
    {
        // Unknown text becomes None, for which the icon name, title and description are all empty.
        itemDataSpecific.TeleportType = json.Text("type") switch
        {
            "beginner" => Type.Beginner,
            "advanced" => Type.Advanced,
            "random" => Type.Random,
            _ => Type.None,
        };
    }

    public Type TeleportType => itemDataSpecific.TeleportType;
    public override bool CanUseMultiple => false;

    /// <summary>
    /// Only the random kind gets a slot; the others, None included, show information.
    /// </summary>
    protected override Fillings Filling =>
        Fillings.UsedElsewhere with
        {
            Owned = TeleportType == Type.Random ? OwnedRow.Slot : OwnedRow.Info,
        };

    protected override (string, string) Information => Translate("TeleportInfo", "TeleportInfoDescription");

    public override string GetIconSpriteName() =>
        TeleportType == Type.None ? "" : $"teleport_{TeleportType}".ToLowerInvariant();

    /// <summary>
    /// Random breaks the naming pattern with RandomTeleportTitle, whereas Advanced gives
    /// AdvancedTeleport.
    /// </summary>
    public override string GetTitle() =>
        TeleportType == Type.None
            ? ""
            : Localization
                .Get(TeleportType == Type.Random ? "RandomTeleportTitle" : $"{TeleportType}Teleport")
                .WrapRightToLeft(40);

    public override string GetDescription() =>
        TeleportType == Type.None ? "" : Localization.Get($"{TeleportType}TeleportDescription").WrapRightToLeft(40);

    public override void HandleItemIfPossible(Action action) => UseItemConditions.MindGuests(this, action);

    public override void AfterUseItem(Item item, uint amount, Response response)
    {
        if (TeleportType != Type.Random)
            return;
        UIWindow.CloseAll();
        GameManager.Instance.ScreenManager.HideAll();
        GameManager.Instance.StartRoutine(ShowNewHome());
    }

    private static IEnumerator ShowNewHome()
    {
        yield return Wait.Seconds(ShowCityDelay);
        // A log-in may have begun since, and opens the city.
        if (!Game.Instance.HasUser)
            yield break;
        GameManager.Instance.OpenKingdomView();
        // The position is read after the wait, so one pushed in the meantime is the one shown.
        GameManager.Instance.GoToMapGridPosition(Game.Instance.User.GridPosition);
    }
}
