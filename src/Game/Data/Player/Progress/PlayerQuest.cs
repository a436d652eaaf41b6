namespace Com.Quillfen.Thornvalecrest;

/// <summary>Daily, weekly and repeated quests.</summary>
public sealed partial class PlayerQuest : IPlayerDataBase
{
}
