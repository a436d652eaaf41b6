namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// What the bosses of the stages share: where they appear, how they enter, how they fall. Heirs name themselves and fill
/// <see cref="AddEntrance"/>.
/// </summary>
public abstract class StageBoss : Boss
{
    const string Entrance = "ShowBossSequence", End = "DespawnMonster", At = "stage", Detail = "boss_kill";
    const float Spread = 5, EndTime = 1.5f, EffectTime = 3, SpeechTime = 3, SlowMotion = .05f, BodyShakeTime = .4f;

    /// <summary>As the texts call him: "ARMADILLO".</summary>
    protected abstract string Key { get; }

    protected abstract eBossThumbnailType Thumbnail { get; }

    /// <summary>NONE for one who is simply there.</summary>
    protected virtual eBossCutSceneType CutScene => eBossCutSceneType.NONE;

    /// <summary>Seconds for which everybody watches.</summary>
    protected virtual float EntranceTime => 0;

    /// <summary>Where his body is before he comes, seen from where he will stand.</summary>
    protected virtual Vector3 EntranceFrom => Vector3.Zero;

    /// <summary>Every tween of his entrance.</summary>
    protected TweenId AppearTween => new(GetType().Name + "Appear", Id);

    protected SceneObject Body => Anim!.Object;

    public override void Init()
    {
        base.Init();
        Body.SetActive(true);
        Body.Position = Body.Angles = Vector3.Zero;
        SetBossPosition();
        if (isControlBattleEnvironment && CutScene != eBossCutSceneType.NONE) StartRoutine(ShowBossSequence(), Entrance);
        InGameUI.BossBar?.SetThumbnail(Thumbnail, "");
    }

    public override void ClearUnit()
    {
        base.ClearUnit();
        Tweens.Kill(AppearTween);
        StopRoutine(Entrance);
        StopRoutine(End);
    }

    public override void KillUnit(DamageData? data)
    {
        fsmModule?.ChangeState(eUnitState.DEATH);
        SoundManager.StopEnemySFX();
        SoundManager.PlaySFX(SFX.sfx_enemy_boss_death);
        var battle = InGameManager.Battle;
        if (isControlBattleEnvironment && battle != null)
        {
            battle.SetState(eBattleState.END);
            battle.StageData?.GetTimer()?.Stop();
        }
        Guard.Run(static own => own.GiveDrops(), this);
        MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 1);
        PDManager.Data.AlwaysSave.AddEnemyKillCount();
        if (Object.IsActive) StartRoutine(DespawnMonster(), End);
        battle?.OnKillEnemy();
    }

    /// <summary>The steps of the entrance, in game time. They begin when the cut-in is over.</summary>
    protected virtual void AddEntrance(Sequence steps) { }

    /// <summary>In the middle of those who are there, else near the hero.</summary>
    protected void SetBossPosition()
    {
        var others = UnitSpawner.ListAlivedEnemy;
        var place = Vector3.Zero;
        foreach (var unit in others) place += unit.Position;
        if (others.Count > 0) place /= others.Count;
        else place = InGameManager.Hero!.Position + new Vector3(Dice.Rules.Next(-Spread, Spread), 0, Dice.Rules.Next(-Spread, Spread));
        place.Y = 0;
        Object.WorldPosition = InGameManager.Battle?.CurBG?.Inside(place) ?? place;
    }

    protected void Say(string lines, eSpeechBubbleSpeakerType speaker) =>
        CreateDialogue(SpecCall.GetRandomLocalize($"R_NormalWave_{Key}_Dialogue_{lines}_"), speaker, SpeechTime);

    protected void ShakeBody(float strength, float degrees)
    {
        const int throws = 30, turns = 10;
        Shake.Start(Body, new Vector3(strength, strength, 0), throws, BodyShakeTime, static (body, offset) => body.Position = offset).Id(AppearTween);
        Shake.Start(Body, new Vector3(degrees, degrees, 0), turns, BodyShakeTime, static (body, offset) => body.Angles = offset).Id(AppearTween);
    }

    IEnumerator<Pause> ShowBossSequence()
    {
        BossSequencePending = true;
        Body.SetActive(false);
        // He has an entrance of his own and needn't spring from the ground.
        Tweens.KillOf(Object);
        Object.Scale = Vector3.One;
        InGameUI.CutScene?.PlayBoss(InGameManager.Battle?.StageData?.SpecStage?.id ?? 0, $"BossName_BOSS_{Key}".Localize(), $"BossSubName_BOSS_{Key}".Localize(), CutScene);
        _ = BossStop();
        yield return Pause.Frame;

        Tweens.Kill(AppearTween);
        LockUnit(EntranceTime);
        SetCollider(false);
        Body.Position = EntranceFrom;
        var steps = Tweens.Sequence();
        steps.Tween.Id(AppearTween).OnDone(() =>
        {
            SetCollider(true);
            BossSequencePending = false;
        });
        AddEntrance(steps);
    }

    IEnumerator<Pause> DespawnMonster()
    {
        if (isControlBattleEnvironment)
        {
            TimeManager.SetMultTimeScale(SlowMotion);
            BGManager.SetBlackOutFrontBG(true, .1f);
            InGameUI.CutScene?.PlayerStageClear();
            Say("Death", eSpeechBubbleSpeakerType.NORMAL);
            yield return Pause.Seconds(.1);
            TimeManager.SetMultTimeScale(1);
            BGManager.SetBlackOutFrontBG(false, .5f);
        }
        yield return Pause.Seconds(EndTime);
        ShowDeathEffect(2);
        InGameManager.Battle?.DespawnEnemy(this);
    }

    /// <summary>Whoever felled him, and without the bonus on gold.</summary>
    void GiveDrops()
    {
        foreach (var drop in ListSpecDrop)
        {
            if (Dice.Rules.Next(10000) >= drop.probability || SpecCall.GetItemById(drop.item_id) is not { } item) continue;
            if (item.id == (int)eCurrencyType.GOLD)
            {
                PDManager.Data.Profile.TotalStageEarnedGold += drop.item_count;
                PDManager.Data.Profile.TotalStageEarnedGoldForSession += drop.item_count;
            }
            ItemSystem.AddItem(item.id, drop.item_count, At, Detail);
            DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, item, 1, Position);
        }
    }
}
