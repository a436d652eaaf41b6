using System.Diagnostics;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.RedDots;

/// <summary>
/// The tree of badges that show where something waits for the player. Nobody works a badge out where the state changes: he asks for
/// its check, and the next pass, at most a tenth of a second later, runs all checks that were asked for.
/// </summary>
public sealed partial class RedDotManager : GameObjectSingleton<RedDotManager>
{
    const double PassInterval = .1, AllInterval = 10;

    /// <summary>A pass that has worked for more milliseconds goes on in the next frame.</summary>
    const long msThres = 1;

    /// <summary>Every path begins with one of these. What lies below them is made at its first use.</summary>
    static readonly string[] tops =
    [
        "HERO", "DREAM_HERO", "GROWTH", "DUNGEON", "HUD", "SKY_ISLAND", "MENU", "SHOP", "SUMMON",
        "DREAM_TREE", "DREAM_TRAINING", "DREAM_SUMMON",
    ];

    readonly Dictionary<string, RedDot> Dic = [];
    readonly Stopwatch _stopWatch = new();
    eRedDotFlag _redDotFlag;

    /// <summary>The tree stands, and views may bind to it.</summary>
    public static bool IsInited => Inst is { Dic.Count: > 0 };

    /// <summary>Builds the tree and starts the passes.</summary>
    public static void InitData() => Instance?.Begin();

    /// <param name="path">Like "HERO/GEAR/RAPIER".</param>
    /// <returns>None before the tree stands, and for a path with an unknown beginning.</returns>
    public static RedDot? GetRedDot(string path) => Inst?.Find(path);

    /// <param name="path">Like "MENU/POSTBOX/POSTBOX".</param>
    /// <param name="value">0 is off.</param>
    public static void SetRedDot(string path, int value) => SetRedDot(path, value != 0);

    public static void SetRedDot(string path, bool isOn) => GetRedDot(path)?.SetValue(isOn);

    /// <summary>Asks for the checks of these badges in the next pass.</summary>
    public static void AddRequestRedDotUpdate(eRedDotFlag flags) => Inst?._redDotFlag |= flags;

    public static bool HasRedDotUpdateRequest(eRedDotFlag flags) => Inst is { } manager && (manager._redDotFlag & flags) != 0;

    /// <summary>Asks for the checks that a change of this item's amount can affect.</summary>
    public static void CheckAndAddRedDotRequestByItemUpdate(SpecItem item) => AddRequestRedDotUpdate(RedDotCauses.Of(item));

    /// <summary>Asks for the checks that a timer of this kind affects.</summary>
    public static void CheckAndAddRedDotRequestByPeriodicUpdate(ePeriodicKey key) => AddRequestRedDotUpdate(RedDotCauses.Of(key));

    void Begin()
    {
        Dic.Clear();
        var rootNode = new RedDot("", null);
        foreach (string top in tops) Dic[top] = new RedDot(top, rootNode);
        StartRoutine(CheckTimer(), nameof(CheckTimer));
        StartRoutine(AllFlagTimer(), nameof(AllFlagTimer));
    }

    RedDot? Find(string path)
    {
        if (Dic.TryGetValue(path, out var known)) return known;

        int slash = path.LastIndexOf('/');
        return slash >= 0 && Find(path[..slash]) is { } parent ? Dic[path] = new RedDot(path[(slash + 1)..], parent) : null;
    }

    IEnumerator<Pause> CheckTimer()
    {
        while (true)
        {
            // Taken before the checks run, so that what is asked for meanwhile waits for the next pass and isn't lost.
            var requested = _redDotFlag;
            _redDotFlag = eRedDotFlag.None;
            _stopWatch.Restart();
            foreach (var (flag, content, check) in checks)
            {
                if ((requested & flag) == 0 || !ContentUnlockSystem.CheckUnlocked(content)) continue;
                Guard.Run(check);
                if (_stopWatch.ElapsedMilliseconds <= msThres) continue;

                yield return Pause.Frame;
                _stopWatch.Restart();
            }
            yield return Pause.RealSeconds(PassInterval);
        }
    }

    /// <summary>Puts right a badge whose cause asks for no check.</summary>
    IEnumerator<Pause> AllFlagTimer()
    {
        while (true)
        {
            yield return Pause.Seconds(AllInterval);
            _redDotFlag = eRedDotFlag.ALL;
        }
    }
}
