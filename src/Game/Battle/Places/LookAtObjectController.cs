namespace Thornvale.Game.Battle.Places;

/// <summary>Knows all that lean with the camera.</summary>
public sealed class LookAtObjectController : GameObjectSingleton<LookAtObjectController>
{
    static readonly Dictionary<int, ObjectCamLookAt> Nobody = [];

    readonly Dictionary<int, ObjectCamLookAt> _dicActiveObjects = [];

    public static IReadOnlyDictionary<int, ObjectCamLookAt> DicActiveObjects => Inst?._dicActiveObjects ?? Nobody;

    public static void AddToList(ObjectCamLookAt looker)
    {
        if (Instance is { } here) here._dicActiveObjects[looker.Id] = looker;
    }

    public static void RemoveFromList(ObjectCamLookAt looker) => Inst?._dicActiveObjects.Remove(looker.Id);

    /// <summary>After the camera has turned.</summary>
    public static void UpdateAll()
    {
        if (Inst is not { } here) return;
        foreach (var looker in here._dicActiveObjects.Values) looker.UpdateState();
    }
}
