namespace Zund.LocalServer.Alliances;

// What alliances raise. All but the last reach on.Event, with the player to whom it happens.

/// <summary>He is in it now, as its founder or otherwise.</summary>
public sealed record AllianceJoined(Alliance Alliance, bool IsFounder);

/// <summary>He asks to leave. A listener that forbids it sets the objection, which the client is told.</summary>
public sealed class LeaveRequested
{
    /// <summary>The client looks for this very text.</summary>
    public const string IsKing = "King cannot leave alliance";

    public string? Objection { get; set; }
}

/// <summary>He is out of it now.</summary>
public sealed record AllianceLeft(Alliance Alliance);

public sealed record RankChanged(int From, int To);

/// <summary>He has been invited, perhaps again. Refuse with <see cref="Blocked"/> if he has blocked the inviter.</summary>
public sealed record InvitationReceived(Alliance Alliance, int InviterId)
{
    /// <summary>The client looks for this very text.</summary>
    public const string Blocked = "invite fail due to user has blocked you";
}

/// <summary>His invitation is void: answered, withdrawn, or overtaken by his joining another alliance.</summary>
public sealed record InvitationEnded(int AllianceId);

public sealed record ApplicationAnswered(Alliance Alliance, int OfficerId, bool IsAccepted);

/// <summary>He has helped with one request of an ally.</summary>
public sealed record AllyHelped;

public sealed record AllianceGiftOpened(int Type);

public sealed record ResearchDonated(int Points);

/// <summary>He has spent alliance points in the alliance's store.</summary>
public sealed record AllianceItemsBought(Items.ItemDefinition Item, int Amount);

/// <summary>A world event: the last member has left, and whatever is kept under its id can go.</summary>
public sealed record AllianceDisbanded(int AllianceId);
