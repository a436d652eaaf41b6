/*
 * Shows the card passed to Show and lets the player equip, protect or upgrade it. UpdateView
 * redraws everything from _data, so Show has to come before any other call that uses the card.
 * Equipping and protecting raise CardChanged for listeners outside, while closing resets the
 * selection in the inventory popup. UpdateSet works out which tier of the card's set to highlight.
 */
using System.Text.RegularExpressions;
using Thornvale.Game.Systems.MonsterCards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>One card's options and set progress, with the buttons to equip, protect and upgrade it.</summary>
public sealed partial class MonsterCardDetailInfoView : SubPanel
{
    const string OpenUp = "OpenUp", OpenDown = "OpenDown";
    const int ShownTiers = 3;

    CellMonsterCard cellCard = null!;
    Label txtTitle = null!, txtKind = null!, txtSetName = null!, txtSetNumber = null!, txtSetDesc = null!;
    Label txtOptionEffect1 = null!, txtOptionEffect2 = null!, txtOptionEffect3 = null!;
    Image imgSetIcon = null!;
    SceneObject goButtonEquip = null!, goButtonUnEquip = null!, goUpIcon = null!, goKeepOn = null!, goKeepOff = null!;
    SceneObject goLevelUp = null!, goMaxLevel = null!;
    ItemDataMonsterCard _data = null!;

    /// <summary>Raised after the card was equipped, or its protection changed.</summary>
    public Callbacks CardChanged { get; } = new();

    static PlayerMonsterCard Cards => PDManager.Data.MonsterCard;

    /// <summary>
    /// The lazy match stops at the first closing bracket, so only the tags are removed and the text
    /// between them stays.
    /// </summary>
    [GeneratedRegex("<color=(.*?)>|</color>")]
    private static partial Regex ColorTags { get; }

    public void Show(ItemDataMonsterCard card, bool isUp)
    {
        _data = card;
        // If the panel is already open, only its content changes and the opening animation is not
        // played again.
        if (!IsOpen)
        {
            Open();
            Get<Animator>()!.Play(isUp ? OpenUp : OpenDown);
        }
        UpdateView();
    }

    public override void Hide()
    {
        // Keeps the click sound and the reset of the selection from happening when there is
        // nothing to close.
        if (!IsOpen) return;

        SoundManager.PlayClick();
        base.Hide();
        PopupMonsterCardInventory.Active?.ResetSelected();
    }

    public void UpdateView()
    {
        txtTitle.TextLocalize(_data.SpecItem.name_key);
        txtKind.TextLocalize($"ItemName_Card_{_data.SpecItem.sub_type}");
        cellCard.InitCell(_data);
        txtOptionEffect1.ShowOption(_data, 0);
        txtOptionEffect2.ShowOption(_data, 1);
        txtOptionEffect3.ShowOption(_data, 2);
        goLevelUp.SetActive(!_data.IsMaxLevel());
        goMaxLevel.SetActive(_data.IsMaxLevel());
        goKeepOn.SetActive(_data.IsProtected);
        goKeepOff.SetActive(!_data.IsProtected);
        goButtonUnEquip.SetActive(_data.IsEquipped);
        goButtonEquip.SetActive(!_data.IsEquipped);
        UpdateSet(_data.SpecMonsterCard.set_group_id);
    }

    public void OnClickEquip()
    {
        // SlotFor answers with the slot to use. When it gives none, the change view lets the
        // player pick the card to replace.
        if (MonsterCardSystem.SlotFor(_data) is { } slot)
        {
            Cards.EquipItem(_data.Cid, slot);
            SoundManager.PlaySFX(SFX.sfx_monster_card_confirm);
        }
        else PopupMonsterCardInventory.Active?.ShowChangeView(_data);
        CardChanged.Raise();
        Hide();
    }

    public void OnClickUnEquip()
    {
        // The slot is the card's position in the equipped list. IndexOf gives -1 for a card that
        // is not there, so this relies on UpdateView showing the button only for equipped cards.
        Cards.UnEquipItem(Cards.ListEquippedCid.IndexOf(_data.Cid));
        SoundManager.PlaySFX(SFX.sfx_common_unequip);
        Hide();
    }

    public void OnClickKeep()
    {
        // Protection is switched first, because the save, the toast and the redraw all go by the
        // new state.
        _data.SetProtect(!_data.IsProtected);
        PDManager.RequestSave(eUserData.MonsterCard);
        PopupManager.ShowToast((_data.IsProtected ? "PopupMonsterCard_Toast_Protect" : "PopupMonsterCard_Toast_UnProtect").Localize());
        UpdateView();
        CardChanged.Raise();
    }

    public void OnClickLevelUp() => PopupManager.Show<PopupMonsterCardUpgrade>()?.SetData(_data);

    /// <summary>Highlights the tier that is reached, or the one that equipping this card would reach.</summary>
    void UpdateSet(int group)
    {
        var tiers = SpecCall.GetMonsterCardSet(group).ToList();
        int count = MonsterCardSystem.CountEquipped(group);
        var reached = SpecCall.GetMonsterCardSet(group, count);
        // One more card counts only if HasNoSameTypeEquipped holds for this one; otherwise the
        // offer equals what is already reached. With a first tier at 2 and one card equipped, a
        // card that counts offers that tier, and the up icon appears.
        var offered = Cards.HasNoSameTypeEquipped(_data) ? SpecCall.GetMonsterCardSet(group, count + 1) : reached;
        imgSetIcon.Picture = MonsterCardFace.SetIconOf(group);
        txtSetName.TextLocalize($"MonsterCard_Set_Name_{group}");
        goUpIcon.SetActive(offered != reached);

        // Gives -1 when no tier is offered, and then no entry is highlighted.
        int marked = tiers.FindIndex(tier => tier == offered);
        if (marked >= ShownTiers) return;

        // The template's own colours are stripped so that the highlighting below decides them.
        // Without an offered tier the first one supplies the effect's text, so the set needs at
        // least one.
        string template = ColorTags.Replace($"HeroEffect_{(offered ?? tiers[0]).effect_type.ToEnumString()}".Localize(), "");
        string values = Join(static tier => HeroEffect.GetValueForDisplay(tier.effect_type, tier.effect_value));
        txtSetNumber.Text = Join(static tier => tier.need_count.ToString());
        txtSetDesc.Text = string.Format(template, CtoG("(") + values + CtoG(")"));

        // Needs of 2, 3 and 5 with the second one marked become 2/3/5, where just the 3 has the
        // highlight colour. Slashes and unmarked entries share the muted one.
        string Join(Func<SpecMonsterCardSet, string> text) =>
            string.Join(CtoG("/"), tiers.Take(ShownTiers).Select((tier, index) => index == marked ? CtoY(text(tier)) : CtoG(text(tier))));
    }

    static string CtoG(string text) => $"<color=#B3A39A>{text}</color>";

    static string CtoY(string text) => $"<color=#ffd57e>{text}</color>";
}
