using System.Diagnostics;
using Com.Quillfen.Tech;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>Plays the guild by its controls. Every step starts and ends in the fight, with nothing open, unless it says otherwise.</summary>
public sealed class GuildPlayer(GameRun run)
{
    const int GuildStage = 151;

    /// <summary>The chat runs on real time, which a run outpaces.</summary>
    static readonly TimeSpan ChatPatience = TimeSpan.FromSeconds(30), Glance = TimeSpan.FromMilliseconds(4);

    Mouse Mouse => run.Mouse;

    /// <summary>"Wrens: Rowan*, Ivy": the guild and its real players as the game holds them, the master with a star. Empty without a guild.</summary>
    public static string Standing => GuildSystem.MyGuild is not { } guild ? "" : $"{guild.Name}: " + string.Join(", ", GuildSystem.MyGuildMembers
        .Where(static member => member.Member.Uid < 1_000_000).OrderBy(static member => member.Member.Uid)
        .Select(static member => member.MetaData.NickName + (member.Role == GuildMemberRole.Master ? "*" : "")));

    public static IEnumerable<string> ChatLines => GuildChatSystem.RecvMessages.Select(static message => $"{message.name}: {message.text}");

    /// <summary>Takes one of the steps below by its name.</summary>
    public void Do(string step, string argument = "") => typeof(GuildPlayer).GetMethod(step)!.Invoke(this, argument.Length == 0 ? [] : [argument]);

    /// <summary>Skips to where guilds open. The hero stays on an easy stage, so that the fight does not interfere.</summary>
    public void Unlock()
    {
        PopupAttendance.dailyShow = true;
        FastForward.GoToMission(61);
        FastForward.GoToStage(GuildStage);
        PDManager.Data.Stage.CurStage = 1;
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        PDManager.Data.ContentUnlock.FirstAccessToGuildKey = false;
        run.Play(2);
        CloseAll();
    }

    /// <summary>Leaves the hall, or the guild list, open.</summary>
    public void OpenGuild()
    {
        CloseAll();
        Mouse.Tap("btnSkyIsland");
        Mouse.Tap("btnGuild");
        Mouse.Await("btnInfo", "tabCreate");
    }

    /// <summary>Leaves the member list open.</summary>
    public void OpenMembers()
    {
        OpenGuild();
        Mouse.Tap("btnInfo");
        Mouse.Await("btnLeave");
    }

    public void CloseAll() => run.Until(() =>
    {
        if (PopupManager.StackCount > 0) Mouse.Back();
        return PopupManager.StackCount == 0;
    }, "the end of the popups");

    /// <summary>Founds a guild that takes applications.</summary>
    public void Found(string name)
    {
        OpenGuild();
        Mouse.Tap("tabCreate");
        Write("inputName", name);
        Write("inputDesc", "We meet at dawn.");
        Mouse.Tap("tabJoin/" + "PopupGuild_Permission_Join".Localize());
        Mouse.Tap("btnGuildCreate");
        Mouse.Await("btnInfo");
        CloseAll();
    }

    /// <summary>Searches for a guild, and joins it or applies to it.</summary>
    public void Join(string name)
    {
        OpenGuild();
        Write("inputSearch", name);
        PressEnter();
        Mouse.Tap("scroller/goApply");
        Mouse.Tap("guildJoin/goApply");
        Mouse.Await("btnInfo", "goView");
        CloseAll();
    }

    /// <summary>Leaves the panel of the guild that the player has applied to open.</summary>
    public void OpenApplication()
    {
        OpenGuild();
        Mouse.Tap("goView");
        Mouse.Await("goApplied");
    }

    public void Accept(string name)
    {
        OpenMembers();
        Mouse.Tap("goRequest");
        TapInRow<CellGuildRequest>(name, "btnAccept");
        run.Until(() => Standing.Contains(name), "the new member");
        CloseAll();
    }

    public void HandOver(string name)
    {
        OpenMembers();
        Mouse.Tap("goChange");
        Confirm(name, "goDelegate");
    }

