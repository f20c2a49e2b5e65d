namespace tovo.Heroes;

/// <summary>What the lord's screens share.</summary>
internal static class LordWidgets
{
    public static string LordsName => $"{Localization.Get("LordOfPlayerName")} {Game.Instance.User.Name}";

    /// <summary>One of a footer's equal buttons, a picture over its caption.</summary>
    public static Button FooterButton(string term, string icon, Action onClick, Tone tone = Tone.Blue) =>
        Theme
            .Button(
                Ui.Column(Theme.Icon(icon, 72).Align(Align.Center), Theme.ButtonText(term).FontSize(28).Centered()),
                onClick,
                tone
            )
            .Pad(14, 10, 14, 20)
            .MinWidth(0)
            .Grow()
            .FillWidth()
            .Named(term);

    /// <summary>Writes "amount/capacity" on the bar; before the first snapshot it stays as it is.</summary>
    public static void ShowStamina(this ProgressBar bar)
    {
        if (Game.Instance.HeroHandler.Stamina is not { } stamina)
            return;
        bar.Text = $"{Utils.FormatNumber(stamina.Amount)}/{Utils.FormatNumber(stamina.Capacity)}";
        bar.Value = stamina.Share;
    }

    /// <summary>Starts an endless pulse and wiggle that draws the eye. Killing it puts the node back at rest.</summary>
    public static Tween Beckon(Node node)
    {
        var sequence = Tween
            .Sequence()
            .Append(node.TweenScale(1.1f, 0.3f).SetEase(Ease.InOutQuad))
            .Append(node.TweenScale(1, 0.3f).SetEase(Ease.InOutQuad));
        foreach (var degrees in (float[])[-2, 2, -2, 0])
            sequence.Append(node.TweenLocalRotation(new Vector3(0, 0, degrees), 0.1f).SetEase(Ease.InSine));
        return sequence
            .AppendInterval(3)
            .SetLoops(-1, LoopType.Yoyo)
            .SetAutoKill(false)
            .SetTarget(node)
            .OnKill(() => node.Scale(1).Rotate(0));
    }

    /// <summary>Asks before an item is spent, and on OK explains instead when the player has none. A match takes only its own.</summary>
    public static void ConfirmSpending<T>(T? item, ItemQuestion question, Action<T> spend)
        where T : Item =>
        UIGeneralModalWithConfirmation.AskTerms(
            question.HeaderTerm,
            question.TextTerm,
            () =>
            {
                if (item != null)
                    spend(item);
                else
                    UIGeneralModal.InformTerms(
                        question.ItemTerm,
                        GameManager.gameType == GameType.BattleRoyale ? "ArenaItemMissing" : question.MissingTerm,
                        "ActionNotCompleted"
                    );
            }
        );

    public sealed record ItemQuestion(string HeaderTerm, string TextTerm, string ItemTerm, string MissingTerm);
}
