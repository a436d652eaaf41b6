using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>Creates the icons that fly from where an item was gained to its counter.</summary>
public sealed class DroppedItemController : GameObjectSingleton<DroppedItemController>
{
    const int MaxIcons = 5;

    readonly List<DroppedItem> _listItem = [], newest = [];

    public static IReadOnlyList<DroppedItem> CreateDroppedItem(
        eDroppedItemType dropType, int itemId, long amount, Vector3 startPos, SceneObject? goalTr = null,
        eDroppedMotionType motionType = eDroppedMotionType.NONE, eDroppedTrailType trailType = eDroppedTrailType.NONE,
            bool isBounce = true) =>
        SpecCall.GetItemById(itemId) is { } spec
            ? CreateDroppedItem(dropType, spec, amount, startPos, goalTr, motionType, trailType, isBounce) : [];

    /// <param name="amount">The number of icons, clamped to 1 to 5.</param>
    /// <param name="startPos">A world position for INGAME, a view position for UI.</param>
    /// <param name="goalTr">A UI object; null for the item's default goal.</param>
    /// <returns>The icons; the list is reused by the next call.</returns>
    public static IReadOnlyList<DroppedItem> CreateDroppedItem(
        eDroppedItemType dropType, SpecItem spec, long amount, Vector3 startPos, SceneObject? goalTr = null,
        eDroppedMotionType motionType = eDroppedMotionType.NONE, eDroppedTrailType trailType = eDroppedTrailType.NONE, bool isBounce = true)
    {
        if (Inst is not { } here) return [];
        here.newest.Clear();
        var start = DropOverlay.FromView(dropType == eDroppedItemType.INGAME
            ? CameraManager.MainCam.ToView(startPos) : new Vector2(startPos.X, startPos.Y));
        goalTr ??= ChooseGoalTr(spec);
        var goal = DropOverlay.FromView(goalTr is null
            ? GoalWithoutScreen(spec) : new Vector2(goalTr.WorldPosition.X, goalTr.WorldPosition.Y));
        if (motionType == eDroppedMotionType.NONE)
            motionType = spec.id == (int)eCurrencyType.GOLD ? eDroppedMotionType.GUIDE : eDroppedMotionType.FLOATING;
        if (trailType == eDroppedTrailType.NONE) trailType = DefaultTrail(spec);

        for (long i = Math.Clamp(amount, 1, MaxIcons); i > 0; i--)
        {
            var icon = UIFxManager.PoolSpawnFx(dropType == eDroppedItemType.INGAME
                ? ePoolUIType.DroppedItemIngame : ePoolUIType.DroppedItemUI).Get<DroppedItem>()!;
            icon.RendererIcon.Picture = ResourceManager.GetItemIcon(spec.id);
            icon.Begin(dropType, isBounce ? goalTr : null);
            here._listItem.Add(icon);
            icon.Init(start, goal, motionType, trailType);
            here.newest.Add(icon);
        }
        return here.newest;
    }

    /// <summary>The default goal of an item's icons; null while the HUD does not exist.</summary>
    public static SceneObject? ChooseGoalTr(SpecItem spec) => LobbyUI.GoalOf(spec)?.Object;

    internal static void Forget(DroppedItem icon) => Inst?._listItem.Remove(icon);

    /// <summary>The usual view positions of the gold counter, the gem counter and the hero's profile.</summary>
    static Vector2 GoalWithoutScreen(SpecItem spec) => spec.id switch
    {
        (int)eCurrencyType.GOLD => new Vector2(358, 1236),
        (int)eCurrencyType.GEM => new Vector2(536, 1236),
        _ => new Vector2(78, 1210),
    };

    static eDroppedTrailType DefaultTrail(SpecItem spec) => spec.main_type switch
    {
        eItemMainType.WEAPON or eItemMainType.ARMOR => spec.rarity switch
        {
            2 => eDroppedTrailType.GEAR_2,
            3 => eDroppedTrailType.GEAR_3,
            >= 4 and <= 6 => eDroppedTrailType.GEAR_4,
            _ => eDroppedTrailType.GEAR_1,
        },
        eItemMainType.CURRENCY => spec.id == (int)eCurrencyType.GEM ? eDroppedTrailType.GEM : eDroppedTrailType.GOLD,
        _ => eDroppedTrailType.NONE,
    };
}
