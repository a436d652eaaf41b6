/*
 * Shows one souvenir with its level, effect and chance of success, and handles the attempt to
 * raise it. Init binds the item, draws it and subscribes to the amount of the souvenir's currency,
 * so that gaining or spending it redraws the cell.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dream;

/// <summary>One souvenir with its effect, and the button that tries to raise it.</summary>
public sealed class CellSouvenir : Component
{
    const float Bounce = 1.3f;

    Label txtTitle = null!, txtState = null!, txtLevel = null!, txtProb = null!;
    Image imgSouvenir = null!;
    PayButton btnEnchant = null!;
    Spark goFx = null!;
    ItemDataSouvenir? _data;

    public void Init(ItemDataSouvenir data)
    {
        _data = data;
        // A cell that is bound again must first let go of the former souvenir's currency, or both
        // would redraw it.
        UnRegister();
        UpdateView();
        Register();
    }

    public void Register() => Subscribe(ItemSystem.ChangesOf((int)_data!.CurrencyType), UpdateView);

    public void UnRegister() => UnsubscribeAll();

    public void UpdateView()
    {
        if (_data is not { SpecSouvenir: var row } souvenir) return;
        var step = SpecCall.GetSouvenirLevel(row.group_id, souvenir.Level)!;
        imgSouvenir.Picture = ResourceManager.GetItemIcon(souvenir.Id);
        imgSouvenir.IsGrey = souvenir.Level == 0;
        txtTitle.TextLocalize($"ItemName_Souvenir_{row.id}");
        txtLevel.Write(souvenir.Level);
        txtState.Text = row.type.Describe(souvenir.GetStatValue());
        txtProb.Object.SetActive(!souvenir.IsMaxLevel());
        // The table value is divided by 100, so 2550 becomes 25.5 in the text.
        txtProb.TextLocalize("PopupSouvenir_Level_Up_Percentage", step.success_prob / 100f);
        if (souvenir.IsMaxLevel()) btnEnchant.SetMaxed();
        else btnEnchant.SetPrice(step.consume_item_id, step.consume_item_amount);
    }

    public void OnClickLevelUp()
    {
        bool isSuccess = false;
        // Two results are told apart here: a false return ends the click without sound or message,
        // while after a true return isSuccess says whether the level rose or the attempt failed.
        if (!_data!.AddLevel(ref isSuccess)) return;
        SoundManager.PlaySFX(isSuccess ? SFX.sfx_levelup : SFX.sfx_coin_use);
        if (!isSuccess)
        {
            PopupManager.ShowToast("PopupSouvenir_Level_Up_Fail".Localize());
            return;
        }
        UpdateView();
        goFx.Play();
        Utils.TweenBounceObject(imgSouvenir.Object, Bounce);
    }
}
