using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Summon;
using static Thornvale.Game.Data.Player.eTutorialType;

namespace Thornvale.Game.Tutorial;

/// <summary>
/// Which control each step highlights. A marker is attached when its step asks for it, so screens need not know about tutorials.
/// Cells whose marker depends on their data mark themselves with <see cref="TutorialElement.Mark"/>.
/// </summary>
public static class TutorialMarkers
{
    static readonly Place HeroTab = Tab(eTabMenuType.HERO_INFO), GrowthTab = Tab(eTabMenuType.GROWTH), SummonTab = Tab(eTabMenuType.SUMMON);
    static readonly Place GuideBar = In<GuideMissionUI>("rtBody");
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
        [FIRST_NORMAL_DEATH] = [GrowthTab, SummonTab],
        [FIRST_BOSS_DEATH] = [GrowthTab, SummonTab],
        [GUIDE_EXPERIENCE] = [null, GuideBar],
        [ALBUM_LEVELUP] = [In<MainHudUI>("btnAlbum"), null],
    };

    /// <summary>Puts the marker on its controls, if they are on the screen and not still lifted from the step before.</summary>
    public static void Attach(eTutorialType type, int order)
    {
        if (Places[type][order] is not { } place || TutorialManager.Highlighted.Any()) return;

        foreach (var control in place.Find().Where(static control => control.IsActive).ToList())
        {
            var element = control.GetOrAdd<TutorialElement>();
            element.bindedRoot = place.Button is null ? null : FirstControlIn(Below(control, place.Button).FirstOrDefault());
            element.AddData(type, order);
        }
    }

    /// <summary>The first active element at a path of names below a screen. A click on the first button in it ends the step.</summary>
    /// <param name="button">The path from the element to that button, if it is not the first.</param>
    static Place In<T>(string path = "", string button = "", Func<T, bool>? where = null) where T : Component =>
        new(() => Find(path, where).Take(1), button);

    /// <summary>All active elements at a path. They are only shown, while a line explains them.</summary>
    static Place Showing<T>(string path = "", Func<T, bool>? where = null) where T : Component => new(() => Find(path, where), Button: null);

    static Place WeaponSlot(int index) => In<EquipmentSlotView>(where: slot => slot.mainType == eItemMainType.WEAPON && slot.index == index);

    static Place Tab(eTabMenuType tab) => new(() => [LobbyUI.TabButton(tab)!.Object], "");

    static IEnumerable<SceneObject> Find<T>(string path, Func<T, bool>? where) where T : Component =>
        Loop.Current.Scene.Root.GetAllBelow<T>().Where(screen => where?.Invoke(screen) ?? true).SelectMany(screen => Below(screen.Object, path));

    static IEnumerable<SceneObject> Below(SceneObject root, string path) => path.Split('/', StringSplitOptions.RemoveEmptyEntries).Aggregate(
        (IEnumerable<SceneObject>)[root],
        static (parents, name) => parents.SelectMany(static parent => parent.GetAllBelow<Rect>()).Select(static rect => rect.Object).Where(found => found.Name == name));

    static SceneObject? FirstControlIn(SceneObject? element) => element?.GetBelow<Button>()?.Object ?? element?.GetBelow<Tab>()?.Object;

    sealed record Place(Func<IEnumerable<SceneObject>> Find, string? Button);
}
