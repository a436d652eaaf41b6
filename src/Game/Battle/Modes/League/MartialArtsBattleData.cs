/*
 * Pays out a league bout by the flag from SetVictory, which must be called before ClearStage. The
 * coins are added locally first, then the result goes to MartialArtsManager, and the popup shows
 * both coins and score.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.League;
using Thornvale.Game.Ui.League;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Settles a league bout. Its entry was paid before the battle.</summary>
public sealed class MartialArtsBattleData()
    : DungeonBattleData(eDungeonType.MARTIALARTS, eStageType.DUNGEON_MARTIALARTS, eTimeCheckType.ONLY_CLOVERBUFF)
{
    const int Coin = (int)eCurrencyType.MARTIALARTS_COIN, CoinsPerIcon = 100, MaxIcons = 40;

    bool _isVictory;

    public override int GetMaxWave() => int.MaxValue;

    public void SetVictory(bool isVictory) => _isVictory = isVictory;

    public override async GameTask ClearStage(Action? onComplete)
    {
        timer?.Stop();
        var row = SpecCall.GetMartialArtsStage(SpecStage!.id)!;
        var (coins, score) = _isVictory ? (row.win_point, row.win_score) : (row.lose_point, row.lose_score);
        List<RewardData> rewards = [];
        ItemSystem.AddItem(Coin, coins, At, Detail, rewards);
        // The icons are only a picture of the amount, between 1 and 40: 50 coins drop one, 9000
        // drop 40.
        DropIcons(Coin, Math.Clamp(coins / CoinsPerIcon, 1, MaxIcons));

        await MartialArtsManager.Instance!.EndBattle(_isVictory);
        // If the battle was left during the await, popup and callback are dropped, but the coins
        // have been added.
        if (!isValid) return;

        var popup = PopupManager.Show<PopupMartialArtsReward>()!;
        popup.SetView();
        popup.SetDungeonRewardData(rewards, score);
        popup.AddCloseAction(() => OnRewardsClosed(rewards));
        onComplete?.Invoke();
    }
}
