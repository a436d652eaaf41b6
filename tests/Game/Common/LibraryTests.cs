/*
 * Checks small shared helpers that do not depend on one another: text search, the serializable
 * dictionary, the lazy task, the choice of font, scrolling and the version code. Each test builds
 * its own input, and the nested Activity stands in for the Android package information.
 */
using Newtonsoft.Json;
using Thornvale.Game.Net;

namespace Thornvale.Game.Tests.Common;

public sealed class LibraryTests : GameTest
{
    /// <summary>
    /// The closing mark must start after the opening one ends: in "abc" the marks "ab" and "bc"
    /// share the b, so nothing is found. A failed search gives false and an empty string.
    /// </summary>
    [Theory]
    [InlineData("a[b]c", "[", "]", "b")]
    [InlineData("a]b[c", "[", "]", null)]
    [InlineData("a[b", "[", "]", null)]
    [InlineData("abc", "ab", "bc", null)]
    public void Text_between_two_marks_needs_both_in_order(string total, string prev, string next, string? expected) =>
        Assert.Equal((expected is not null, expected ?? ""), (TechUtility.TryGetBetweenString(total, prev, next, out string result), result));

    [Fact]
    public void A_serializable_dictionary_is_stored_as_two_lists_that_must_match()
    {
        string json = JsonConvert.SerializeObject(new SerializableDictionary<string, int> { ["a"] = 1, ["b"] = 2 });
        Assert.Equal("""{"keys":["a","b"],"values":[1,2]}""", json);
        Assert.Equal(2, JsonConvert.DeserializeObject<SerializableDictionary<string, int>>(json)!["b"]);
        // Lists of unequal length and a repeated key must both throw, not load in part.
        foreach (string damaged in (string[])["""{"keys":["a"],"values":[]}""", """{"keys":["a","a"],"values":[1,2]}"""])
            Assert.ThrowsAny<Exception>(() => JsonConvert.DeserializeObject<SerializableDictionary<string, int>>(damaged));
    }

    [Fact]
    public void A_lazy_task_is_shared_until_it_fails()
    {
        // Holds one entry for each run of the factory, so the test can end each run by hand and
        // count them.
        List<TaskCompletionSource<int>> runs = [];
        var lazy = new AsyncLazy<int>(() =>
        {
            runs.Add(new TaskCompletionSource<int>());
            return runs[^1].Task;
        });
        Assert.Same(lazy.Task, lazy.Task);
        runs[0].SetCanceled();
        // This read starts the second run, because the first was cancelled; without it runs[1]
        // would not exist.
        Assert.False(lazy.Task.IsCompleted);
        runs[1].SetResult(5);
        Assert.Equal((true, 2), (lazy.Task.IsCompletedSuccessfully, runs.Count));
    }

    /// <summary>
    /// Two words, or marks without a letter, keep the ordinary font.
    /// </summary>
    [Theory]
    [InlineData("Go!", true)]
    [InlineData("Go on!", false)]
    [InlineData("!?", false)]
    [InlineData("", false)]
    public void Only_one_latin_word_gets_the_decorative_font(string message, bool isDecorative) =>
        Assert.Equal(isDecorative, LanguageManager.GetSpecialFont(message) == ResourceManager.fontEngComic);

    [Fact]
    public void Scroll_distances_are_shares_of_the_hidden_length()
    {
        var view = New("view").Add<Rect>();
        view.Size = new Vector2(100, 200);
        var content = new SceneObject("content", view.Object).Add<Rect>();
        content.Size = new Vector2(100, 600);
        // 600 of content in a view of 200 hides 400, and 100 / 400 = 0.25.
        Assert.Equal(.25f, view.Object.Add<ScrollView>().NormalizeScrollDistance(1, 100), .001f);
    }

    [Fact]
    public void The_version_code_is_the_packages_on_Android_and_the_games_elsewhere()
    {
        (Application.Version, FeatureAndroid.CurrentActivity) = ("1.4.12", new Activity());
        // The dots are dropped: 1.4.12 becomes 1412.
        Assert.Equal("1412", BuildInfo.GetVersionCode());
        Application.Platform = RuntimePlatform.Android;
        Assert.Equal("77", BuildInfo.GetVersionCode());
    }

    sealed class Activity : IAndroidActivity
    {
        public string PackageName => Application.Identifier;

        /// <summary>
        /// Answers 77 only for the game's own package name, so a lookup with another name would
        /// show up as 0.
        /// </summary>
        public int GetPackageVersionCode(string packageName, int flags) => packageName == PackageName ? 77 : 0;
    }
}
