namespace tovo.Marches;

/// <summary>What the troop selections agree on.</summary>
internal static class SelectionRules
{
    public static bool HasPeaceShield =>
        Game.Instance.ActiveBoosts.Exists(boost => boost is { IsPeaceShield: true, TimeLeft: > 0 });

    public static Vector2 RallyPoint => Game.Instance.SelectedRally?.Owner?.Coordinates ?? Vector2.Zero;

    /// <summary>How many of a march can go to the target. A rally fills while the player chooses.</summary>
    /// <param name="cap">The most that any other target takes; 0 for no cap.</param>
    public static uint RoomFor(float marchSize, March.Type type, uint cap)
    {
        if (type == March.Type.RallyJoin && Game.Instance.SelectedRally is { } chosen)
            cap = Math.Max(1, (Game.Instance.FindRally(chosen.ID) ?? chosen).Room);
        return cap > 0 ? Math.Min((uint)marchSize, cap) : (uint)marchSize;
    }

    /// <summary>A few gatherers cannot carry a single piece of gold.</summary>
    public static bool IsOfUse(March.Type type, long troops, long load) =>
        (type == March.Type.Gather ? load : troops) > 0;

    public static bool LacksStamina(March.Type type, bool isRallyFort) =>
        (Game.Instance.HeroHandler.Stamina?.Amount ?? 0) < type.StaminaCost(isRallyFort);

    /// <summary>Gatherers seldom have to fight.</summary>
    public static void WarnOfFullHospital(Node warning, March.Type type)
    {
        var term = type is March.Type.None or March.Type.Gather ? null : HealSelection.HospitalWarning;
        warning.SetActive(term != null);
        warning.GetInChildren<Label>(includeInactive: true)!.Term = term ?? "MarchHospitalFull";
    }

    public static Node Warning(string term) =>
        Ui.Row(
            Theme.SmallGap,
            Theme.Icon("error_icon", 52),
            Theme.Strong(term).FontSize(28).Tint(Palette.Danger).Grow()
        );

    public static void SayStaminaIsShort() => UIGeneralModal.InformTerms("Stamina", "NotEnoughStamina");

    /// <summary>Starts a march, asking first if it would cost the peace shield. Where nothing can be done, none starts.</summary>
    public static void MindTheShield(March.Type type, bool isRallyFort, Action start)
    {
        if (type == March.Type.None)
            return;
        if (type.IsAggressive() && HasPeaceShield && !isRallyFort)
            UIGeneralModalWithConfirmation.AskTerms("ActiveShieldPopUp", "ActiveShieldPopUpDescription", start);
        else
            start();
    }

    /// <summary>The request's form, {tier: {kind: count}}, without the empty entries.</summary>
    public static JsonObject ToTroopsObject(IEnumerable<(Troop Troop, uint Count)> selection)
    {
        JsonObject troops = [];
        foreach (var (troop, count) in selection.Where(entry => entry.Count > 0).OrderBy(entry => entry.Troop.Tier))
            (troops[$"{troop.Tier}"] ??= new JsonObject())[$"{troop.Type}"] = count;
        return troops;
    }

    public static int RawLoad(IEnumerable<(Troop Troop, uint Count)> selection) =>
        int.CreateSaturating(selection.Sum(entry => (long)entry.Troop.Load * entry.Count));

    /// <summary>The seconds from the castle at the pace of the slowest troop; 0 with nobody selected.</summary>
    public static float TravelTime(
        IEnumerable<(Troop Troop, uint Count)> selection,
        Vector2 finish,
        Func<float, float> withBonuses
    ) =>
        selection.Where(entry => entry.Count > 0).Min(entry => (float?)entry.Troop.RealSpeed) is > 0 and var slowest
            ? March.GetMarchTotalTimePreview(Game.Instance.User.GridPosition, finish, withBonuses(slowest))
            : 0;
}
