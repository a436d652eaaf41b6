namespace Thornvale.Game.Ui.Widgets;

/// <summary>Requests a save after the control on the same object is used; a held button saves once, on release.</summary>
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
