using Thornvale.Game.World;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>Queues the hero's speech bubble after something is equipped.</summary>
static class HeroRemark
{
    const float Seconds = 2;

    /// <param name="category">COSTUME, PET or GUARDIAN; its name is part of the text keys.</param>
    public static void OnEquip(ePresetCategory category) =>
        AutoSpeechSystem.ReserveDialogueWhenNoPopup(SpecCall.GetRandomLocalize($"R_AutoSpeech_{category.ToEnumString()}_EQUIP_"), Seconds);
}
