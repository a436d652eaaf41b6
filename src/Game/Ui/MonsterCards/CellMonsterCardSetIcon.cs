/*
 * Counts the equipped cards of one set against its tiers, and opens the set's information in the
 * active inventory popup when clicked.
 */
using Thornvale.Game.Systems.MonsterCards;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>How many cards of one set are equipped. The count is highlighted once the first tier is reached.</summary>
public sealed class CellMonsterCardSetIcon : Component
{
    Image imgIcon = null!;
    Label txtAmount = null!;
    int _setGroupId;

    public void Init(int setGroupId)
    {
        _setGroupId = setGroupId;
        UpdateView();
    }

    public void UpdateView()
    {
        var tiers = SpecCall.GetMonsterCardSet(_setGroupId);
        // With tiers at 2, 3 and 5 cards, one equipped card gives a plain 1/5 and three give a
        // highlighted 3/5. The set needs at least one tier, since Max and Min fail on an empty
        // list.
        int count = MonsterCardSystem.CountEquipped(_setGroupId), most = tiers.Max(static tier => tier.need_count);
        bool isActive = count >= tiers.Min(static tier => tier.need_count);
        txtAmount.Text = isActive ? $"<size=31><color=#ffff7f>{count}</color></size>/{most}" : $"{count}/{most}";
        imgIcon.Picture = MonsterCardFace.SetIconOf(_setGroupId);
    }

    public void OnClick() => PopupMonsterCardInventory.Active?.ShowSetInfoView(_setGroupId);
}
