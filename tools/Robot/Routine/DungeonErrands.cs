/*
 * Plays the battles away from the main stage: ticket dungeons, elemental crystals, the tower,
 * chapters and orbs. Each entry of List pairs a condition read from the player's records with a
 * method that opens the right screen and starts a battle through Fight. Apart from the crystals,
 * battles go through Attempt, which compares the highest cleared stage afterwards with the level
 * tried and keeps a defeat in a set. After a defeat, ticket dungeons fall back to a cleared level,
 * while the tower, chapters and orbs are no longer due.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Lobby;
using static Thornvale.GameData.Enums.eContentUnlockKey;

namespace Thornvale.Robot;

/// <summary>Spends tickets and advert entries, climbs the tower, reads the chapters and wins the orbs.</summary>
public sealed class DungeonErrands(ScreenDriver driver) : Errands(driver)
{
    /// <summary>One dungeon level is about as hard as this many stages.</summary>
    const int StagesPerLevel = 30;

    /// <summary>
    /// The index of a ticket here is also the index of its button among those named btnChoose, so
    /// this order has to match the one on the screen.
    /// </summary>
    static readonly eCurrencyType[] CrystalTickets =
        [eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_FIRE, eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_ICE, eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING];

    /// <summary>Dungeons whose next level was lost in this run. It is not retried before the next start.</summary>
    readonly HashSet<eDungeonType> lost = [];

    protected override IEnumerable<Errand> List =>
    [
        WithTickets("gem dungeon", eDungeonType.GEM, DUNGEON_GEM, weight: 6),
        WithTickets("gold dungeon", eDungeonType.GOLD, DUNGEON_GOLD, weight: 6),
        WithTickets("skill dungeon", eDungeonType.SKILL, DUNGEON_SKILL, weight: 2),
        WithTickets("card dungeon", eDungeonType.MONSTER_CARD, DUNGEON_MONSTERCARD, weight: .5),
        WithTickets("necklace dungeon", eDungeonType.NECKLACE, DUNGEON_NECKLACE, weight: 1),
        new("attribute dungeon", static () => IsOpen(DUNGEON_ATTRIBUTE) && CrystalTickets.Any(HasEntry), BreakCrystal) { Weight = 2 },
        new("tower", () => IsOpen(DUNGEON_TRIAL_TOWER) && !lost.Contains(eDungeonType.TRIAL_TOWER), ClimbTower) { Weight = 4 },
        new("chapters", () => IsOpen(TAB_ADVENTURE) && !lost.Contains(eDungeonType.SCENARIO) && IsChapterWaiting, ReadChapter) { Weight = 4 },
        new("orb dungeon", () => IsOpen(FOX_ORB) && !lost.Contains(eDungeonType.ORB) && IsOrbWaiting, WinOrb) { Weight = 10 },
    ];

    static bool IsAskedForAdvert => PopupManager.GetOpened<PopupDungeonAskAds>() is not null;
    static bool MaySweep => Data.Purchase.HasValidRecord(eProductID.qvex_pack_dungeon_master);
    /// <summary>
    /// False without a next orb and also for a dungeon_id of 0; the dungeon's own condition is
    /// checked only for a real id.
    /// </summary>
    static bool IsOrbWaiting => Data.FoxOrb.GetNextOrb()?.Spec.dungeon_id is { } stage and not 0 && DungeonSystem.CheckDungeonCondition(stage);

    /// <summary>
    /// With stage 5 cleared and stage 6 current a chapter waits; once both numbers are equal, none
    /// does. A current stage without a spec also counts as nothing to read.
    /// </summary>
    static bool IsChapterWaiting => Data.Dungeon.GetDungeon(eDungeonType.SCENARIO) is var story && story.HighestClearStage < story.CurStage
        && SpecCall.GetStage(eStageType.DUNGEON_SCENARIO, story.CurStage) is { } chapter && DungeonSystem.CheckDungeonCondition(chapter.id);

    /// <summary>
    /// Each step works on the screen that the one before it opened, so the first failure ends the
    /// chain and leaves the screen wherever it got to.
    /// </summary>
    public bool Open(eDungeonType type) => Driver.OpenPage(eTabMenuType.DUNGEON) && Driver.Choose("TabContentDungeon_Dungeons".Localize())
        && Driver.Open(Adventurer.EntryOf(type));

    /// <summary>Presses a button that starts a battle, watches the advert if that is its price, and plays the battle.</summary>
    public bool Fight(string button)
    {
        // The button may lead straight into battle or to the question about an advert, so either
        // outcome ends the press.
        if (!Driver.Press(button, static () => Adventurer.IsAway || IsAskedForAdvert)) return false;
        if (IsAskedForAdvert && !Driver.Press("btnConfirm", static () => Adventurer.IsAway)) return false;
        // This counts the entry, not a victory. A caller that needs the outcome reads the records
        // afterwards, as Attempt does.
        Driver.Successes++;
        Driver.GoBackToTheFight();
        return true;
    }

    static bool HasEntry(eCurrencyType ticket) => Held(ticket) > 0 || DungeonSystem.GetAdCount(ticket) > 0;

    /// <summary>
    /// Only for dungeons that have a condition in the spec; any other type fails here.
    /// </summary>
    static eCurrencyType TicketOf(eDungeonType type) => (eCurrencyType)SpecCall.GetDungeonCondition(type)!.ticket_item_id;

    /// <summary>
    /// A defeat does not end the errand while some level has been cleared, because that one can be
    /// repeated. With nothing cleared, a lost dungeon is no longer due.
    /// </summary>
    Errand WithTickets(string name, eDungeonType type, eContentUnlockKey key, double weight) => new(name,
        () => IsOpen(key) && HasEntry(TicketOf(type))
            && (!lost.Contains(type) || Data.Dungeon.GetDungeon(type).HighestClearStage > 0),
        () => SpendTicket(type))
    { Weight = weight };

    void SpendTicket(eDungeonType type)
    {
        var dungeon = Data.Dungeon.GetDungeon(type);
        // The && binds first: level 4 is tried from stage 120 on, unless the dungeon was lost.
        // With nothing cleared there is no easier level, so the current one is tried at any stage.
        bool dares = !lost.Contains(type) && Data.Stage.BestStage >= StagesPerLevel * dungeon.CurStage || dungeon.HighestClearStage == 0;
        int level = dares ? dungeon.CurStage : dungeon.HighestClearStage;
        if (!Open(type) || !ShowLevel(level)) return;

        // A sweep needs the purchase, a ticket in hand and a cleared level. An entry that only an
        // advert pays for is therefore fought. The sweep turns the popup to the highest cleared
        // level first, since the level shown may be the next one.
        if (!MaySweep || Held(TicketOf(type)) == 0 || dungeon.HighestClearStage == 0) Attempt(type, "goButtonEnterOn", level);
        else if (ShowLevel(dungeon.HighestClearStage) && Driver.Open("goActiveSweepBtn") && Driver.Use("goActiveSweep")) Driver.History.Note("sweep");
    }

    bool ShowLevel(int level)
    {
        // Needs exactly one ticket popup on screen, otherwise nothing is selected.
        if (Driver.Shown<PopupTicketDungeon>() is not [var popup]) return false;
        while (popup._bindedSpec!.stage_order is var shown && shown != level)
        {
            // Moves one level per pass: from 7 to 4 the sign is -1, so cells 6, 5 and 4 are
            // pressed in turn. The neighbouring cell must be among those shown.
            var next = Driver.Shown<CellDungeonLevel>().Find(cell => cell.BindedSpec!.stage_order == shown + Math.Sign(level - shown))!.Object;
            if (!Driver.Press(() => Run.Mouse.Reaches(next) ? next : null, () => popup._bindedSpec.stage_order)) return false;
            Run.Play(.5);
        }
        return true;
    }

    void Attempt(eDungeonType type, string button, int level)
    {
        // Fight only tells that a battle took place, so the records decide. Level 5 with 4 still
        // the highest clear is a defeat; repeating a cleared level can't be one.
        if (Fight(button) && Data.Dungeon.GetDungeon(type).HighestClearStage < level)
        {
            lost.Add(type);
            Driver.History.Write($"lost in {type} {level}");
        }
    }

    void BreakCrystal()
    {
        // The elements take turns.
        int turn = Driver.History.TimesOf("attribute dungeon");
        // On turn 4 the range 4, 5, 6 becomes the indexes 1, 2, 0, and the first element with an
        // entry wins. First finds one because the errand is due only if some ticket has an entry.
        int crystal = Enumerable.Range(turn, CrystalTickets.Length).Select(static index => index % CrystalTickets.Length)
            .First(static index => HasEntry(CrystalTickets[index]));
        // The result is dropped: a lost crystal is not remembered and stays due while entries
        // last.
        _ = Open(eDungeonType.ATTRIBUTE) && Driver.Open(() => Run.Mouse.FindAll("btnChoose").ElementAtOrDefault(crystal)) && Driver.Open("btnPrepare")
            && Driver.TryTap("btnQuickEquip") && Fight("goActiveEnterBtn");
    }

    void ClimbTower()
    {
        if (Open(eDungeonType.TRIAL_TOWER) && Driver.TryTap("btnQuickEquip")) AttemptNext(eDungeonType.TRIAL_TOWER, "goEnterBtn");
    }

    void ReadChapter()
    {
        if (Driver.OpenPage(eTabMenuType.DUNGEON) && Driver.Choose("tabAdventure")) AttemptNext(eDungeonType.SCENARIO, "goEnterButton");
    }

    void WinOrb()
    {
        if (Driver.OpenPage(eTabMenuType.GROWTH) && Driver.Choose("tabFoxOrb") && Driver.Open("btnEvolve")) AttemptNext(eDungeonType.ORB, "goButtonEnterOn");
    }

    /// <summary>
    /// The current stage is read before the battle starts, as an argument, so a victory that moves
    /// it on can't distort the comparison in Attempt.
    /// </summary>
    void AttemptNext(eDungeonType type, string button) => Attempt(type, button, Data.Dungeon.GetDungeon(type).CurStage);
}
