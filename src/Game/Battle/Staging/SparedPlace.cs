namespace Thornvale.Game.Battle.Staging;

/// <summary>Large effects fade where they would hide this object.</summary>
public sealed class SparedPlace : Component
{
    protected override void Disabled() => Loop.Current.Effects.Spared = null;
    protected override void LateUpdate() => Loop.Current.Effects.Spared = Object.WorldPosition;
}
