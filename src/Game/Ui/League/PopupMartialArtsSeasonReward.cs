/*
 * Shows how a league season ended for the player. SetData is the way in: it raises goFrontBlock,
 * lists the rewards, fills the old and new tier, plays the move between them and starts the base
 * class's timer. The block stays up until the animation calls OnAnimationFinished. The sound's
 * low-pass filter goes on and off with the popup.
 */
using Thornvale.Game.Systems.League;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.League;

/// <summary>The result of a league season: the final place, the rewards, and the move to the next season's tier.</summary>
[Popup(ePopupType.DUNGEON_MARTIALARTS_SEASON_REWARD)]
public sealed class PopupMartialArtsSeasonReward : LeagueResultPopup
{
    /// <summary>
    /// The numbers must match LeagueResultData.Updown, which SetData casts to this type. The names
    /// matter too: PlayMove builds a text key and an animator state from them, so renaming a member
    /// breaks both.
    /// </summary>
    public enum eSeasonRewardType { Up = -1, Normal = 0, Down = 1 }

    CellRepeater rtCellRoot = null!;
    CellItemView cellTemplate = null!;
    Image imgPrevTier = null!, imgNowTier = null!, imgSeasonResultPrevTier = null!, imgSeasonResultNowTier = null!;
    Label txtSeasonResult = null!, txtPrevTier = null!, txtNowTier = null!, txtSeasonResultPrevScore = null!, txtSeasonResultNowScore = null!,
        txtVerdict = null!;
    Animator tierAnimator = null!;
    SceneObject goFrontBlock = null!;

    public void SetData(LeagueResultData data)
    {
        goFrontBlock.SetActive(true);
        // Entries without an id or with no positive count are dropped before any cell is made.
        rtCellRoot.Show(data.RewardData.Where(static item => item.Id != 0 && item.Count > 0), cellTemplate,
            static (cell, item) => cell.InitCell(eItemCellViewType.DUNGEON_REWARD, new RewardData(item.Id, item.Count)));
        ShowTiers(data);
        // The cast accepts any number, so PlayMove has to deal with values outside the enum.
        PlayMove((eSeasonRewardType)data.Updown);
        StartAutoExit();
    }

    /// <summary>Called by the template's animation.</summary>
    public void OnAnimationFinished() => goFrontBlock.SetActive(false);

    protected override void Enabled()
    {
        if (!SoundManager.IsLowPassFilterOn) SoundManager.OnLowpass();
    }

    protected override void Disabled()
    {
        base.Disabled();
        if (SoundManager.IsLowPassFilterOn) SoundManager.OffLowpass();
    }

    void ShowTiers(LeagueResultData data)
    {
        // These two calls must come before the assignment below, which copies the pictures they
        // set.
        LeagueTexts.ShowTier(imgPrevTier, txtPrevTier, data.PrevLeagueType);
        LeagueTexts.ShowTier(imgNowTier, txtNowTier, data.ResultLeagueType);
        (imgSeasonResultPrevTier.Picture, imgSeasonResultNowTier.Picture) = (imgPrevTier.Picture, imgNowTier.Picture);
        // Despite its name, this label receives the final rank, and its counterpart for the new
        // season only a dash.
        txtSeasonResultPrevScore.Text = data.Rank.RankText();
        txtSeasonResultNowScore.Text = "-";
        txtSeasonResult.TextLocalize("PopupMartialArtsSeasonReward_SeasonResult", MartialArtsManager.LeagueId);
    }

    void PlayMove(eSeasonRewardType move)
    {
        // A value such as 2 has no member: it is shown as Normal but without a sound, whereas a
        // real 0 plays sfx_reward_cell.
        if (Enum.IsDefined(move))
            SoundManager.PlaySFX(move switch { eSeasonRewardType.Up => SFX.sfx_tier_up, eSeasonRewardType.Down => SFX.sfx_tier_down, _ => SFX.sfx_reward_cell });
        else move = eSeasonRewardType.Normal;

        // Up, for example, reads the key MartialArts_Verdict_Up and plays the animator state Up.
        txtVerdict.TextLocalize($"MartialArts_Verdict_{move}");
        tierAnimator.Play(move.ToString());
    }
}
