namespace Zund.LocalServer.MapScreens;

/// <summary>Tells the client of the named places, which lie alike in every settled kingdom.</summary>
public sealed class LandmarksArea : Area
{
    private sealed record Landmark(int X, int Y, BonusType Bonus, int Percent);

    private sealed record Table(int Radius, Dictionary<int, Landmark> Landmarks);

    private static readonly Table Rules = Tables.Load<Table>("landmarks");

    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                landmarkRadius = Rules.Radius,
                landmarkTypes = Describe(landmark => new
                {
                    bonusId = (int)landmark.Bonus,
                    bonusValue = landmark.Percent,
                }),
            }
        );

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Root["landmarks"] = Wire.ToJson(
            Kingdom.Settled.ToDictionary(
                kingdom => kingdom.Id,
                _ => Describe(landmark => new { landmark.X, landmark.Y })
            )
        );

    private static Dictionary<int, object> Describe(Func<Landmark, object> describe) =>
        Rules.Landmarks.ToDictionary(entry => entry.Key, entry => describe(entry.Value));
}
