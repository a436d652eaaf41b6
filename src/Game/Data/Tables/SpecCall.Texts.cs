namespace Thornvale.Game.Data.Tables;

public static partial class SpecCall
{
    public static bool HasLocalizeKey(string? localKey) => SpecDataManager.Instance?.HasLocalizeKey(localKey) ?? false;

    public static string GetLocalizeText(string? localKey) => SpecDataManager.Instance?.GetLocalizeText(localKey) ?? "";

    /// <summary>One of the texts whose keys contain this one, like "R_GoldDungeon_Dialogue_".</summary>
    public static string GetRandomLocalize(string includeKey) =>
        SpecDataManager.Instance is { } spec ? Dice.Looks.Pick(spec.GetLocalizeTextInclude(includeKey)) : "";
}
