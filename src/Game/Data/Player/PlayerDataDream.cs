using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player;

/// <summary>The progress inside the dream: its season, and eight records that take the place of the normal ones while it is played.</summary>
public sealed class PlayerDataDream : IPlayerDataBase
{
    public DreamInfo Info = new();
    public PlayerStage Stage = new();
    public PlayerGuideMission GuideMission = new();
    public PlayerSummon Summon = new();
    public PlayerTrain Train = new();
    public PlayerWeapon Weapon = new();
    public PlayerCostume Costume = new();
    public PlayerRelic Relic = new();
    public PlayerDungeonPreset DungeonPreset = new();

    [JsonIgnore]
    public IEnumerable<(eUserData Category, IPlayerDataBase Record)> Records =>
    [
        (eUserData.Stage, Stage),
        (eUserData.GuideMission, GuideMission),
        (eUserData.Summon, Summon),
        (eUserData.Train, Train),
        (eUserData.Weapon, Weapon),
        (eUserData.Costume, Costume),
        (eUserData.Relic, Relic),
        (eUserData.DungeonPreset, DungeonPreset),
    ];

    public void CheckData()
    {
        if (Info.Season == 0) Info = new DreamInfo(-1);
    }

    /// <summary>Replaces the progress with a new player's, for a new season.</summary>
    public void ResetDataAll()
    {
        (Stage, GuideMission, Summon, Train) = (new PlayerStage(), new PlayerGuideMission(), new PlayerSummon(), new PlayerTrain());
        (Weapon, Costume, Relic, DungeonPreset) = (new PlayerWeapon(), new PlayerCostume(), new PlayerRelic(), new PlayerDungeonPreset());
        foreach (var (_, record) in Records) record.CreateData();
        Info.ResetData();
        Info.NeedReset = false;
    }
}
