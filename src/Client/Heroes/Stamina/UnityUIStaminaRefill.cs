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
        Repeat(UpdateStamina, 0.001, 1);
        SetUpStaminaBoosters();
    }

    protected override void OnDisabled() => CancelInvoke(UpdateStamina);

    private void SetUpStaminaBoosters()
    {
        staminaParent.DestroyChildren();
        foreach (var item in Game.Instance.Items.GetMyItems($"{selectedItemCategory}", includeEmpties: false))
            new Node($"Stamina Item {item.Id}").Add(new UnityUIStaminaItem(item, UseBuyClick)).In(staminaParent);
        _emptyState.SetActive(staminaParent.ChildCount == 0);
    }

    private void UseBuyClick(UnityUIStaminaItem row) =>
        GameManager.Instance.BuyAndUseAmountItems(
            [new(ConvertJson.ToInt32(row.ItemID), 1)],
            [],
            (int)row.quantity,
            Localization.Get("Stamina"),
            "stamina",
            onSuccess: () => CountDown(row)
        );

    private void CountDown(UnityUIStaminaItem row)
    {
        if (row.IsAlive())
            row.CountDown();
        _emptyState.SetActive(staminaParent.ChildCount == 0);
        UpdateStamina();
    }

    private void UpdateStamina() => progressBar.ShowStamina();

    private void OpenShop() => screenManager.Show<UIWindowGoldShop>();
}
