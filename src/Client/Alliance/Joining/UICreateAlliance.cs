/*
 * Lets a player name a new alliance and sends the request to found it. Typing restarts a delayed
 * check, which first tests the text here through Passes and then asks GameManager whether it is
 * taken. The answer comes back to a callback that stores it in a flag and shows it beside the
 * field. Submit reads those flags, tests the texts again and hands GetResponse to the request. The
 * whole form gives way to a blocker while the castle is too low.
 */
namespace tovo.Alliances;

/// <summary>The form on which a player founds an alliance. Each text is checked after a pause in typing.</summary>
public sealed partial class UICreateAlliance : View
{
    private const int LeastCastleLevel = 5;
    private const int ShortestName = 3;
    private const int LongestName = 20;
    private const int AcronymLength = 3;
    private const double TypingPause = 0.5;

    private CheckedField allianceName = null!;
    private CheckedField allianceAcronym = null!;
    private Node overlayBlocker = null!;
    private Node _form = null!;
    private AllianceCrest _crest = null!;
    /// <summary>
    /// Written by the answer to a name check, and false until the first one comes.
    /// </summary>
    private bool typedNameTaken;
    private bool typedAcronymTaken;

    private static GameManager Manager => GameManager.Instance;

    public void AllianceNameChanged() => OnTyped(allianceName, CheckName);

    public void AllianceAcronymChanged()
    {
        OnTyped(allianceAcronym, CheckAcronym);
        // The crest needs no request, so it follows each change at once and does not wait for the
        // pause.
        _crest.Show(allianceAcronym.Text);
    }

    public void CheckName()
    {
        // An emptied name is no fault yet, so its old verdict goes and nothing is asked.
        if (allianceName.Text == "")
            allianceName.HideVerdict();
        else if (Passes(allianceName, ShortestName, LongestName))
            Manager.CheckAllianceName(allianceName.Text, OnNameUpdateValidation);
    }

    public void CheckAcronym()
    {
        // Both bounds are 3, so two characters are too short and four too long.
        if (Passes(allianceAcronym, AcronymLength, AcronymLength))
            Manager.CheckAllianceAcronym(allianceAcronym.Text, OnAcronymUpdateValidation);
    }

    public void OnNameUpdateValidation(bool taken)
    {
        typedNameTaken = taken;
        allianceName.ShowVerdict(taken ? "AllianceNameTaken" : null);
    }

    public void OnAcronymUpdateValidation(bool taken)
    {
        typedAcronymTaken = taken;
        allianceAcronym.ShowVerdict(taken ? "AllianceAcronymTaken" : null);
    }

    public void Submit()
    {
        var (name, acronym) = (allianceName.Text, allianceAcronym.Text);
        // The first condition that holds gives the one message shown. A text known to be taken is
        // therefore named before an empty field is.
        if (typedAcronymTaken)
            UIGeneralModal.InformTerms("Alliance", "AllianceAcronymTaken");
        else if (typedNameTaken)
            UIGeneralModal.InformTerms("Alliance", "AllianceNameTaken");
        else if (name == "" || acronym == "")
            UIGeneralModal.InformTerms("Alliance", "FieldIsEmpty");
        else if (acronym.Length >= AcronymLength && name.Length <= LongestName && Utils.IsAlphaNumberic(name + acronym))
            Manager.CreateAlliance(name, acronym, GetResponse);
        else
            UIGeneralModal.InformTerms("AllianceCreationFailed", "PleaseFillFieldsAcordingly");
    }

    /// <param name="refusal">Null when the alliance stands.</param>
    public void GetResponse(Response? refusal, bool userHasNeverBeenInAlliance)
    {
        // Returning here keeps the form and its texts, so the player can change them and try
        // again.
        if (refusal != null)
        {
            UIGeneralModal.InformTerms("Alliance", refusal.ReasonOr("AllianceCreationFailed"));
            return;
        }
        if (userHasNeverBeenInAlliance)
            Manager.ShowFirstMembershipNotice("Alliance");
        else
            UIGeneralModal.Inform(
                Localization.Get("Alliance"),
                Localization.Get("AllianceCreationSuccesful"),
                $"<{allianceAcronym.Text}>{allianceName.Text}"
            );
        UIWindow.ShowClean(null);
    }

    protected override void OnEnabled()
    {
        // The counters stay hidden until OnTyped shows the one whose field is being changed.
        allianceName.HideCounter();
        allianceAcronym.HideCounter();
        _crest.Show(allianceAcronym.Text);
        KeepUpToDate(ShowWhetherLocked);
    }

    /// <summary>
    /// Drops both pending checks, so that neither runs for a form no longer shown.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke();

    private void ShowWhetherLocked()
    {
        // A castle missing from the levels counts as 0 and locks the form. Level 4 still locks it,
        // level 5 opens it.
        var isLocked = Game.Instance.BuildingsMaxLevel.GetValueOrDefault(BuildingsTypes.CASTLE) < LeastCastleLevel;
        overlayBlocker.SetActive(isLocked);
        _form.SetActive(!isLocked);
    }

    private static bool Passes(CheckedField field, int shortest, int longest)
    {
        // The first fault found is the one shown: a single forbidden character reports
        // TextNotAlphaNumeric, although it is too short as well.
        var fault =
            !Utils.IsAlphaNumberic(field.Text) ? "TextNotAlphaNumeric"
            : field.Text.Length < shortest ? "TextTooShort"
            : field.Text.Length > longest ? "TextTooLong"
            : null;
        if (fault == null)
            field.HideVerdict();
        else
            field.ShowVerdict(fault);
        return fault == null;
    }

    private void OnTyped(CheckedField field, Action check)
    {
        // Cancelling first makes each change restart the wait: changes at 0 and 0.3 lead to a
        // single check at 0.8.
        CancelInvoke(check);
        Invoke(check, TypingPause);
        field.ShowCounter();
    }
}
