namespace Thornvale.Game.Ui;

/// <summary>What the back key does to a popup.</summary>
public enum ePopupEscapeType
{
    CAN_ESCAPE = 0,
    BLOCK_ESCAPE = 1,

    /// <summary>Passes the key on to what lies below.</summary>
    IGNORE = 2,
}

/// <summary>The base of all popups.</summary>
public abstract class PopupBase : Component
{
    public ePopupType popupType { get; set; }
    public ePopupEscapeType closeByEscapeType { get; set; }

    public virtual void Show() => Object.SetActive(true);
    public virtual void Hide() => Object.SetActive(false);
}
