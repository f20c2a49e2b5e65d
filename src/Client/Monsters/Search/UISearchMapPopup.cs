/*
 * Searches the map round the castle for a monster, resource or fort. OnOpen opens the level bubble
 * for the chosen kind; the search button then starts SearchMapCoroutine for a new kind or level,
 * or steps to the next kept result. The coroutine centres the map, waits for it to load and
 * gathers results for TryShowResult, which shows one, asks the server for a monster or reports
 * nothing found. The search button is not interactable while a search runs, and DropSearch and the
 * server callback read that as the sign of a search under way.
 */
namespace tovo.UI;

/// <summary>Finds the nearest thing of a kind and level among those round the castle; searching again finds the next.</summary>
public sealed partial class UISearchMapPopup(UISearchMapButton _searchMapButton) : ShowHideComponent
{
    private const float searchMapMonsterMaxDistance = 4;
    private const float searchMapCacheExpireSeconds = 10;
    private const float MonsterSpawnSeconds = 0.3f;
    private const int FramesBetweenLooks = 5;

    /// <summary>
    /// Cells that must be loaded before a search reads the map; OnOpen enters just the castle's
    /// own.
    /// </summary>
    private readonly List<int> searchedCellIds = [];
    private UISearchMapSliderPopup slider = null!;
    private Node searchNotFound = null!;
    private Button searchMapButton = null!;
    private MapResourceType lastSelectedType = MapResourceType.Monster;
    private MapResourceType[] suggestedTypes = [];
    private int suggestedLevel;
    private MapResourceType lastSearchedType;
    /// <summary>
    /// No level on the slider equals -1, so the next press starts a new search instead of stepping
    /// on.
    /// </summary>
    private int lastSearchedLevel = -1;
    private List<MapCacheResource> lastSearchResult = [];
    private int currentResultIndex;
    private DateTime lastCloseTime;

    public static UISearchMapPopup? Instance { get; private set; }

    /// <summary>What the last search moved the map to.</summary>
    public MapCacheResource? LastSearchedResource { get; private set; }

    /// <summary>
    /// Gathered once and kept, so elements added after the first read would be missing.
    /// </summary>
    public List<UISearchMapElement> SearchElements =>
        field ??= [.. Node.GetAllInChildren<UISearchMapElement>(includeInactive: true)];

    private static MapController Map => MapController.Instance;

    /// <summary>
    /// Goes by the level last searched, not by where the slider stands now.
    /// </summary>
    private bool CanRequestMonster =>
        lastSearchedType == MapResourceType.Monster && lastSearchedLevel <= Game.Instance.MonsterSearchMaxSpawningLevel;

    public static int GetMaxValueForMapRes(MapResourceType type) =>
        type switch
        {
            MapResourceType.Monster => Game.Instance.Monsters.MaxMonsterLevel,
            MapResourceType.MonsterFort => 4,
            _ => 6,
        };

    public void OnOpen()
    {
        // Reopened within ten seconds, the popup keeps its results and the next press goes on from
        // there. At the first opening lastCloseTime is still the default date, which counts as
        // long past.
        if ((Game.Instance.CurrentUtcTime - lastCloseTime).TotalSeconds > searchMapCacheExpireSeconds)
            ResetSearchData();
        // Must come before the slider is shown, as it may change both the selected kind and the
        // level.
        TakeUpSuggestion();
        searchedCellIds.Clear();
        searchedCellIds.Add(MapHelper.GetCellId(MapHelper.GridToCell(Game.Instance.User.GridPosition)));
        // Forced, because lastSelectedType already equals this kind and the check for a repeated
        // choice could turn the call away. The kind must have an element in the row.
        ForceShowSlider(SearchElements.Find(element => element.type == lastSelectedType)!, force: true);
    }

    /// <summary>The popup will open on the nearest of these kinds.</summary>
    /// <param name="level">0 for that of the nearest.</param>
    public void Suggest(int level, params MapResourceType[] types) => (suggestedLevel, suggestedTypes) = (level, types);

    public void ResetSearchData() =>
        (lastSearchedType, lastSearchedLevel, lastSearchResult, currentResultIndex) = (MapResourceType.None, -1, [], 0);

    /// <summary>
    /// Goes by way of the button so that its state changes with the view; hiding the popup directly
    /// would leave the button in the search state.
    /// </summary>
    public void ClosePopup() => _searchMapButton.ShowBottomBar();

    public void ShowSlider(UISearchMapElement elem) => ForceShowSlider(elem, force: false);

    public void ForceShowSlider(UISearchMapElement elem, bool force)
    {
        if (!force && slider.IsShown && elem.type == lastSelectedType)
            return;
        lastSelectedType = elem.type;
        SearchElements.ForEach(element => element.Highlight(element == elem));
        searchNotFound.SetActive(false);
        // Ends a running search or a bubble still waiting to appear, so that two routines do not
        // work on the slider at once.
        DropSearch();
        StartRoutine(IShowSlider(elem));
    }

    public void OnClickedSearch()
    {
        searchMapButton.Interactable = false;
        searchNotFound.SetActive(false);
        MapManager.Instance.FreeCloseView();
        if (lastSelectedType != lastSearchedType || slider.CurrentLevel != lastSearchedLevel)
        {
            StopAllRoutines();
            StartRoutine(SearchMapCoroutine(alreadyRequestedMonster: false, waitForMonsterSpawn: false));
            return;
        }
        // A single result leaves nothing to step to, so its tile is highlighted as a reply to the
        // press.
        if (lastSearchResult is [var only] && lastSearchedType != MapResourceType.Monster)
            Map.GetWorldTile(only.GridPosition)?.DoHighlightAnimation();
        // May run past the end here; TryShowResult wraps it round. With three results, index 2
        // becomes 3 and then 0.
        currentResultIndex++;
        TryShowResult(alreadyRequestedMonster: false);
    }

