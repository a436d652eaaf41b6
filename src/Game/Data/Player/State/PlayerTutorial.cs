namespace Com.Quillfen.Thornvalecrest;

/// <summary>Which lessons are done.</summary>
public sealed partial class PlayerTutorial : IPlayerDataBase
{
}
