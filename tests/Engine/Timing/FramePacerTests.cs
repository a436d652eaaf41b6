/*
 * Feeds FramePacer 100 seconds of refreshes from simulated monitors and adds up the game frames it
 * asks for. Next takes the time since the last refresh and the wanted rate, and returns how many
 * frames to run now, which may be 0.
 */
namespace Thornvale.Engine.Tests.Timing;

public sealed class FramePacerTests
{
    /// <summary>
    /// At 5 refreshes a second there are 500 calls; 3000 frames make 6 a call, where full speed
    /// would need 12.
    /// </summary>
    [Theory]
    [InlineData(60, 60, 6000)]
    [InlineData(59.94, 60, 6000)]
    [InlineData(144, 60, 6000)]
    [InlineData(22, 60, 6000)] // a slow draw is made up for by frames that are not drawn
    [InlineData(60, 30, 3000)]
    [InlineData(5, 60, 3000)] // slow motion instead of falling behind for ever
    public void A_second_holds_the_same_number_of_frames_on_every_monitor(double monitor, int rate, int expected)
    {
        var pace = new FramePacer();
        int frames = 0, stumbles = 0;
        for (int picture = 0; picture < monitor * 100; picture++)
        {
            int next = pace.Next(1 / monitor, rate);
            frames += next;
            // At 59.94 Hz the 5994 refreshes are 6 short of 6000 frames, so a few double frames
            // are unavoidable.
            if (monitor is > 59 and < 61 && rate == 60 && next != 1) stumbles++;
        }
        Assert.InRange(frames, expected - 2, expected + 2);
        Assert.InRange(stumbles, 0, 7);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void Half_the_pictures_hold_as_many_frames(double monitor)
    {
        var pace = new FramePacer();
        int frames = 0, pictures = 0;
        for (int refresh = 0; refresh < monitor * 100; refresh++)
        {
            // Frames come in pairs, so 6000 of them need only about 3000 pictures.
            int next = pace.Next(1 / monitor, rate: 60, atOnce: 2);
            frames += next;
            if (next > 0) pictures++;
        }
        Assert.InRange(frames, 5998, 6002);
        Assert.InRange(pictures, 2998, 3002);
    }
}
