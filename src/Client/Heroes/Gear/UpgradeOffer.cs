namespace tovo.Heroes;

/// <summary>Where a piece or a supply stands on the way to its next level.</summary>
/// <param name="Required">The copies that the upgrade consumes; 0 at the top level.</param>
/// <param name="Next">None at the top level.</param>
public readonly record struct UpgradeOffer(int Level, int Owned, int Required, UpgradeLevel Current, UpgradeLevel? Next)
{
    public long MissingSilver => Math.Max(0, (Next?.SilverCost ?? 0) - SilverHeld);
    public bool HasSilver => MissingSilver == 0;
    public bool HasCopies => Owned >= Required;
    public bool CanStart => Next != null && HasSilver && HasCopies;

    /// <summary>Whether a row points the upgrade out.</summary>
    public bool IsAdvised => Required > 0 && CanStart;

    public string LevelText => Utils.FormatLevel(Level);

    private static long SilverHeld => (long)(Game.Instance.getResource(ResourcesTypes.SILVER)?.Amount ?? 0);

    public void ShowCopies(ProgressBar bar) =>
        (bar.Value, bar.Text) =
            Required > 0 ? (Math.Min(1, (float)Owned / Required), $"{Owned} / {Required}") : (1, $"{Owned}");

    /// <summary>Each bonus with its rise at the next level, whose bonuses are matched by position.</summary>
    public IEnumerable<(string Name, float Value, float Increase)> Bonuses()
    {
        var next = Next?.BonusesList ?? [];
        return Current.BonusesList.Select(
            (bonus, index) =>
                (
                    Boosts.Bonuses.GetBonusLocalizedName(bonus.Key),
                    bonus.Value,
                    index < next.Count ? next[index].Value - bonus.Value : 0
                )
        );
    }
}
