/*
 * Redraws the survival timer and the hero's health on every refresh, which needs both a hero and a
 * timer to exist by Init.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The time left to survive, and the hero's health.</summary>
[InfoBar(eBattleMode.SKILL)]
public sealed class SkillDungeonInfoBar() : DungeonInfoBar(eBattleMode.SKILL)
{
    const float HpSpeed = 5;

    Image sliderProgress = null!, sliderHeroHp = null!;
    Label txtHeroHp = null!;

    protected override string Title => "SkillDungeon_Stage_Title".Localize(Level);
    protected override bool ShowsExit => true;

    public override void UpdateProgressSlider()
    {
        var hero = InGameManager.Hero!.StatModule.Parameter;
        // Turns elapsed time into time left: a progress of 0.25 leaves the gauge at 0.75.
        sliderProgress.Share = 1 - Data.GetTimer()!.Progress;
        // Eases toward the health share, while the label shows the exact figures at once.
        Approach(sliderHeroHp, hero.Hp / hero.MaxHp, HpSpeed);
        txtHeroHp.WriteAlphabet(hero.Hp, hero.MaxHp);
    }
}
