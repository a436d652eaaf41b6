using System.Buffers.Text;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net;

/// <summary>The token that the last login gave. It says when it was issued and when it ends.</summary>
public sealed class GrpcJwt : Singleton<GrpcJwt>
{
    /// <summary>Seconds before its end from which on a token is renewed: it must still hold when it arrives.</summary>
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
    /// Seconds since it came, whatever the server's clock says. The machine's own clock stops while it sleeps, its date can be
    /// put back: the greater of the two spans counts.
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
