namespace Thornvale.Game.Ui.Lobby;

/// <summary>A page behind which the battle is heard as through a wall.</summary>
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
