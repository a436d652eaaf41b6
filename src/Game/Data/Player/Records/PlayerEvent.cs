using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The state of each scheduled event, and the player's summer event progress.</summary>
public sealed partial class PlayerEvent : IPlayerDataBase
{
    readonly Dictionary<int, EventInfoData> dicEventInfo = [];

    [PublicAPI]
    [JsonIgnore] public IReadOnlyDictionary<int, EventInfoData> DicEventInfo => dicEventInfo;

    public void CheckData() => InitDic();

    /// <summary>Rebuilds the index and removes events that the schedule no longer lists.</summary>
    public void InitDic()
    {
        dicEventInfo.Clear();
        Infos.Set(Infos.Where(info => info.Spec is not null && dicEventInfo.TryAdd(info.EventId, info)));
    }

    /// <summary>True when the event wasn't open before.</summary>
    public bool AddEventInfo(int eventId, eEventInfoState state)
    {
        if (!dicEventInfo.TryGetValue(eventId, out var info))
        {
            info = new EventInfoData(eventId, state);
            Infos.Add(info);
            dicEventInfo.Add(eventId, info);
            return true;
        }
        bool wasOpen = info.IsOpen;
        info.SetEventState(state);
        return !wasOpen;
    }
}

public sealed partial class EventInfoData
{
    SpecEventSchedule? spec;

    public EventInfoData(int eventId, eEventInfoState state) => (EventId, State) = (eventId, (int)state);

    [JsonIgnore] public eEventInfoState EventState => (eEventInfoState)State;
    [JsonIgnore] public SpecEventSchedule? Spec => spec ??= SpecCall.GetEventSchedule(EventId);

    /// <summary>Includes the period after the event's end in which rewards can still be claimed.</summary>
    internal bool IsOpen => EventState is eEventInfoState.IN_PROGRESS or eEventInfoState.AFTER_PROGRESS;

    public void SetEventState(eEventInfoState state) => State = (int)state;
}
