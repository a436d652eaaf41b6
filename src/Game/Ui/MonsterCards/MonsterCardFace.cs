namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>The front of a card: its monster, the frame of its grade and the emblem of its set.</summary>
public class MonsterCardFace : Component
{
    Image imgGrade = null!, imgFrame = null!, imgSetIcon = null!, imgCard = null!;

    public static Picture SetIconOf(int setGroupId) => ResourceManager.GetBundle(eSpriteBundle.MONSTER_CARD_SET_ICON).GetSprite(setGroupId);

    public void Show(SpecItem item)
    {
        var pictures = Loop.Current.Rendering.Pictures;
        imgGrade.Picture = ResourceManager.GetGradeResource(item.rarity);
        imgFrame.Picture = pictures.Get($"cards/frame_{item.rarity}");
        imgCard.Picture = pictures.Get($"cards/{item.icon}");
        imgSetIcon.Picture = SetIconOf(SpecCall.GetMonsterCard(item.id)!.set_group_id);
    }
}
