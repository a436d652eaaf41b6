/*
 * Links a monster to its stats, prefab and name key.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonster : SpecRow
{
    public int stat_id;
    public string? prefab_key;
    public string? name_key;
}
