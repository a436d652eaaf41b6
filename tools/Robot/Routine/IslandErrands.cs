/*
 * Looks after the sky island: guardians with their blessings, the meditation board and tree,
 * dispatch and relics. Each method enters its building through Enter, picks its target from the
 * records and uses changes in those records to see whether a press worked; only the dispatch gift
 * follows a badge instead. The board takes planning: PlayBoard has Extend search for the longest
 * chain from each cell, traces the best one with the mouse and waits for the refill before it
 * reads the cells again.
 */
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Dispatch;
using Thornvale.Game.Ui.Guardians;
using Thornvale.Game.Ui.Meditation;
using Thornvale.Game.Ui.Relics;
using Thornvale.Game.Ui.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>The sky island: guardians, the meditation board and tree, dispatch and relics.</summary>
public sealed class IslandErrands(ScreenDriver driver) : Errands(driver)
{
    /// <summary>
    /// LongestChain also limits the depth of the search in Extend. FineBlessing is the grade from
    /// which a guardian's blessings are left alone.
    /// </summary>
    const int BlessingsPerVisit = 5, LongestChain = 8, PlaysPerVisit = 25, FineBlessing = 4;
    /// <summary>
    /// Two cells are neighbours if their IdxXY positions lie closer together than this.
    /// </summary>
    const float NeighbourDistance = 1.13f;

    /// <summary>
    /// For the meditation tree the &amp;&amp; binds first: a finished training is reason enough,
    /// while the other badge also needs a node that can be paid.
    /// </summary>
    protected override IEnumerable<Errand> List =>
    [
        new("guardians", static () => IsLit("SKY_ISLAND/GUARDIAN") && !IsGuideAboutGuardians, TendGuardians),
        new("blessings", static () => IsOpen(eContentUnlockKey.GUARDIAN_BLESS) && Guardian is { } guardian && WantsBlessing(guardian), Bless) { Pause = 900 },
        new("meditation board", static () => IsOpen(eContentUnlockKey.MEDITATION_MINIGAME) && Held(eCurrencyType.MEDITATION_MINIGAME_POINT) >= 10, PlayBoard)
            { Pause = 900 },
        new("meditation tree", static () => IsLit("SKY_ISLAND/MEDITATION_TRAINING_COMPLETE") || IsLit("SKY_ISLAND/MEDITATION_TRAINING_ABLE")
            && MeditationSystem.TreeModel.ListNode.Any(CanTrain), Meditate),
        new("dispatch", static () => IsOpen(eContentUnlockKey.DISPATCH) && Data.Dispatch.Dispatches.Any(NeedsCare), TendDispatch),
        AtBadge("dispatch gift", "SKY_ISLAND/DISPATCH/GIFT", () => Driver.Use("goButtonReward")),
        new("relics", static () => IsOpen(eContentUnlockKey.RELIC) && NextRelic is not null, RaiseRelics) { Pause = 900 },
    ];

    /// <summary>
    /// Null while no guardian is equipped, and then no blessing is due.
    /// </summary>
    static GuardianData? Guardian => Data.Guardian.All.FirstOrDefault(static guardian => guardian.Id == Data.Guardian.EquippedId);

    /// <summary>The guide counts a guardian's calls only while that one is equipped.</summary>
    static bool IsGuideAboutGuardians => $"{Data.GuideMission.Type}".Contains("GUARDIAN");

    /// <summary>
    /// False sorts before true, so relics that are still locked come first, followed by the
    /// unlocked ones from the lowest level up.
    /// </summary>
    static ItemDataRelic? NextRelic => Data.Relic.All.Where(static relic => relic.CanLevelUp()).MinBy(static relic => (relic.Unlocked, relic.Level));

    /// <summary>
    /// One slot of grade 4 or more is enough to stop, so that a good blessing is not rolled away.
    /// </summary>
    static bool WantsBlessing(GuardianData guardian) => guardian.CanBless() && guardian.Blesses.All(static slot => slot.Grade < FineBlessing);

    static bool CanTrain(MeditationTreeNode node) => node.IsActive && node.NextSpec?.point_cost <= Held(eCurrencyType.MEDITATION_TRAIN_STONE);

    /// <summary>
    /// A region needs a visit if it is unlocked and has fame to collect, or if someone can be sent
    /// there.
    /// </summary>
    static bool NeedsCare(DispatchData region) => region is { Unlocked: true, StoredFame: > 0 } || DispatchSystem.CanSend(region);

