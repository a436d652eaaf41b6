using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Story;

namespace Thornvale.Game.Battle.Modes;

/// <summary>
/// What a new player sees before the first stage: six pictures, three battles against the dark mage with a fixed loadout, and five cut
/// scenes with a real fight against Arger before the last.
/// </summary>
[BattleMode(eBattleMode.SCENARIO, Order = 0)]
public sealed partial class ScenarioBattleControllerPrologue : ScenarioBattleController
{
    const float WakeTime = 2, InitiumFadeTime = .5f;

    List<ActorBase> listActorInitium = [];

    protected override string StoryName => "prologue";

    public override void Init()
    {
        // Set first: the base reads them when it builds the hero.
        IsPrologueSetting = IsPrologueArgerScene = MissionConditionSystem.IsIgnoreMission = true;
        base.Init();
        listActorInitium = [.. Object.GetAllBelow<ActorReference>(includeInactive: true)
            .Where(static reference => reference.actorType == eScenarioActor.INITIUM).Select(static reference => reference.Get<ActorBase>()!)];
    }

    public override void Clear()
    {
        PDManager.Data.Weapon.SetSelectedIdx(0);
        IsPrologueSetting = IsPrologueArgerScene = IsPrologueBattleScene = false;
        hero.guardianSkillLock = hero.specialSkillLock = hero.switchingLock = false;
        MissionConditionSystem.IsIgnoreMission = false;
        base.Clear();
    }

    /// <summary>Timeline signal.</summary>
    public void RequestInitiumAppear() => FadeInitium(0, 1);

    /// <summary>Timeline signal.</summary>
    public void RequestInitiumDisappear() => FadeInitium(1, 0);

    protected override async GameTask Flow()
    {
        await PlayCutScene();

        // The locks come after the activation, which clears two of them.
        ActiveEventHero(0, 0, 0);
        hero.guardianSkillLock = hero.specialSkillLock = hero.switchingLock = true;
        InGameUI.SetControlPadActive(false);
        IsSkipButtonOn = IsPrologueBattleScene = true;
        PrologueStep = FirstBattleStep;
        if (!IsSkipOn) await PlayOpeningBattles();

        LiftFixedSetup();
        if (SpecCall.Option(eOption.PROLOGUE_TIMELINE_ON) != 0)
        {
            await PlayStep(PrologueStep, PlayShort01);
            await PlayStep(PrologueStep, () => PlayShort(Village));
            await PlayStep(9, () => PlayShort(Hollow));
            await PlayStep(10, () => PlayShort(Village, SpawnArgerAndCrew));
            await PlayStep(11, PlayBattle04);
            await PlayStep(LastStep, () => PlayShort(null));
        }
        MissionConditionSystem.IsIgnoreMission = false;
        Victory();
    }

    async GameTask PlayCutScene()
    {
        var popup = PopupManager.Show<PopupPrologueCutScene>()!;
        await Wait.Until(() => popup.IsDone, FlowToken);
    }

    static void LiftFixedSetup()
    {
        IsPrologueSetting = IsPrologueBattleScene = false;
        IsSkipButtonOn = true;
        RefreshEquipment();
        PDManager.Data.Weapon.SetSelectedIdx(0);
        DismissHero();
    }

    static void DismissHero()
    {
        hero.ClearUnit();
        HideHero();
    }

    static async GameTask PlayStep(int step, Func<GameTask> play)
    {
        PrologueStep = step;
        if (!IsSkipOn) await play();
        // These events say "YES" for a step that was watched, unlike those of the skip buttons. The reports rely on it.
        LogManager.PROLOGUE_SKIP(PrologueStep, !IsSkipOn);
    }

    async GameTask PlayShort01()
    {
        SetScene(Hollow);
        TimelineController.EquipAndPlayNextTimeline();
        LobbyUI.FadeInOutPanel.FadeIn(Color.White, null, WakeTime);
        await Seconds(WakeTime + .05);
        await WaitForCutScene();
    }

    async GameTask PlayShort(string? background, Action? prepare = null)
    {
        await FadeAndDo(() =>
        {
            // A skip during the fade has quit the previous timeline; a new one would have to be skipped again.
            if (IsSkipOn) return;
            SetScene(background);
            prepare?.Invoke();
            TimelineController.EquipAndPlayNextTimeline();
        });
        await WaitForCutScene();
    }

    void FadeInitium(float from, float to)
    {
        SoundManager.PlaySFX(SFX.sfx_boss_skill_active);
        foreach (var actor in listActorInitium.Where(static actor => actor.Object.Parent!.IsActive))
        {
            SetBodyAlpha(actor, 0);
            SkillFx.Show(ePoolFXType.FX_Init_Transition, actor.Object.WorldPosition);
        }
        Tweens.Number(from, to, InitiumFadeTime, static value =>
        {
            foreach (var reference in ActorReference.GetActiveReference(eScenarioActor.INITIUM))
            {
                reference.Object.Scale = new Vector3(value);
                SetBodyAlpha(reference.Get<ActorBase>()!, value);
            }
        });
    }

    static void SetBodyAlpha(ActorBase actor, float alpha)
    {
        actor.Anim.Object.SetActive(alpha != 0);
        actor.Anim.Get<Figure>()!.Tint = Color.White.WithAlpha(alpha);
    }

    WaitAwaitable Seconds(double seconds) => Wait.Seconds(seconds, FlowToken);
}
