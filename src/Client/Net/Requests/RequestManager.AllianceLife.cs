/*
 * Sends what an alliance does together, from research and donations to gifts, events and its
 * country code. The methods only shape a body and leave sending, waiting and filling the Response
 * to Send. Null members matter here: Send strips them before the request leaves, so a null means a
 * missing key. The donation overloads share one route and differ in which keys they fill.
 */
namespace tovo.Net;

// Alliance research, gifts, events and flags.
public partial class RequestManager
{
    public IEnumerator AllianceResearchStartResearch(int researchType, int researchLevel, Response response) =>
        Send(
            "city.allianceHandler.startResearch",
            response,
            new() { ["type"] = Digits(researchType), ["level"] = Digits(researchLevel) }
        );

    /// <summary>
    /// A bool in fifth place selects this overload. Flag turns false into null, so spendGold
    /// travels as true or is missing, never as false.
    /// </summary>
    public IEnumerator AllianceResearchDonate(
        int researchId,
        int researchLevel,
        Response response,
        uint allianceResearchPoints,
        bool spendGold
    ) =>
        Send(
            "city.allianceHandler.donateToResearch",
            response,
            new()
            {
                ["type"] = Digits(researchId),
                ["level"] = Digits(researchLevel),
                ["spendGold"] = Flag(spendGold),
            }
        );

    /// <summary>
    /// Resources come before currency and both are ints, so swapped arguments compile and exchange
    /// the two counts. Zero is sent too: 3 and 0 give resourceCount "3" and goldCount "0".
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

    /// <summary>
    /// The donation type decides which count is sent: 5 with Currency gives goldCount 5 and no
    /// resourceCount, because Send drops the null. A type other than Resources or Currency would
    /// leave out both.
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
    /// The cast to int is needed: an enum also fits Digits, but would then be formatted as its
    /// member name instead of its number.
    /// </summary>
    public IEnumerator AllianceResearchSetRecommended(AllianceResearchType researchType, Response response) =>
        Send("city.allianceHandler.setAsRecommended", response, new() { ["type"] = Digits((int)researchType) });

    public IEnumerator CollectAllianceGift(uint id, Response response) =>
        Send("city.allianceHandler.collectGift", response, new() { ["id"] = Digits(id) });

    public IEnumerator CollectAllAllianceGifts(Response response) =>
        Send("city.allianceHandler.collectAllGifts", response);

    public IEnumerator ClearAllianceGift(uint id, Response response) =>
        Send("city.allianceHandler.clearGift", response, new() { ["id"] = Digits(id) });

    public IEnumerator ClearOpenAndExpiredGifts(Response response) =>
        Send("city.allianceHandler.clearExpiredGifts", response);

    public IEnumerator GetAllianceEventHistory(Response response) =>
        Send("city.allianceHandler.getEventsHistory", response);

    public IEnumerator GetAllianceEventMembers(Response response) =>
        Send("city.allianceHandler.eventMembers", response);

    public IEnumerator GetAllianceKVKEventMembers(Response response) =>
        Send("city.allianceHandler.kvkEventMembers", response);

    public IEnumerator GetAllianceArenaEventMembers(Response response) =>
        Send("city.allianceHandler.royaleEventMembers", response);

    /// <summary>
    /// The flag changes only the route, to the alliance's code or the one kept by the city handler;
    /// the body is the same for both.
    /// </summary>
    public IEnumerator SetCountryCode(string countryCode, Response response, bool isAlliance) =>
        Send(
            isAlliance ? "city.allianceHandler.setCountryCode" : "city.cityHandler.setCountryCode",
            response,
            new() { ["code"] = countryCode }
        );
}