    bool Enter(string building) => Driver.Open("btnSkyIsland", building);

    bool Select(GuardianData guardian) => Driver.TryTap(Driver.Shown<CellGuardianView>().Find(cell => cell.BindedData == guardian)?.Object);

    void TendGuardians()
    {
        if (!Enter("btnGuardian")) return;
        // The list is fixed first, because awakening and levelling change the conditions it was
        // made from.
        foreach (var guardian in Data.Guardian.All
            .Where(static guardian => guardian.CanUnlock() && (!guardian.Unlocked || guardian.CheckLevelUpAble())).ToList())
        {
            if (!Select(guardian)) return;
            // Awakening gets 1.5 seconds to play out before the level button is sought.
            if (!guardian.Unlocked && Driver.Use(() => Driver.Find("goButtonAwake"), () => guardian.Unlocked)) Run.Play(1.5);
            while (guardian.CheckLevelUpAble() && Driver.Use(() => Driver.Find("goButtonLevelUp"), () => guardian.Level)) { }
        }
        // Runs after the levelling, so the new levels count. The guardian already equipped is not
        // selected again.
        if (Data.Guardian.All.Where(static guardian => guardian.Unlocked).MaxBy(static guardian => guardian.Level) is { } best
            && best != Guardian && Select(best))
            Driver.Use(() => Driver.Find("goButtonEquip"), static () => Data.Guardian.EquippedId);
    }

    void Bless()
    {
        // The errand is due only with a guardian equipped, so this is not null.
        var guardian = Guardian!;
        if (!Enter("btnGuardian") || !Select(guardian) || !Driver.Open("goButtonBlessing")) return;
        // Watches how much material has been used in total, not the grades: a roll that brings the
        // same grade again still counts as done.
        for (int rolls = 0; rolls < BlessingsPerVisit && WantsBlessing(guardian); rolls++)
            Driver.Use(() => Driver.Find("btnBless"), () => ((ItemDataCurrency)ItemSystem.GetData((int)guardian.GetBlessMaterialType())!).AccUse);
    }

    void PlayBoard()
    {
        if (!Enter("btnMiniGame")) return;
        // The tools go first, because they change the board on which the chains are then sought.
        UseTool("goBombButton", eCurrencyType.MEDITATION_BOMB);
        UseTool("goBrushButton", eCurrencyType.MEDITATION_BRUSH);
        for (int plays = 0; plays < PlaysPerVisit && MeditationMiniGameView.HasPoint; plays++)
        {
            var cells = Islander.Board.Cells.Where(static cell => cell.BindedData is not null).ToList();
            // Tries each cell as a start and keeps the longest chain found.
            var chain = cells.Select(cell => Extend([cell], cells)).MaxBy(static chain => chain.Count)!;
            // If a single cell is covered, the mouse could not trace the whole chain, so the visit
            // ends.
            if (!chain.TrueForAll(cell => Driver.Reach(cell.Object) is not null)) return;

            long used = Data.Meditation.AccExp;
            Run.Mouse.Trace([.. chain.Select(static cell => cell.Object)]);
            // The cells must be at rest before the next search, or it would plan with a board that
            // is still changing.
            Run.Until(static () => !Islander.Board.IsBusy, "the refill of the board");
            Run.Play(.5);
            // Only a gain in experience counts as a success; a trace that the game did not accept
            // leaves it unchanged.
            if (Data.Meditation.AccExp > used) Driver.Successes++;
        }
    }

    void UseTool(string button, eCurrencyType tool)
    {
        if (Held(tool) == 0 || !Driver.TryTap(button)) return;
        // A cell without a colour fits into any chain, so the tool is spent on a coloured one.
        var block = Islander.Board.Cells.First(static cell => cell.Colour is not null);
        if (Driver.Press(() => Driver.Reach(block.Object), () => Held(tool))) Driver.History.Note("meditation tools");
        Run.Until(static () => !Islander.Board.IsBusy, "the refill of the board");
        Run.Play(.5);
    }

