/*
 * Shows a request for help with its subject, icon and progress, and a help button if it belongs to
 * an ally. Set keeps the request's JSON and fills the row from it, with TypeOf and Describe
 * turning the server's type, number and level into text and icon. HelpUser sends the help, takes
 * the request out of Game and then has the list view drop the row.
 */
namespace tovo.Alliances;

/// <summary>One request for help: an ally's, or the player's own.</summary>
public sealed class UIHelpRequest : View
{
    /// <summary>
    /// The member names also serve as placeholder names in the localised terms, so renaming one
    /// would leave its placeholder unfilled.
    /// </summary>
    public enum HelpRequestType
    {
        None,
        Building,
        Research,
        Heal,
        Equipment,
        Supply,
    }

    /// <summary>
    /// The total assumed when a request does not say how many helps it wants.
    /// </summary>
    private const int UsualHelps = 5;

    private Label userName = null!;
    private Label helpRequestDetailsLabel = null!;
    private ProgressBar progressBar = null!;
    private Button helpButton = null!;
    private Image _icon = null!;
    private Node _ownMark = null!;
    /// <summary>
    /// The request as it was received, kept because helping sends a copy of it and removes this
    /// very object from Game.
    /// </summary>
    private JsonNode cachedObj = new JsonObject();

    public void Set(JsonNode json)
    {
        cachedObj = json;
        userName.Text = json.Text("playerName");
        (helpRequestDetailsLabel.Text, _icon.SpriteName) = Describe(
            TypeOf(json.Text("type")),
            json.Int("what"),
            json.Int("level")
        );

        var (helpReceived, helpMax) = (json.Int("helps_received"), json.Int("helps_requested", UsualHelps));
        progressBar.Text = Localization.Fact("HelpReceived", $"{helpReceived}/{helpMax}");
        // With 3 of 5 helps the bar stands at 0.6; Math.Max guards against a request for zero
        // helps.
        progressBar.Value = (float)helpReceived / Math.Max(1, helpMax);

        var isOwn = json.Int("userId") == Game.Instance.User.Id;
        // Button and gold frame are set in both cases, not just switched on, so a row can be
        // filled again with another request.
        helpButton.SetActive(!isOwn);
        _ownMark.SetActive(isOwn);
        Node.Name = isOwn ? "1" : "2";
    }

    public void HelpUser()
    {
        // A JsonNode can have only one parent, so a copy is sent that is free to be placed in
        // another JSON tree.
        GameManager.Instance.HelpUsers([cachedObj.DeepClone()]);
        // Must come before the row is removed, because Remove then asks Game whether other
        // requests still wait.
        Game.Instance.removeHelpRequest(cachedObj);
        GameManager.Instance.uiScripts.uiHelpRequestView.Remove(this);
    }

    protected override Node Build() =>
        Theme.CardRow(
            _ownMark = Ui.Image("frame_card_gold").Cover(),
            _icon = Theme.Icon(size: 140),
            Ui.Column(
                    6,
                    userName = Theme.Heading().FontSize(36).Plain().OneLine(),
                    helpRequestDetailsLabel = Theme.Body().FontSize(30).Balanced(),
                    progressBar = Theme.ProgressBar()
                )
                .Grow(),
            helpButton = Theme.Button("Help", HelpUser, Tone.Blue).Small()
        );

    /// <summary>
    /// Both upgrade types count as buildings. An unknown type becomes None, which shows an empty
    /// text and the general help icon.
    /// </summary>
    private static HelpRequestType TypeOf(string type) =>
        type switch
        {
            "upgrade" or "upgrade2" => HelpRequestType.Building,
            "research" => HelpRequestType.Research,
            "healTroops" => HelpRequestType.Heal,
            "upgradeEquipment" => HelpRequestType.Equipment,
            "upgradeSupply" => HelpRequestType.Supply,
            _ => HelpRequestType.None,
        };

    private static (string Text, string? Icon) Describe(HelpRequestType type, int what, int level)
    {
        // A building number that is out of range or NONE fails the guard and falls through to the
        // last arm. Research has no such guard: an unknown number keeps the research wording, with
        // no name and the general research icon. For a research at level 4, Text fills the
        // placeholders Research and Level, the latter with 4.
        return type switch
        {
            HelpRequestType.Building
                when BuildingsTypes.names.ElementAtOrDefault(what) is { } name && what != BuildingsTypes.NONE => (
                Text("HelpRequestBuilding", name),
                BuildingPicture.Of(what, level)
            ),
            HelpRequestType.Research => (
                Text("HelpRequestResearch", ResearchTypes.names.ElementAtOrDefault(what)),
                ResearchTypes.stringId.ElementAtOrDefault(what) is { Length: > 0 } icon && what != 0
                    ? icon
                    : "research_icon"
            ),
            HelpRequestType.Heal => (Text("HelpRequestHeal", null), "heal_icon"),
            HelpRequestType.Equipment => (
                Text(
                    "HelpRequestEquipmentUpgrade",
                    Game.Instance.AvailableEquipmentItems.FirstOrDefault(piece =>
                        piece.EquipmentId == what
                    )?.LocalizedName
                ),
                "icon_hammer"
            ),
            HelpRequestType.Supply => (
                Text("HelpRequestSuppliesUpgrade", Localization.GetOrEmpty($"SupplyItem{what}")),
                "emblem_supplies"
            ),
            _ => ("", "help_icon"),
        };

        // Each term's placeholder is named after its type.
        string Text(string term, string? name) => Localization.Get(term, ($"{type}", name), ("Level", level));
    }
}
