namespace Thornvale.Game.Services.Store;

/// <summary>Holds the store client that is in use.</summary>
public static class QuillfenIap
{
    public enum EnumStoreType
    {
        GENERAL = 0,
        ONESTORE = 1,
    }

    static QuillfenIap() => StaticState.ResetBy(ReloadDomain);

    public static AbstractQuillfenIap? Instance { get; private set; }

    /// <summary>The first client that is passed stays installed.</summary>
    public static GameTask<InitializeResult> Initialize(IapInitializeParam param) => (Instance ??= param.Instance).Initialize(param);

    public static void ReloadDomain() => Instance = null;
}
