using Thornvale.Game.Data.Tables;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Play.Tests;

public sealed class GuideTests : PlayTest
{
    const string Bar = "guideMissionUI/rtBody";

    static PlayerGuideMission Guide => PDManager.Data.GuideMission;
    static long Gems => ItemSystem.GetAmount((int)eCurrencyType.GEM);

    [Fact]
    public void A_new_player_gets_through_the_first_missions_by_the_bar_its_arrows_and_the_badges() => Run(game =>
    {
        game.Enter();
        while (Guide.Id < 8)
        {
            Follow(game);
            if (Guide is { Type: eMissionType.STAGE_CLEAR, Done: false }) Train(game);
        }
        Assert.True(Gems >= 7 * 30, $"The server has paid {Gems} gems.");
    });

    [Theory]
    [InlineData(9), InlineData(11), InlineData(13), InlineData(16), InlineData(18), InlineData(19)]
    [InlineData(23), InlineData(26), InlineData(29), InlineData(30), InlineData(34), InlineData(37), InlineData(98)]
    public void The_arrows_lead_to_the_very_button(int mission) => Run(game =>
    {
        game.Enter();
        foreach (var item in SpecCall.GetAllItem().Where(static item => item is { main_type: eItemMainType.WEAPON or eItemMainType.ARMOR, rarity: 1 }))
            ItemSystem.AddItem(item, 20, "test", "test");
        ItemSystem.AddItem((int)eCurrencyType.SMELT_STONE, 100_000, "test", "test");
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        Guide.Id = mission - 1;
        Guide.NextMission();
        MissionConditionSystem.UpdateMission();
        Assert.False(Guide.Done);

        for (int tries = 0; tries < 40 && Guide.Id == mission; tries++) Follow(game);

        Assert.True(Guide.Id > mission, $"It stands at {Guide.Count} of {Guide.Max}.");
    });

    [Fact]
    public void The_quest_popup_pays_what_it_shows_and_starts_over_the_next_day() => Run(game =>
    {
        game.Enter();
        game.Until(static () => PDManager.Data.Profile.DailyVisitCount > 0, "the first day");
        MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 10);
        PopupManager.Show(ePopupType.QUEST);

        Assert.Equal(2 * 30, Earns(game, "goClaimAll"));
        Assert.Equal(20, Earns(game, "listBundle/cellItem"));
        game.Hand.Tap("Feats");
        Assert.Equal(50, Earns(game, "goButtonClaim"));
        game.Hand.Tap("Repeat");
        Assert.Equal(5, Earns(game, "goButtonClaim"));

        game.Hand.Tap("Daily");
        Machine.Clock.Pass(TimeSpan.FromDays(1));
        Assert.Equal(30, Earns(game, "goClaimAll"));
    });

    static long Earns(GameRun game, string control)
    {
        game.Play(1);
        long before = Gems;
        game.Hand.Tap(control);
        game.Until(() => Gems > before, $"the reward of {control}");
        return Gems - before;
    }

    /// <summary>Taps the bar, then whatever an arrow points at, and goes back to the fight.</summary>
    static void Follow(GameRun game)
    {
        Assert.True(game.Loop.Time.RealTotal < 600, $"Stuck at mission {Guide.Id}.");
        game.Hand.Tap(Bar);
        game.Play(1);
        for (int taps = 0; taps < 6 && Pointed(game) is { } control; taps++)
        {
            game.Hand.Tap(control);
            game.Play(.7);
        }
        while (PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed)
        {
            game.Hand.Back();
            game.Play(.5);
        }
    }

    static SceneObject? Pointed(GameRun game) => game.Hand.Controls.FirstOrDefault(control =>
        control.GetAllBelow<GuidePointer>().Concat(control.Parent!.GetAllBelow<GuidePointer>())
            .Any(arrow => arrow.IsActivated && (arrow.bindedRoot == control || arrow.bindedRoot == control.Parent)));

    /// <summary>As the badge and the hint after a defeat suggest.</summary>
    static void Train(GameRun game)
    {
        if (!RedDotManager.GetRedDot("GROWTH")!.value) return;
        MissionConditionSystem.MoveGuide(eMissionType.TRAINING_ANY, 1);
        game.Play(.7);
        game.Hand.Hold(Pointed(game)!, 1);
        game.Hand.Back();
        game.Play(10);
    }
}
