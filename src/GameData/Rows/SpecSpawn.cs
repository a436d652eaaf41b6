using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecSpawn : SpecRow
{
    public int group_id;
    public int is_boss;
    public int wave_step;
    [GeneratorIdToData(nameof(monster_id), typeof(SpecMonster))] public int monster_id;
    public int monster_count;

    /// <summary>The monster of <see cref="monster_id"/>, or null when its table lacks it.</summary>
    public SpecMonster? monster_idToData { get; internal set; }

    public bool IsBoss => is_boss != 0;
}
