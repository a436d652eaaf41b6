/*
 * Supplies the random moves that advance a player: stages, experience, traits, skills, masteries,
 * dungeons, quests, summons, dispatch and meditation. Where the game expects several calls in a
 * fixed order, such as paying before learning, a helper makes them so that the records are used as
 * their rules demand. CheckPoints then verifies between rounds that the points earned equal those
 * left plus those spent.
 */
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Tests.Data.Player;

public sealed partial class RandomPlayTests
{
    /// <summary>
    /// Items are drawn from the whole game data here, so adding and using them reaches many records
    /// beside the one that a move names.
    /// </summary>
    IEnumerable<Action<PlayerData>> ProgressMoves() =>
    [
        player => ItemSystem.AddItem(Any(SpecCall.GetAllItem()), dice.Next(20), "", "", []),
        player => ItemSystem.UseItem(Any(SpecCall.GetAllItem()), dice.Next(20), "", ""),

        player => player.Stage.IncreaseCurStage(),
        player => player.Stage.DecreaseCurStage(),
        player => player.Stage.InitHighestClearStage(player.Stage.CurStage),
        player => player.Stage.ResetDailyStageReward(),
        player => player.Level.AddExp(dice.Next(1000)),
        player => player.FoxGrade.AddExp(dice.Next(100)),

        player => LearnTrait(player.Trait),
        player => LearnMastery(player.Mastery),
        player => RaiseSkill(player),
        player => Rarely(player.Trait.ResetTrait),
        player => Rarely(player.Skill.ResetSkill),
        player => Rarely(() => player.Mastery.SoftResetMastery(dice.Next(1, 7))),
        player => Any(player.Train.DicItems.Values).TryUpgrade(),

        player => Any(player.FoxOrb.DicItems.Values).LevelUp(),
        player => player.FoxOrb.Evolve(),
        player => Any(player.Album.DicItems.Values).AddLevel(),

        player => player.Dungeon.ClearDungeon(Any(player.Dungeon.GetDungeonAll().Keys), dice.Next(1, 6)),
        player => Any(player.Dungeon.GetDungeonAll().Values).SetLastEnteredStage(dice.Next(1, 6)),
        player => Any(player.Dungeon.GetDungeonAll().Values).ResetStage(),
        player => player.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, dice.Next(1, 4)).HighScore = $"{dice.Next(1000)}",

        player => DoQuest(player.Quest),
        player => _ = DoGuideMission(player.GuideMission),
        player => Any(player.Summon.Summons).AddSummonCount(dice.Next(12)),
        player => Any(player.Summon.Summons).UseMillage(dice.Next(3)),
        player => player.Summon.SetSpecialCostumeSummonMileage(dice.Next(40)),

        player => Any(player.Dispatch.DicItems.Values).SetCostume(Coin() ? 0 : Any(player.Costume.DicItems.Keys)),
        player => Any(player.Dispatch.DicItems.Values).AddFameExp(dice.Next(300)),
        player => Any(player.Dispatch.DicItems.Values).AddLevel(),
        player => player.Dispatch.AddExp(dice.Next(30)),
        player => player.Dispatch.UseGiftPoint(1),

        player => player.Meditation.AddExp(1),
        player => player.Meditation.UseMiniGamePoint(),
        player => player.Meditation.AddTrained(Any(SpecCall.GetMeditationTreeAll())),
        player => player.Meditation.AddMiniGameBlock(new MediationMiniGameBlockData(dice.Next(28), 1001)),
        player => player.Meditation.RemoveMiniGameBlock(dice.Next(28)),
    ];

    static void CheckPoints(PlayerData player)
    {
        // Each level after the first gives one trait point, and a point is either unspent or in a
        // learned node. At level 6 with 2 points left, the learned nodes must have cost 3.
        Assert.Equal(player.Level.Level - 1, player.Trait.Point + player.Trait.TaritIds.Sum(SpecCall.GetTotalCostTraitTreeLevel));
        // The same balance for masteries, whose points come from skill levels: skills at levels 3
        // and 2 give 2 + 1 = 3 points, summed over all weapon types.
        Assert.Equal(player.Skill.Skills.Sum(skill => skill.Level - 1), player.Mastery.MasterPoint.Sum() + player.Mastery.MasteredIds.Sum(SpecCall.GetTotalCostMasteryTreeLevel));
    }

    void LearnTrait(PlayerTrait traits)
    {
        var node = Any(SpecCall.GetTraitTreeAll());
        // Finds the level held in the node's group; with none held, the lookup yields null and
        // counts as 0, so that the node of level 1 can be learned.
        int learned = traits.TaritIds.Select(id => SpecCall.GetTraitTree(id)!).FirstOrDefault(held => held.group_id == node.group_id)?.level ?? 0;
        // Levels are learned one at a time: with level 2 held, a drawn node of level 3 is tried
        // and any other ignored. The node is added if UsePoint succeeded, otherwise the balance in
        // CheckPoints would break.
        if (node.level == learned + 1 && traits.UsePoint(node)) traits.AddTrait(node);
    }

    void LearnMastery(PlayerMastery masteries)
    {
        var node = Any(SpecCall.GetMasteryTreeAll());
        // Group ids are compared together with the weapon type, so an equal group id of another
        // weapon is not taken for this one.
        int learned = masteries.MasteredIds.Select(id => SpecCall.GetMasteryTree(id)!)
            .FirstOrDefault(held => (held.weapon_type, held.group_id) == (node.weapon_type, node.group_id))?.level ?? 0;
        if (node.level == learned + 1 && masteries.UsePoint(node)) masteries.AddMastery(node);
    }

    void RaiseSkill(PlayerData player)
    {
        var skill = Any(player.Skill.DicItems.Values);
        // The order keeps materials from being spent at the highest level, and the mastery point
        // is offered after a real rise in level, which CheckPoints counts on.
        if (!skill.IsMaxLevel() && skill.UseMaterials() && skill.AddLevel()) player.Mastery.CheckAndAddMasteryPoint(skill.WeaponType);
    }

    void DoQuest(PlayerQuest quests)
    {
        if (quests.GetOpenedQuestAll().Count == 0) return;
        var quest = Any(quests.GetOpenedQuestAll());
        // SetCount takes the new total, so the progress is added to the old count first.
        quest.SetCount(quest.Count + dice.Next(20));
        // Repeated quests are claimed by their own method. For the others the normal reward comes
        // before the one for an ad, and a move claims one of them at most.
        if (quest.Spec!.category == eQuestCategory.REPEATED && quest.IsRewardable) quest.SetRewardRepeated(out _);
        else if (quest.CanGetNormalReward) quest.SetRewardNormal();
        else if (quest.CanGetAdReward) quest.SetRewardAd();
    }

    async GameTask DoGuideMission(PlayerGuideMission mission)
    {
        if (!mission.HasGuideMission()) return;
        mission.SetCount(mission.MissionCount + dice.Next(5));
        // Goes on to the next mission when the reward was really given; otherwise this one stays
        // for a later move.
        if (await mission.TryGetReward(Coin())) mission.NextMission();
    }

    void Rarely(Action move)
    {
        // Runs about one time in ten, so that progress can build up between resets.
        if (dice.Next(10) == 0) move();
    }
}
