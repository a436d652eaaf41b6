namespace Thornvale.Game.Data.Tables;

/// <summary>A holder of the game data's tables. The build adds an accessor for each.</summary>
public partial interface ISpecDataManager
{
    bool Load(string json);
    bool LoadFromResource();
    bool IsLoaded { get; }
}
