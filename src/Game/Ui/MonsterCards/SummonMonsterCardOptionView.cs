namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>The panel of the summon page that lists the options of cards.</summary>
public sealed class SummonMonsterCardOptionView : SubPanel
{
    public void Show() => Open();
}
