/*
 * Defines the chapters that follow the prologue, each as a scenario battle mode with its own order
 * number. A chapter gives the name of its story and a PlayRest script. In a script, each awaited
 * cut scene or battle must finish before the next begins, so the order of the lines is the order
 * of play. Two chapters have the same shape and share one script through
 * ShortChapterBattleController.
 */
using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Battle.Modes;

/// <summary>"The Forest That Forgot to Sing".</summary>
[BattleMode(eBattleMode.SCENARIO, Order = 1)]
public sealed class ScenarioBattleControllerStage00 : ChapterBattleController
{
    protected override string StoryName => "chapter_1";
    protected override bool HasControlPad => false;

    /// <summary>Timeline signal: brings the boss in before its battle step.</summary>
    public void RequesSpawnBoss() => _ = SpawnBoss();

    protected override async GameTask PlayRest()
    {
        await PlayShort(Village);
        await PlayShort(Hollow);
        await PlayShort(Village);
        await PlayBattle(StandardFormation);
        await PlayShort(null);
        await PlayBattle(SplitFormation, eScenarioActor.INITIUM);
        await PlayShort(null);
        await PlayBossBattle(eScenarioActor.INITIUM);
        await PlayShort(null);
    }
}

/// <summary>"A Very Polite Shipwreck".</summary>
[BattleMode(eBattleMode.SCENARIO, Order = 2)]
public sealed class ScenarioBattleControllerStage01 : ChapterBattleController
{
    protected override string StoryName => "chapter_2";

    protected override async GameTask PlayRest()
    {
        await PlayShort(Village);
        await PlayBattle(StandardFormation);
        await PlayShort(Village);
    }
}

/// <summary>A chapter of one fight between two cut scenes.</summary>
public abstract class ShortChapterBattleController : ChapterBattleController
{
    /// <summary>
    /// The derived chapters add only their StoryName, so a change to these steps changes both of
    /// them.
    /// </summary>
    protected override async GameTask PlayRest()
    {
        await PlayBattle(StandardFormation);
        await PlayShort(Village);
    }
}

/// <summary>"The Queen Who Could Not Sleep".</summary>
[BattleMode(eBattleMode.SCENARIO, Order = 3)]
public sealed class ScenarioBattleControllerStage02 : ShortChapterBattleController
{
    protected override string StoryName => "chapter_3";
}

/// <summary>"Seven Tails, One Thief".</summary>
[BattleMode(eBattleMode.SCENARIO, Order = 4)]
public sealed class ScenarioBattleControllerStage03 : ShortChapterBattleController
{
    protected override string StoryName => "chapter_4";
}

/// <summary>"The Last Page".</summary>
[BattleMode(eBattleMode.SCENARIO, Order = 5)]
public sealed class ScenarioBattleControllerStage04 : ChapterBattleController
{
    protected override string StoryName => "chapter_5";

    /// <summary>
    /// The boss battle names no scenario actor here, unlike the one in the first chapter, and so
    /// uses the default of PlayBossBattle.
    /// </summary>
    protected override async GameTask PlayRest()
    {
        await PlayBattle(StandardFormation);
        await PlayShort(Village);
        await PlayBossBattle();
        await PlayShort(Village);
    }
}
