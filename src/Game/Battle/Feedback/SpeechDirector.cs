using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// Decides whose words are shown. One speaker is heard at a time: a boss who begins to speak, then the higher order level, at equal levels
/// a boss, then the newer line; of a crowd's monsters, the one that already speaks. Only the army of a story, or actors who say the same,
/// may speak together, each beside the other. A line that has given way does not come back.
/// </summary>
public static class SpeechDirector
{
    static SpeechDirector() => StaticState.ResetBy(static () => Reserved = Area.None);

    /// <summary>Where an announcement stands on the screen. Balloons with words are hidden there.</summary>
    public static Area Reserved { get; set; } = Area.None;

    /// <summary>Whether an announcement or somebody's words stand there.</summary>
    public static bool IsTaken(in Area place)
    {
        if (place.Overlaps(Reserved)) return true;
        foreach (var line in FXSpeechBubble.ListSpeechBubble)
            if (line is { Initialized: true, HasWords: true, HasYielded: false } && place.Overlaps(line.Covered)) return true;
        return false;
    }

    /// <summary>Whether words of the speaker with this anchor are on the screen.</summary>
    public static bool IsSpeaking(SceneObject? anchor)
    {
        foreach (var line in FXSpeechBubble.ListSpeechBubble)
            if (line is { Initialized: true, HasWords: true } && ReferenceEquals(line.BindedAnchor, anchor)) return true;
        return false;
    }

    /// <summary>Closes the speaker's current bubble. Returns false if that one has a higher order level and can still be heard.</summary>
    internal static bool TryTakeTurn(FXSpeechBubble bubble)
    {
        foreach (var other in FXSpeechBubble.ListSpeechBubble)
        {
            if (bubble.BindedAnchor is null || !other.Initialized || !ReferenceEquals(other.BindedAnchor, bubble.BindedAnchor)) continue;
            if (!other.HasYielded && bubble.OrderLevel < other.OrderLevel) return false;
            other.Despawn();
        }
        return true;
    }

    /// <summary>Whether another speaker's line, or a boss's presence, takes precedence over this one.</summary>
    internal static bool MustYield(FXSpeechBubble line)
    {
        if (line.IsReminder && UnitSpawner.Boss is not null) return true;
        bool isNewer = false;
        foreach (var other in FXSpeechBubble.ListSpeechBubble)
        {
            if (ReferenceEquals(other, line)) isNewer = true;
            else if (other is { Initialized: true, HasWords: true, HasYielded: false } && Disturbs(other, line)
                && (!line.Initialized || Precedes(other, line, isNewer))) return true;
        }
        return false;
    }

    /// <summary>Whether a bubble that has given way to this one can still be seen.</summary>
    internal static bool MustWait(FXSpeechBubble line)
    {
        foreach (var other in FXSpeechBubble.ListSpeechBubble)
            if ((!other.Initialized || other.HasYielded) && other is { HasWords: true, IsSeen: true } && line.Initialized && Disturbs(other, line)) return true;
        return false;
    }

    static bool Disturbs(FXSpeechBubble other, FXSpeechBubble line)
    {
        if (ReferenceEquals(other.BindedAnchor, line.BindedAnchor)) return true;
        bool isTogether = AreCrowd(other, line) ? InGameManager.Battle is { IsStory: true } : other.Message == line.Message;
        return !isTogether || other.Covered.Overlaps(line.Covered);
    }

    static bool AreCrowd(FXSpeechBubble one, FXSpeechBubble other) => one.IsCrowdLine && other.IsCrowdLine;

    static bool Precedes(FXSpeechBubble other, FXSpeechBubble line, bool isNewer)
    {
        var (older, newer) = isNewer ? (line, other) : (other, line);
        if (newer.IsBossLine && !older.IsBossLine) return isNewer;
        if (AreCrowd(newer, older)) return !isNewer;
        if (other.OrderLevel != line.OrderLevel) return other.OrderLevel > line.OrderLevel;
        return other.IsBossLine == line.IsBossLine ? isNewer : other.IsBossLine;
    }
}
