using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>What distinguishes one guardian's summon from another's, apart from its sequence.</summary>
/// <param name="Size">Multiplies the figure's own size.</param>
/// <param name="BlackOut">Hex colour that darkens the place.</param>
/// <param name="DamageText">Also selects the hero's bonuses for the guardian's element.</param>
public sealed record GuardianLook(string Figure, float Size, string BlackOut, Color Glow, eDamageTextType DamageText,
    ePoolFXType AppearEffect, ePoolFXType HitEffect, float HitEffectSeconds, bool HasShadow = false)
{
    /// <summary>Moves what the hit effect shows away from where it is spawned.</summary>
    public Vector3 HitEffectShift { get; init; }
}
