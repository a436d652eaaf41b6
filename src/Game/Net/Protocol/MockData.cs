/*
 * Builds one success response on first use and hands that same instance to each caller, so
 * changing it alters the replies that share it.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Net.Protocol;

/// <summary>What the replies of a <see cref="MockServer"/> share.</summary>
[PublicAPI]
public static class MockData
{
    static CommonResponseData? _commonResponseData;

    public static CommonResponseData GetCommonResponseData() =>
        _commonResponseData ??= new CommonResponseData { StatusCode = (int)UniversalResponseCode.Success, Message = "Ok - This is MockServer Data" };
}
