namespace Thornvale.Server.Hosting;

/// <summary>Rejects a call with a status code. The call's changes are rolled back, and the client does not retry.</summary>
sealed class Refusal(int code, string reason) : Exception(reason)
{
    public Refusal(GameErrorCodes code) : this((int)code, code.ToString()) { }

    public Refusal(GuildErrorCode code) : this((int)code, code.ToString()) { }

    public Refusal(UniversalResponseCode code) : this((int)code, code.ToString()) { }

    public int Code => code;
}
