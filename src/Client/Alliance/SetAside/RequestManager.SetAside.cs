/*
 * Builds the requests for helping allies and for donating to alliance research. Both donation
 * overloads use the same route and the same five keys, and the trailing arguments decide which one
 * is called.
 */
namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    /// <summary>
    /// The list of help requests is read when this is called.
    /// </summary>
    public IEnumerator HelpAll(Response response) => HelpUsers(Game.Instance.getHelpRequests(), response);

    /// <summary>
    /// Takes one amount and puts it under the key that fits the type: 3 of Resources gives a
    /// resourceCount of 3 and a null goldCount.
    /// </summary>
    public IEnumerator AllianceResearchDonate(
        int researchId,
        int researchLevel,
        Response response,
        uint allianceResearchPoints,
        int donationAmount,
        AllianceResearch.DonationType donationType
    ) =>
        Send(
            "city.allianceHandler.donateToResearch",
            response,
            new()
            {
                ["type"] = researchId,
                ["level"] = researchLevel,
                ["resourceCount"] = donationType == AllianceResearch.DonationType.Resources ? donationAmount : null,
                ["goldCount"] = donationType == AllianceResearch.DonationType.Currency ? donationAmount : null,
                ["allianceResearchPoints"] = Digits(allianceResearchPoints),
            }
        );

    /// <summary>
    /// Sends both counts side by side, each passed through Digits, as are the id and level.
    /// </summary>
    public IEnumerator AllianceResearchDonate(
        int researchId,
        int researchLevel,
        Response response,
        uint allianceResearchPoints,
        int resourcesDonationCount,
        int currencyDonationCount
    ) =>
        Send(
            "city.allianceHandler.donateToResearch",
            response,
            new()
            {
                ["type"] = Digits(researchId),
                ["level"] = Digits(researchLevel),
                ["allianceResearchPoints"] = Digits(allianceResearchPoints),
                ["goldCount"] = Digits(currencyDonationCount),
                ["resourceCount"] = Digits(resourcesDonationCount),
            }
        );
}
