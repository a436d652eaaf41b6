using Thornvale.Game.World;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>What the hero says when he is given something to wear.</summary>
static class HeroRemark
{
    const float Seconds = 2;

    /// <param name="topic">Names the group of lines: COSTUME, PET or GUARDIAN.</param>
    public static void OnEquip(string topic) =>
        AutoSpeechSystem.ReserveDialogueWhenNoPopup(SpecCall.GetRandomLocalize($"R_AutoSpeech_{topic}_EQUIP_"), Seconds);
}
