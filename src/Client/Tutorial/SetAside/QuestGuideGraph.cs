/*
 * Writes the state machine that leads the player through one quest guide. It starts at the target
 * tile, waits for the window that opens there, and ends on a list entry or a button, by way of a
 * category for research. Await stores the window it finds in _window, and the later states look
 * inside that window when they run. Pressed and Opened move the guide forward, while Over leads to
 * End, which closes the guide. Write has to run before the machine is used, and the guide needs
 * its target tile before "Tile" is entered.
 */
using static tovo.Quests.UIQuestGuide;
using static tovo.Tutorial.Sights;
using static Zund.Engine.Script;

namespace tovo.Tutorial;

/// <summary>A quest guide over the older windows: from its tile to the entry of a list. A press beside that closes it.</summary>
public sealed class QuestGuideGraph(UIQuestGuide guide)
{
    private const string Pressed = "Pressed";
    private const string Opened = "Opened";
    private const string Over = "Over";

    private readonly StateMachine _graph = guide.fsm;
    private readonly Image _arrow = Theme.Icon("arrow_up", 126).Anchor(Align.Center).IgnoresInput().Hidden();
    private readonly Blockers _blockers = Node.With<Blockers>().Hidden();
    /// <summary>
    /// Filled by Await and read inside lambdas, so a state sees the window found last, not the one
    /// known while the graph was written.
    /// </summary>
    private Node? _window;

    public void Write()
    {
        guide.With(_blockers, _arrow);
        // Blockers makes its four boxes when it is attached, so they are there to be given the
        // closing behaviour.
        foreach (var blocker in _blockers.Node.Children)
            blocker.Add<CloseGuide>();

        _graph
            .State(
                "Tile",
                new DeactivateAllChildren { gameobj = () => guide },
                Do(() => UIManager.Instance.AddNGUIGuideArrow(guide.targetTile!)),
                new NGUIPressDynamicButton { buttonPressed = Pressed }
            )
            .On(Pressed, "Window");
        WriteWindow();
        _graph.State("End", Do(guide.CloseGuide));
        // Holds for whichever state is current, so a timeout, a closed window and a finished last
        // step share one way out.
        _graph.Always(Over, "End");
    }

    private void WriteWindow()
    {
        switch (guide.guideType)
        {
            case GuideType.Build:
                Await("Window", nameof(UIConstructBuilding), then: "Entry");
                // "Rural" is tried only when "Urban" gives null.
                Locate(() => InWindow("Urban") ?? InWindow("Rural"));
                break;
            case GuideType.Train:
                Await("Window", nameof(UIBuildingDetails), then: "Entry");
                Locate(() => InWindow("Troop Listing"));
                break;
            case GuideType.Research:
                Await("Window", nameof(UIBuildingDetails), then: "Category");
                ChooseCategory();
                // By now "Tree" has replaced the building's window in _window with the research
                // trees, so the category is searched for there.
                Locate(() => _window?.GetInChildren<UIResearchCategory>());
                break;
            case GuideType.Upgrade:
                Await("Window", nameof(UIBuildingRequirements), then: "Button");
                Press(() => _window?.Get<UIBuildingRequirements>()?.buildButton);
                break;
            // Speeding up lands here: the button is searched for from the queue timer's parent, so
            // it may sit beside the timer.
            default:
                Await("Window", nameof(UIBuildingDetails), then: "Button");
                Press(() => _window?.GetInChildren<UIQueueTimer>()?.Node.Parent!.GetInChildren<Button>());
                break;
        }
    }

    /// <summary>
    /// The wait stores the window before it sends Opened, so the next state can rely on _window. If
    /// none turns up in time, Over ends the guide.
    /// </summary>
    private void Await(string name, string window, string then) =>
        _graph
            .State(
                name,
                new WaitForGameObject
                {
                    objectName = window,
                    store = found => _window = found,
                    finishEvent = Opened,
                },
                After(5, Over)
            )
            .On(Opened, then);

    private void ChooseCategory()
    {
        var door = new NGUIPressResearchCategory
        {
            parent = () => _window,
            arrow = _arrow,
            blockers = _blockers,
            buttonPressed = Pressed,
        };
        _graph.State("Category", Showing(_blockers), door).On(Pressed, "Tree");
        Await("Tree", nameof(UIResearchTrees), then: "Entry");
    }

    /// <summary>
    /// The list may be any node inside the scroll view; the entry is located from the ScrollView
    /// around it.
    /// </summary>
    private void Locate(Func<Node?> list)
    {
        var entry = new LocateChild
        {
            parent = () => list()?.GetInParents<ScrollView>(),
            arrow = _arrow,
            blockers = _blockers,
            buttonPressed = Over,
        };
        _graph.State("Entry", Showing(_blockers), entry, WhileOpen());
    }

    /// <summary>
    /// NextStep and EndGuide are both Over, as nothing follows this button.
    /// </summary>
    private void Press(Func<Button?> button) =>
        _graph.State(
            "Button",
            new NGUIPressSpecificButton
            {
                upgradeButton = button,
                NextStep = Over,
                EndGuide = Over,
            },
            Do(() => UIManager.Instance.AddNGUIGuideArrow(button()!)),
            WhileOpen()
        );

    /// <summary>
    /// A window that was never stored counts as closed too, because null is not true.
    /// </summary>
    private StateAction WhileOpen() => Until(() => _window?.ActiveInHierarchy != true, Over);
}
