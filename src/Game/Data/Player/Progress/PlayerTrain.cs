namespace Com.Quillfen.Thornvalecrest;

/// <summary>The levels of the training.</summary>
public sealed partial class PlayerTrain : IPlayerDataBase
{
}