    /// <summary>
    /// A cell without an entry in the status map counts as not loaded.
    /// </summary>
    public bool IsMapLoaded() => searchedCellIds.TrueForAll(Map.ZoneMapStatus.GetValueOrDefault);

    /// <summary>
    /// The flag stops a loop: a granted monster leads to another search and back here, and if that
    /// search is empty too, the answer is "not found" and not a second request.
    /// </summary>
    public void TryShowResult(bool alreadyRequestedMonster)
    {
        if (lastSearchResult.Count > 0)
            ShowResult(lastSearchResult[currentResultIndex %= lastSearchResult.Count]);
        else if (CanRequestMonster && !alreadyRequestedMonster)
            RequestMonsterNearBase(lastSearchedLevel);
        else
            ShowNotFound();
    }

    public void RequestMonsterNearBase(int level) =>
        GameManager.Instance.GetMonster(
            level,
            succeeded =>
            {
                // The player may have closed the popup, or chosen something else.
                if (searchMapButton.Interactable)
                    return;
                if (succeeded)
                    StartRoutine(SearchMapCoroutine(alreadyRequestedMonster: true, waitForMonsterSpawn: true));
                else
                    ShowNotFound();
            }
        );

    protected override void OnCreated() => Instance = this;

    protected override void OnDisabled()
    {
        // OnOpen measures the age of the kept results from this moment.
        lastCloseTime = Game.Instance.CurrentUtcTime;
        DropSearch();
    }

    private void TakeUpSuggestion()
    {
        if (suggestedTypes is not [var first, ..])
            return;
        // A kind with nothing on the map counts as farthest. For distances of 7, none and 3 the
        // third kind wins; if nothing is found at all, nearest is null and the first suggested
        // kind is taken.
        var (type, nearest) = suggestedTypes
            .Select(type => (Type: type, Nearest: Map.GetNearestResourceOfType(type, level: 0)))
            .MinBy(found => found.Nearest?.DistanceToPlayer ?? float.MaxValue);
        lastSelectedType = nearest == null ? first : type;
        // A monster of any level is called up, so the player's choice stays.
        if (suggestedLevel > 0)
            slider.ChooseLevel(suggestedLevel);
        else if (nearest != null && type != MapResourceType.Monster)
            slider.ChooseLevel(nearest.Level);
        // A suggestion holds for one opening; later ones return to the kind last selected.
        suggestedTypes = [];
    }

    private IEnumerator IShowSlider(UISearchMapElement elem)
    {
        // Hiding fades the bubble and deactivates its node at the end. Waiting for that keeps the
        // text and position from changing while the old bubble is still in sight.
        slider.Hide();
        while (slider.Node.Active)
            yield return Yielders.EndOfFrame;
        slider.Show(GetMaxValueForMapRes(elem.type), elem.Node.Widget.ScreenRect.Center, elem.descriptionLocalizeKey);
    }

    private IEnumerator SearchMapCoroutine(bool alreadyRequestedMonster, bool waitForMonsterSpawn)
    {
        if (waitForMonsterSpawn)
            yield return Yielders.Get(MonsterSpawnSeconds);
        (lastSearchedType, lastSearchedLevel) = (lastSelectedType, slider.CurrentLevel);
        var user = Game.Instance.User;
        Map.CenterGridPosition(user.GridPosition, smooth: false);
        yield return Yielders.EndOfFrame;
        // Results are read only after the castle's cell has loaded, and the status is looked at
        // once in five frames.
        while (!IsMapLoaded())
            for (var frame = 0; frame < FramesBetweenLooks; frame++)
                yield return Yielders.EndOfFrame;

        // A null answer is treated as an empty list.
        lastSearchResult = Map.GetAllResourcesOfType(lastSearchedType, lastSearchedLevel, user.KingdomId) ?? [];
        currentResultIndex = 0;
        // Where a monster can be requested, those more than 4 away are dropped, so that an empty
        // list leads to a request for one near the castle. Above the spawning limit no request is
        // possible, and distant monsters stay in the list.
        if (CanRequestMonster)
            lastSearchResult.RemoveAll(monster => monster.DistanceToPlayer > searchMapMonsterMaxDistance);
        TryShowResult(alreadyRequestedMonster);
    }

    /// <summary>A search that is broken off has no results to step through.</summary>
    private void DropSearch()
    {
        StopAllRoutines();
        // The button must be read before it is enabled below. If it is still disabled, a search
        // was under way and its data goes; after a finished search the results stay for the next
        // press.
        if (!searchMapButton.Interactable)
            ResetSearchData();
        searchMapButton.Interactable = true;
    }

    private void ShowResult(MapCacheResource result)
    {
        (searchMapButton.Interactable, LastSearchedResource) = (true, result);
        // A monster with a live object is centred where it stands now, which can differ from the
        // grid position in its record.
        if (result is MonsterCacheResource && MonstersManager.Instance.GetActiveMonsterById(result.ID) is { } monster)
            Map.CenterWorldPosition(monster.CurrentPosition, smooth: true);
        else
            Map.CenterGridPosition(result.GridPosition, smooth: true);
        ClosePopup();
    }

    private void ShowNotFound()
    {
        // The searched kind and level are kept, so another press for the same ones skips the map
        // search. It comes back to TryShowResult with the empty list and, where allowed, asks the
        // server for a monster again.
        searchMapButton.Interactable = true;
        searchNotFound.SetActive(true);
    }
}
