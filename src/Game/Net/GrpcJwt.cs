using System.Buffers.Text;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net;

/// <summary>Holds the access token of the last login and decides when it has expired.</summary>
public sealed class GrpcJwt : Singleton<GrpcJwt>
{
    /// <summary>A token is renewed this many seconds early, so that it is still valid when a call reaches the server.</summary>
    const int Margin = 30;

    long exp;
    long iat;
    string _token = "";
    long setAt;
    DateTimeOffset setOn;

    public bool IsExistToken() => _token.Length > 0;

    public string GetToken() => _token;

    public void ClearToken() => _token = "";

    public void SetToken(string jwtStr)
    {
        string claims = Encoding.UTF8.GetString(Base64Url.DecodeFromChars(jwtStr.Split('.')[1]));
        var payload = JObject.Parse(claims);
        exp = (long)payload["exp"]!;
        iat = (long)payload["iat"]!;
        _token = jwtStr;
        setAt = Loop.Current.Clock.GetTimestamp();
        setOn = Loop.Current.Clock.GetUtcNow();
    }

    public bool IsExpire() => !IsExistToken() || iat + Math.Round(Age) > exp - Margin;

    /// <summary>
    /// Seconds since the token arrived, independent of the server's clock. The monotonic clock stops during system sleep and the
    /// wall clock can be set back, so the greater of the two spans is used.
    /// </summary>
    double Age
    {
        get
        {
            var clock = Loop.Current.Clock;
            return Math.Max(clock.GetElapsedTime(setAt).TotalSeconds, (clock.GetUtcNow() - setOn).TotalSeconds);
        }
    }
}
