using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Clover;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>One of the clover's buffs: how long it still runs, and how far it has grown by being used.</summary>
public sealed partial class CloverBuffData
{
    SpecCloverBuff? _binededSpec;

    /// <summary>It runs. Known only within a run of the game.</summary>
    [JsonIgnore] public bool IsActiveBuff { get; set; }

    [JsonIgnore] public SpecCloverBuff Spec => _binededSpec ?? InitAndGetSpec();

    /// <summary>It runs for a time. The game's speed is a switch, and a buff that the game data don't know only stays stored.</summary>
    internal bool IsTimed => Type != eCloverBuffType.TIME_SCALE && SpecCall.GetCloverBuffsByType(Type).Count > 0;

    eCloverBuffType Type => (eCloverBuffType)BuffType;

    public void Init(eCloverBuffType buffType)
    {
        BuffType = (int)buffType;
        Level = 1;
        RemainTime = Progress = 0;
        InitAndGetSpec();
    }

    public bool IsMaxLevel() => SpecCall.GetCloverBuff(Type, Level + 1) is null;

    /// <summary>Never used yet.</summary>
    public bool IsFirstProgress() => Progress == 0 && Level == 1;

    /// <summary>Counts one use.</summary>
    public void IncreaseProgress()
    {
        if (IsMaxLevel()) return;
        Progress++;
        if (Progress < Spec.req_value) return;
        Progress -= Spec.req_value;
        Level++;
        LogManager.CLOVER_BUFF_LEVEL_UP(InitAndGetSpec().buff_type.ToEnumString(), Level - 1, Level);
    }

    public void InitRemainTime()
    {
        if (IsTimed) RemainTime = SpecCall.Option(eOption.CLOVER_BUFF_INIT_TIME);
    }

    /// <summary>Once a second while it runs.</summary>
    public void DecreaseTime()
    {
        RemainTime--;
        if (RemainTime < 1) CloverBuffSystem.InactiveCloverBuff(this);
    }

    /// <summary>A level that the game data don't reach (any more) becomes their last.</summary>
    SpecCloverBuff InitAndGetSpec()
    {
        if (IsMaxLevel())
        {
            Level = SpecCall.GetCloverBuffsByType(Type).Last().level;
            Progress = 0;
        }
        return _binededSpec = SpecCall.GetCloverBuff(Type, Level)!;
    }
}
