namespace Com.Quillfen.Thornvalecrest;

/// <summary>The mastery trees of the weapons.</summary>
public sealed partial class PlayerMastery : IPlayerDataBase
{
}
