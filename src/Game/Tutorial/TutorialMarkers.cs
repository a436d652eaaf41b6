using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.CloverBuffs;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Dispatch;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.FoxOrbs;
using Thornvale.Game.Ui.Guardians;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Meditation;
using Thornvale.Game.Ui.Pets;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.SkyIsland;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Trees;
using Thornvale.Game.Ui.Widgets;
using static Thornvale.Game.Data.Player.eTutorialType;

namespace Thornvale.Game.Tutorial;

/// <summary>
/// Which control each step highlights. A marker is attached when its step asks for it, so screens need not know about tutorials.
/// Cells whose marker depends on their data mark themselves with <see cref="TutorialElement.Mark"/>.
/// </summary>
public static class TutorialMarkers
{
    static readonly Place HeroTab = Tab(eTabMenuType.HERO_INFO), GrowthTab = Tab(eTabMenuType.GROWTH), SummonTab = Tab(eTabMenuType.SUMMON);
    static readonly Place DungeonTab = Tab(eTabMenuType.DUNGEON), SkyIsland = In<MainHudUI>("btnSkyIsland");
    static readonly Place Guardians = In<PopupSkyIsland>("btnGuardian"), Wardrobe = In<TabContentHeroInfo>("btnCostume");
    static readonly Place Board = Showing<PopupMeditationMinigame>("board");
    static readonly Place GuideBar = In<GuideMissionUI>("rtBody"), EvolveButton = In<FoxOrbView>("btnEvolve");
    static readonly Place WeaponSlots = Showing<EquipmentSlotView>(where: static slot => slot.mainType == eItemMainType.WEAPON);
    static readonly Place ArmorSlots = Showing<EquipmentSlotView>(where: static slot => slot.mainType != eItemMainType.WEAPON);

    /// <summary>Merging, levelling and equipping share one place; only one of their buttons is active.</summary>
    static readonly Place QuickGrowth = In<QuickGrowthView>();

    /// <summary>The place of each marker, by order. Null where a cell marks itself or no step asks for that order.</summary>
    static readonly Dictionary<eTutorialType, Place?[]> Places = new()
    {
        [SKILL_USE_RAPIER] = [In<SkillButtonActive>(), GuideBar],
        [WEAPON_SETTING] = [HeroTab, WeaponSlots, WeaponSlot(1)],
        [WEAPON_SWITCHING] = [In<ButtonWeaponSwitching>()],
        [TRAIN] = [GrowthTab, null],
        [SUMMON_EQUIPMENT] = [SummonTab, In<SummonViewEquipment>("listButtonSummon")],
        [EQUIP_MULTI_WEAPONS] = [HeroTab, WeaponSlots, ArmorSlots, Showing<HeroStatView>(), QuickGrowth, QuickGrowth],
        [CLOVER_BUFF] = [In<MainHudUI>("btnClover"), In<CellCloverBuff>(button: "btnLight")],
        [QUEST] = [In<MainHudUI>("btnQuest")],
        // Before summoning is unlocked, gear comes from guide rewards and is worn on the hero's page. The guide's next tasks unlock the tabs.
        [FIRST_NORMAL_DEATH] = [GrowthTab.Or(GuideBar), SummonTab.Or(HeroTab.Or(GuideBar))],
        [FIRST_BOSS_DEATH] = [GrowthTab.Or(GuideBar), SummonTab.Or(HeroTab.Or(GuideBar))],
        [GUIDE_EXPERIENCE] = [null, GuideBar],
        [ALBUM_LEVELUP] = [In<MainHudUI>("btnAlbum"), null],
        [SKILL_LEVELUP] = [GrowthTab, In<TabContentGrowth>("tabSkill"), null],
        [PET] = [GrowthTab, In<TabContentGrowth>("tabPet"), null, In<PetDetailView>("goEquipButton")],
        [FOX_ORB] =
        [
            GrowthTab, In<TabContentGrowth>("tabFoxOrb"), Showing<CellFoxOrb>(), In<CellFoxOrb>(), In<FoxOrbViewInfo>("goUpgrade|btnOpen"),
            Showing<FoxOrbViewInfo>(),
        ],
        // Both can start while the growth page is closed. Its tab then takes the place of the first control, which moves on by one step.
        [FOX_ORB_EVOLVE_1] = [EvolveButton.Or(GrowthTab), In<PopupOrbDungeon>("goButtonEnterOn|goButtonEnterOff").Or(EvolveButton)],
        [FOX_ORB_EVOLVE_2] = [Showing<FoxOrbView>("spine").Or(GrowthTab)],
        [SUMMON_COSTUME] =
        [
            SummonTab, In<TabContentSummon>("tabCostume"), In<SummonViewCostume>("listButtonSummon"), HeroTab, Wardrobe,
            FamilyTab(static () => PDManager.Data.Costume.All.FirstOrDefault(static costume => costume.Unlocked)?.WeaponType),
            // A costume that is worn already is only shown: the button would take it off.
            In<HeroCostumeView>("goEquipButton").Or(Showing<HeroCostumeView>("room")),
        ],
        [COSTUME_LEVELUP] =
            [HeroTab, Wardrobe, FamilyTab(static () => eWeaponType.SPEAR), null, In<HeroCostumeView>("btnLevelUp"), Showing<HeroCostumeView>("room")],
        [GUARDIAN_AWAKE_EQUIP] =
        [
            SkyIsland, Guardians, In<GuardianInfoView>("goButtonAwake"), In<GuardianInfoView>("goButtonEquip"), In<PopupGuardianGrowth>("btnClose"),
            In<PopupSkyIsland>("btnClose"), In<SkillButtonGuardian>(),
        ],
        [GUARDIAN_BLESS] = [SkyIsland, Guardians, In<GuardianInfoView>("goButtonBlessing"), Showing<CellGuardianBless>(), In<GuardianBlessView>("btnBless")],
        [GUARDIAN_LEVELUP] = [SkyIsland, Guardians, In<GuardianInfoView>("goButtonLevelUp")],
        [MEDITATION_MINIGAME] = [SkyIsland, In<PopupSkyIsland>("btnMiniGame"), Board, Board],
        [MEDITATION_TRAINING] =
        [
            SkyIsland, In<PopupSkyIsland>("btnMeditation"),
            new("first node", static () => [PopupManager.GetPopup<PopupMeditationTree>()!.TreeView.ListTrVertcalBundle[0].Object], ""),
        ],
        [DISPATCH] =
        [
            SkyIsland, In<PopupSkyIsland>("btnDispatch"), In<PopupDispatch>("pinMeadow"), Showing<PopupDispatchInfoView>("errand"),
            In<PopupDispatchInfoView>("btnChoose"), null, In<PopupDispatchCostumeSelect>("BtnEquip"), Showing<PopupDispatchInfoView>("errand"),
            Showing<PopupDispatchInfoView>("stores"), Showing<PopupDispatchInfoView>("stores"), In<PopupDispatch>("tabGifts"), In<PopupDispatch>("btnOdds"),
            Showing<PopupDispatchProbView>("rows"), Showing<PopupDispatchProbView>("txtOddsNote"),
        ],
        [DUNGEON_GEM] = [DungeonTab, In<TabContentDungeon>("cellGemDungeon"), In<PopupBase>("goButtonEnterOn|goButtonEnterOff")],
        [DUNGEON_ATTRIBUTE] =
        [
            DungeonTab, In<TabContentDungeon>("cellAttributeDungeon"), In<PopupAttributeDungeon>("btnChoose"), Showing<AttributeDungeonInfoView>("record"),
            In<AttributeDungeonInfoView>("btnPrepare"), Showing<AttributeDungeonPresetView>("slots"), Showing<AttributeDungeonPresetView>("bonusLines"),
            In<AttributeDungeonPresetView>("btnQuickEquip"), In<AttributeDungeonPresetView>("goActiveEnterBtn|goInactiveEnterBtn"),
        ],
    };

