namespace Thornvale.Game.Net;

/// <content>Boxes that the server opens.</content>
public sealed partial class NetworkManager
{
    public static GameTask<(bool, List<SummonBoxItem>?)> RequestSummonBoxCount(int id, int count) => new(default((bool, List<SummonBoxItem>?)));
}
