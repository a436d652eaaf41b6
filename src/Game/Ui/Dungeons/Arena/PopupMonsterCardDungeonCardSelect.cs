/*
 * Deals weighted random buffs onto the cards, tracks the chosen index and applies the choice to
 * the running battle. Show resets IsDone and calls Init, which can run again after a watched
 * advert. SelectCell only marks a card; OnClickConfirm stores its effect, refreshes the stage
 * effects, sets IsDone and closes the popup. A separate mini view lists the effects already taken.
 */
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Between two arena waves: the player picks one of three buffs, and may redraw them for an advert.</summary>
[Popup(ePopupType.DUNGEON_MONSTER_CARD_SELECT_CARD)]
public sealed class PopupMonsterCardDungeonCardSelect : PopupBase
{
    const int NoChoice = -1;

    List<CellMonsterCardDungeonBuff> listCell = null!;
    List<CellMonsterCardDungeonMiniBuffInfo> listMiniViewCell = null!;
    List<CellMonsterCardSelectHeroWeapon> listCellHeroWeapon = null!;
    SceneObject goAdOn = null!, goAdOff = null!, goConfirmOn = null!, goConfirmOff = null!, goMiniView = null!, goNoBuffs = null!;
    Label txtAdCount = null!;

    int _selectedIdx = NoChoice;

    /// <summary>False from the opening until a buff is confirmed. The battle waits for it.</summary>
    public static bool IsDone { get; private set; }

    static IReadOnlyList<SpecDungeonBuff> Buffs => SpecCall.GetDungeonBuff(eDungeonType.MONSTER_CARD);
    static MonsterCardBattleController? Battle => InGameManager.Battle as MonsterCardBattleController;
    static bool CanRedraw => Battle is { CurWaveBuffAdCount: > 0 };

    /// <summary>Draws by weight; the first row if all weights are 0.</summary>
    public static SpecDungeonBuff RandomPickBuff(IReadOnlyList<SpecDungeonBuff> nominate)
    {
        int total = nominate.Sum(static buff => (int)buff.prob);
        long roll = total > 0 ? Dice.Rules.Next(total) : 0;
        // Each weight is taken off the roll until it drops below 0. Weights 5, 3, 2 and roll 6
        // leave 1, then -2, so the second row wins. If all weights are 0 the roll never drops
        // below 0 and the fallback is used. The list must not be empty, as nominate[0] is read in
        // any case.
        return nominate.FirstOrDefault(buff => (roll -= buff.prob) < 0, nominate[0]);
    }

    public override void Show()
    {
        base.Show();
        // Reset at each opening, since the flag is static and would otherwise still be true from
        // the previous wave.
        IsDone = false;
        Init();
        HideMiniView();
    }

    /// <summary>Draws three different buffs and clears the selection.</summary>
    public void Init()
    {
        _selectedIdx = NoChoice;
        // A copy, because drawn rows are removed from it.
        List<SpecDungeonBuff> pool = [.. Buffs];
        SoundManager.PlaySFX(SFX.sfx_monster_card_appear);
        foreach (var cell in listCell)
        {
            cell.InitCell(RandomPickBuff(pool));
            // Taking the drawn row out keeps the next cards different. The pool needs at least as
            // many rows as there are cards.
            pool.Remove(cell.Spec!);
        }

        var player = PDManager.Data;
        // Zip stops at the shorter list, so surplus cells or weapons are left alone. The costume
        // is looked up by the weapon's type and is null if none is worn for it.
        foreach (var (cell, weapon) in listCellHeroWeapon.Zip(player.Weapon.ListEquippedItem))
            cell.Init(weapon, weapon is null ? null : player.Costume.DicEquippedItem.GetValueOrDefault(weapon.WeaponType));
        UpdateView();
    }

    public void UpdateView()
    {
        // The label shows the total advert count, while the redraw button depends on the count for
        // the current wave. Without an arena battle the label gets 0.
        txtAdCount.TextLocalize("PoupMonsterCardDungeonCardSelect_LeftAdCount", Battle?.TotalBuffAdCount ?? 0);
        goAdOn.SetActive(CanRedraw);
        goAdOff.SetActive(!CanRedraw);
        goConfirmOn.SetActive(_selectedIdx != NoChoice);
        goConfirmOff.SetActive(_selectedIdx == NoChoice);
        SoundManager.PlaySFX(SFX.sfx_monster_card_select);
    }

    public void SelectCell(int idx)
    {
        // A second click on the same card must not restart its animation or sound.
        if (idx == _selectedIdx) return;
        _selectedIdx = idx;
        foreach (var (i, cell) in listCell.Index()) cell.SetSelected(i == idx);
        SoundManager.PlayClick();
        UpdateView();
    }

    public void OnClickConfirm()
    {
        if (_selectedIdx == NoChoice)
        {
            PopupManager.ShowToast("CardSelect_PickFirst".Localize());
            return;
        }

        var buff = listCell[_selectedIdx].Spec!;
        InGameManager.Battle!.ChooseAddOrMultVolatileEffect(buff.effect_type, buff.value);
        HeroEffectSystem.UpdateStageVolatileEffect();
        // Set after the effect has been stored and applied, so the waiting battle goes on with the
        // buff in force.
        IsDone = true;
        SoundManager.PlaySFX(SFX.sfx_monster_card_confirm);
        OnClickClose();
    }

    public void OnClickWatchAd()
    {
        if (!CanRedraw)
        {
            PopupManager.ShowToast("CardSelect_NoRedraw".Localize());
            return;
        }

        AdNetworkManager.ShowRewardAVIAd("monster_card_dungeon_buff", isWatched =>
        {
            // The callback arrives later, when the popup may already be closed. Then, or if the
            // advert was not finished, no redraw is spent and the cards stay.
            if (!isWatched || !IsOpen) return;
            Battle?.SpendBuffAd();
            Init();
        });
    }

    public void ShowMiniView()
    {
        goMiniView.SetActive(true);
        var taken = InGameManager.Battle!.DicVolatileEffect.Values.ToList();
        goNoBuffs.SetActive(taken.Count == 0);
        foreach (var (i, cell) in listMiniViewCell.Index())
        {
            cell.Object.SetActive(i < taken.Count);
            // The icon comes from the first buff row with the same effect type, so each taken
            // effect needs such a row.
            if (i < taken.Count) cell.Init(taken[i].Type, taken[i].Value, Buffs.First(buff => buff.effect_type == taken[i].Type).icon!);
        }
    }

    public void HideMiniView() => goMiniView.SetActive(false);
}
