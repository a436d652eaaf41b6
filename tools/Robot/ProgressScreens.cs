/*
 * Gives each sample name an action that brings up one screen, after adjusting the player's data
 * where the screen depends on it.
 */
using Thornvale.Game.Ui.Profile;
using Thornvale.Game.Ui.Ranking;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>Stage selection, the rankings and the fox grade.</summary>
public sealed class ProgressScreens : FeatureScreens
{
    public override Dictionary<string, Action> Samples => new()
    {
        ["short_ranking"] = static () =>
        {
            // Built from its template on a canvas of its own, while the other samples open theirs
            // through PopupManager.
            var sheet = Canvas.Make(nameof(PopupQuillfenRanking));
            sheet.IsOnTop = true;
            Templates.Build<PopupQuillfenRanking>(sheet.Object).Show();
        },
        ["stage_reward"] = static () =>
        {
            var stage = PDManager.Data.Stage;
            (stage.DailyStage, stage.IsDailyStageRewardState) = (stage.BestStage, false);
            PopupManager.Show<PopupRanking>()!.Object.GetBelow<UCTabGroup>()!.Select(1);
        },
        ["fox_grade"] = static () =>
        {
            // Only a player still at level 1 gets experience; a higher grade is shown as it is.
            if (PDManager.Data.FoxGrade.Level == 1) PDManager.Data.FoxGrade.AddExp(7400);
            PopupManager.Show<PopupProfile>()!.Object.GetBelow<UCTabGroup>()!.Select(1);
        },
    };

    public override string[] NotPressed => ["goButtonGo"];
}
