using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>The current step of an achievement, with a star for each step of its chain.</summary>
public sealed class CellQuestAchievement : CellQuestTitled
{
    const string Complete = "Complete";

    List<Image> listStar = null!;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        SetStar(false);
    }

    public void SetStar(bool isTwink)
    {
        int earned = Data.GetOrder() + (Data.IsClearQuest ? 1 : 0), steps = Data.GetChainLength();
        for (int i = 0; i < listStar.Count; i++)
        {
            listStar[i].Object.SetActive(i < steps);
            listStar[i].IsGrey = i >= earned;
            listStar[i].Color = Color.White.WithAlpha(i < earned ? 1 : .45f);
            if (isTwink && i < earned) listStar[i].Get<Animator>()?.Fire(Complete);
        }
    }

    public override async GameTask TryGetNormalReward()
    {
        var reward = QuestSystem.GetReward(Data, isAd: false);
        if (!await QuestSystem.RewardQuestNormal(Data, false) || !IsRunning) return;

        // Rebinds this cell to the next step of the chain.
        Popup?.UpdateView();
        cellItemNormal.SendOff(reward);
        SetStar(true);
        Get<Animator>()!.Fire(Complete);
    }
}
