/*
 * Shows the kill gauge on every refresh, but moves the gold label only when the kill count
 * changes. ShowGold both writes the label and remembers the number, so each count starts from what
 * the player sees.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The gold dungeon's kills, and a counter of the gold gathered that the coins fly to.</summary>
[InfoBar(eBattleMode.GOLD)]
public sealed class GoldDungeonInfoBar() : DungeonInfoBar(eBattleMode.GOLD), IGoldCounter
{
    const float CountSeconds = .5f, Bounce = 1.25f;

    KillGauge killGauge = null!;
    Label txtGold = null!;
    SceneObject trGoldIcon = null!;

    Spark psGoldFx = null!;
    long _lastGoldValue;

    [PublicAPI]
    public SceneObject TrGoldIcon => trGoldIcon;

    protected override string Title => "GoldDungeon_Stage_Title".Localize(Level);

    static GoldBattleData Gold => (GoldBattleData)Data;

    public override void Init()
    {
        base.Init();
        // Sets the label without a count, so the first kill counts up from the current sum and not
        // from 0.
        ShowGold(Gold.GoldSum);
        Subscribe(Data.OnKillCountChanged, UpdateGold);
    }

    public override void UpdateProgressSlider() => killGauge.Show(Gold.TotalEnemyKillCount, Gold.TotalEnemyCount);

    public void UpdateGold()
    {
        // Replaces a count still running. If a count from 100 to 200 is cut off at 150, the next
        // one starts at 150.
        Tweens.Count(this, _lastGoldValue, Gold.GoldSum, CountSeconds, static (bar, gold) => bar.ShowGold((long)Math.Round(gold)))
            .Replaces(Motion(OtherTween)).RealTime();
        SoundManager.PlaySFX(SFX.sfx_coin_get);
    }

    /// <summary>A coin has reached the icon.</summary>
    public void PlayGoldFx()
    {
        psGoldFx.Play();
        Utils.TweenBounceObject(trGoldIcon, Bounce);
    }

    void ShowGold(long gold)
    {
        _lastGoldValue = gold;
        txtGold.Write(gold, "#,0");
    }
}
