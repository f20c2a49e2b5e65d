/*
 * Reuses the leaders block for alliance members by replacing its texts and the button's term,
 * while the layout stays that of the base class.
 */
namespace tovo.Events;

/// <summary>The alliance's three best members.</summary>
public sealed class UIGameEventAllianceParticipation : UIGameEventEventLeaders
{
    protected override string ButtonTerm => "EventViewAllMembers";

    protected override Node Build()
    {
        (titleLabel.Term, subtitleLabel.Term) = ("EventAllianceParticipation", "EventAllianceParticipationInfo");
        (rewardDisplay.title.Term, footerLabel.Term) = (
            "TitleTableTop3AllianceMembers",
            "EventAllianceParticipationRule"
        );
        // The labels already exist before the build, so their terms can be set first.
        return base.Build();
    }
}
