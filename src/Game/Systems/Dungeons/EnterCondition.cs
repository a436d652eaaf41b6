namespace Thornvale.Game.Systems.Dungeons;

/// <summary>One slot of a stage's enter-condition row.</summary>
public readonly record struct EnterCondition(eStageEnterConditionType Type, int Value)
{
    public bool IsEmpty => Type == eStageEnterConditionType.NONE || Value == 0;
}
