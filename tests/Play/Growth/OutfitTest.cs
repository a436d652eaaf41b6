using System.Globalization;
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Play.Tests.Summons;

namespace Thornvale.Play.Tests.Growth;

/// <summary>A player with costumes, pets, skills, orbs, guardians and presets unlocked.</summary>
public abstract class OutfitTest : SummonTest
{
    static readonly string[] Contents = ["SKY_ISLAND", "GUARDIAN_BLESS", "GUARDIAN_AUTO", "SUMMON_COSTUME", "PET", "SUMMON_PET", "FOX_ORB", "PRESET", "ALBUM"];

    /// <summary>Plays, lets the timer save, ends the program as a crash would, and expects the same power and facts in the next run.</summary>
    protected void PlayAndRestart<T>(Action<GameRun, Outfitter> play, Func<T> facts)
    {
        (double, T) before = default!;
        PlayOutfit((game, outfitter) =>
        {
            play(game, outfitter);
            before = (Power, facts());
            AwaitSaves(game);
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal(before, (Power, facts()));
        });
    }

    protected void PlayOutfit(Action<GameRun, Outfitter> play) => Play((game, _) =>
    {
        foreach (string key in Contents) Player.ContentUnlock.AddUnlocked(key);
        ContentUnlockSystem.CheckCondition(false);
        ContentUnlockSystem.OnUnlocked.Raise(eContentUnlockKey.PRESET);
        play(game, new Outfitter(game));
    });

    /// <summary>The text of the one label of this name that is seen.</summary>
    protected static string Text(string name, string? within = null) => Assert.Single(
        Loop.Current.Scene.Root.GetAllBelow<Label>(), label => label.Object.Name == name && (within is null || IsBelow(label.Object, within))).Text;

    /// <summary>Returns a check that the hero's effect has grown, since this call, by what a screen's text says. Its sources multiply.</summary>
    protected static Action<string> Watch(eHeroEffect effect)
    {
        double before = 1 + HeroEffectSystem.ValueRate(effect);
        return text =>
        {
            Assert.StartsWith(effect.Describe(0).Split('+')[0], text);
            double percent = double.Parse(text.Split('+')[1].TrimEnd('%'), CultureInfo.InvariantCulture);
            Assert.Equal(percent, ((1 + HeroEffectSystem.ValueRate(effect)) / before - 1) * 100, tolerance: .02);
        };
    }

    static bool IsBelow(SceneObject element, string name) => element.Parent is { } parent && (parent.Name == name || IsBelow(parent, name));
}
