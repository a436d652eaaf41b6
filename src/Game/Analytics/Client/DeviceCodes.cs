namespace Thornvale.Game.Analytics;

public static class CarrierInfo
{
    static int? code;

    static CarrierInfo() => StaticState.ResetBy(static () => code = null);

    /// <summary>The mobile country and network code, or 0. The device is asked once a run.</summary>
    public static int GetNetworkOperator() => code ??= int.TryParse(Application.NetworkOperator, out int parsed) ? parsed : 0;
}

public static class StoreInfo
{
    /// <summary>None of the supported stores reports its country.</summary>
    public static string GetStoreCountryCode() => "";
}

public static class LanguageHelper
{
    public static string LanguageTo2LetterISOCode() => SystemLanguages.Codes.GetValueOrDefault(Application.SystemLanguage, "en");
}
