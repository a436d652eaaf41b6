/*
 * Scripts the battle tutorials as data: each concrete class names its type, and Steps builds a new
 * list whenever it is read. Say and Ask are numbered by spoken line, while the argument of Click
 * continues the marker indices. The two defeat tutorials differ only in their type and take their
 * steps from a shared base.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Tutorial;

public sealed class Tutorial_SKILL_USE_RAPIER : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.SKILL_USE_RAPIER;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE).After(.5f),
        Ask(2, PAN, MIDDLE, marker: 0),
        Click(1).Doing(SetTimeScaleOrigin).After(1.5f),
    ];
}

public sealed class Tutorial_WEAPON_SWITCHING : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.WEAPON_SWITCHING;

    /// <summary>
    /// The first step's action dereferences the hero and its weapon module unchecked, so both have
    /// to exist when it runs.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE).Doing(static () => InGameManager.Hero!.Module<HeroWeaponModule>()!.SwitchCoolTime.ResetCoolTime()),
        Ask(2, PAN, MIDDLE, marker: 0),
    ];
}

/// <summary>Points out the growth and summon tabs while the restarted stage continues behind the dimmer.</summary>
public abstract class DefeatTutorial : TutorialBase
{
    /// <summary>
    /// One past the last spoken line, 4; a line added to Steps moves this number too.
    /// </summary>
    public override int ClosingLine => 5;

    public override IReadOnlyList<TutorialStep> Steps =>
        [Say(1, KEN, MIDDLE), Say(2, PAN, MIDDLE), Say(3, PAN, MIDDLE, marker: 0), Say(4, PAN, MIDDLE, marker: 1)];

    protected override bool PausesGame => false;
}

public sealed class Tutorial_FIRST_NORMAL_DEATH : DefeatTutorial
{
    public override eTutorialType tutorialType => eTutorialType.FIRST_NORMAL_DEATH;
}

public sealed class Tutorial_FIRST_BOSS_DEATH : DefeatTutorial
{
    public override eTutorialType tutorialType => eTutorialType.FIRST_BOSS_DEATH;
}
