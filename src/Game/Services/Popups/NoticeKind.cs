namespace Thornvale.Game.Services;

/// <summary>Of each kind, only the newest notice waits.</summary>
/// <param name="Unlock">The icon or text that tells one unlock from another; null for other notices.</param>
public readonly record struct NoticeKind(ePopupType Popup, string? Unlock = null);
