namespace Thornvale.Game.Data.Tables;

public static partial class SpecCall
{
    /// <summary>By part of a key, the indices of the texts that have not been chosen since all were.</summary>
    static readonly Dictionary<string, List<int>> unsaidTexts = [];

    static SpecCall() => StaticState.ResetBy(static () => unsaidTexts.Clear());

    public static bool HasLocalizeKey(string? localKey) => SpecDataManager.Instance?.HasLocalizeKey(localKey) ?? false;

    public static string GetLocalizeText(string? localKey) => SpecDataManager.Instance?.GetLocalizeText(localKey) ?? "";

    /// <summary>One of the texts whose keys contain this one, like "R_GoldDungeon_Dialogue_". None is repeated before all have been chosen.</summary>
    public static string GetRandomLocalize(string includeKey)
    {
        if (SpecDataManager.Instance is not { } spec) return "";
        var texts = spec.GetLocalizeTextInclude(includeKey);
        if (!unsaidTexts.TryGetValue(includeKey, out var unsaid)) unsaidTexts[includeKey] = unsaid = [.. Enumerable.Range(0, texts.Count)];
        int choice = Dice.Looks.Next(unsaid.Count), text = unsaid[choice];
        unsaid.RemoveAt(choice);
        if (unsaid.Count > 0) return texts[text];

        // The last one is left out once, or it could come twice in a row.
        for (int i = 0; i < texts.Count; i++)
            if (i != text || texts.Count == 1) unsaid.Add(i);
        return texts[text];
    }
}
