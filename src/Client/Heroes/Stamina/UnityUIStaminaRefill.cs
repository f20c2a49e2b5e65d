/*
 * Shows the stamina bar and a row for each owned item that refills it. While the screen is enabled
 * a repeating call redraws the bar, and ListOwned keeps the rows in step with the items. A tap on
 * a row reaches UseBuyClick, which uses one item and redraws the bar on success.
 */
namespace tovo.Heroes;

/// <summary>The lord's stamina, and the items that refill it.</summary>
[NamedScreen("Stamina Refill", KeepsScreenBelow = true)]
public sealed partial class UnityUIStaminaRefill : SimpleTweenScreen
{
    private const ItemsHandler.ItemCategoryTypeNames selectedItemCategory = ItemsHandler
        .ItemCategoryTypeNames
        .heroStamina;

    private Node _emptyState = null!;
    private Node staminaParent = null!;
    private ProgressBar progressBar = null!;

    protected override void OnEnabled()
    {
        // Stamina grows with the clock, so the bar has to be redrawn even when no message arrives.
        Repeat(UpdateStamina, 0.001, 1);
        staminaParent.DestroyChildren();
        KeepUpToDate(ListOwned);
    }

    protected override void OnDisabled() => CancelInvoke(UpdateStamina);

    private void ListOwned()
    {
        var owned = Game.Instance.Items.GetMyItems($"{selectedItemCategory}", includeEmpties: false);
        _emptyState.SetActive(owned.Count == 0);
        var rows = staminaParent.GetAllInChildren<UnityUIStaminaItem>().ToList();
        // With the same ids in the same order only the counts are rewritten, and the rows stay in
        // place. Any other difference rebuilds the list: rows 7 and 9 against owned 7 alone, say,
        // once item 9 is used up.
        if (rows.Select(row => row.ItemID).SequenceEqual(owned.Select(item => item.Id)))
        {
            foreach (var (row, item) in rows.Zip(owned))
                row.Count(item.Amount);
            return;
        }
        staminaParent.DestroyChildren();
        foreach (var item in owned)
            new Node($"Stamina Item {item.Id}").Add(new UnityUIStaminaItem(item, UseBuyClick)).In(staminaParent);
    }

    private void UseBuyClick(UnityUIStaminaItem row) =>
        GameManager.Instance.BuyAndUseAmountItems(
            [new(ConvertJson.ToInt32(row.ItemID), 1)],
            [],
            (int)row.quantity,
            Localization.Get("Stamina"),
            "stamina",
            onSuccess: UpdateStamina
        );

    private void UpdateStamina() => progressBar.ShowStamina();

    private void OpenShop() => screenManager.Show<UIWindowGoldShop>();
}
