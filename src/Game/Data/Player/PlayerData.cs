/*
 * Keeps one live object per save category in an ordered map filled at construction, so each listed
 * category has a record before anything is loaded. The typed properties read it through Record,
 * PDManager's saving reads the same objects through Dic, and Replace swaps one in place.
 * MakeDreamData shows the order of preparation: CreatePlayerData, Replace, CheckData,
 * InitializeData. The normal set and the dream's can exist at once and share some record objects,
 * so a change made through one may show in the other.
 */
namespace Thornvale.Game.Data.Player;

/// <summary>
/// The player's save data: one record per category. Loading and the dream replace records, so do not cache one; read it through <see
/// cref="PDManager.Data"/> each time.
/// </summary>
public sealed class PlayerData
{
    /// <summary>In initialisation order: the records that presets refer to come before the presets.</summary>
    readonly OrderedDictionary<eUserData, IPlayerDataBase> _dicData = new()
    {
        [eUserData.Profile] = new PlayerProfile(),
        [eUserData.Periodic] = new PlayerPeriodic(),
        [eUserData.Meditation] = new PlayerMeditation(),
        [eUserData.Stage] = new PlayerStage(),
        [eUserData.Dungeon] = new PlayerDungeon(),
        [eUserData.ContentUnlock] = new PlayerContentUnlock(),
        [eUserData.Quest] = new PlayerQuest(),
        [eUserData.GuideMission] = new PlayerGuideMission(),
        [eUserData.Summon] = new PlayerSummon(),
        [eUserData.Train] = new PlayerTrain(),
        [eUserData.Currency] = new PlayerCurrency(),
        [eUserData.Guardian] = new PlayerGuardian(),
        [eUserData.Costume] = new PlayerCostume(),
        [eUserData.Pet] = new PlayerPet(),
        [eUserData.Armor] = new PlayerArmor(),
        [eUserData.Weapon] = new PlayerWeapon(),
        [eUserData.FoxOrb] = new PlayerFoxOrb(),
        [eUserData.Skill] = new PlayerSkill(),
        [eUserData.Album] = new PlayerAlbum(),
        [eUserData.Tutorial] = new PlayerTutorial(),
        [eUserData.Purchase] = new PlayerPurchase(),
        [eUserData.Pass] = new PlayerPass(),
        [eUserData.AlwaysSave] = new PlayerAlwaysSave(),
        [eUserData.Level] = new PlayerLevel(),
        [eUserData.Mastery] = new PlayerMastery(),
        [eUserData.Trait] = new PlayerTrait(),
        [eUserData.ProductUnlock] = new PlayerProductUnlock(),
        [eUserData.DailyJewel] = new PlayerDailyJewel(),
        [eUserData.Relic] = new PlayerRelic(),
        [eUserData.Souvenir] = new PlayerSouvenir(),
        [eUserData.Dispatch] = new PlayerDispatch(),
        [eUserData.MonsterCard] = new PlayerMonsterCard(),
        [eUserData.DungeonPreset] = new PlayerDungeonPreset(),
        [eUserData.Event] = new PlayerEvent(),
        [eUserData.SeasonPass] = new PlayerSeasonPass(),
        [eUserData.MartialArtsShop] = new PlayerLeagueShop(),
        [eUserData.Dream] = new PlayerDataDream(),
        [eUserData.FoxGrade] = new PlayerFoxGrade(),
        [eUserData.Guild] = new PlayerGuild(),
        [eUserData.BossRaidShop] = new PlayerBossRaidShop(),
    };

    /// <summary>
    /// A live view, not a snapshot: a swapped record shows here at once. PDManager.Write indexes it
    /// on the normal set even while the dream is played.
    /// </summary>
    public IReadOnlyDictionary<eUserData, IPlayerDataBase> Dic => _dicData;

