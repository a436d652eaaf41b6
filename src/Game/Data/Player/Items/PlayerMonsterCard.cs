namespace Com.Quillfen.Thornvalecrest;

/// <summary>The album of monster cards, each with an id and options of its own.</summary>
public sealed partial class PlayerMonsterCard : IPlayerDataBase
{
}
