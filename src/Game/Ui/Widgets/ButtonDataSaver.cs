namespace Thornvale.Game.Ui.Widgets;

/// <summary>Asks for a save when the control beside it has been used; a held button saves once, at its end.</summary>
public sealed class ButtonDataSaver : Component
{
    List<eUserData> dataType = [];

    protected override void Start()
    {
        if (Get<Button>() is { } button) button.PressEnded.Add(Save);
        else Get<Tab>()?.Tapped.Add(Save);
    }

    public void Save()
    {
        foreach (var category in dataType) PDManager.RequestSave(category);
    }

    public void Save(int idx) => Save();
}
