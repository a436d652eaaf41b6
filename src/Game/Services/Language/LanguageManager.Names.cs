namespace Thornvale.Game.Services;

/// <content>What players may write.</content>
public static partial class LanguageManager
{
    public const int MinWordAmount = 2;
    public const int MaxWordAmount = 12;
    public const int GuildDescMaxWordAmount = 80;
    public const int GuildCommentMaxWordAmount = 30;

    const int BytesPerLetter = 3;

    /// <summary>Nobody may pass for staff or talk of cheating.</summary>
    const string AdditionalPatternsRegex =
        "운영자|고객센터|고객문의|고객지원|고객상담|일대일문의|문의담당|문의지원|운영팀|상담원|상담자|문의센터|helpservice|헬프서비스|마스터|고객만족|admin|담당자|관리자" +
        "|지엠|지앰|GM|쥐앰|쥐엠|해킹|핵|사이버수사대|해커|hacking|hack|라운지|운지|네이버|네이버라운지|GOD";

    public static eNickNameValid IsValidNickName(string nickname)
    {
        var length = NickNameLength(nickname);
        if (length != eNickNameValid.Valid) return length;
        return IsMatchSpecialCharacter(nickname, "_") ? eNickNameValid.ContainSpecialWord : CheckWords(nickname);
    }

    public static eNickNameValid IsValidGuildDesc(string desc) => CheckText(desc, 1, GuildDescMaxWordAmount);

    public static eNickNameValid IsValidGuildComment(string desc) => CheckText(desc, 0, GuildCommentMaxWordAmount);

    public static eNickNameValid NickNameLength(string name) => CheckStringLength(name, MinWordAmount, MaxWordAmount);

    /// <summary>Neither too long nor too short, in letters and in the bytes that the server stores. A bound of 0 is none.</summary>
    public static eNickNameValid CheckStringLength(string name, int min, int max)
    {
        int letters = name.Length, bytes = LibUtils.GetStringByte(name);
        if (max >= 1 && (letters > max || bytes > BytesPerLetter * max)) return eNickNameValid.MaxLength;
        return min > 0 && letters < min && bytes < BytesPerLetter * min ? eNickNameValid.MinLength : eNickNameValid.Valid;
    }

    /// <summary>Blanks and signs count as special, but for those in <paramref name="exceptString"/>.</summary>
    public static bool IsMatchSpecialCharacter(string text, string? exceptString) => LibUtils.IsMatchSpecialCharacter(text, exceptString);

    static eNickNameValid CheckText(string text, int min, int max)
    {
        var length = CheckStringLength(text, min, max);
        return length == eNickNameValid.Valid ? CheckWords(text) : length;
    }

    static eNickNameValid CheckWords(string text) =>
        QuillfenBadWordFilter.Contains(text, AdditionalPatternsRegex) ? eNickNameValid.ContainBadWord : eNickNameValid.Valid;
}
