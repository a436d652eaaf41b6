namespace Thornvale.Game.Common;

public static partial class Utils
{
    const string BounceTween = "BounceObject";

    /// <summary>Aborts a delayed call, if there is one, and forgets it.</summary>
    public static void ClearRun(ref Run? run)
    {
        run?.Abort();
        run = null;
    }

    /// <summary>Grows and shrinks back in real time; a second call starts anew.</summary>
    public static void TweenBounceObject(SceneObject target, float value)
    {
        var id = new TweenId(BounceTween, target.Id);
        Tweens.Kill(id);
        Tweens.Sequence()
            .Append(Tweens.Number(target, target.Scale.X, value, .05f, SetScale))
            .Append(Tweens.Number(target, value, 1, .05f, SetScale))
            .Tween.Id(id).RealTime();
    }

    static void SetScale(SceneObject target, float scale) => target.Scale = new Vector3(scale);

    /// <summary>Ids whose balance the server keeps.</summary>
    public static bool CheckHardCurrency(int id) => (eCurrencyType)id is
        eCurrencyType.GEM or eCurrencyType.COSTUME_SUMMON_TICKET or eCurrencyType.FREE_COIN or eCurrencyType.CARD_STONE
        or eCurrencyType.MARTIALARTS_COIN or eCurrencyType.GUILD_COIN or eCurrencyType.RAID_COIN
        or eCurrencyType.EVENT_CURRENCY_1 or eCurrencyType.EVENT_CURRENCY_2;
}
