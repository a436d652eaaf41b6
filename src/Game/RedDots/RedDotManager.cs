using JetBrains.Annotations;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.RedDots;

/// <summary>
/// The tree of badges that show where the player has something to do. Code that changes the state only requests a check; the next pass,
/// at most a tenth of a second later, runs all requested checks.
/// </summary>
public sealed partial class RedDotManager : GameObjectSingleton<RedDotManager>
{
    const double PassInterval = .1, AllInterval = 10;

    /// <summary>The budget of a pass per frame, in whole milliseconds.</summary>
    const long msThres = 1;

    /// <summary>In the dream theme every content counts as unlocked, and the records that the other checks read are blank.</summary>
    const eRedDotFlag CheckedInDream = eRedDotFlag.HERO_EQUIPMENT | eRedDotFlag.HERO_COSTUME | eRedDotFlag.DREAM_TREE | eRedDotFlag.DREAM_SUMMON
        | eRedDotFlag.DREAM_TRAIN | eRedDotFlag.DREAM_PASS | eRedDotFlag.GUILD | eRedDotFlag.SKYISLAND_RELIC;

    /// <summary>Every path begins with one of these. Deeper nodes are created on first use.</summary>
    static readonly string[] tops =
    [
        "HERO", "DREAM_HERO", "GROWTH", "DUNGEON", "HUD", "SKY_ISLAND", "MENU", "SHOP", "SUMMON",
        "DREAM_TREE", "DREAM_TRAINING", "DREAM_SUMMON",
    ];

    readonly Dictionary<string, RedDot> Dic = [];
    readonly HashSet<string> unknownTops = [];
    readonly eRedDotFlag unownedFlags = checks.Aggregate(eRedDotFlag.ALL, static (rest, row) => rest & ~row.Flag);
    eRedDotFlag _redDotFlag;

    /// <summary>When the pass began its work in this frame, by the loop's clock, so that a played game repeats on any machine.</summary>
    long? startedAt;

    /// <summary>The row at which an interrupted pass resumes; 0 between passes.</summary>
    int nextRow;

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
    [PublicAPI]
    public static void SetRedDot(string path, int value) => SetRedDot(path, value != 0);

    public static void SetRedDot(string path, bool isOn) => GetRedDot(path)?.SetValue(isOn);

    /// <summary>Requests these checks for the next pass.</summary>
    public static void AddRequestRedDotUpdate(eRedDotFlag flags) => Inst?._redDotFlag |= flags;

    public static bool HasRedDotUpdateRequest(eRedDotFlag flags) => Inst is { } manager && (manager._redDotFlag & flags) != 0;

    public static void RemoveRedDotUpdateRequest(eRedDotFlag flags) => Inst?._redDotFlag &= ~flags;

    [PublicAPI]
    public static void RemoveAllRedDotUpdateRequest() => RemoveRedDotUpdateRequest(eRedDotFlag.ALL);

    /// <summary>Requests the checks that a change of this item's amount can affect.</summary>
    public static void CheckAndAddRedDotRequestByItemUpdate(SpecItem item) => AddRequestRedDotUpdate(RedDotCauses.Of(item));

    /// <summary>Requests the checks that a timer of this kind affects.</summary>
    public static void CheckAndAddRedDotRequestByPeriodicUpdate(ePeriodicKey key) => AddRequestRedDotUpdate(RedDotCauses.Of(key));

    /// <summary>Makes the node the parent of each of its direct children.</summary>
    public static void SetParent(RedDot node)
    {
        foreach (var child in node.children) child.Parent = node;
    }

    /// <summary>Runs one pass over the requested checks, or resumes the pass that used up the previous frame's budget.</summary>
    /// <returns>False if the pass has to continue in the next frame.</returns>
    public bool UpdateRedDotData()
    {
        if (!IsInited) return true;

        StartTimer();
        while (nextRow < checks.Length)
        {
            var row = checks[nextRow++];
            if (!HasRedDotUpdateRequest(row.Flag)) continue;

            // Cleared first, so that a request made during or after the check is served by the next pass.
            RemoveRedDotUpdateRequest(row.Flag);
            Guard.Run(RunIfOpen, row);
            if (CheckEndYield()) return false;
        }
        nextRow = 0;
        RemoveRedDotUpdateRequest(unownedFlags);
        StopTimer();
        return true;
    }

    /// <summary>Stops the timer if the pass has used up this frame's budget.</summary>
    /// <returns>Whether the pass must yield.</returns>
    public bool CheckEndYield()
    {
        if (startedAt is not { } start || (long)Loop.Current.Clock.GetElapsedTime(start).TotalMilliseconds <= msThres) return false;
        StopTimer();
        return true;
    }

    public void StartTimer() => startedAt = Loop.Current.Clock.GetTimestamp();

    public void StopTimer() => startedAt = null;

    void Begin()
    {
        ClearRedDot();
        var rootNode = new RedDot("");
        foreach (string top in tops) rootNode.children.Add(Dic[top] = new RedDot(top));
        SetParent(rootNode);
        nextRow = 0;
        _redDotFlag = eRedDotFlag.ALL;
        StartRoutine(CheckTimer(), nameof(CheckTimer));
        StartRoutine(AllFlagTimer(), nameof(AllFlagTimer));
    }

    RedDot? Find(string path)
    {
        if (Dic.TryGetValue(path, out var known)) return known;

        int slash = path.LastIndexOf('/');
        if (slash < 0)
        {
            if (unknownTops.Add(path)) Log.Warn($"No badge path begins with '{path}'.");
            return null;
        }
        if (Find(path[..slash]) is not { } parent) return null;

        var node = new RedDot(path[(slash + 1)..]) { Parent = parent };
        parent.children.Add(node);
        return Dic[path] = node;
    }

    IEnumerator<Pause> CheckTimer()
    {
        while (true) yield return UpdateRedDotData() ? Pause.RealSeconds(PassInterval) : Pause.Frame;
    }

    static void RunIfOpen((eRedDotFlag Flag, eContentUnlockKey[] Contents, Action Check) row)
    {
        if (PDManager.Theme == eGameTheme.DREAM && (row.Flag & CheckedInDream) == 0) return;
        if (Array.TrueForAll(row.Contents, ContentUnlockSystem.CheckUnlocked)) row.Check();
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
