namespace Thornvale.Game.Data.Tables;

/// <summary>Adds the amount formats that depend on the item to <see cref="Utils"/>.</summary>
public static class AmountFormats
{
    extension(Utils)
    {
        /// <summary>Letter suffixes for points and fast-growing currencies, thousands separators for other items.</summary>
        public static string GetAmountTextForDisplay(SpecItem item, long amount) =>
            UsesLetterSuffix(item) ? Utils.GetAlphabetText(amount) : Utils.GetThousandCommaText(amount);
    }

    /// <summary>As <see cref="GetAmountTextForDisplay"/> without making a string: for amounts that count while the battle runs.</summary>
    public static void WriteAmount(this Label label, SpecItem item, long amount)
    {
        if (UsesLetterSuffix(item)) label.WriteAlphabet(amount);
        else label.Write(amount, "#,0");
    }

    /// <summary>As <see cref="Utils.GetAlphabetText"/> without making a string.</summary>
    public static void WriteAlphabet(this Label label, double number)
    {
        Span<char> letters = stackalloc char[Utils.LongestAlphabetText];
        label.Write(letters[..Utils.WriteAlphabetText(number, letters)]);
    }

    /// <summary>Writes "1.2A/3.4B" without making a string.</summary>
    public static void WriteAlphabet(this Label label, double left, double whole)
    {
        Span<char> letters = stackalloc char[2 * Utils.LongestAlphabetText + 1];
        int length = Utils.WriteAlphabetText(left, letters);
        letters[length++] = '/';
        label.Write(letters[..(length + Utils.WriteAlphabetText(whole, letters[length..]))]);
    }

    static bool UsesLetterSuffix(SpecItem item) =>
        item.main_type == eItemMainType.POINT || item.main_type == eItemMainType.CURRENCY && (eCurrencyType)item.id is eCurrencyType.GOLD
            or eCurrencyType.SMELT_STONE or eCurrencyType.DREAM_GOLD
            or (>= eCurrencyType.COSTUME_SEND_PRESTIGE_1 and <= eCurrencyType.COSTUME_SEND_PRESTIGE_6);
}