    /// <summary>The longest chain of one colour with this prefix.</summary>
    static List<MeditationMiniGameCell> Extend(List<MeditationMiniGameCell> chain, List<MeditationMiniGameCell> cells)
    {
        if (chain.Count == LongestChain) return chain;
        // The first coloured cell sets the colour. It stays null while the chain holds only
        // colourless cells, and then any neighbour may follow.
        int? colour = chain.Select(static cell => cell.Colour).FirstOrDefault(static colour => colour is not null);
        // After a colourless cell and one of colour 2, only colour 2 or another colourless cell
        // next to the last one can follow. Each branch gets its own copy of the chain, so the
        // branches don't disturb each other. Without a fitting neighbour MaxBy gives null, and the
        // chain itself is the answer.
        return cells.Where(cell => !chain.Contains(cell) && (cell.Colour is null || colour is null || cell.Colour == colour)
                && Vector2.Distance(cell.IdxXY, chain[^1].IdxXY) < NeighbourDistance)
            .Select(cell => Extend([.. chain, cell], cells)).MaxBy(static longer => longer.Count) ?? chain;
    }

    void Meditate()
    {
        if (!Enter("btnMeditation")) return;
        // A node in training has to be collected before another can start. If one is selected but
        // can't be collected, the visit ends here.
        if (Select(IsInTraining) && !Driver.Use("btnCollect")) return;
        if (Select(CanTrain) && Driver.Use("btnTrain")) Driver.Use("goButtonWatchAdOn");

        bool Select(Func<MeditationTreeNode, bool> isWanted) =>
            Driver.TryTap(Driver.Shown<TreeNodeView<MeditationTreeNode>>().Find(view => isWanted(view.Node))?.Object);

        // The running training is recorded under the id of the level it leads to, so a node
        // without a next level is never in training.
        static bool IsInTraining(MeditationTreeNode node) => node.NextSpec is { } next && Data.Periodic.HasData(ePeriodicKey.MEDITATION_TRAINING, next.id);
    }

    void TendDispatch()
    {
        if (!Enter("btnDispatch") || !Driver.Choose("tabErrands")) return;
        if (Data.Dispatch.Dispatches.Any(static region => region.StoredFame > 0)) Driver.Use("btnClaimAll");
        foreach (var pin in Driver.Shown<DispatchPinView>().Where(static pin => pin.BindingData.Unlocked))
        {
            var region = pin.BindingData;
            // Leaves out regions with nothing to do before tapping, so their info is not opened at
            // all.
            if (!DispatchSystem.CanSend(region) && !region.CanLevelUp() || !Driver.TryTap(pin.Object)) continue;
            if (region.CanLevelUp()) Driver.Use(() => Driver.Find("goLevelUpOn"), () => region.Level);
            // Asked again here, because a pin may have been opened only for its level.
            if (DispatchSystem.CanSend(region) && Driver.Open("btnChoose")) Send(region);
            // Closes the info so that the next pin can be tapped.
            Driver.TryTap("btnCloseInfo");
        }
    }

    void Send(DispatchData region)
    {
        var cells = PopupManager.GetOpened<PopupDispatchCostumeSelect>()?.TrCellRoot.Object.GetAllBelow<CellItemView>();
        // Sends the costume of the highest rarity; the new state of the region shows that it has
        // left.
        if (Driver.TryTap(cells?.MaxBy(static cell => cell.BindedData!.SpecItem.rarity)?.Object)) Driver.Use(() => Driver.Find("BtnEquip"), () => region.State);
    }

    void RaiseRelics()
    {
        if (!Enter("btnRelic")) return;
        // Shares its cap with the board: at most 25 purchases per visit. The next relic is chosen
        // anew after each one.
        for (int purchases = 0; purchases < PlaysPerVisit && NextRelic is { } relic; purchases++)
        {
            int region = relic.SpecRelic.group_id;
            // The tab must be chosen first, because the relic's cell is sought among those shown.
            // Watching the pair of Unlocked and Level covers both buttons, as an unlock changes
            // the first and a level-up the second.
            if (!Driver.Choose(PopupManager.GetOpened<PopupRelic>()?.Object.GetAllBelow<Tab>().Find(tab => tab.Number == region))
                || !Driver.TryTap(Driver.Shown<CellRelicView>().Find(view => view.Cell.BindedData?.Id == relic.Id)?.Cell.Object)
                || !Driver.Use(() => Driver.Find(relic.Unlocked ? "goLevelUpArea" : "goUnlockArea"), () => (relic.Unlocked, relic.Level))) return;
            // Equips the relic only if its region has none; one already in place is not exchanged.
            if (Data.Relic.GetEquipped(region) is null) Driver.Use(() => Driver.Find("goEquipBtn"), () => Data.Relic.IsEquipped(relic.Id));
        }
    }
}
