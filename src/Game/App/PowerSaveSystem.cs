namespace Thornvale.Game.App;

/// <summary>The dim screen that counts while nobody looks. There is none yet.</summary>
public static partial class PowerSaveSystem
{
    public static void Init() { }

    public static void OnCounterChanged(ePowerSaveCounterType type, long value) { }
}
