/*
 * Measures the time and memory that HeroEffectSystem needs to rebuild all effects and read each
 * one. The order of the set-up matters: the services come first, then NewPlayer loads the tables
 * and creates an empty player on a server that lives in memory, and OwnEverything fills that
 * player through the game's own systems. Only then do the rounds run, first unmeasured and then
 * measured.
 */
using Com.Quillfen.Thornvalecrest;
using Thornvale.Game.App;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.GameData.Tables;

namespace Thornvale.Bench;

/// <summary>Rebuilds the hero effects of a player who owns everything, as each battle does at its start.</summary>
static class HeroEffectBench
{
    const int Rounds = 200;

    public static void Run()
    {
        using var loop = new Loop();
        ServiceRoot.Create();
        OwnEverything(NewPlayer(loop));
        // As many rounds again as are measured, so that compiling the code and filling caches stay
        // out of the figures.
        for (int i = 0; i < Rounds; i++) HeroEffectSystem.UpdateAll();

        // Counts only what this thread allocates.
        long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Rounds; i++)
        {
            HeroEffectSystem.UpdateAll();
            // Reading belongs to the measured work, so that nothing put off until a value is asked
            // for goes uncounted.
            foreach (var effect in Enum.GetValues<eHeroEffect>())
                if (effect != eHeroEffect.NONE) HeroEffectSystem.Value(effect);
        }
        // An average: 200 rounds within the limit of 5 ms take a second at most.
        Table.Row("all effects of a hero who owns everything", Stopwatch.GetElapsedTime(start).TotalMilliseconds / Rounds, "ms", atMost: 5);
        Table.Row("memory of it", (GC.GetAllocatedBytesForCurrentThread() - allocated) / 1000.0 / Rounds, "kB", atMost: 100);
    }

    static PlayerData NewPlayer(Loop loop)
    {
        var tables = SpecDataManager.Instance!;
        tables.Load(TableFolder.Join(loop.Content.PathOf("tables")));
        tables.CreateAdditionalData();
        tables.Init();
        PDManager.Instance!.Server = new NewAccount();
        _ = PDManager.Instance.SetPlayerData();
        PDManager.InitSystems();
        return PDManager.Data;
    }

    /// <summary>
    /// Gives the player something in each system that can add to the effects, at or near its
    /// highest level where it has levels.
    /// </summary>
    static void OwnEverything(PlayerData player)
    {
        eItemMainType[] kinds = [eItemMainType.WEAPON, eItemMainType.ARMOR, eItemMainType.PET, eItemMainType.COSTUME, eItemMainType.RELIC, eItemMainType.MONSTER_CARD];
        // Comes first, because the lines below equip from the collections that this fills.
        foreach (var item in kinds.SelectMany(SpecCall.GetAllItemByType)) ItemSystem.AddItem(item, 1, "", "");
        foreach (var costume in player.Costume.DicItems.Values) player.Costume.EquipItem(costume.Id);
        // The first three pets go to the slots 0, 1 and 2.
        foreach (var (slot, pet) in player.Pet.DicItems.Keys.Take(3).ToList().Index()) player.Pet.EquipItem(pet, slot);
        // One card of each sub_type, and of these the first five, for the slots 0 to 4.
        foreach (var (slot, card) in player.MonsterCard.Items.DistinctBy(card => card.SpecItem.sub_type).Take(5).ToList().Index()) player.MonsterCard.EquipItem(card.Cid, slot);
        foreach (var relic in player.Relic.All) player.Relic.EquipRelic(relic.SpecRelic.group_id, relic.Id);
        var guardian = player.Guardian.All.First();
        guardian.SetUnlock();
        player.Guardian.EquipGuardian(guardian.Id);
        foreach (var bless in guardian.Blesses) player.Guardian.SetRandomBlessData(guardian.Type, bless.Idx);
        foreach (var souvenir in player.Souvenir.DicItems.Values) souvenir.Level = 1;
        foreach (var orb in player.FoxOrb.DicItems.Values) orb.Unlocked = true;
        foreach (var album in player.Album.DicItems.Values)
        {
            // The level is set before Init, so that Init already finds the highest one.
            album.Level = album.GetMaxLevel();
            album.Init();
        }
        // The grades 1 to 6, each at its own maximum.
        foreach (var grade in Enumerable.Range(1, 6)) player.Costume.DicTranscendence[grade] = SpecCall.GetCostumeTranscendenceMaxLevel(grade);
        player.Meditation.AccExp = int.MaxValue;
        // Only the last row of each group is entered, in the order of the table: a group with the
        // ids 11, 12 and 13 adds 13.
        player.Meditation.TrainedIds.Add(SpecCall.GetMeditationTreeAll().GroupBy(level => level.group_id).Select(node => node.Last().id));
        player.Trait.TaritIds.Add(SpecCall.GetTraitTreeAll().GroupBy(level => level.group_id).Select(node => node.Last().id));
        // Grouped by weapon type as well, so that the same group_id under two weapon types counts
        // as two nodes.
        player.Mastery.MasteredIds.Add(SpecCall.GetMasteryTreeAll().GroupBy(level => (level.weapon_type, level.group_id)).Select(node => node.Last().id));
        player.FoxGrade.AddExp(int.MaxValue);
    }

    /// <summary>A server that reports a new account and discards saves.</summary>
    sealed class NewAccount : ISaveServer
    {
        public bool IsNew => true;
        public IReadOnlyDictionary<string, string> ConfigParams { get; } = new Dictionary<string, string>();
        /// <summary>
        /// Null means that there is no saved data, which fits IsNew.
        /// </summary>
        public GameTask<UserDataLoadResponse?> RequestLoadPlayerData(List<eUserData> categories) => new(null);
        public GameTask<UserDataSaveResponse?> RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType) => new(new UserDataSaveResponse());
        public GameTask<UserDataSaveResponse?> RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType) => new(new UserDataSaveResponse());
    }
}
