/*
 * Keeps the lookers that are enabled, so a change of camera tilt can be passed to them in one
 * call. ObjectCamLookAt adds and removes itself, and takes the current tilt when enabled.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Places;

/// <summary>Tracks the enabled <see cref="ObjectCamLookAt"/> components.</summary>
public sealed class LookAtObjectController : GameObjectSingleton<LookAtObjectController>
{
    static readonly Dictionary<int, ObjectCamLookAt> Empty = [];

    readonly Dictionary<int, ObjectCamLookAt> _dicActiveObjects = [];

    [PublicAPI] public static IReadOnlyDictionary<int, ObjectCamLookAt> DicActiveObjects => Inst?._dicActiveObjects ?? Empty;

    public static void AddToList(ObjectCamLookAt looker)
    {
        // Keyed by Id, so adding a looker twice keeps one entry.
        if (Instance is { } here) here._dicActiveObjects[looker.Id] = looker;
    }

    public static void RemoveFromList(ObjectCamLookAt looker) => Inst?._dicActiveObjects.Remove(looker.Id);

    /// <summary>Call after the camera's tilt has changed.</summary>
    public static void UpdateAll()
    {
        if (Inst is not { } here) return;
        // UpdateState must not enable or disable lookers, as that would change the dictionary
        // during the loop.
        foreach (var looker in here._dicActiveObjects.Values) looker.UpdateState();
    }
}
