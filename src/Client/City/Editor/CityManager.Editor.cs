namespace tovo.City;

public partial class CityManager
{
    /// <summary>The attacker chosen in the offline editor: 0 for a swordsman, 1 for an archer.</summary>
    public int selectedUnit { get; set; }

    /// <summary>Replaces the city with the offline editor's enemy layout, if there is an editor.</summary>
    public void EnterAttackMode()
    {
        if (DataBaseManager.instance is not { } store)
            return;
        UIManager.Instance.CloseAllWindows();
        DestroyCity(destroyCityPool: true);
        foreach (var item in store.GetEnemyScene().items.Where(item => CityItems.GetItem(item.itemId) != null))
        {
            var building = BuildingFactory.make(item.itemId, item.instanceId);
            AddItem(item.itemId, item.instanceId, item.posX, item.posZ, immediate: true, ownedItem: false, building);
        }
    }
}
