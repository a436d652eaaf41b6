/*
 * Fills one row of labels for each tier of a card set and marks the tier that the equipped cards
 * have reached. Show stores the group id before UpdateView reads it, and a tier's position in the
 * spec data decides which row it fills.
 */
using Thornvale.Game.Systems.MonsterCards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>The tiers of one card set, with a mark on the one that the equipped cards reach.</summary>
public sealed class MonsterCardSetInfoView : SubPanel
{
    Label txtTitle = null!;
    Image imgIcon = null!;
    List<Label> listTxtSetTitle = null!, listTxtSetTitle2 = null!, listTxtSetDesc = null!;
    List<SceneObject> listGoSelect = null!;
    int _groupId;

    public void Show(int groupId)
    {
        _groupId = groupId;
        Open();
        UpdateView();
    }

    public void UpdateView()
    {
        txtTitle.TextLocalize($"MonsterCard_Set_Name_{_groupId}");
        imgIcon.Picture = MonsterCardFace.SetIconOf(_groupId);
        // When this is null, no tier's id equals it, so the loop switches off each mark it visits.
        var reached = SpecCall.GetMonsterCardSet(_groupId, MonsterCardSystem.CountEquipped(_groupId));
        // Each tier needs an entry at its index in the four lists, or the indexer throws.
        foreach (var (index, tier) in SpecCall.GetMonsterCardSet(_groupId).Index())
        {
            UpdateSetInfo(index, tier);
            listGoSelect[index].SetActive(tier.id == reached?.id);
        }
    }

    public void UpdateSetInfo(int idx, SpecMonsterCardSet row)
    {
        const string TitleKey = "PopupMonsterCard_Inventory_SetInfo_SetTitle";
        listTxtSetTitle[idx].TextLocalize(TitleKey, row.need_count);
        listTxtSetTitle2[idx].TextLocalize(TitleKey, row.need_count);
        listTxtSetDesc[idx].ShowEffect(row.effect_type, row.effect_value);
    }
}
