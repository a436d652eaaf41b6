/*
 * Checks that updates follow the order of the scene tree after each change to it. Recorders write
 * their one-letter names to a common list, and Expect plays one frame and compares. The steps
 * build on each other, so their order matters.
 */
namespace Thornvale.Engine.Tests.Objects;

public sealed class UpdateOrderTests
{
    /// <summary>The branch is large enough to cache its list of updates.</summary>
    [Fact]
    public void A_large_branch_follows_every_change_in_the_next_frame()
    {
        using var loop = new Loop();
        List<string> calls = [];
        var branch = new SceneObject("branch", new SceneObject("top"));
        var parts = "abcde".ToDictionary(static name => name, name => Add(name));

        Expect("abcde");
        // A second frame without a change, so that a remembered order is checked as well as a
        // fresh one.
        Expect("abcde");
        parts['b'].Object.SetActive(false);
        Expect("acde");
        parts['c'].IsEnabled = false;
        Expect("ade");
        parts['b'].Object.SetActive(true);
        Expect("abde");
        parts['c'].IsEnabled = true;
        Expect("abcde");
        parts['e'].Object.SetFirst();
        Expect("eabcd");
        // Without a parent it comes after the whole "top" tree, so even f, added to the branch
        // later, runs before it.
        parts['a'].Object.SetParent(null);
        Expect("ebcda");
        Add('f');
        Expect("ebcdfa");

        Recorder Add(char name)
        {
            var recorder = new SceneObject($"{name}", branch).Add<Recorder>();
            recorder.Calls = calls;
            return recorder;
        }

        void Expect(string order)
        {
            calls.Clear();
            loop.Step();
            // Each part writes its name in Update and again in LateUpdate, so "acde" is expected
            // as "acdeacde".
            Assert.Equal(order + order, string.Concat(calls));
        }
    }

    sealed class Recorder : Component
    {
        public List<string> Calls { get; set; } = [];

        protected override void Update() => Calls.Add(Object.Name);

        protected override void LateUpdate() => Calls.Add(Object.Name);
    }
}
