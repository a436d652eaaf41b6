/*
 * Drives the settings, account and profile popups by mouse and then starts the game again to see
 * what lasted. RunInOptions enters under a nickname and opens the settings before it hands over to
 * a test, while plain Run is used for the runs that only check. User numbers and account codes are
 * carried between runs in locals, because a later run on the same machine may belong to another
 * account.
 */
using Com.Quillfen.Tech;
using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Options;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests;

public sealed class OptionTests : PlayTest
{
    [Fact]
    public void Settings_act_at_once_and_outlive_a_crash()
    {
        RunInOptions(game =>
        {
            // The last tap lands on the master volume slider and leaves it at .5, which is checked
            // here and again after the restart.
            foreach (string control in (string[])["Music", "Voices", "Fewer effects", "Calm guardians", "PopupOption_Sleep".Localize(), "Gentle", "Notifications", "masterVolumeGauge/slider"])
                game.Mouse.Tap(control);
            Assert.Equal((0, .5f), (game.Loop.Sounds["BGM"].Volume, game.Loop.Sounds.Volume));
            // One second is all the settings get to be stored, as the test does not close the game
            // itself.
            game.Play(1);
        });
        Run(game =>
        {
            game.Enter();
            game.Play(1);
            Assert.Equal((0, 1, 0, .5f), (SoundManager.GetBGMVolume(), SoundManager.GetSFXVolume(), SoundManager.GetVoxVolume(), game.Loop.Sounds.Volume));
            Assert.Equal((false, false, false), (CameraManager.FXCam.IsOn, PowerSaveSystem.useAutoPowerSave, LocalNotificationManager.IsLocalPushOn));
            Assert.Equal((1, true), (PopupOptionGameSetting.CamShakeLevel, PopupOptionGameSetting.IsGuardianEffectSimplificated()));
        });
    }

    [Fact]
    public void Account_is_deleted_only_for_its_number()
    {
        int uid = 0;
        RunInOptions(game =>
        {
            uid = GrpcManager.GetUserUid();
            game.Mouse.Tap("Account");
            game.Mouse.Tap("btnDelete");
            // Backing out of the deletion once must leave it possible to open it again.
            game.Mouse.Back();
            game.Mouse.Tap("btnDelete");
            game.Mouse.Tap("inputField");
            // Types all but the last digit behind a leading zero: for account 123 the field holds
            // 012, and Delete must do nothing.
            game.Mouse.Type($"0{uid / 10}");
            game.Mouse.Tap("Delete");
            Assert.False(game.Loop.App.IsQuitting);

            game.Mouse.Tap("inputField");
            // The last digit completes the number, 0123 in the example. The leading zero does no
            // harm, and the game quits.
            game.Mouse.Type($"{uid % 10}");
            game.Mouse.Tap("Delete");
            game.Until(() => game.Loop.App.IsQuitting, "the end");
        });
        Run(game =>
        {
            game.Enter("Hazel");
            Assert.NotEqual(uid, GrpcManager.GetUserUid());
        });
    }

    [Fact]
    public void Linked_account_can_be_left_and_chosen_again_over_a_guest()
    {
        int uid = 0;
        string code = "";
        RunInOptions(game =>
        {
            uid = GrpcManager.GetUserUid();
            // A freshly created code has the right form but belongs to nobody, so it is answered
            // as unknown before a real one is made.
            Link(game, AccountCode.Create());
            game.Mouse.Await("SignIn_Unknown".Localize());
            code = new AccountHolder(game).MakeCode();
            game.Mouse.Tap("button2");
            game.Mouse.Await("Linked");
            game.Mouse.Tap("Log out");
            // The first question is declined and the second accepted. The game may quit only after
            // the second.
            game.Mouse.Tap("button1");
            game.Mouse.Tap("Log out");
            game.Mouse.Tap("button2");
            game.Until(() => game.Loop.App.IsQuitting, "the end");
        });
        RunInOptions(game =>
        {
            Link(game, code);
            game.Mouse.Await("linked/Rowan");
            // Keep must leave the guest unlinked, so the same code can be entered once more and
            // answered with Switch.
            game.Mouse.Tap("Keep");
            Assert.False(GrpcManager.Instance.IsLoggedIn(AuthPlatform.Google));

            Link(game, code);
            game.Mouse.Tap("Switch");
            game.Mouse.Tap("button2");
            game.Until(() => game.Loop.App.IsQuitting, "the end");
        }, name: "Hazel");
        Run(game =>
        {
            // No sign-in by code happens here: the switch made in the run before has to bring back
            // the first account with its number and name.
            game.Enter();
            Assert.Equal((uid, "Rowan"), (GrpcManager.GetUserUid(), PDManager.Data.Profile.Nickname));
        });

        static void Link(GameRun game, string code)
        {
            game.Mouse.Tap("Account");
            game.Mouse.Tap("Link account");
            new AccountHolder(game).EnterCode(code);
        }
    }

    [Fact]
    public void Profile_tells_the_best_and_leads_to_a_new_name_and_to_the_settings() => Run(game =>
    {
        game.Enter();
        PDManager.Data.Stage.BestStage = 35;
        // The score is a string of digits, 25001 followed by 26 zeros, which equals the 2.5001e30
        // expected below.
        PDManager.Data.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, 2).HighScore = "25001" + new string('0', 26);
        PopupManager.Show(ePopupType.PROFILE);
        game.Mouse.Await("txtHighStage");
        // Stage 35 is shown as the fifth stage of the fourth ten.
        Assert.Equal("4-5", game.Mouse.Find("txtHighStage")!.Get<Label>()!.Text);
        game.Mouse.Await("Best: " + Utils.GetAlphabetText(2.5001e30));

        game.Mouse.Tap("btnRename");
        Assert.True(PopupManager.IsOpened(ePopupType.NICKNAME));
        // The name is changed directly and the popup hidden by hand. The profile underneath must
        // pick up the new name by itself.
        PDManager.Data.Profile.ChangeNickName("Hazel");
        PopupManager.Hide(ePopupType.NICKNAME);
        game.Mouse.Await("card/Hazel");
        game.Mouse.Tap("btnSetting");
        Assert.Equal((false, true), (PopupManager.IsOpened(ePopupType.PROFILE), PopupManager.IsOpened(ePopupType.OPTION)));
    });

    void RunInOptions(Action<GameRun> play, string name = "Rowan") => Run(game =>
    {
        game.Enter(name);
        game.Play(1);
        PopupManager.Show(ePopupType.OPTION);
        game.Play(.5);
        play(game);
    });
}
