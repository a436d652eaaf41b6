using System.Text;
using System.Text.Json;
using System.Text.Unicode;
using Newtonsoft.Json;
using JsonException = System.Text.Json.JsonException;

namespace Thornvale.Server.Players;

/// <summary>Reads the records that clients save.</summary>
static class SaveReader
{
    /// <summary>A record with more unreadable values is given up, because each costs an exception.</summary>
    const int MaxFaults = 100;

    static readonly SaveContracts contracts = new();

    /// <summary>Leaves out values that don't fit the record. Returns null if the text is not a JSON object or has too many of them.</summary>
    public static T? Read<T>(byte[] json) where T : class
    {
        if (!IsJsonObject(json)) return null;
        int faults = 0;
        try
        {
            return JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(json), new JsonSerializerSettings
            {
                ContractResolver = contracts,
                Error = (_, fault) => fault.ErrorContext.Handled = ++faults <= MaxFaults,
            });
        }
        catch (Exception) when (faults > MaxFaults)
        {
            return null;
        }
    }

    public static string Write(object record) => JsonConvert.SerializeObject(record, new JsonSerializerSettings { ContractResolver = contracts });

    // PERF: validates without building a tree, which would take sixty times the size of the text.
    public static bool IsJsonObject(byte[] json)
    {
        try
        {
            var reader = new Utf8JsonReader(json);
            return Utf8.IsValid(json) && reader.Read() && reader.TokenType == JsonTokenType.StartObject && reader.TrySkip() && !reader.Read();
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
