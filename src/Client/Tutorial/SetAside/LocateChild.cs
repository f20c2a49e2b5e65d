/*
 * Finds the entry that the active quest guide asks for, scrolls the list towards it and then
 * points at it. OnEnter picks the entry and an estimated offset, and OnUpdate scrolls until that
 * offset or the list's end is passed. Until an entry is found child is null and scrolling waits,
 * which lets the troop look-up run on over several frames. HighlightAction supplies the listening
 * and the arrow.
 */
namespace tovo.Tutorial;

/// <summary>Scrolls an older list to the guided building, troop or research, and finishes as it highlights the entry.</summary>
public sealed class LocateChild : HighlightAction
{
    private const float NotchesPerSecond = 3;
    private const int ResearchRowHeight = 203;

    private ScrollView? scrollView;
    private float scrollOffset;

    /// <summary>
    /// Rows up to index 3 give small or negative offsets, so little or no scrolling follows. With a
    /// height of 200 and index 5 the result is 400 - 150 + 90 = 340.
    /// </summary>
    public static float GetOffsetBuild(Node list, int index)
    {
        var height = CellHeight(list);
        var offset = height * (index - 3) - 0.75f * height + 90;
        Log.Warning(
            "Index: {0}, childrenToScroll: {1}, childHeight: {2}, offset: {3}",
            index,
            index - 3,
            height,
            offset
        );
        return offset;
    }

    /// <summary>
    /// With a height of 100 and tier 4 this is 100 * 1.75 + 60 = 235.
    /// </summary>
    public static float GetOffsetTrain(Node list, int tier) => CellHeight(list) * (tier - 2 - 0.25f) + 60;

    /// <summary>
    /// Row 3 gives 406 - 152.25 + 90 = 343.75, and row 0, used when nothing matches, gives -265.25.
    /// </summary>
    public static float GetOffsetResearch(int row) => ResearchRowHeight * (row - 1) - 152.25f + 90;

    protected override void OnEnter()
    {
        arrow?.SetActive(false);
        (scrollView, child) = (parent()?.Get<ScrollView>(), null);
        // The three checks do not exclude one another; if several guides are active, the later one
        // overwrites the offset.
        if (Holder.buildGuide.Node.Active)
            SetForBuild(Holder.buildGuide.buildingName);
        if (Holder.trainGuide.Node.Active)
            SetForTrain(Holder.trainGuide);
        if (Holder.researchGuide.Node.Active)
            SetForResearch(Holder.researchGuide.researchID);
    }

    protected override void OnUpdate() => HandleScroll();

    /// <summary>
    /// Prefers the recycling list's fixed cell length, then the first active row's height. An empty
    /// list gives 0, which leaves only the constant part of the offset.
    /// </summary>
    private static float CellHeight(Node list) =>
        list.Get<RecyclingList>()?.CellLength
        ?? list.Children.FirstOrDefault(entry => entry.Active)?.Widget.Height
        ?? 0;

    private void SetForBuild(string buildingName)
    {
        var listName = BuildingsTypes.IsUrban(buildingName.ToLowerInvariant()) ? "Urban" : "Rural";
        if (parent()?.FindDeep(listName) is not { ChildCount: > 0 } directParent)
            return;
        // Row names are brought to the form of buildingName, so "Gold Mine" is compared as
        // "GOLD_MINE". Without a match the first row is taken.
        var entry =
            directParent.Children.FirstOrDefault(entry =>
                entry.Name.Replace(' ', '_').ToUpperInvariant().Contains(buildingName)
            ) ?? directParent.Children[0];
        scrollOffset = GetOffsetBuild(directParent, entry.SiblingIndex);
        Take(entry);
    }

    private void SetForTrain(UIQuestGuide guide)
    {
        if (parent()?.FindDeep("Troop Listing") is not { } directParent)
            return;
        // The offset needs only the tier, so it is ready before the row itself turns up.
        scrollOffset = GetOffsetTrain(directParent, guide.troopTier);
        var troopName = $"Troop Tier: {guide.troopTier} Type: {guide.troopType}";
        GameManager.Instance.StartRoutine(GetTrainChild(directParent, troopName));
    }

    private IEnumerator GetTrainChild(Node directParent, string troopName)
    {
        // The list keeps its spare rows, under their old names.
        Node? entry;
        while ((entry = directParent.FindDeep(troopName, includeInactive: false)) == null)
            yield return null;
        Take(entry);
    }

    private void SetForResearch(ResearchTypes.Type research)
    {
        if (parent()?.FindDeep($"{ResearchTypes.GetCategoryString((int)research)} Tree") is not { } directParent)
            return;
        var items = directParent.GetAllInChildren<UIResearchItem>().ToList();
        var match = items.Find(item => item.researchType == research);
        // A research node's name must begin with its row number and a dot: "3.1" gives row 3.
        scrollOffset = GetOffsetResearch(match == null ? 0 : int.Parse(match.Node.Name.Split('.')[0]));
        Take(match ?? items.FirstOrDefault());
    }

    private void HandleScroll()
    {
        if (scrollView == null || !child.IsAlive())
            return;
        // Scaling by the frame time keeps the speed the same at any frame rate.
        scrollView.OnWheel(-NotchesPerSecond * Clock.DeltaTime);
        // The offsets only estimate the place, and a list may end before one is reached.
        if (scrollView.Position.Y <= scrollOffset && scrollView.Position.Y < scrollView.Range.Y - 1)
            return;
        Finish();
        scrollView.StopMoving();
        scrollView.Reveal(child);
        ShowArrow();
    }
}
