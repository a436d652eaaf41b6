/*
 * Draws the monster card summon, which has no level view or adverts, and opens the card options on
 * its parent page.
 */
using Thornvale.Game.Ui.MonsterCards;

namespace Thornvale.Game.Ui.Summon;

public sealed class SummonViewMonsterCard : SummonViewBase
{
    SummonMonsterCardFSM drawing = null!;

    public override SummonData? Record => Summons.Find(eSummonType.MONSTER_CARD);

    public override void Init()
    {
        base.Init();
        // Each Init puts the drawing state machine back to Idle.
        drawing.SetState(SummonMonsterCardFSM.eState.Idle);
    }

    void OnClickCardOptions() => Object.GetInParents<TabContentSummon>()!.ShowCardOptions();
}
