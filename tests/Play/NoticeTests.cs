using Thornvale.Engine.Screens;
using Thornvale.Game.Systems;

namespace Thornvale.Play.Tests;

/// <summary>What passes over the fight by itself.</summary>
public sealed class NoticeTests : PlayTest
{
    [Fact]
    public void Power_counts_up_to_what_it_has_become_and_goes() => Run(game =>
    {
        game.Enter();
        game.Play(3);
        PopupManager.ShowTotalPower();
        Assert.False(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));

        var attack = PDManager.Data.Train.GetTrain(0, eStat.atk_power)!;
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 100_000, "test", "test");
        for (int i = 0; i < 20; i++) Assert.True(attack.TryUpgrade());
        PopupManager.ShowTotalPower();
        var count = PopupManager.CheckAndGetPopUp(ePopupType.HERO_TOTAL_POWER)!.Object.FindBelow("txtCurrent")!.Get<Label>()!;
        string power = Utils.GetAlphabetText(InGameManager.Hero!.StatModule.GetTotalPower());
        Assert.NotEqual(power, count.Text);
        game.Play(.6);
        Assert.Equal((true, power), (count.IsRunning, count.Text));
        game.Play(2);
        Assert.False(count.IsRunning);
    });

    [Fact]
    public void Broken_glass_heals_under_the_noise() => Run(game =>
    {
        game.Enter();
        game.Play(1);
        CameraManager.BreakEffect(1);
        CameraManager.NoiseEffectOn(.5f);
        game.Play(1.6);
        Assert.Equal((0, 1), (CameraManager.MainCam.Filters.BrokenGlass, CameraManager.MainCam.Filters.NoiseBlur));
    });
}
