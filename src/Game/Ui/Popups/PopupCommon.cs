using Thornvale.Game.Net;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Popups;

/// <summary>A message box with up to two buttons. A button closes it only if its action does.</summary>
[Popup(ePopupType.COMMON, Order = PopupOrder.MessageBox)]
public sealed class PopupCommon : PopupBase
{
    const string GravePicture = "interface/icons/warning", Buttons = "interface/pieces/button_";

    Label txtTitle = null!, txtDesc = null!, txtButton1 = null!, txtButton2 = null!;
    Button button1 = null!, button2 = null!;
    Image imgAbout = null!;
    SceneObject goGrave = null!;

    /// <summary>Indexed by <see cref="eCommonPopupKenType"/>.</summary>
    List<SceneObject> listGoKen = null!;

    Action? _escapeAction;

    /// <summary>The message pauses the game and can only be left by quitting, so no other message may replace it.</summary>
    bool _isNetworkStop;

    public bool IsNetworkStop => _isNetworkStop;

    public static void Close() => PopupManager.Hide(ePopupType.COMMON);

    /// <summary>A question whose main button, and the back key, change nothing. Both answers close it.</summary>
    /// <param name="about">The picture beside the hero.</param>
    /// <param name="isGrave">Agreeing is destructive: the box and that button turn red.</param>
    public static void Ask(string title, string desc, string no, string yes, Action agreed, string? about = null, bool isGrave = false)
    {
        if (PopupManager.Show<PopupCommon>() is not { _isNetworkStop: false } box) return;
        var mood = isGrave ? eCommonPopupKenType.SAD : eCommonPopupKenType.NORMAL;
        box.SetData(false, title, desc, mood, (true, no, Close), (true, yes, Close + agreed), Close);
        box.SetLook(isGrave ? GravePicture : about, isGrave);
    }

    /// <param name="isNetworkStop">Pauses the game while the box is open, and ignores later messages without this flag.</param>
    /// <param name="escapeAction">Without one the back key does nothing.</param>
    public void SetData(bool isNetworkStop, string title, string desc, eCommonPopupKenType kenType,
        (bool IsVisible, string Label, Action? Action) btn1, (bool IsVisible, string Label, Action? Action) btn2, Action? escapeAction)
    {
        if (_isNetworkStop && !isNetworkStop) return;
        SetNetworkStop(isNetworkStop);
        txtTitle.Text = title;
        txtDesc.Text = desc;
        Fill(button1, txtButton1, btn1);
        Fill(button2, txtButton2, btn2);
        SetEscapeAction(escapeAction);
        listGoKen.ShowOnly((int)kenType);
        SetLook(about: null, isGrave: false);
    }

    public void InvokeEscapeAction() => _escapeAction?.Invoke();

    public override void Show()
    {
        if (_isNetworkStop && IsOpen) return;
        base.Show();
        button1.Clicked.Clear();
        button2.Clicked.Clear();
    }

    protected override void Disabled()
    {
        SetNetworkStop(false);
        base.Disabled();
    }

    void SetLook(string? about, bool isGrave)
    {
        var pictures = Loop.Current.Rendering.Pictures;
        imgAbout.Object.SetActive(about is not null);
        if (about is not null) imgAbout.Picture = pictures.Get(about);
        goGrave.SetActive(isGrave);
        button2.Get<Image>()!.Picture = pictures.Get(Buttons + (isGrave ? "red" : "blue"));
    }

    void SetNetworkStop(bool isNetworkStop)
    {
        if (isNetworkStop == _isNetworkStop) return;
        _isNetworkStop = isNetworkStop;
        NetworkManager.NetworkNotFineCount += isNetworkStop ? 1 : -1;
    }

    void SetEscapeAction(Action? escapeAction)
    {
        _escapeAction = escapeAction;
        closeByEscapeType = escapeAction is null ? ePopupEscapeType.BLOCK_ESCAPE : ePopupEscapeType.IGNORE;
        if (escapeAction is null) InputManager.RemoveEscapeStack(Object);
        else InputManager.AddEscapeStack(Object, InvokeEscapeAction);
    }

    static void Fill(Button button, Label label, (bool IsVisible, string Label, Action? Action) description)
    {
        button.Object.SetActive(description.IsVisible);
        label.Text = description.Label;
        button.Clicked.Clear();
        if (description.Action is { } action) button.Clicked.Add(action);
    }
}
