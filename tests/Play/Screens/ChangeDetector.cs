/*
 * Reduces what a player can see to one hash, so that two moments can be compared cheaply. A caller
 * keeps the result of Look, acts, and compares it with a later one, or lets AwaitRest play on
 * until two looks in a row agree. The hashes are seeded per process and mean nothing outside the
 * run.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Play.Tests.Screens;

/// <summary>Detects whether the screens have changed. Timers and idle animations are ignored.</summary>
sealed partial class ChangeDetector(GameRun game)
{
    const double Glance = .25;
    /// <summary>
    /// At a quarter of a second each this makes 15 seconds of play, besides the waits for the
    /// server and for panels. After that the last look is returned without a failure.
    /// </summary>
    const int MaxGlances = 60;

    /// <summary>What lies behind an open popup does not count.</summary>
    public int Look()
    {
        var look = new HashCode();
        look.Add(game.Loop.Touches.Focus);
        foreach (var graphic in Uncovered().SelectMany(static root => root.GetAllBelow<Graphic>()))
        {
            look.Add((graphic.Object.Id, graphic.IsGrey));
            // A label with a time such as 1:05 counts as empty, its other words included. The
            // share of an image is rounded to tenths, so a bar that creeps from .52 to .54 is no
            // change.
            if (graphic is Label label) look.Add(Clock().IsMatch(label.Text) ? "" : label.Text);
            else if (graphic is Image image) look.Add((image.Picture, MathF.Round(image.Share, 1)));
        }
        foreach (var list in game.Loop.Scene.Root.GetAllBelow<ScrollView>()) look.Add(Vector2.Round(list.Position));
        return look.ToHashCode();
    }

    IEnumerable<SceneObject> Uncovered()
    {
        var root = game.Loop.Scene.Root;
        return PopupManager.TopEscapablePopup?.Object.Get<Canvas>() is { } top
            ? root.GetAllBelow<Canvas>().Where(canvas => canvas.Order >= top.Order).Select(static canvas => canvas.Object) : [root];
    }

    /// <summary>Plays until the server has answered, closing panels are gone and the screens have stopped changing.</summary>
    public int AwaitRest()
    {
        int look = Look();
        for (int i = 0; i < MaxGlances; i++)
        {
            game.Play(Glance);
            game.Until(static () => NetworkManager.CurProcessedRequest is not { IsRunning: true }, "the server's answer");
            game.Until(() => game.Loop.Scene.Root.GetAllBelow<SubPanel>().All(static panel => panel.IsOpen), "the end of a panel's closing");
            // The left side is read before the assignment, so this compares the previous look with
            // the new one and keeps the new one.
            if (look == (look = Look())) break;
        }
        return look;
    }

    [GeneratedRegex(@"\d:\d\d")]
    private static partial Regex Clock();
}
