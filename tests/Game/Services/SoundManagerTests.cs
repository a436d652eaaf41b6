/*
 * Checks how battle music, screen music and volumes affect each other, and that sounds named in
 * code or tables exist. Calls go to the static SoundManager, and results are read from
 * Loop.Sounds, which does the playing. Screen tracks pile up: the battle categories stay silent
 * until the last one is stopped. Tests of tunes with several parts share GoesThroughItsParts,
 * which repeats a given way of playing until the tune is back at its start.
 */
using System.Text.RegularExpressions;
using Thornvale.Game.App;

namespace Thornvale.Game.Tests.Services;

public sealed class SoundManagerTests : GameTest
{
    [Fact]
    public void Battle_falls_silent_while_a_screen_plays_music_of_its_own()
    {
        SoundManager.SetSFXVolume(.5f);
        SoundManager.PlayBGM(BGM.bgm_bg1);
        Assert.Equal([1, 0, .5f, .5f, 1], Volumes());

        // Two screen tracks are started and only the upper one is stopped. The first is still
        // there, so the battle stays silent, while SFX_UI keeps its .5 throughout.
        SoundManager.PlayUIBGM("bgm_skyIsland");
        SoundManager.PlayUIBGM("bgm_minigame");
        SoundManager.StopAndPlayPrevUIBGM("bgm_minigame");
        Assert.Equal([0, 1, 0, .5f, 0], Volumes());
        Assert.False(Loop.Sounds.Music.IsPlaying);

        SoundManager.SetVoxVolume(0); // changing an option must not resume the battle sounds
        SoundManager.StopAndPlayPrevUIBGM("bgm_skyIsland");
        Assert.Equal([1, 0, .5f, .5f, 0], Volumes());
        Assert.True(Loop.Sounds.Music.IsPlaying);
    }

    [Fact]
    public void Every_sound_that_is_named_exists()
    {
        var content = Loop.Content;
        // Code and templates can only name values of the two enumerations; tables may say anything.
        var inTables = content.List("tables", ".json")
            .SelectMany(file => Regex.Matches(content.ReadText(file), "(?:sfx|sound_resource)\": *\"([^\"]+)"))
            .Select(match => match.Groups[1].Value).ToHashSet();
        // Guards the pattern itself: if it matched nothing, the check below would pass without
        // having looked at the tables.
        Assert.Contains(nameof(SFX.HAMMER_NORMAL1), inTables);

        string[] named = [.. Enum.GetNames<SFX>(), .. Enum.GetNames<BGM>(), .. inTables];
        Assert.Empty(named.Except(["None", "NONE", .. Loop.Sounds.Ids]));
    }

    [Fact]
    public void Stage_music_goes_on_with_its_next_part_after_a_boss() => GoesThroughItsParts(nameof(BGM.bgm_bg1), begin =>
    {
        // Each round continues the stage tune, checks that it starts where the last part ended,
        // and lets the boss music take over, so that the next round has something to continue.
        SoundManager.ContinueBGM(nameof(BGM.bgm_bg1));
        Assert.Equal(begin, Loop.Sounds.Music.Position, .1f);
        Play(3);
        SoundManager.PlayBGM(BGM.bgm_boss);
    });

    [Fact]
    public void Screen_music_goes_on_with_its_next_part_when_a_screen_opens_again() => GoesThroughItsParts(nameof(BGM.bgm_menu), _ =>
    {
        SoundManager.PlayUIBGM(nameof(BGM.bgm_menu));
        Play(3);
        Assert.True(Loop.Sounds.IsPlaying(nameof(BGM.bgm_menu)));
        SoundManager.StopAndPlayPrevUIBGM(nameof(BGM.bgm_menu));
        Play(1);
    });

    [Fact]
    public void Track_that_plays_goes_on_unless_it_shall_start_anew()
    {
        SoundManager.PlayBGM(BGM.bgm_bg1);
        Play(2);
        // Asking for the running track again leaves its position near 2 seconds; OVERRIDE sends it
        // back to 0.
        SoundManager.PlayBGM(BGM.bgm_bg1);
        Assert.InRange(Loop.Sounds.Music.Position, 1.5f, 2.5f);
        SoundManager.PlayBGM(BGM.bgm_bg1, eBgmPlayType.OVERRIDE);
        Assert.Equal(0, Loop.Sounds.Music.Position);
    }

    [Fact]
    public void Volumes_outlive_the_program_but_for_a_passing_one()
    {
        SoundManager.SetMasterVolume(.3f, isChangePrefs: true);
        // The volume is now 0 but the stored one is still .3. Services built anew have only the
        // stored value to go by, so the old ones are destroyed first.
        SoundManager.SetMasterVolume(0, isChangePrefs: false);
        Services.DestroyNow();
        ServiceRoot.Create();
        Step();
        Assert.Equal(.3f, Loop.Sounds.Volume);
    }

    [Fact]
    public void Filter_turns_round_where_it_is()
    {
        SoundManager.OnLowpass();
        Play(.5f);
        // Taken halfway through closing. One step after turning round, the filter may have opened
        // only a little from here; a jump to either end would fall outside the range.
        float half = Loop.Sounds.LowPass;
        SoundManager.OffLowpass();
        Step();
        Assert.InRange(Loop.Sounds.LowPass, half, half + 2000);
        Play(1.1f);
        Assert.Equal(SoundPlayer.Open, Loop.Sounds.LowPass);
    }

    /// <summary>
    /// Walks through the parts until the next one no longer lies further on. With parts at 0, 40
    /// and 80 the loop ends with begin at 80 and next at 0. A tune of one part ends with begin at 0
    /// and fails the first assertion.
    /// </summary>
    void GoesThroughItsParts(string tune, Action<float> playFrom)
    {
        float begin, next = 0;
        do
        {
            begin = next;
            playFrom(begin);
            next = Loop.Sounds.NextPartOf(tune);
        } while (next > begin);
        Assert.NotEqual(0, begin);
        Assert.Equal(0, next);
    }

    /// <summary>
    /// The order of the categories is the order of the numbers in the assertions above.
    /// </summary>
    float[] Volumes() => [.. new[] { "BGM", "BGM_UI", "SFX", "SFX_UI", "VOX" }.Select(category => Loop.Sounds[category].Volume)];
}
