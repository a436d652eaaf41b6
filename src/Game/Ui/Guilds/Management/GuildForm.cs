/*
 * Holds the settings that GuildCreateView and GuildEditView send, and keeps them in step with the
 * controls. Fill must run first: it activates the view and sets each control and its value. After
 * that the tab, slider and emblem events write JoinType, MinimumStage and Logo, while the
 * description is read from its field when needed.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The settings that founding and editing a guild share: emblem, description, join type and required stage.</summary>
public abstract class GuildForm : Component
{
    const int AutoTab = 0, InviteTab = 1;

    protected InputField inputDesc = null!;
    CellGuildLogo cellLogo = null!;
    UCTabGroup tabJoin = null!;
    Slider sliderStage = null!;
    Label txtStage = null!, txtGuildDescLength = null!;

    protected stGuildLogo Logo { get; private set; }

    protected GuildJoinType JoinType { get; private set; }

    protected int MinimumStage { get; private set; }

    public void Hide() => Object.SetActive(false);

    public void OnTabSelectEvent(int idx) => JoinType = idx == AutoTab ? GuildJoinType.Auto : GuildJoinType.Invite;

    public void OnValueChangedGuildDesc(string value) =>
        txtGuildDescLength.Text = GuildTexts.Counter(value.Length, LanguageManager.GuildDescMaxWordAmount, LanguageManager.IsValidGuildDesc(value));

    /// <summary>
    /// The slider counts steps, not stages. The cast comes before the multiplication, so a value of
    /// 2.9 gives 2 * StageStep and the result is a whole multiple of the step.
    /// </summary>
    public void OnValueChangedStage(float value)
    {
        MinimumStage = (int)value * GuildTexts.StageStep;
        txtStage.Text = GuildTexts.Stage(MinimumStage);
    }

    public async GameTask TryEmblemEdit()
    {
        if (PopupManager.Show<PopupGuildEmblemEdit>() is not { } editor) return;
        Logo = await editor.GetEditLogo(Logo);
        // The form may have been destroyed while the editor was open, and its emblem cell must not
        // be touched then.
        if (!IsGone) cellLogo.SetLogo(Logo);
    }

    /// <summary>Shows the toast for a name or description that is not valid. True if there is nothing to report.</summary>
    public static bool CheckWarningState(eNickNameValid result, bool isName)
    {
        // Results with no arm give null and pass. That covers Valid, and also ContainSpecialWord
        // for a description, which is a warning for names alone.
        string? warning = (result, isName) switch
        {
            (eNickNameValid.ContainBadWord, true) => "PopupNickName_Warning_BadWord".Localize(),
            (eNickNameValid.ContainSpecialWord, true) => "PopupNickName_Warning_SpecialWord".Localize(),
            (eNickNameValid.MinLength, true) => "PopupNickName_Warning_Too_Short".Localize(LanguageManager.MinWordAmount),
            (eNickNameValid.MaxLength, true) => "PopupNickName_Warning_Too_Long".Localize(LanguageManager.MaxWordAmount),
            (eNickNameValid.ContainBadWord, false) => "PopupGuild_Warning_Desc_BadWord".Localize(),
            (eNickNameValid.MinLength, false) => "PopupGuild_Warning_Desc_Empty".Localize(),
            (eNickNameValid.MaxLength, false) => "PopupGuild_Warning_Desc_Too_Long".Localize(LanguageManager.GuildDescMaxWordAmount),
            _ => null,
        };
        if (warning is not null) PopupManager.ShowToast(warning);
        return warning is null;
    }

    protected bool CheckDescription() => CheckWarningState(LanguageManager.IsValidGuildDesc(inputDesc.Text), isName: false);

    protected void Fill(stGuildLogo logo, string description, GuildJoinType joinType, int minimumStage)
    {
        Object.SetActive(true);
        cellLogo.SetLogo(Logo = logo);
        inputDesc.SetQuietly(description);
        OnValueChangedGuildDesc(description);
        // Set directly as well as through the tab, so the value does not depend on SelectTab
        // raising its event.
        JoinType = joinType;
        tabJoin.SelectTab(joinType == GuildJoinType.Auto ? AutoTab : InviteTab);
        sliderStage.Value = minimumStage / GuildTexts.StageStep;
        // Called by hand so that the label and MinimumStage are set even if the slider's value did
        // not change. The larger number wins, so a required stage beyond what the slider holds is
        // not lowered just by opening the form. The integer division drops a remainder: with a
        // step of 10, 25 would become 2 and then 20.
        OnValueChangedStage(Math.Max(sliderStage.Value, minimumStage / GuildTexts.StageStep));
    }
}
