using Thornvale.Game.Systems.Equipment;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A preset view whose level bans some items: quick equip chooses among the allowed ones.</summary>
public abstract class PenaltyPresetView : DungeonPresetView
{
    public override (List<int>? Weapons, List<int>? Costumes) GetAutoEquipList() =>
        AutoEquipSystem.AutoEquipByPenalty(_binededPreset, _penaltyData, false, out _);

    public override bool GetAutoEquipRecommend()
    {
        AutoEquipSystem.AutoEquipByPenalty(_binededPreset, _penaltyData, true, out bool recommend);
        return recommend;
    }
}

/// <summary>The loadout under the tower's floor list. The tower has no tickets.</summary>
public sealed class TrialPresetView : PenaltyPresetView;
