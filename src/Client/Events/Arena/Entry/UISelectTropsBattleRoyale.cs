/*
 * Enabling the window builds a row for each kind of arena troop from the choice stored in Game,
 * and disabling it drops the rows again. A changed row reports to CheckTroops, which holds the
 * rows against the allowance and redraws the total. Continue stores the choice as JSON, which
 * JoinArena later sends, and opens the hero window.
 */
namespace tovo.Events;

/// <summary>Shares out the troops that the player takes into a match. He need not own them.</summary>
public sealed class UISelectTropsBattleRoyale : View
{
    private readonly List<UISelectMarchTroopsItem> listOfItems = [];
    private Label marchSizeLabel = null!;
    private Node _rows = null!;

    /// <summary>
    /// A negative count becomes zero before the cast, which would otherwise turn -1 into
    /// 4294967295.
    /// </summary>
    private static uint Allowance => (uint)Math.Max(0, ArenaHelper.Instance.ArenaTroopsCount);
    private uint totalTroops => (uint)listOfItems.Sum(row => row.SelectedNrOfSoldiers);

    public void ListTroops()
    {
        // The old rows go first; a second call would otherwise list each kind twice and count it
        // twice in the total.
        ClearView();
        foreach (var troop in GameManager.Instance.arenaTroops)
        {
            var row = Node.With<UISelectTropsBattleRoyaleItem>($"royale_troop_{troop.Type}").In(_rows);
            row.SetData(
                Allowance,
                troop,
                CheckTroops,
                Allowance,
                troop.CountIn(Game.Instance.BattleRoyaleSelectedTroops)
            );
            listOfItems.Add(row);
        }

        // The allowance may have fallen since the choice was stored.
        CheckTroops(null);
    }

    public void UpdateDisplay() =>
        marchSizeLabel.Text = $"{Utils.FormatNumber(totalTroops)} / {Utils.FormatNumber(Allowance)}";

    /// <summary>
    /// A null row means that the check does not come from a change to one row, as after listing.
    /// </summary>
    public void CheckTroops(UISelectMarchTroopsItem? row)
    {
        TroopSelectionWindow.CheckOverflow(listOfItems, row, Allowance);
        UpdateDisplay();
    }

    /// <summary>Equal shares; what is left over goes to the first kind.</summary>
    public void QueueMax()
    {
        // An allowance of 100 over three kinds gives 34, 33 and 33, so the sum meets the exact
        // total that Continue demands. With no rows the loop body never runs, and nothing is
        // divided by zero.
        var rows = (uint)listOfItems.Count;
        foreach (var (index, row) in listOfItems.Index())
            row.SelectedNrOfSoldiers = Allowance / rows + (index == 0 ? Allowance % rows : 0);
        UpdateDisplay();
    }

    public JsonObject GetSelectedTroops()
    {
        // Kinds with no soldiers are left out. 60 of one kind and 40 of another become two entries
        // in one object, itself stored under the tier, "5".
        JsonObject kinds = [];
        foreach (var row in listOfItems.Where(row => row.SelectedNrOfSoldiers > 0))
            kinds[$"{row.GetTroop().Type}"] = row.SelectedNrOfSoldiers;
        return new() { [$"{ArenaHelper.ARENA_TROOPS_TIER}"] = kinds };
    }

    public void ContinueToHeroWindow()
    {
        var manager = GameManager.Instance;
        // The whole allowance must be used: 99 of 100 is turned back just as an excess would be,
        // and the stored choice stays as it was.
        if (totalTroops != Allowance)
        {
            UIGeneralModal.InformTerms("Warning", "ArenaNotEnoughTroopsChosen");
            return;
        }
        Game.Instance.BattleRoyaleSelectedTroops = GetSelectedTroops();
        manager.uiScripts.battleRoyaleHeroSelection.SetMatchmackingButtonLabel(GameManager.isArenaQueue);
        UIWindow.Show(manager.uiWindows.battleRoyaleHeroSelection);
    }

    public void ClearView()
    {
        listOfItems.Clear();
        _rows.DestroyChildren();
    }

    protected override void OnEnabled() => ListTroops();

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            ClearView();
    }

    protected override Node Build() =>
        Theme.Window(
            "ArenaChooseTroopsTitle",
            Theme.Banner("arena_champions", Theme.Outlined("ArenaChooseTroopsHint"), height: null).Grow(),
            _rows = Ui.Column(Theme.SmallGap),
            Theme.CardRow(Theme.Icon("icon_info", 72), Theme.Body("ArenaCountersHint").Grow()),
            Theme.Well(Theme.Stat("MarchTroopsCaption", out marchSizeLabel, "icon_members")),
            Theme.Footer(
                Theme.Buttons(
                    Theme.Button("AutoSelect", QueueMax, Tone.Blue),
                    Theme.Button("Continue", ContinueToHeroWindow)
                )
            )
        );
}
