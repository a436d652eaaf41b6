/*
 * Rebuilds the list of fighter areas in each late update, then moves the alpha of each active
 * child's Group toward faded or opaque. FindFighters must run before CoversFighter reads the list.
 * While the list is empty, as during a tutorial, the children return to full alpha.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Tutorial;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Makes each child translucent while it covers the hero or a boss, or a pet that fights a boss. It still takes clicks, and is opaque under the mouse.</summary>
public sealed class FadeOverFighters : Component
{
    const float FadedAlpha = .35f, AlphaPerSecond = 4;

    readonly List<Area> fighters = [];

    protected override void LateUpdate()
    {
        FindFighters();
        var hovered = Loop.Current.Touches.Hovered;
        for (int i = 0; i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            if (!child.IsActive) continue;
            // The mouse may be over the child itself or a direct part of it; anything nested
            // deeper does not count.
            bool isHovered = ReferenceEquals(child, hovered) || ReferenceEquals(child, hovered?.Parent);
            float goal = !isHovered && CoversFighter(child.Rect!.InWorld) ? FadedAlpha : 1;
            var group = child.GetOrAdd<Group>();
            float step = AlphaPerSecond * Time.RealDelta;
            // The clamp keeps alpha from overshooting: with a delta of .05 the step is .2, so
            // fading runs 1, .8, .6, .4, .35.
            group.Alpha += Math.Clamp(goal - group.Alpha, -step, step);
        }
    }

    void FindFighters()
    {
        fighters.Clear();
        if (TutorialManager.IsPlaying) return;
        foreach (var unit in UnitSpawner.ListAlivedEnemy)
            if (unit.UnitType == eUnitType.BOSS) fighters.Add(FightFraming.AreaOf(unit));
        if (InGameManager.Hero is not { Death: false } hero) return;

        // Up to here the list holds bosses only, so its count tells whether one is being fought.
        // Adding the hero before this test would let pets count without a boss.
        if (fighters.Count > 0 && hero.Module<HeroPetModule>()?.trPetRoot.Children is { } pets)
            for (int i = 0; i < pets.Count; i++) fighters.Add(FightFraming.AreaOf(pets[i].Get<PetBase>()!));
        fighters.Add(FightFraming.AreaOf(hero));
    }

    bool CoversFighter(Area area)
    {
        foreach (var fighter in fighters)
            if (fighter.Overlaps(area)) return true;
        return false;
    }
}
