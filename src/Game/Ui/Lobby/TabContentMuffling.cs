namespace Thornvale.Game.Ui.Lobby;

/// <summary>A page that applies a low-pass filter to the sound while it is open.</summary>
public abstract class TabContentMuffling : TabContentBase
{
    public override void Open()
    {
        base.Open();
        SoundManager.OnLowpass();
    }

    public override void Close()
    {
        base.Close();
        SoundManager.OffLowpass();
    }
}
