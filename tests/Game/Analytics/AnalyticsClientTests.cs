/*
 * Checks when the analytics client starts, how it takes its remote settings, and how it builds
 * event values, login flags, play time and country codes. Much of the code under test keeps static
 * or stored state, so the tests put the starting values they depend on in place first.
 */
using Thornvale.Game.Analytics;

namespace Thornvale.Game.Tests.Analytics;

public sealed class AnalyticsClientTests : GameTest
{
    [Theory]
    [InlineData("")]
    [InlineData("http://example.com")]
    public void Without_a_safe_address_the_client_stays_off(string address)
    {
        AnalyticsSettings.Current = new AnalyticsSettings { BaseUrl = address };
        MerrowEvent.AppEventInitialize();
        Assert.Equal((false, 0), (MerrowEvent.Initialized, NetDispatcher.PendingPosts));
    }

    [Theory]
    [InlineData("""{"delay":0,"buffer":3,"try":0}""", 0, 3, 0, 1)]
    [InlineData("""{"delay":-1,"buffer":0,"enabled":2}""", 1, 10, 2, 2)]
    [InlineData("""{"delay":1e30}""", 1, 10, 2, 1)]
    [InlineData("""{"delay":2,"buffer":"many","enabled":0}""", 7, 7, 7, 0)]
    [InlineData("[]", 7, 7, 7, 1)]
    public void The_settings_reply_is_checked_before_it_is_applied(string reply, float delay, int batch, int tries, int state)
    {
        // The sevens are marks: where they survive, the reply changed no dispatch setting. A
        // missing or out-of-range number becomes 1, 10 or 2, so a delay of -1 gives 1, but a
        // buffer of "many" leaves all three at 7 while its enabled 0 still sets the state.
        BufferDispatcher.SetSetting(7, 7, 7);
        SpecDispatcher.SetSetting(reply);
        Assert.Equal((delay, batch, tries, state), (BufferDispatcher.Delay, BufferDispatcher.BufferCount, BufferDispatcher.MaxTryCount, MerrowEvent.EventState));
    }

    [Fact]
    public void Custom_values_replace_fixed_ones_and_reserved_names_are_dropped()
    {
        MerrowEvent.SetCustomFixedValue("user_id", 7);
        MerrowEvent.SetCustomFixedValue("USER_ID", 8);
        MerrowEvent.SetCustomFixedValue("stage", 1);
        Dictionary<string, string> values = [];
        // Names match in any case, the later value wins and the first spelling stays. A null value
        // becomes empty text; the reserved Device_ID and the empty name vanish.
        DictParamHelper.Assign(new Dictionary<string, object?> { ["note"] = null, ["stage"] = 1.5, ["Device_ID"] = 1, [""] = 1 }, values);
        Assert.EndsWith(""","event_params":{"user_id":"8","stage":"1.5","note":""}}""", MerrowEventJson.ConvertJson(new ReqCustom(), values));
        Assert.EndsWith(""","platform":"android","event_params":{"type":""}}""", MerrowEventJson.ConvertJson(new ReqPlayCount()));
    }

    [Fact]
    public void First_logins_are_told_by_user_and_by_version()
    {
        Loop.Preferences.Set("Analytics_FirstInfo", "damaged");
        // The damaged record counts as none, hence 1111 first. User 6 raises all four flags; going
        // back to 5 raises only the two user flags, as the device flags still know that user and
        // version.
        foreach (var (uid, version, flags) in ((int, string, string)[])[(5, "1.0.0", "1111"), (5, "1.0.0", "0000"), (5, "1.0.1", "0011"), (6, "1.0.1", "1111"), (5, "1.0.1", "1010")])
        {
            Application.Version = version;
            UIDManager.SetUID(uid);
            bool[] actual = [UIDManager.IsUIDFirstLogin, UIDManager.IsDeviceFirstLogin, UIDManager.IsUIDVersionFirstLogin, UIDManager.IsDeviceVersionFirstLogin];
            Assert.Equal(flags, string.Concat(actual.Select(static flag => flag ? 1 : 0)));
        }
    }

    [Fact]
    public void Play_time_adds_to_earlier_runs_and_leaves_out_the_background()
    {
        Loop.Preferences.Set("__ProgressStepTotalTime", "100");
        ProgressStepTimeManager.Init();
        Play(2.2f);
        Loop.App.Pause();
        Play(3);
        Loop.App.Resume();
        Play(1);
        // 100 stored + 2.2 + 1 = 103.2, read as 103; the 3 seconds between pause and resume are
        // left out.
        Assert.Equal(103, ProgressStepTimeManager.GetTime());
    }

    [Theory]
    [InlineData("deu", "DE")]
    [InlineData("ZWE", "ZW")]
    [InlineData("XXX", "")]
    [InlineData(null, "")]
    public void Country_codes_are_converted_in_any_case(string? code, string expected) => Assert.Equal(expected, Country.Convert3To2(code));
}
