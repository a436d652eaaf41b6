using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// Keeps damage texts readable: a new one takes the lowest free line above its unit. If all lines are taken, the oldest
/// text is hidden. Kills at one blow are shouted once.
/// </summary>
public sealed class DamageTextLayout
{
    const int Lines = 4;

    /// <summary>In world units. The first line lies above the health bar.</summary>
    const float FirstLine = .25f, LineStep = .62f;

    /// <summary>The hero's body, in world units.</summary>
    const float HeroHalfWidth = .8f, HeroHeight = 2.5f;

    /// <summary>In view units.</summary>
    const float SideButtons = 110, MaxMoved = 180;

    /// <summary>Ordered from oldest to newest.</summary>
    readonly List<DamageText> shown = new(64);

    public void Place(DamageText text)
    {
        for (int i = shown.Count - 1; i >= 0; i--)
            if (!shown[i].IsShown || ReferenceEquals(shown[i], text)) shown.RemoveAt(i);

        if (!text.IsShown) return;
        if (text.IsShout && shown.Exists(static other => other.IsShout) || !TryKeepInView(text))
        {
            text.GiveWay();
            return;
        }
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(CameraManager.RotationX));
        var up = new Vector3(0, cos, sin);
        text.Shift(up * FirstLine);
        if (text.IsOnMonster && InGameManager.Hero is { } hero) KeepOff(hero.Position, text, up);
        text.Shift(up * (LineStep * BestLine(text, up)));
        foreach (var other in shown)
            if (Covers(text, 0, other, up)) other.GiveWay();
        shown.Add(text);
    }

    /// <summary>Moves a text that would cover the hero to the side on which its monster stands.</summary>
    static void KeepOff(Vector3 hero, DamageText text, Vector3 up)
    {
        var fromFeet = text.Origin - hero;
        var half = text.Room / 2;
        float height = Vector3.Dot(fromFeet, up), lack = half.X + HeroHalfWidth - MathF.Abs(fromFeet.X);
        if (lack > 0 && height > -half.Y && height < HeroHeight + half.Y) text.Shift(new Vector3(MathF.CopySign(lack, fromFeet.X), 0, 0));
    }

    /// <summary>Moves a partly hidden text into the view. Returns false if it is too far outside.</summary>
    public static bool TryKeepInView(DamageText text)
    {
        var eye = CameraManager.MainCam;
        float x = eye.ToView(text.Origin).X, scale = eye.ToView(text.Origin + Vector3.UnitX).X - x, half = text.Room.X / 2 * scale;
        float lack = MathF.Max(0, SideButtons + half - x) - MathF.Max(0, x + half - Rendering.ViewSize.X + (text.IsShout ? SideButtons : 0));
        if (scale <= 0 || !text.IsShout && MathF.Abs(lack) > MaxMoved) return false;
        text.Shift(new Vector3(lack / scale, 0, 0));
        return true;
    }

    /// <summary>The lowest free line, else the line that was used least recently.</summary>
    int BestLine(DamageText text, Vector3 up)
    {
        int best = 0, oldest = int.MaxValue;
        for (int line = 0; line < Lines && oldest >= 0; line++)
        {
            int newest = shown.Count - 1;
            while (newest >= 0 && !Covers(text, line, shown[newest], up)) newest--;
            if (newest < oldest) (best, oldest) = (line, newest);
        }
        return best;
    }

    static bool Covers(DamageText text, int line, DamageText other, Vector3 up)
    {
        var apart = text.Origin - other.Origin;
        var room = (text.Room + other.Room) / 2;
        return MathF.Abs(apart.X) < room.X && MathF.Abs(Vector3.Dot(apart, up) + line * LineStep) < room.Y;
    }
}
