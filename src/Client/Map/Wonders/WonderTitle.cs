namespace tovo.Map;

/// <summary>A title that a king hands out.</summary>
public class WonderTitle
{
    /// <summary>The bonus id that stands for the production of every resource.</summary>
    public const int AllResources = -1;

    public WonderTitle(JsonNode? bonusesJson)
    {
        foreach (var (bonus, value) in bonusesJson.Members())
            AddBonus(ConvertJson.ToInt32(bonus), value.AsInt());
    }

    public List<(int BonusId, int Percent)> BonusesList { get; } = [];

    /// <summary>The holder in the kingdom last asked about.</summary>
    public Player? AssignedPlayer { get; private set; }

    public void AddBonus(int bonusKey, int bonusValue) => BonusesList.Add((bonusKey, bonusValue));

    public void AssignPlayer(JsonNode? titleJson) =>
        AssignedPlayer = new(titleJson.Int("userId"), titleJson.Text("userName"), titleJson.Text("allianceAcronym"));

    public void Reset() => AssignedPlayer = null;
}
