namespace Thornvale.Server.Hosting;

/// <summary>A call that the rules turn down. What it changed so far is taken back, and the client goes on.</summary>
sealed class Refusal(int code, string reason) : Exception(reason)
{
    public Refusal(GameErrorCodes code) : this((int)code, code.ToString()) { }

    public Refusal(GuildErrorCode code) : this((int)code, code.ToString()) { }

    public int Code => code;
}
