/*
 * Publishes the landmarks' bonuses and positions, and gives a player the bonus of the one near his
 * castle. Nothing is stored: Bonuses looks at where the castle stands when asked, so a move gains
 * or loses the bonus by itself.
 */
namespace Zund.LocalServer.MapScreens;

/// <summary>Tells the client of the landmarks, and grants what they give.</summary>
public sealed class LandmarksArea : Area
{
    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                landmarkRadius = Landmark.Radius,
                landmarkTypes = Describe(landmark => new
                {
                    bonusId = (int)landmark.Bonus,
                    bonusValue = landmark.Percent,
                }),
            }
        );

    /// <summary>
    /// Each settled kingdom gets the same positions, as the kingdom plays no part in the
    /// description. They go to the root of the state, not into the object passed in.
    /// </summary>
    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Root["landmarks"] = Wire.ToJson(
            Kingdom.Settled.ToDictionary(
                kingdom => kingdom.Id,
                _ => Describe(landmark => new { landmark.X, landmark.Y })
            )
        );

    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        Landmark.Near(player.Profile.Castle) is { } landmark ? [new(landmark.Bonus, landmark.Percent)] : [];

    private static Dictionary<int, object> Describe(Func<Landmark, object> describe) =>
        Landmark.All.ToDictionary(entry => entry.Key, entry => describe(entry.Value));
}
