using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Stages;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>Chooses stages and claims the daily stage reward, newbie missions and fox grades by their controls.</summary>
public sealed class ProgressPlayer(GameRun run)
{
    Mouse Mouse => run.Mouse;

    /// <summary>The stage must be within a few rows of the current one.</summary>
    public void ChooseStage(int order)
    {
        string name = Utils.GetStageText(SpecCall.GetStage(eStageType.NORMAL, order));
        Mouse.Tap("btnSelectStage");
        run.Play(.8);
        var list = Mouse.Find("scroller")!;
        Mouse.Wheel(list, order - PDManager.Data.Stage.CurStage);
        var row = list.GetAllBelow<CellStageSelect>().Single(cell => cell.Object.FindBelow("txtStage")!.Get<Label>()!.Text == name);
        Mouse.Tap(row.Object.FindBelow("goButtonGo")!);
    }

    public void GoToBestStage() => Mouse.Tap("btnGoToBestStage");

    public void OpenRanking()
    {
        if (Mouse.Find("btnRanking") is null) Mouse.Tap("btnMenu");
        Mouse.Tap("btnRanking");
        run.Play(1);
    }

    public void OpenDailyReward()
    {
        OpenRanking();
        Mouse.Tap("PopupRanking_Tab_Reward".Localize());
        run.Play(.5);
    }

    public void OpenNewbieMissions()
    {
        Mouse.Tap("goNewbieMission");
        run.Play(.5);
    }

    public void OpenFoxGrade()
    {
        Mouse.Tap("trHeroProfile");
        Mouse.Tap("tabFoxGrade");
        run.Play(.5);
    }

    /// <summary>Presses every claim button in view of the open screen.</summary>
    /// <returns>How many there were.</returns>
    public int ClaimAll()
    {
        const int Most = 20;
        int count = 0;
        for (; count < Most && Mouse.Find("goReceiveOn") is { } button; count++)
        {
            Mouse.Tap(button);
            run.Play(1);
            CloseRewards();
        }
        return count;
    }

    /// <summary>Of the grade that is selected.</summary>
    public void ClaimFoxGrade()
    {
        Mouse.Tap("rtRewardCellRoot/cell");
        run.Play(1);
        CloseRewards();
    }

    void CloseRewards()
    {
        if (PopupManager.GetOpened<PopupReward>() is null) return;

        run.Play(2);
        Mouse.Back();
    }
}