    /// <summary>Puts the marker on its controls, if they are on the screen and not still lifted from the step before.</summary>
    public static void Attach(eTutorialType type, int order)
    {
        if (Places[type][order] is not { } place || TutorialManager.Highlighted.Any()) return;

        while (place.Instead is { } instead && !place.FindActive().Exists(IsUnlocked)) place = instead;
        var controls = place.FindActive();
        if (controls.Count == 0) Log.Warn($"The tutorial {type} finds no {place.Name}.");
        foreach (var control in controls)
        {
            var element = control.GetOrAdd<TutorialElement>();
            element.bindedRoot = place.Button is null ? null : FirstControlIn(Below(control, place.Button).FirstOrDefault());
            element.AddData(type, order);
        }
    }

    /// <summary>The first active element of a name below a screen. A click on the first button in it ends the step.</summary>
    /// <param name="names">Alternatives are separated by '|'. Empty for the screen itself.</param>
    /// <param name="button">The name of that button, if it is not the first.</param>
    static Place In<T>(string names = "", string button = "", Func<T, bool>? where = null) where T : Component =>
        new(NameOf<T>(names), () => Find(names, where).Take(1), button);

    /// <summary>All active elements of a name. They are only shown, while a line explains them.</summary>
    static Place Showing<T>(string names = "", Func<T, bool>? where = null) where T : Component =>
        new(NameOf<T>(names), () => Find(names, where), Button: null);

    static Place WeaponSlot(int index) => In<EquipmentSlotView>(where: slot => slot.mainType == eItemMainType.WEAPON && slot.index == index);

    static Place FamilyTab(Func<eWeaponType?> family) =>
        new("weapon tab", () => Find<PopupCostume>("tabGroupWeapon", null).SelectMany(static row => row.GetAllBelow<Tab>())
            .Where(tab => tab.Number + 1 == (int?)family()).Select(static tab => tab.Object), "");

    static Place Tab(eTabMenuType tab) => new($"tab {tab}", () => [LobbyUI.TabButton(tab)!.Object], "");

    static string NameOf<T>(string names) => names.Length == 0 ? typeof(T).Name : $"{typeof(T).Name}/{names}";

    static IEnumerable<SceneObject> Find<T>(string names, Func<T, bool>? where) where T : Component =>
        Loop.Current.Scene.Root.GetAllBelow<T>().Where(screen => where?.Invoke(screen) ?? true).SelectMany(screen => Below(screen.Object, names));

    static IEnumerable<SceneObject> Below(SceneObject root, string names) => names.Length == 0 ? [root]
        : root.GetAllBelow<Rect>().Select(static rect => rect.Object).Where(found => names.Split('|').Contains(found.Name));

    static bool IsUnlocked(SceneObject control) => control.Get<ContentUnlockButton>() is not { IsLocked: true };

    static SceneObject? FirstControlIn(SceneObject? element) => element?.GetBelow<Button>()?.Object ?? element?.GetBelow<Tab>()?.Object;

    /// <param name="Instead">Takes over while nothing at this place is both active and unlocked.</param>
    sealed record Place(string Name, Func<IEnumerable<SceneObject>> Find, string? Button, Place? Instead = null)
    {
        public Place Or(Place instead) => this with { Instead = instead };

        public List<SceneObject> FindActive() => [.. Find().Where(static control => control.IsActive)];
    }
}
