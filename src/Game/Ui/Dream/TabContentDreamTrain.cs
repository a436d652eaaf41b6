/*
 * Hosts the training view on a dream page and initialises it each time the page opens.
 */
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Training;

namespace Thornvale.Game.Ui.Dream;

[TabContent(eTabMenuType.DREAM_TRAIN)]
public sealed class TabContentDreamTrain : TabContentMuffling
{
    TrainView trainView = null!;

    public override void Open()
    {
        base.Open();
        trainView.Init();
    }
}
