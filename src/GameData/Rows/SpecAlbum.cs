namespace Thornvale.GameData.Rows;

public sealed partial class SpecAlbum
{
    public int id;
    public int group_id;
    public string? name_key;
    public int level;
    public int tab;
    public int item_id_1;
    public int item_id_2;
    public int item_id_3;
    public int item_id_4;
    public int item_id_5;
    public int item_id_6;
    public int condition;
    public eHeroEffect effect_key;
    public long effect_value;
}
