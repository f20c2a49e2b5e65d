namespace tovo.Map;

/// <summary>The holder of a title.</summary>
public readonly record struct Player(int UserId, string UserName, string AllianceAcronym)
{
    public string TaggedName => DisplayName.Join(AllianceAcronym, UserName);
}
