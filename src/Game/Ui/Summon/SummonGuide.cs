using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summon;

/// <summary>Keeps the guide mission's arrow on the one button that serves the mission best.</summary>
public sealed class SummonGuide : Component
{
    /// <summary>The draws that the mission still wants.</summary>
    static int Missing =>
        PDManager.Data.GuideMission is { Type: eMissionType.SUMMON_EQUIP or eMissionType.SUMMON_PET } mission ? mission.Max - mission.Count : 0;

    /// <param name="paid">From the smallest draw.</param>
    /// <param name="free">None while no advertisement is offered.</param>
    public void Choose(List<ButtonSummon> paid, ButtonSummon? free)
    {
        var affordable = paid.FindAll(static button => button.IsAffordable);
        var best = affordable.Find(static button => button.Count >= Missing) ?? free ?? affordable.LastOrDefault() ?? paid[0];
        foreach (var pointer in Object.GetAllBelow<GuidePointer>(includeInactive: true))
            pointer.Object.SetActive(pointer.Object.Parent == best.Object);
    }
}
