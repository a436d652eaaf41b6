using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Clover;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>A clover buff: its remaining time, and the level it has reached through activations.</summary>
public sealed partial class CloverBuffData
{
    SpecCloverBuff? _binededSpec;

    /// <summary>Whether the buff is running. Not saved.</summary>
    [JsonIgnore] public bool IsActiveBuff { get; set; }

    [JsonIgnore] public SpecCloverBuff Spec => _binededSpec ?? InitAndGetSpec();

    /// <summary>False for the game-speed buff, which is a switch, and for a stored buff whose type the tables lack.</summary>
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

    /// <summary>True if the buff has never been activated.</summary>
    public bool IsFirstProgress() => Progress == 0 && Level == 1;

    /// <summary>Counts one activation and gains at most one level.</summary>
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

    /// <summary>Called once a second while the buff runs.</summary>
    public void DecreaseTime()
    {
        RemainTime--;
        if (RemainTime < 1) CloverBuffSystem.InactiveCloverBuff(this);
    }

    /// <summary>Looks up and caches the row, first clamping the level to those of the table.</summary>
    public SpecCloverBuff InitAndGetSpec()
    {
        Level = Math.Max(1, Level);
        if (IsMaxLevel()) InitToLastLevel();
        return _binededSpec = SpecCall.GetCloverBuff(Type, Level)!;
    }

    public void InitToLastLevel()
    {
        _binededSpec = SpecCall.GetCloverBuffsByType(Type).Last();
        (Level, Progress) = (_binededSpec.level, 0);
    }
}
