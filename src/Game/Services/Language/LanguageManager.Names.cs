namespace Thornvale.Game.Services;

/// <content>Validation of names and texts that players enter.</content>
public static partial class LanguageManager
{
    public const int MinWordAmount = 2;
    public const int MaxWordAmount = 12;
    public const int GuildDescMaxWordAmount = 80;
    public const int GuildCommentMaxWordAmount = 30;

    const int BytesPerLetter = 3, TooLong = 1, TooShort = 2;

    /// <summary>Words that impersonate staff or refer to cheating.</summary>
    const string AdditionalPatternsRegex =
        "운영자|고객센터|고객문의|고객지원|고객상담|일대일문의|문의담당|문의지원|운영팀|상담원|상담자|문의센터|helpservice|헬프서비스|마스터|고객만족|admin|담당자|관리자" +
        "|지엠|지앰|GM|쥐앰|쥐엠|해킹|핵|사이버수사대|해커|hacking|hack|라운지|운지|네이버|네이버라운지|GOD";

    public static eNickNameValid IsValidNickName(string nickname)
    {
        var length = ToValidity(NickNameLength(nickname));
        if (length != eNickNameValid.Valid) return length;
        return IsMatchSpecialCharacter(nickname, "_") ? eNickNameValid.ContainSpecialWord : CheckWords(nickname);
    }

    public static eNickNameValid IsValidGuildDesc(string desc) => CheckText(desc, 1, GuildDescMaxWordAmount);

    public static eNickNameValid IsValidGuildComment(string desc) => CheckText(desc, 0, GuildCommentMaxWordAmount);

    public static (bool ok, int result) NickNameLength(string name) => CheckStringLength(name, MinWordAmount, MaxWordAmount);

    /// <summary>Checks the length in UTF-16 units and UTF-8 bytes. A bound of 0 is not checked.</summary>
    /// <returns>The result is 0 if the length is valid, 1 if too long, 2 if too short.</returns>
    public static (bool ok, int result) CheckStringLength(string name, int min, int max)
    {
        int letters = name.Length, bytes = LibUtils.GetStringByte(name);
        if (max >= 1 && (letters > max || bytes > BytesPerLetter * max)) return (false, TooLong);
        return min > 0 && letters < min && bytes < BytesPerLetter * min ? (false, TooShort) : (true, 0);
    }

    /// <summary>Spaces and punctuation count as special, except those in <paramref name="exceptString"/>.</summary>
    public static bool IsMatchSpecialCharacter(string text, string? exceptString) => LibUtils.IsMatchSpecialCharacter(text, exceptString);

    static eNickNameValid CheckText(string text, int min, int max)
    {
        var length = ToValidity(CheckStringLength(text, min, max));
        return length == eNickNameValid.Valid ? CheckWords(text) : length;
    }

    static eNickNameValid ToValidity((bool ok, int result) length) =>
        length.ok ? eNickNameValid.Valid : length.result == TooLong ? eNickNameValid.MaxLength : eNickNameValid.MinLength;

    static eNickNameValid CheckWords(string text) =>
        QuillfenBadWordFilter.Contains(text, AdditionalPatternsRegex) ? eNickNameValid.ContainBadWord : eNickNameValid.Valid;
}
