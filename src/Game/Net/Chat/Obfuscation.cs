using System.Security.Cryptography;
using System.Text;
using JetBrains.Annotations;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net.Chat;

/// <summary>Wraps event payloads in signed envelopes, and unwraps them.</summary>
public static class Obfuscation
{
    public static class PropertyName
    {
        public const string exp = "exp", t = "t", s = "s";
    }

    [PublicAPI]
    public static ObfuscationInfo? Obf { get; set; }

    /// <summary>Derives the signing key: 32 lowercase hexadecimal digits.</summary>
    public static byte[] ObfuscationBytes(byte[] k, byte[] s)
    {
        byte[] material = [.. k, .. s];
        foreach (int[] range in ChatSettings.Current.KeyPermutation) material.AsSpan(range[0], range[1]).Reverse();
        return Encoding.ASCII.GetBytes(Convert.ToHexStringLower(HMACMD5.HashData(material, ReadOnlySpan<byte>.Empty)));
    }

    public static JObject ObfuscationFromObject(object payload, ObfuscationInfo? info) => ObfuscationFromJObject(JObject.FromObject(payload), info);

    /// <param name="info">Null leaves the payload unwrapped.</param>
    public static JObject ObfuscationFromJObject(JObject payload, ObfuscationInfo? info)
    {
        if (info is null) return payload;

        var stamped = new JObject(payload) { [PropertyName.exp] = JWTHelper.GetExpired() };
        string token = JWTHelper.Encode(stamped.ToString(Formatting.None), ObfuscationBytes(info.K, info.S));
        return JObject.FromObject(new ChatObfuscationMessage(Encoding.ASCII.GetString(info.S), token));
    }

    public static JObject DeobfuscationJObject(JObject envelope, byte[]? k)
    {
        ArgumentNullException.ThrowIfNull(k);
        string token = (string?)envelope[PropertyName.t] ?? throw new FormatException("t 없음"); // "There is no t."
        string seed = (string?)envelope[PropertyName.s] ?? throw new FormatException("s 없음"); // "There is no s."
        return Parse(JWTHelper.Decode(token, ObfuscationBytes(k, Encoding.ASCII.GetBytes(seed))));
    }

    /// <summary>Unlike the library's default, this leaves a chat line that looks like a date as it was written.</summary>
    internal static JObject Parse(string json) => JObject.Load(new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None });
}

/// <summary>The key material of a connection with the seed of one message.</summary>
public sealed class ObfuscationInfo
{
    const int ShortestSeed = 8, LongestSeed = 13, LowestByte = '%', HighestByte = '~';

    ObfuscationInfo(byte[] k, byte[] s) => (K, S) = (k, s);

    public byte[] K { get; }

    public byte[] S { get; }

    public static ObfuscationInfo Create(byte[] pk)
    {
        ArgumentNullException.ThrowIfNull(pk);
        byte[] seed = new byte[RandomNumberGenerator.GetInt32(ShortestSeed, LongestSeed + 1)];
        foreach (ref byte value in seed.AsSpan()) value = (byte)RandomNumberGenerator.GetInt32(LowestByte, HighestByte + 1);
        return new ObfuscationInfo(pk, seed);
    }

    public ObfuscationInfo Clone() => Create(K);
}

public sealed record ChatObfuscationMessage(string s, string t);