    /// <summary>
    /// ForAll follows the map, so the order of these properties does not affect preparation. The
    /// dream's set has a separate profile, into which MakeDreamData copies the nickname and last
    /// login time.
    /// </summary>
    public PlayerProfile Profile => Record<PlayerProfile>(eUserData.Profile);
    public PlayerPeriodic Periodic => Record<PlayerPeriodic>(eUserData.Periodic);
    public PlayerMeditation Meditation => Record<PlayerMeditation>(eUserData.Meditation);
    /// <summary>
    /// In the dream's set this is the very object in the normal set's Dream record, so its progress
    /// is saved as part of that record. The same holds for the other seven that PlayerDataDream
    /// lists.
    /// </summary>
    public PlayerStage Stage => Record<PlayerStage>(eUserData.Stage);
    public PlayerDungeon Dungeon => Record<PlayerDungeon>(eUserData.Dungeon);
    public PlayerContentUnlock ContentUnlock => Record<PlayerContentUnlock>(eUserData.ContentUnlock);
    public PlayerQuest Quest => Record<PlayerQuest>(eUserData.Quest);
    public PlayerGuideMission GuideMission => Record<PlayerGuideMission>(eUserData.GuideMission);
    public PlayerSummon Summon => Record<PlayerSummon>(eUserData.Summon);
    public PlayerAlbum Album => Record<PlayerAlbum>(eUserData.Album);
    public PlayerTrain Train => Record<PlayerTrain>(eUserData.Train);
    /// <summary>
    /// The dream's set holds the normal set's currency object, so what is earned or spent there
    /// counts outside it too.
    /// </summary>
    public PlayerCurrency Currency => Record<PlayerCurrency>(eUserData.Currency);
    public PlayerGuardian Guardian => Record<PlayerGuardian>(eUserData.Guardian);
    public PlayerCostume Costume => Record<PlayerCostume>(eUserData.Costume);
    public PlayerPet Pet => Record<PlayerPet>(eUserData.Pet);
    public PlayerArmor Armor => Record<PlayerArmor>(eUserData.Armor);
    public PlayerWeapon Weapon => Record<PlayerWeapon>(eUserData.Weapon);
    public PlayerFoxOrb FoxOrb => Record<PlayerFoxOrb>(eUserData.FoxOrb);
    public PlayerSkill Skill => Record<PlayerSkill>(eUserData.Skill);
    public PlayerDungeonPreset DungeonPreset => Record<PlayerDungeonPreset>(eUserData.DungeonPreset);
    public PlayerTutorial Tutorial => Record<PlayerTutorial>(eUserData.Tutorial);
    public PlayerPurchase Purchase => Record<PlayerPurchase>(eUserData.Purchase);
    public PlayerPass Pass => Record<PlayerPass>(eUserData.Pass);
    /// <summary>
    /// SaveUserData adds this category unasked, but in the dream a save that is not a
    /// synchronisation drops it again.
    /// </summary>
    public PlayerAlwaysSave AlwaysSave => Record<PlayerAlwaysSave>(eUserData.AlwaysSave);
    public PlayerLevel Level => Record<PlayerLevel>(eUserData.Level);
    public PlayerMastery Mastery => Record<PlayerMastery>(eUserData.Mastery);
    public PlayerTrait Trait => Record<PlayerTrait>(eUserData.Trait);
    public PlayerProductUnlock ProductUnlock => Record<PlayerProductUnlock>(eUserData.ProductUnlock);
    public PlayerDailyJewel DailyJewel => Record<PlayerDailyJewel>(eUserData.DailyJewel);
    public PlayerRelic Relic => Record<PlayerRelic>(eUserData.Relic);
    public PlayerDispatch Dispatch => Record<PlayerDispatch>(eUserData.Dispatch);
    public PlayerMonsterCard MonsterCard => Record<PlayerMonsterCard>(eUserData.MonsterCard);
    public PlayerEvent Event => Record<PlayerEvent>(eUserData.Event);
    public PlayerSeasonPass SeasonPass => Record<PlayerSeasonPass>(eUserData.SeasonPass);
    /// <summary>
    /// The key is named differently: a save of this record is requested with MartialArtsShop.
    /// </summary>
    public PlayerLeagueShop LeagueShop => Record<PlayerLeagueShop>(eUserData.MartialArtsShop);
    public PlayerFoxGrade FoxGrade => Record<PlayerFoxGrade>(eUserData.FoxGrade);
    /// <summary>
    /// Read this from the normal set, as GetDreamData does. MakeDreamData does not replace it in
    /// the dream's set, which has an unrelated new one here.
    /// </summary>
    public PlayerDataDream Dream => Record<PlayerDataDream>(eUserData.Dream);
    public PlayerSouvenir Souvenir => Record<PlayerSouvenir>(eUserData.Souvenir);
    public PlayerGuild Guild => Record<PlayerGuild>(eUserData.Guild);
    public PlayerBossRaidShop BossRaidShop => Record<PlayerBossRaidShop>(eUserData.BossRaidShop);

    /// <summary>The new record must be of the old one's class.</summary>
    public void Replace(eUserData category, IPlayerDataBase record)
    {
        // The lookup throws for a category that is not in the map, so a swap cannot add one, and
        // the order stays as it was.
        var old = _dicData[category];
        // The match is exact, so even a subclass is refused. A PlayerTrain offered for Stage fails
        // here and the old record stays, instead of a later read failing in the cast in Record.
        if (record.GetType() != old.GetType()) throw new ArgumentException($"The record of {category} is a {old.GetType().Name}, not a {record.GetType().Name}.");
        // The object is stored as it is, neither copied nor prepared, so CheckData and
        // InitializeData have to follow.
        _dicData[category] = record;
    }

    /// <summary>
    /// Comes before Replace in MakeDreamData; afterwards it would also run on the shared currency
    /// and the stored dream progress.
    /// </summary>
    public void CreatePlayerData() => ForAll(nameof(IPlayerDataBase.CreateData), static record => record.CreateData());

    /// <summary>
    /// Entering the dream runs this on records that the normal set shares, so a record's check must
    /// tolerate being repeated.
    /// </summary>
    public void CheckData() => ForAll(nameof(IPlayerDataBase.CheckData), static record => record.CheckData());

    public void InitializeData() => ForAll(nameof(IPlayerDataBase.InitData), static record => record.InitData());

    /// <summary>A record that fails is logged, and the others are prepared all the same.</summary>
    void ForAll(string name, Action<IPlayerDataBase> step)
    {
        // Each record has its own guard, labelled for example "Stage.CheckData", so the later
        // records still get their turn after a failure.
        foreach (var (category, record) in _dicData) Guard.Run($"{category}.{name}", () => step(record));
    }

    /// <summary>
    /// The compiler cannot match T to the category: a wrong pair builds and throws
    /// InvalidCastException when read.
    /// </summary>
    T Record<T>(eUserData category) where T : IPlayerDataBase => (T)_dicData[category];
}
