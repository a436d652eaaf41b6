using Thornvale.Game.Systems.Items;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>A row of the month's table: the player at the end of a day.</summary>
/// <param name="Growth">The columns between the guide mission and the unlocks.</param>
public sealed record DayReport(int Day, int Stage, int Level, int Mission, string Growth, IReadOnlyList<string> Opened)
{
    public const string Heading =
        "day stage level guide    power   attack   health  trained atk/hp/crit  gear  pets weapon retries  gems  what opened";

    /// <param name="retries">That day's attempts at a stage after a defeat.</param>
    /// <param name="gems">Earned that day.</param>
    public static DayReport Take(int day, int retries, long gems, IReadOnlyList<string> opened)
    {
        var (data, stats) = (PDManager.Data, InGameManager.Hero!.StatModule);
        string trained = string.Join('/', new[] { eStat.atk_power, eStat.max_hp, eStat.critical_rate }.Select(stat => data.Train.GetTrain(0, stat)!.Level));
        string weapon = ItemSystem.GetGradeString(data.Weapon.All.Where(static weapon => weapon.Unlocked).Max(static weapon => weapon.SpecItem.rarity));
        return new DayReport(day, data.Stage.BestStage, data.Level.Level, data.GuideMission.Id,
            $"{Player.Power,8:0.00e0} {stats.GetDamage(),8:0.00e0} {stats.GetMaxHp(),8:0.00e0} {trained,20} " +
            $"{SummonErrands.DrawsOf(eSummonType.EQUIPMENT),5} {SummonErrands.DrawsOf(eSummonType.PET),5} {weapon,6} {retries,7} {gems,5}", opened);
    }

    public override string ToString() => $"{Day,3} {Stage,5} {Level,5} {Mission,5} {Growth}  {string.Join(", ", Opened).ToLowerInvariant()}";
}
