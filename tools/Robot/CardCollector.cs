using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.MonsterCards;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Robot;

/// <summary>Plays the monster cards by their controls.</summary>
public sealed class CardCollector(GameRun run)
{
    Mouse Mouse => run.Mouse;

    public void OpenInventory()
    {
        if (LobbyUI.BottomTab!.SelectedTab != eTabMenuType.HERO_INFO) Mouse.Tap(LobbyUI.TabButton(eTabMenuType.HERO_INFO)!.Object);
        Mouse.Tap("btnMonsterCard");
        run.Play(.6);
    }

    /// <summary>From the card summon or its reward popup; returns when the rewards are shown.</summary>
    public void Draw(int count)
    {
        Mouse.Tap("PopupSummon_Summon_Count".Localize(count));
        run.Until(static () => PopupManager.GetOpened<PopupReward>() is not null, "the drawn cards");
        run.Play(3);
    }

    /// <summary>Taps a card in the list of the uppermost card popup, scrolling down to it first.</summary>
    public void Tap(ItemDataMonsterCard card)
    {
        var list = Mouse.Find("scroller")!.Get<CellList>()!;
        Mouse.Wheel(list.Object, list.Count);
        for (int turns = 0; Reachable() is null && turns < list.Count; turns++) Mouse.Wheel(list.Object, -1);
        Mouse.Tap(Reachable() ?? throw new InvalidOperationException($"The list does not show card {card.Cid}."));

        SceneObject? Reachable() => list.Object.GetAllBelow<CellMonsterCard>().Find(cell => cell.Data == card && Mouse.Reaches(cell.Object))?.Object;
    }

    public void Equip(ItemDataMonsterCard card)
    {
        Tap(card);
        Mouse.Tap("goButtonEquip");
    }

    /// <summary>From the inventory; leaves the upgrade popup open.</summary>
    public void BeginUpgrade(ItemDataMonsterCard card)
    {
        Tap(card);
        Mouse.Tap("goLevelUp");
        run.Play(.5);
    }

    /// <summary>From the decomposition popup; returns when the server has answered.</summary>
    public void DecomposeCommonCards()
    {
        Mouse.Tap("btnAutoAdd");
        Mouse.Tap("goDecompositionBtn_On");
        run.Play(2);
    }
}
