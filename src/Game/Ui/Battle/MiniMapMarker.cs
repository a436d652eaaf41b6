/*
 * Draws a unit's minimap icon and, on hero and ally markers, polls the hero's state to show a
 * combat icon. MiniMapTracker spawns the marker from a pool and calls Init, which sets picture and
 * size and restarts the routine through Enabled. CheckHeroCombat then starts the grow and shrink
 * tweens, which share one id so that a restart can end them together.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>One unit on the minimap. Hero and ally markers show a combat icon while the hero attacks.</summary>
public sealed class MiniMapMarker : Component
{
    const string CombatTween = "IconCombat_";
    const float CheckEvery = .2f, CombatLasts = 1, GrowTime = .1f, BurstTime = .5f, ShrinkTime = .3f, BurstScale = 10;

    eUnitType _type;

    // Set by the template.
    Image imgIcon = null!, imgCombat = null!, imgCombatShadowLeft = null!, imgCombatShadowRight = null!;

    TweenId Combat => new(CombatTween, Id);

    public void Init(eUnitType type)
    {
        _type = type;
        imgIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.MINIMAP_MARKER_ICON).GetSprite((int)type);
        imgIcon.Object.Rect!.Size = new Vector2(type switch { eUnitType.NONE => 1, eUnitType.ENEMY => 15, _ => 30 });
        // A marker that is already running gets no new enable event, so the reset is called
        // directly to apply the new type.
        if (IsRunning) Enabled();
    }

    protected override void Enabled()
    {
        // Clears what an earlier use left behind: tweens, a visible icon and a routine that would
        // otherwise run beside the new one.
        Tweens.Kill(Combat);
        HideIconCombat();
        StopAllRoutines();
        if (_type is eUnitType.HERO or eUnitType.ALLY) StartRoutine(CheckHeroCombat());
    }

    IEnumerator<Pause> CheckHeroCombat()
    {
        double lastSeen = 0;
        bool isCombating = false;
        while (InGameManager.Hero is { Death: false } hero)
        {
            if (hero.fsmModule?.State is eUnitState.ATTACK or eUnitState.SKILL)
            {
                if (!isCombating) ShowIconCombatTween();
                (isCombating, lastSeen) = (true, Time.RealTotal);
            }
            else if (isCombating && Time.RealTotal - lastSeen >= CombatLasts)
            {
                isCombating = false;
                Tweens.Number(imgCombat, 1, 0, ShrinkTime, SetScale).Replaces(Combat).OnDone(HideIconCombat);
            }
            yield return Pause.RealSeconds(CheckEvery);
        }
        HideIconCombat();
    }

    void ShowIconCombatTween()
    {
        imgCombat.Object.SetActive(true);
        SetScale(imgCombat, 0);
        Tweens.Number(imgCombat, 0, 1, GrowTime, SetScale).Replaces(Combat);
        // The shadows join with Id instead of Replaces, so the three tweens run together.
        Tweens.Number(imgCombatShadowLeft, 0, 1, BurstTime, Burst).Id(Combat);
        Tweens.Number(imgCombatShadowRight, 0, 1, BurstTime, Burst).Id(Combat);
    }

    void HideIconCombat() => imgCombat.Object.SetActive(false);

    static void Burst(Image shadow, float share)
    {
        SetScale(shadow, float.Lerp(1, BurstScale, share));
        shadow.Alpha = 1 - share;
    }

    static void SetScale(Image image, float scale) => image.Object.Scale = new Vector3(scale);
}
