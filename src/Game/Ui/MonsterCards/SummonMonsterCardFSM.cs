using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>
/// Deals and turns the drawn cards on the summon page, then opens the reward popup. Input is blocked meanwhile; a draw that is cut short
/// still shows its cards.
/// </summary>
public sealed class SummonMonsterCardFSM : Component
{
    const float IdleGap = 1;

    /// <summary>Each name is also a state of the animator.</summary>
    public enum eState { Idle = 0, Draw1 = 1, Draw5 = 2 }

    SceneObject goBlockPannel = null!;
    Animator draw1Card = null!;
    List<Animator> draw5Card = null!;
    List<RewardData> _listReward = [];
    bool _flip, _open;

    /// <summary>Null until the card summon was first shown.</summary>
    public static SummonMonsterCardFSM? Instance { get; private set; }

    Animator animator => Get<Animator>()!;

    protected override void Created() => Instance = this;

    protected override void Disabled() => DisableProcess();

    protected override void Destroyed()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    public void SetIdList(List<RewardData> rewards) => _listReward = rewards;

    public void SetState(eState state)
    {
        // One routine name for all states: starting a state stops the previous one.
        if (IsRunning) StartRoutine(state == eState.Idle ? Idle() : Draw(state), nameof(SetState));
        else DisableProcess();
    }

    public void MonsterCardFlipEvent() => _flip = true;

    public void MonsterCardRewardOpenEvent() => _open = true;

    IEnumerator<Pause> Idle()
    {
        SetBlock(false);
        while (true)
        {
            animator.Play(nameof(eState.Idle));
            yield return Pause.Seconds(animator.StateLength + IdleGap);
        }
    }

    IEnumerator<Pause> Draw(eState state)
    {
        List<Animator> cards = state == eState.Draw1 ? [draw1Card] : draw5Card;
        _flip = _open = false;
        SoundManager.PlaySFX(SFX.sfx_monster_card_draw);
        SetBlock(true);
        animator.Play(state.ToEnumString());
        foreach (var (card, reward) in cards.Zip(_listReward))
        {
            card.Object.SetActive(false);
            card.Object.SetActive(true);
            card.Get<MonsterCardFace>()!.Show(reward.Spec);
        }

        yield return Pause.Until(() => _flip);
        SoundManager.PlaySFX(SFX.sfx_monster_card_appear);
        foreach (var (card, reward) in cards.Zip(_listReward)) card.Fire(reward.Spec.rarity.ToString());

        yield return Pause.Until(() => _open);
        ShowRewards(canAutoRetry: true);
        SetState(eState.Idle);
    }

    void DisableProcess()
    {
        if (_listReward.Count == 0) return;

        SetBlock(false);
        ShowRewards(canAutoRetry: false);
    }

    void ShowRewards(bool canAutoRetry)
    {
        var popup = PopupManager.Show<PopupReward>();
        popup?.SetSummonCellData(_listReward);
        popup?.SetSummonState(PDManager.Data.Summon.Find(eSummonType.MONSTER_CARD)!, isLevelUp: false, canAutoRetry);
        _listReward = [];
    }

    void SetBlock(bool isBlocked)
    {
        goBlockPannel.SetActive(isBlocked);
        LobbyUI.BottomTab?.SetBlock(isBlocked);
    }
}