    public void Kick(string name)
    {
        OpenMembers();
        Confirm(name, "goDelete");
    }

    /// <summary>A master dissolves the guild instead.</summary>
    public void Leave()
    {
        OpenMembers();
        Mouse.Tap("btnLeave");
        Mouse.Tap("btnGrave");
        run.Play(1);
        CloseAll();
    }

    /// <summary>Sends a line and waits for the server to hand it back.</summary>
    public void Say(string text)
    {
        AwaitRoom();
        Mouse.Tap("BtnOpenL");
        Mouse.Type(text);
        Mouse.Tap("goChatSendOn");
        Hear(text);
        CloseAll();
    }

    public void Hear(string text) => AwaitChat(() => GuildChatSystem.RecvMessages.Any(message => message.text == text), $"the line '{text}'");

    public void AwaitRoom() =>
        AwaitChat(static () => GuildChatSystem.IsConnected && GuildChatSystem.IsEnterTeam && !GuildChatSystem.IsEnterTeamIng, "the chat room");

    public void AwaitApplication(string name) =>
        AwaitChat(() => GuildSystem.GuildApplications.Any(application => new GuildUserMetaData(application.MemberMetadata).NickName == name), "the application");

    public void AwaitMastership() => AwaitChat(() => Mouse.Find("PopupGuild_Popup_Leader_Change".Localize()) is not null, "the news of the hand-over");

    public void AwaitKick() => AwaitChat(static () => !GuildSystem.HasGuild && !LobbyUI.GuildChatUI!.IsRunning, "the kick");

    public void AwaitOffline() => AwaitChat(static () => !GuildChatSystem.IsConnected, "the end of the connection");

    /// <summary>Waits for something that arrives through the chat.</summary>
    public void AwaitChat(Func<bool> isSo, string what)
    {
        for (long start = Stopwatch.GetTimestamp(); !isSo(); run.Step())
        {
            if (Stopwatch.GetElapsedTime(start) > ChatPatience) throw new TimeoutException($"Never came: {what}. {string.Join('\n', run.Errors)}");
            run.Loop.WaitForWork(Glance);
        }
    }

    /// <summary>Leaves the battle running.</summary>
    public void EnterRaid()
    {
        OpenGuild();
        Mouse.Tap("btnRaid");
        Mouse.Tap("btnRaidEnter");
        run.Until(static () => InGameManager.Battle is GuildRaidBattleController { State: eBattleState.BATTLE }, "the raid");
    }

    /// <summary>Fights to the end and closes the result, which leaves the raid's popup open.</summary>
    public void FinishRaid()
    {
        run.Until(static () => PopupManager.IsOpened(ePopupType.GUILD_RAID_REWARD), "the raid's result", seconds: 140);
        run.Play(1);
        Mouse.Tap("btnConfirm");
        Mouse.Await("btnRaidEnter");
    }

    public static void ShowSeasonReward() => PopupManager.Show<PopupGuildRankingSeasonReward>()!.SetData(new MyRankInfo { Rank = 21 });

    public void Write(string field, string text)
    {
        Mouse.Tap(field);
        Mouse.Type(text);
    }

    public void PressEnter()
    {
        run.Loop.Keys.Press(Key.Enter);
        run.Play(.5);
    }

    void Confirm(string name, string button)
    {
        TapInRow<CellGuildUser>(name, button);
        Mouse.Tap("btnGrave");
        run.Until(static () => !PopupManager.IsOpened(ePopupType.GUILD_CHANGE_LEADER), "the answer");
        CloseAll();
    }

    void TapInRow<TRow>(string name, string button) where TRow : Component
    {
        SceneObject? found = null;
        run.Until(() => (found = Mouse.FindAll(button).FirstOrDefault(control =>
            control.GetInParents<TRow>()!.Object.GetAllBelow<Label>().Any(label => label.Text == name))) is not null, $"the row of {name}", seconds: 10);
        Mouse.Tap(found!);
    }
}
