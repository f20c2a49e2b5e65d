/*
 * Lists the gold packs on sale, without those that another current pack replaces. GetGoldPacksList
 * also sets PrimeTimeMultiplier on the replacing packs, so even a caller that only wants the list
 * changes shared objects. ShowPacks sorts again by Rank, and Position then decides between equals,
 * as OrderBy is stable.
 */
namespace tovo.Store;

public sealed class UIStorePackWindowGoldPacks() : StoreListView<UIGoldPack, IAPStoreProduct>("Gold Packs")
{
    public void SetGoldPacks() => ShowPacks(GetGoldPacksList());

    /// <summary>The gold packs on sale, without those that a better offer replaces for the moment.</summary>
    public List<IAPStoreProduct> GetGoldPacksList()
    {
        var all = _uiStorePacks.StorePackData[StoreSection.GoldPacks];
        // Expired packs go first, so a pack returns once the offer that replaced it has run out.
        var current = all.FindAll(pack => !(pack.HasTimer && pack.TimerHasExpired()));
        HashSet<string?> replacedIds = [];
        foreach (var pack in current.Where(pack => pack.PackToReplace != -1))
        {
            if (all.Find(other => other.ProductBackEndId == $"{pack.PackToReplace}") is not { } replaced)
                continue;
            // An offer of 3,000 gold in place of 1,000 gives 3; the test avoids a division by
            // zero.
            pack.PrimeTimeMultiplier = replaced.GoldAmount == 0 ? 0 : pack.GoldAmount / replaced.GoldAmount;
            replacedIds.Add(replaced.ProductBackEndId);
        }
        return [.. current.Where(pack => !replacedIds.Contains(pack.ProductBackEndId)).OrderBy(pack => pack.Position)];
    }

    /// <summary>
    /// The list doesn't exist until the tab has been built, and a call before then does nothing.
    /// </summary>
    public void SetProgress(float progress) => _listWrapper?.SetProgress(progress);

    protected override Node Build() =>
        Ui.Column(Rows(UIGoldPack.UsualHeight)).Do(_ => _listWrapper.MeasuresItems = true);

    protected override void Fill() => SetGoldPacks();
}
