using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// Where a balloon with words stands: at its speaker's mouth, between the HUD's columns and below its bars. It turns to the side on which it
/// covers nobody else, or rises above those whom it would cover.
/// </summary>
public sealed class BalloonPlacement
{
    /// <summary>Includes the time that hangs below an offer and is wider.</summary>
    const float ButtonMargin = 24;

    /// <summary>Hysteresis: a balloon turns round only if it fits better by this distance.</summary>
    const float TurnSlack = 50;

    const float GlideTime = .12f;

    /// <summary>What the hero, the boss and the actors of a story cover, except for the speaker.</summary>
    readonly List<Area> others = [];

    /// <summary>From the balloon's edge to the tip of its tail.</summary>
    float tailInset;

    float rise, push;
    SmoothDamp riseGlide, pushGlide;

    static BalloonPlacement() => StaticState.ResetBy(static () => Buttons.Clear());

    /// <summary>Buttons that stand between the side columns. Balloons keep beside them.</summary>
    public static List<Rect> Buttons { get; } = [];

    /// <summary>The balloon stands to the left of its tail.</summary>
    public bool OpensLeft { get; private set; }

    /// <summary>The area that the balloon covers.</summary>
    public Area Area { get; private set; } = Area.None;

    /// <summary>The origin of the balloon's element, whichever side its tail is on.</summary>
    public Vector2 Origin => Area.Min + new Vector2(tailInset, 0);

    public void Reset() => (OpensLeft, Area, rise, riseGlide, push, pushGlide) = (false, Area.None, 0, default, 0, default);

    /// <param name="speaker">His dialogue anchor.</param>
    /// <param name="mouth">The anchor's place in the view.</param>
    /// <param name="plate">Hangs so that the tip of its tail is at the origin of the balloon's element.</param>
    public void Follow(SceneObject speaker, Vector2 mouth, Rect plate)
    {
        var size = plate.Size;
        tailInset = -plate.OffsetMin.X;
        FindOthers(speaker);
        if (Misfit(!OpensLeft) + TurnSlack < Misfit(OpensLeft)) OpensLeft = !OpensLeft;

        float left = BetweenColumns(LeftEdge(OpensLeft));
        push = pushGlide.Next(push, PushFromButtons(At(left, mouth.Y)), GlideTime, Time.RealDelta);
        left += push;
        rise = riseGlide.Next(rise, TopOfCovered(At(left, mouth.Y)) - mouth.Y, GlideTime, Time.RealDelta);
        Area = At(left, MathF.Max(MathF.Min(mouth.Y + rise, InGameUI.Ceiling - size.Y), 0));

        float LeftEdge(bool opensLeft) => mouth.X - (opensLeft ? size.X - tailInset : tailInset);
        float BetweenColumns(float x) => MathF.Max(MathF.Min(x, Rendering.ViewSize.X - InGameUI.ColumnWidth - size.X), InGameUI.ColumnWidth);
        Area At(float x, float y) => new(new Vector2(x, y), new Vector2(x, y) + size);

        // How far the tail would be from the mouth; covering somebody is as bad as a whole width.
        float Misfit(bool opensLeft)
        {
            float wanted = LeftEdge(opensLeft), x = BetweenColumns(wanted);
            x += PushFromButtons(At(x, mouth.Y));
            return MathF.Abs(x - wanted) + (TopOfCovered(At(x, mouth.Y)) > mouth.Y ? size.X : 0);
        }
    }

    /// <summary>Whether a mark of this height would touch the HUD.</summary>
    public static bool IsOnHud(Vector3 foot, float height) => foot.Y + height > InGameUI.Ceiling
        || LobbyUI.HasTabs && (foot.X < InGameUI.ColumnWidth || foot.X > Rendering.ViewSize.X - InGameUI.ColumnWidth);

    /// <summary>Whether this place is in front of the hero or a boss, unless he speaks himself.</summary>
    public bool IsOnFighter(SceneObject speaker, in Area place)
    {
        FindOthers(speaker);
        foreach (var body in others)
            if (body.Overlaps(place)) return true;
        return false;
    }

    void FindOthers(SceneObject speaker)
    {
        others.Clear();
        if (InGameManager.Hero is { } hero) Add(hero.DialogueAnchor, hero.Anim);
        if (UnitSpawner.Boss is { } boss) Add(boss.DialogueAnchor, boss.Anim);
        foreach (var reference in ActorReference.ListReference)
            if (reference.Get<ActorBase>() is { } actor) Add(actor.TrDialogueAnchor, actor.Anim);

        void Add(SceneObject? anchor, UnitAnim? anim)
        {
            if (!ReferenceEquals(anchor, speaker)) others.Add(FightFraming.AreaOf(anim));
        }
    }

    /// <summary>The head of the tallest whom this balloon would cover, or the balloon's own lower edge.</summary>
    float TopOfCovered(in Area balloon)
    {
        float top = balloon.Min.Y;
        foreach (var body in others)
            if (body.Overlaps(balloon)) top = MathF.Max(top, body.Max.Y);
        return top;
    }

    /// <summary>How far a balloon must move towards the middle of the view.</summary>
    static float PushFromButtons(in Area balloon)
    {
        float way = 0;
        foreach (var button in Buttons)
        {
            var area = button.InWorld.Grown(new Vector2(ButtonMargin));
            if (!area.Overlaps(balloon)) continue;
            way = area.Center.X < Rendering.ViewSize.X / 2 ? MathF.Max(way, area.Max.X - balloon.Min.X) : MathF.Min(way, area.Min.X - balloon.Max.X);
        }
        return way;
    }
}
