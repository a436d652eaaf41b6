namespace Thornvale.Server.Hosting;

/// <summary>Work that has to be done before any call changes something. Runs in the call's transaction.</summary>
interface IBeforeCall
{
    void Prepare();
}
