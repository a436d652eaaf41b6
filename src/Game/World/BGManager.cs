using Thornvale.Game.Battle.Places;

namespace Thornvale.Game.World;

/// <summary>Loads and unloads battle backgrounds and gates, and fades their black-out layers.</summary>
public sealed class BGManager : GameObjectSingleton<BGManager>
{
    const string BackTween = "SetBlackOutBackBG", FrontTween = "SetBlackOutFrontBG";

    static readonly Color Transparent = new(0, 0, 0, 0);

    readonly List<BGModel> listLoadedBG = [];
    readonly List<SceneObject> listLoadedGate = [];
    Color _blackOutBackColor = Transparent, _blackOutFrontColor = Transparent;

    /// <summary>The layer between the ground and the units.</summary>
    public static Color BlackOutBackColor => Inst?._blackOutBackColor ?? Transparent;

    /// <summary>The layer in front of the units.</summary>
    public static Color BlackOutFrontColor => Inst?._blackOutFrontColor ?? Transparent;

    static Pool Pool => Pools.Of(ePoolType.BG.ToEnumString());

    public static BGModel LoadBG(string BGName)
    {
        var place = Pool.Spawn<BGModel>(BGName, Instance!.Object);
        place.Object.WorldPosition = Vector3.Zero;
        place.Init();
        Instance.listLoadedBG.Add(place);
        return place;
    }

    /// <summary>Unloads the first one whose name contains the given text.</summary>
    public static void UnLoadBG(string BGName)
    {
        if (Inst is not { } here || here.listLoadedBG.Find(place => place.Object.Name.Contains(BGName)) is not { } place) return;
        here.listLoadedBG.Remove(place);
        Pool.Return(place.Object);
    }

    /// <summary>Places a gate at the left end of a background.</summary>
    public static SceneObject LoadBGGate(string gateName, BGModel ownerModel)
    {
        var gate = Pool.Spawn(gateName, Instance!.Object);
        gate.WorldPosition = ownerModel.Object.WorldPosition - new Vector3(ownerModel.GetMaxTileXSize() / 2, 0, 0);
        gate.Get<BGGate>()!.Show(ownerModel.Layout);
        Instance.listLoadedGate.Add(gate);
        return gate;
    }

    /// <inheritdoc cref="UnLoadBG"/>
    public static void UnloadBGGate(string gateName)
    {
        if (Inst is not { } here || here.listLoadedGate.Find(gate => gate.Name.Contains(gateName)) is not { } gate) return;
        here.listLoadedGate.Remove(gate);
        Pool.Return(gate);
    }

    public static void SetBlackOutBackBG(bool isOn, float duration) => SetBlackOutBackBG(isOn, duration, BlackOutBackColor);

    /// <summary>Fades in real time. A fade-in always starts from transparent.</summary>
    public static void SetBlackOutBackBG(bool isOn, float duration, Color color) =>
        Fade(BackTween, isOn, duration, color, BlackOutBackColor, static (own, now) => own._blackOutBackColor = now);

    public static void SetBlackOutFrontBG(bool isOn, float duration) => SetBlackOutFrontBG(isOn, duration, BlackOutFrontColor);

    /// <inheritdoc cref="SetBlackOutBackBG(bool, float, Color)"/>
    public static void SetBlackOutFrontBG(bool isOn, float duration, Color color) =>
        Fade(FrontTween, isOn, duration, color, BlackOutFrontColor, static (own, now) => own._blackOutFrontColor = now);

    /// <summary>Each background consists of several hundred objects.</summary>
    public static void ReleaseUnused() => Pool.Empty();

    static void Fade(string name, bool isOn, float duration, Color color, Color now, Action<BGManager, Color> set)
    {
        if (Inst is not { } here) return;
        var id = new TweenId(name, here.Id);
        Tweens.Color(here, isOn ? color.WithAlpha(0) : now, isOn ? color.WithAlpha(1) : Transparent, duration, set).Replaces(id).RealTime();
    }
}
