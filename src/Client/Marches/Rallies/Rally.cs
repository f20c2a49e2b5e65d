namespace tovo.Marches;

/// <summary>A joint attack: members send troops to the owner's castle, and after some minutes all set off together.</summary>
public class Rally
{
    /// <summary>The value of "waitingFor" once the rally has set off.</summary>
    public const uint MarchingStatus = 255;

    public Rally(JsonNode? json)
        : this(null, json) { }

    /// <summary>The successor of a rally: what the update leaves out is kept.</summary>
    public Rally(Rally? existingRally, JsonNode? updatedData)
    {
        var (old, json) = (existingRally, updatedData);
        TroopsRallied = json.UInt("troopsRallied", old?.TroopsRallied ?? 0);
        TroopCapacity = json.UInt("troopsCapacity", old?.TroopCapacity ?? 0);
        Minutes = json.UInt("minutes", old?.Minutes ?? 0);
        WaitingForMembers = json.Has("waitingFor")
            ? json.UInt("waitingFor") is not (0 or MarchingStatus)
            : old?.WaitingForMembers ?? false;
        StartTime = json.Date("startAt") ?? old?.StartTime ?? default;
        HasHero = json.Has("hero") || old is { HasHero: true };
        Owner = json.GetValue("owner") is { } owner ? new(old?.Owner, owner) : old?.Owner;
        Target = json.GetValue("target") is { } target ? new(old?.Target, target) : old?.Target;

        var user = Game.Instance.User;
        IsOffensive = Owner != null && Owner.AllianceId == user?.AllianceId;
        if (old != null && !json.Has("members"))
        {
            (Members, CountsAsMarch) = (old.Members, old.CountsAsMarch);
            return;
        }
        foreach (var member in json.GetValue("members").Elements().Select(member => new RallyMember(member)))
            Members[member.ID] = member;
        CountsAsMarch = IsOffensive && (ID == user?.Id || HasPlayerAsMember);
    }

    /// <summary>The owner's user id, so a player owns at most one rally.</summary>
    public uint ID => Owner?.ID ?? 0;
    public RallyOwner? Owner { get; }
    public RallyTarget? Target { get; }

    /// <summary>By user id.</summary>
    public Dictionary<uint, RallyMember> Members { get; } = [];
    public bool HasHero { get; }
    public uint TroopsRallied { get; }
    public uint TroopCapacity { get; }

    /// <summary>For how many troops.</summary>
    public uint Room => TroopCapacity - Math.Min(TroopCapacity, TroopsRallied);
    public uint Minutes { get; }
    public DateTime StartTime { get; }

    /// <summary>When the rally was called.</summary>
    public DateTime InitTime => StartTime == default ? default : StartTime.AddMinutes(-Minutes);
    public bool WaitingForMembers { get; }

    /// <summary>Called by the player's own alliance, not against it.</summary>
    public bool IsOffensive { get; }

    /// <summary>It takes one of the player's march slots.</summary>
    public bool CountsAsMarch { get; set; }
    public bool IsOwn => ID == Game.Instance.User?.Id;

    /// <summary>Once it has set off, the player's own is one of his marches. An ally's stays a rally, with his troops.</summary>
    public bool IsInMarchList => !HasSetOff || (CountsAsMarch && !IsOwn);

    private bool HasSetOff => !WaitingForMembers && StartTime < Game.Instance.CurrentUtcTime;

    public bool HasPlayerAsMember => Game.Instance.User is { } user && Members.ContainsKey((uint)user.Id);
}
