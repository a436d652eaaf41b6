namespace Thornvale.Game.Ui.Guilds;

/// <summary>A notice without a sender.</summary>
public sealed class ChatObject_Noti : ChatBase;
