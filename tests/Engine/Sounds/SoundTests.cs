/*
 * Checks how the sound player of the loop treats the game's own sounds: handles, categories,
 * pitch, volume and the end of sounds. Some tests only let the loop run with Play and look at
 * handles and positions. Others call Connect first and pull samples from the mixer into the shared
 * buffer, where Loudness and Settle leave what was heard last. Sounds are made on another thread,
 * so a test that listens has to wait for them, which Loudness does.
 */
using Thornvale.Engine.Sounds;

namespace Thornvale.Engine.Tests.Sounds;

public sealed class SoundTests : LoopTest
{
    const string Click = "sfx_click", Coin = "sfx_coin_get", Tune = "bgm_bg1";

    /// <summary>
    /// A tenth of a second of two channels. Each Fill overwrites it, so it holds only the latest
    /// stretch.
    /// </summary>
    readonly float[] heard = new float[2 * Mixer.Rate / 10];

    SoundPlayer Sounds => Loop.Sounds;

    [Fact]
    public void Sounds_end_by_themselves_and_music_goes_on()
    {
        var click = Sounds.Play(Click);
        var music = Sounds.PlayMusic(Tune, at: 5);
        Assert.True(click.IsPlaying && Sounds.IsPlaying(Click));
        Play(2);
        Assert.False(click.Exists);
        // Started at 5, it stands at 7 after two seconds.
        Assert.Equal(7, music.Position, .1f);
        Play(80);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void Equal_sounds_at_once_are_one()
    {
        var first = Sounds.Play(Coin);
        // Calls at the same moment return the running sound instead of stacking copies; .3 seconds
        // later a new one starts.
        for (int i = 0; i < 100; i++) Assert.Equal(first, Sounds.Play(Coin));
        Play(.3f);
        Assert.NotEqual(first, Sounds.Play(Coin));
    }

    [Fact]
    public void Ambience_goes_on_until_another_one_starts()
    {
        var forest = Sounds.PlayAmbience("amb_forest");
        Play(1);
        // Asking for the ambience that is already on returns its handle, and its position shows
        // that it was not started again.
        Assert.Equal(forest, Sounds.PlayAmbience("amb_forest"));
        Assert.Equal(1, forest.Position, .1f);
        Sounds.PlayAmbience("amb_ocean");
        Assert.False(forest.IsPlaying);
        Assert.Equal("amb_ocean", Sounds.Ambience.Id);
    }

    [Fact]
    public void Faster_music_stays_in_tune_with_the_effects()
    {
        var music = Sounds.PlayMusic(Tune);
        // 1.3 is 4.5 semitones and is moved to 5, a factor of 1.335. The position is then 13.35
        // and not 13, which the tolerance of .05 tells apart.
        Sounds.MusicPitch = 1.3f;
        Play(10);
        Assert.Equal(10 * MathF.Pow(2, 5 / 12f), music.Position, .05f);
    }

    [Fact]
    public void Categories_pause_resume_and_stop_their_own_sounds()
    {
        var music = Sounds.PlayMusic(Tune);
        var coin = Sounds.Play(Coin);
        Sounds["BGM"].Pause();
        Play(.2f);
        // A paused sound does not count as playing, but its handle stays valid and its position
        // stands still.
        Assert.False(Sounds.IsPlaying(Tune));
        Assert.True(music.Exists && coin.IsPlaying);
        Assert.Equal(0, music.Position, .05f);
        Sounds["BGM"].Resume();
        Assert.True(music.IsPlaying);
        Sounds[Sounds.Find(Coin)!.Category].Stop();
        Assert.False(coin.IsPlaying);
        Assert.True(music.IsPlaying);
        Assert.Equal("BGM", Sounds.Find(Tune)!.Category);
        Assert.Null(Sounds.Find("nothing"));
    }

    [Fact]
    public void A_handle_of_an_ended_sound_never_touches_the_next_one()
    {
        var old = Sounds.Play(Click);
        Play(2);
        var next = Sounds.Play(Click);
        // The old handle has ended, so both calls must do nothing. A pitch of 3 that got through
        // would fall far outside the range checked below.
        old.Stop();
        old.Pitch = 3;
        Assert.True(next.IsPlaying);
        Assert.InRange(next.Pitch, .9f, 1.1f);
    }

    [Fact]
    public void Muffling_takes_the_high_tones_of_the_fight_but_not_of_screens()
    {
        _ = Sounds.Connect();
        float open = Loudness("sfx_common_slash_1"), click = Loudness(Click);
        Sounds.LowPass = 500;
        Settle();
        // No two slashes are quite alike.
        Assert.InRange(Loudness("sfx_common_slash_1"), 0, open * .7f);
        Assert.InRange(Loudness(Click), click * .95f, click * 1.05f);
    }

    [Fact]
    public void Sounds_go_on_unheard_at_volume_0()
    {
        _ = Sounds.Connect();
        // Called for its wait: once it returns, sounds can be heard.
        Loudness(Click);
        var music = Sounds.PlayMusic(Tune);
        var (coin, paused) = (Sounds.Play(Coin), Sounds.Play(Click));
        Sounds.Volume = 0;
        Settle();
        float from = music.Position;
        paused.Pause();
        paused.Stop();
        // Each Settle mixes one second, and no loop time passes here, so it is the mixer that
        // carries the music 5 seconds on. The coin runs out meanwhile, and the click ends although
        // it was paused when stopped.
        for (int i = 0; i < 5; i++) Settle();
        Assert.Equal(from + 5, music.Position, .1f);
        Assert.False(coin.Exists || paused.Exists);
        Assert.All(heard, static value => Assert.Equal(0, value));

        Sounds.Volume = 1;
        Assert.NotEqual(0, Loudness(Click));
    }

    [Fact]
    public void Sounds_end_also_while_the_device_is_closed()
    {
        _ = Sounds.Connect();
        var music = Sounds.PlayMusic(Tune);
        var coin = Sounds.Play(Coin);
        // From here nothing is mixed; positions and ends have to follow the time of the loop.
        Sounds.Mixer.IsHeard = false;
        Play(3);
        Assert.False(coin.Exists);
        Assert.Equal(3, music.Position, .1f);
    }

    void Settle()
    {
        for (int i = 0; i < 10; i++) Sounds.Mixer.Fill(heard);
    }

    [Fact]
    public void All_sounds_can_be_made_and_loops_join()
    {
        Assert.All(Sounds.OwnIds, id =>
        {
            short[] sound = Sounds.Record(id)!;
            // The peak must lie between 10 and 90 percent of full scale. The cast to int matters
            // because Math.Abs throws for the lowest short.
            Assert.InRange(sound.Max(value => Math.Abs((int)value)), short.MaxValue / 10, short.MaxValue * 9 / 10);
            // A fault in a recipe would otherwise show only as a crack at the end of each round.
            Assert.InRange(Math.Abs(sound[^2] - sound[0]), 0, short.MaxValue / 20);
        });
    }

    [Fact]
    public void Music_starts_however_crowded_the_moment_is()
    {
        foreach (string id in Sounds.Ids.Where(id => id.StartsWith("vox", StringComparison.Ordinal))) Sounds.Play(id);
        Assert.True(Sounds.PlayMusic(Tune).IsPlaying);
    }

    /// <summary>
    /// Returns the energy of the first tenth of a second of a sound. Each try stops the previous
    /// one and lets .1 seconds pass, so that the last Fill hears a fresh start; silence means that
    /// the sound is not made yet. The closing Settle keeps the rest of it out of the next
    /// measurement.
    /// </summary>
    float Loudness(string id)
    {
        // Made on another thread.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Sounds.Stop(id);
            Step();
            Sounds.Mixer.Fill(heard);
            Play(.1f);
            Sounds.Play(id);
            Sounds.Mixer.Fill(heard);
            return heard.Any(value => value != 0);
        }, TimeSpan.FromSeconds(20)));
        float sum = heard.Sum(value => value * value);
        Sounds.Stop(id);
        Settle();
        return sum;
    }
}
