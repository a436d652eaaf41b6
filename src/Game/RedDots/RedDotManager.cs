using System.Diagnostics;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Game.RedDots;

/// <summary>
/// The tree of badges that show where the player has something to do. Code that changes the state only requests a check; the next pass,
/// at most a tenth of a second later, runs all requested checks.
/// </summary>
public sealed partial class RedDotManager : GameObjectSingleton<RedDotManager>
{
    const double PassInterval = .1, AllInterval = 10;

    /// <summary>A pass that has worked for more milliseconds goes on in the next frame.</summary>
    const long msThres = 1;

    /// <summary>In the dream theme every content counts as unlocked, and the records that the other checks read are blank.</summary>
    const eRedDotFlag CheckedInDream = eRedDotFlag.HERO_EQUIPMENT | eRedDotFlag.HERO_COSTUME | eRedDotFlag.DREAM_TREE | eRedDotFlag.DREAM_SUMMON
        | eRedDotFlag.DREAM_TRAIN | eRedDotFlag.DREAM_PASS | eRedDotFlag.GUILD;

    /// <summary>Every path begins with one of these. What lies below them is made at its first use.</summary>
    static readonly string[] tops =
    [
        "HERO", "DREAM_HERO", "GROWTH", "DUNGEON", "HUD", "SKY_ISLAND", "MENU", "SHOP", "SUMMON",
        "DREAM_TREE", "DREAM_TRAINING", "DREAM_SUMMON",
    ];

    readonly Dictionary<string, RedDot> Dic = [];
    readonly HashSet<string> unknownTops = [];
    readonly Stopwatch _stopWatch = new();
    eRedDotFlag _redDotFlag;

    /// <summary>The tree has been built, and views may bind to it.</summary>
    public static bool IsInited => Inst is { Dic.Count: > 0 };

    /// <summary>Builds the tree and starts the passes with a full one.</summary>
    public static void InitData() => Instance?.Begin();

    public static void ClearRedDot() => Inst?.Dic.Clear();

    /// <param name="path">Like "HERO/GEAR/RAPIER".</param>
    /// <returns>Null before the tree is built, and for a path with an unknown first segment.</returns>
    public static RedDot? GetRedDot(string path) => IsInited ? Inst!.Find(path) : null;

    /// <param name="path">Like "MENU/POSTBOX/POSTBOX".</param>
    /// <param name="value">0 is off.</param>
    public static void SetRedDot(string path, int value) => SetRedDot(path, value != 0);

    public static void SetRedDot(string path, bool isOn) => GetRedDot(path)?.SetValue(isOn);

    /// <summary>Requests these checks for the next pass.</summary>
    public static void AddRequestRedDotUpdate(eRedDotFlag flags) => Inst?._redDotFlag |= flags;

    public static bool HasRedDotUpdateRequest(eRedDotFlag flags) => Inst is { } manager && (manager._redDotFlag & flags) != 0;

    public static void RemoveRedDotUpdateRequest(eRedDotFlag flags) => Inst?._redDotFlag &= ~flags;

    public static void RemoveAllRedDotUpdateRequest() => RemoveRedDotUpdateRequest(eRedDotFlag.ALL);

    /// <summary>Requests the checks that a change of this item's amount can affect.</summary>
    public static void CheckAndAddRedDotRequestByItemUpdate(SpecItem item) => AddRequestRedDotUpdate(RedDotCauses.Of(item));

    /// <summary>Requests the checks that a timer of this kind affects.</summary>
    public static void CheckAndAddRedDotRequestByPeriodicUpdate(ePeriodicKey key) => AddRequestRedDotUpdate(RedDotCauses.Of(key));

    void Begin()
    {
        ClearRedDot();
        var rootNode = new RedDot("", null);
        foreach (string top in tops) Dic[top] = new RedDot(top, rootNode);
        _redDotFlag = eRedDotFlag.ALL;
        StartRoutine(CheckTimer(), nameof(CheckTimer));
        StartRoutine(AllFlagTimer(), nameof(AllFlagTimer));
    }

    RedDot? Find(string path)
    {
        if (Dic.TryGetValue(path, out var known)) return known;

        int slash = path.LastIndexOf('/');
        if (slash >= 0) return Find(path[..slash]) is { } parent ? Dic[path] = new RedDot(path[(slash + 1)..], parent) : null;
        if (unknownTops.Add(path)) Log.Warn($"No badge path begins with '{path}'.");
        return null;
    }

    IEnumerator<Pause> CheckTimer()
    {
        var pass = checks.GroupBy(static row => row.Flag).Select(static rows => (Flag: rows.Key, Rows: rows.ToArray())).ToArray();
        var unowned = pass.Aggregate(eRedDotFlag.ALL, static (rest, check) => rest & ~check.Flag);
        while (true)
        {
            _stopWatch.Restart();
            foreach (var (flag, rows) in pass)
            {
                if (!IsInited || !HasRedDotUpdateRequest(flag)) continue;
                // Cleared first, so that a request made during or after the check is served by the next pass.
                RemoveRedDotUpdateRequest(flag);
                foreach (var (_, content, check) in rows) Guard.Run(RunIfOpen, (flag, content, check));
                if (_stopWatch.ElapsedMilliseconds <= msThres) continue;

                yield return Pause.Frame;
                _stopWatch.Restart();
            }
            RemoveRedDotUpdateRequest(unowned);
            yield return Pause.RealSeconds(PassInterval);
        }
    }

    static void RunIfOpen((eRedDotFlag Flag, eContentUnlockKey Content, Action Check) row)
    {
        if (InGameManager.Theme == eGameTheme.DREAM && (row.Flag & CheckedInDream) == 0) return;
        if (ContentUnlockSystem.CheckUnlocked(row.Content)) row.Check();
    }

    /// <summary>Corrects the badges whose cause requests no check.</summary>
    IEnumerator<Pause> AllFlagTimer()
    {
        while (true)
        {
            yield return Pause.Seconds(AllInterval);
            _redDotFlag = eRedDotFlag.ALL;
        }
    }
}
