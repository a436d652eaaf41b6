using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>A holder of the game data's tables.</summary>
public interface ISpecDataManager
{
    bool Load(string json);
    bool LoadFromResource();
    bool IsLoaded { get; }

    ISpecData<string, SpecContentsOption> SpecContentsOption { get; }
    ISpecData<int, SpecNotification> SpecNotification { get; }
    ISpecData<int, SpecItem> SpecItem { get; }
    ISpecData<int, SpecStat> SpecStat { get; }
    ISpecData<int, SpecShop> SpecShop { get; }
    ISpecData<int, SpecPackage> SpecPackage { get; }
    ISpecData<int, SpecPlayerLevel> SpecPlayerLevel { get; }
    ISpecData<int, SpecMonsterCard> SpecMonsterCard { get; }
    ISpecData<int, SpecMonsterCardSet> SpecMonsterCardSet { get; }
    ISpecData<int, SpecMonsterCardLevel> SpecMonsterCardLevel { get; }
    ISpecData<int, SpecMonsterCardOption> SpecMonsterCardOption { get; }
    ISpecData<int, SpecRelic> SpecRelic { get; }
    ISpecData<int, SpecDispatch> SpecDispatch { get; }
    ISpecData<int, SpecDispatchLevel> SpecDispatchLevel { get; }
    ISpecData<int, SpecDispatchTempleLevel> SpecDispatchTempleLevel { get; }
    ISpecData<int, SpecDispatchExpMultByGrade> SpecDispatchExpMultByGrade { get; }
    ISpecData<int, SpecDispatchExpMultByBreak> SpecDispatchExpMultByBreak { get; }
    ISpecData<int, SpecPet> SpecPet { get; }
    ISpecData<int, SpecPetUpgrade> SpecPetUpgrade { get; }
    ISpecData<int, SpecCostume> SpecCostume { get; }
    ISpecData<int, SpecCostumeEnchant> SpecCostumeEnchant { get; }
    ISpecData<int, SpecCostumeSelectList> SpecCostumeSelectList { get; }
    ISpecData<int, SpecCostumeTranscendenceRoad> SpecCostumeTranscendenceRoad { get; }
    ISpecData<int, SpecFoxOrb> SpecFoxOrb { get; }
    ISpecData<int, SpecScenario> SpecScenario { get; }
    ISpecData<int, SpecAttendance> SpecAttendance { get; }
    ISpecData<int, SpecQuest> SpecQuest { get; }
    ISpecData<int, SpecContentUnlock> SpecContentUnlock { get; }
    ISpecData<int, SpecGuideMission> SpecGuideMission { get; }
    ISpecData<int, SpecItemEnchant> SpecItemEnchant { get; }
    ISpecData<int, SpecItemSmelt> SpecItemSmelt { get; }
    ISpecData<int, SpecItemSmeltLevel> SpecItemSmeltLevel { get; }
    ISpecData<int, SpecOfflineReward> SpecOfflineReward { get; }
    ISpecData<int, SpecCloverBuff> SpecCloverBuff { get; }
    ISpecData<int, SpecTrain> SpecTrain { get; }
    ISpecData<int, SpecAlbum> SpecAlbum { get; }
    ISpecData<int, SpecGuardianSkill> SpecGuardianSkill { get; }
    ISpecData<int, SpecGuardianBless> SpecGuardianBless { get; }
    ISpecData<int, SpecGuardianBlessSlotLevel> SpecGuardianBlessSlotLevel { get; }
    ISpecData<int, SpecGuardianBlessProb> SpecGuardianBlessProb { get; }
    ISpecData<int, SpecSummonInfo> SpecSummonInfo { get; }
    ISpecData<int, SpecSummonCost> SpecSummonCost { get; }
    ISpecData<int, SpecBox> SpecBox { get; }
    ISpecData<int, SpecFixedCostume> SpecFixedCostume { get; }
    ISpecData<int, SpecMeditationObject> SpecMeditationObject { get; }
    ISpecData<int, SpecMeditationQuote> SpecMeditationQuote { get; }
    ISpecData<int, SpecMeditationLevel> SpecMeditationLevel { get; }
    ISpecData<int, SpecMeditationTree> SpecMeditationTree { get; }
    ISpecData<int, SpecTraitTree> SpecTraitTree { get; }
    ISpecData<int, SpecMasteryTree> SpecMasteryTree { get; }
    ISpecData<int, SpecTrialTowerPenalty> SpecTrialTowerPenalty { get; }
    ISpecData<int, SpecSpawn> SpecSpawn { get; }
    ISpecData<int, SpecMonster> SpecMonster { get; }
    ISpecData<int, SpecDrop> SpecDrop { get; }
    ISpecData<int, SpecStage> SpecStage { get; }
    ISpecData<int, SpecStageDailyReward> SpecStageDailyReward { get; }
    ISpecData<int, SpecStageReward> SpecStageReward { get; }
    ISpecData<int, SpecDungeonCondition> SpecDungeonCondition { get; }
    ISpecData<int, SpecStageEnterCondition> SpecStageEnterCondition { get; }
    ISpecData<int, SpecDungeonAttribute> SpecDungeonAttribute { get; }
    ISpecData<int, SpecDungeonBuff> SpecDungeonBuff { get; }
    ISpecData<int, SpecNecklaceReward> SpecNecklaceReward { get; }
    ISpecData<int, SpecNecklaceSubRarity> SpecNecklaceSubRarity { get; }
    ISpecData<int, SpecSkillAbilityLink> SpecSkillAbilityLink { get; }
    ISpecData<int, SpecSkill> SpecSkill { get; }
    ISpecData<int, SpecPassiveSkill> SpecPassiveSkill { get; }
    ISpecData<int, SpecSkillLink> SpecSkillLink { get; }
    ISpecData<int, SpecSkillLevel> SpecSkillLevel { get; }
    ISpecData<int, SpecMonsterSkillLink> SpecMonsterSkillLink { get; }
    ISpecData<int, SpecProjectile> SpecProjectile { get; }
    ISpecData<int, SpecPass> SpecPass { get; }
    ISpecData<int, SpecEventSchedule> SpecEventSchedule { get; }
    ISpecData<int, SpecSeasonPass> SpecSeasonPass { get; }
    ISpecData<int, SpecSeasonPassLevel> SpecSeasonPassLevel { get; }
    ISpecData<int, SpecDreamInfo> SpecDreamInfo { get; }
    ISpecData<int, SpecDreamTree> SpecDreamTree { get; }
    ISpecData<int, SpecDreamPassLevel> SpecDreamPassLevel { get; }
    ISpecData<int, SpecSouvenirLevel> SpecSouvenirLevel { get; }
    ISpecData<int, SpecSouvenir> SpecSouvenir { get; }
    ISpecData<int, SpecSummerEventInfo> SpecSummerEventInfo { get; }
    ISpecData<int, SpecSummerMiniGameReward> SpecSummerMiniGameReward { get; }
    ISpecData<int, SpecSummerPassLevel> SpecSummerPassLevel { get; }
    ISpecData<int, SpecSummerExchange> SpecSummerExchange { get; }
    ISpecData<int, SpecMartialArtsTier> SpecMartialArtsTier { get; }
    ISpecData<int, SpecMartialArtsStage> SpecMartialArtsStage { get; }
    ISpecData<int, SpecMartialArtsShop> SpecMartialArtsShop { get; }
    ISpecData<int, SpecMartialArtsShopSeason> SpecMartialArtsShopSeason { get; }
    ISpecData<int, SpecMartialArtsSeasonReward> SpecMartialArtsSeasonReward { get; }
    ISpecData<int, SpecFoxGrade> SpecFoxGrade { get; }
    ISpecData<int, SpecFoxGradeEffect> SpecFoxGradeEffect { get; }
    ISpecData<int, SepcGuildEmblem> SepcGuildEmblem { get; }
    ISpecData<int, SpecDungeonGuildRaid> SpecDungeonGuildRaid { get; }
    ISpecData<int, SpecGuildRaidReward> SpecGuildRaidReward { get; }
    ISpecData<int, SpecGuildRankingReward> SpecGuildRankingReward { get; }
    ISpecData<int, SpecGuildRaidBoss> SpecGuildRaidBoss { get; }
    ISpecData<int, SpecGuildShop> SpecGuildShop { get; }
    ISpecData<int, SpecDungeonBossRaid> SpecDungeonBossRaid { get; }
    ISpecData<int, SpecBossRaidBoss> SpecBossRaidBoss { get; }
    ISpecData<int, SpecBossRaidDifficulty> SpecBossRaidDifficulty { get; }
    ISpecData<int, SpecBossRaidScoreByDifficulty> SpecBossRaidScoreByDifficulty { get; }
    ISpecData<int, SpecBossRaidScoreByHp> SpecBossRaidScoreByHp { get; }
    ISpecData<int, SpecBossRaidScoreByTime> SpecBossRaidScoreByTime { get; }
    ISpecData<int, SpecBossRaidReward> SpecBossRaidReward { get; }
    ISpecData<int, SpecBossRaidIntegerRanking> SpecBossRaidIntegerRanking { get; }
    ISpecData<int, SpecBossRaidRatioRanking> SpecBossRaidRatioRanking { get; }
    ISpecData<int, SpecBossRaidShop> SpecBossRaidShop { get; }
}
