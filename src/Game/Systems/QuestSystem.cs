namespace Thornvale.Game.Systems;

/// <summary>The quests at work. There are none yet.</summary>
public static partial class QuestSystem
{
    public static void Init() { }

    public static void Clear() { }

    /// <inheritdoc cref="MissionConditionSystem.GetMaxValue"/>
    public static int GetMaxValue(QuestData quest) => MissionConditionSystem.GetMaxValue(quest.Spec!.type, quest.Spec.value);
}
