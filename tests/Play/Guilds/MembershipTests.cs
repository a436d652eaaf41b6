using Com.Quillfen.Tech;
using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Lobby;
using Thornvale.GameData.Rows;

namespace Thornvale.Play.Tests.Guilds;

public sealed class MembershipTests : GuildTest
{
    [Fact]
    public void A_member_checks_in_and_shops_once_and_finds_his_guild_after_a_restart()
    {
        SpecGuildShop product = null!;
        Play((game, player) =>
        {
            player.Join(OpenGuild);
            game.Until(static () => RedDotManager.GetRedDot("SKY_ISLAND/GUILD/ATTENDANCE")!.value, "the badge");
            player.OpenGuild();
            game.Mouse.Tap("btnCheckIn");
            game.Mouse.Tap("btnCheckIn");
            Assert.Equal(SpecCall.Option(eOption.GUILD_ATTENDANCE_COIN), Coins);

            product = SpecCall.GetGuildShopAll()[0];
            new FastForward(Machine, game).Give((int)eCurrencyType.GUILD_COIN, 1000 - Coins);
            game.Mouse.Tap("btnShop");
            for (int i = 0; i < product.weekly_count; i++)
            {
                game.Mouse.Tap("btnBuy");
                game.Play(2);
                game.Mouse.Tap("goNormalRoot");
            }
            game.Mouse.Tap("btnBuy");
            Assert.True(Shows(game, "PopupGuildShop_Toast_Weekly_Reset".Localize()));
            game.Close();
        });
        Run(game =>
        {
            game.Enter();
            new GuildPlayer(game).AwaitRoom();
            Assert.Equal($"{OpenGuild}: Rowan", GuildPlayer.Standing);
            Assert.Equal(1000 - product.weekly_count * product.consume_item_count, Coins);
            Assert.Equal(product.weekly_count, PDManager.Data.Guild.Shop.Data[0].BuyCount);
            Assert.False(RedDotManager.GetRedDot("SKY_ISLAND/GUILD/ATTENDANCE")!.value);
        });
    }

    [Fact]
    public void A_call_without_an_answer_never_leaves_input_blocked_and_a_lost_leaving_is_noticed()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Play((game, player) =>
        {
            game.Mouse.Tap("btnSkyIsland");
            proxy.NextFault = static () => GuildGrpcManager.CallsInFlight > 0 ? Fault.Cut : Fault.None;
            game.Mouse.Tap("btnGuild");
            Assert.True(Shows(game, "PopupGuild_Toast_Unreachable".Localize()));
            Assert.False(GuildSystem.IsLoading || PopupManager.IsOpened(ePopupType.GUILD_LIST));

            proxy.NextFault = static () => Fault.None;
            player.Join(OpenGuild);
            player.AwaitRoom();
            player.OpenMembers();
            game.Mouse.Tap("btnLeave");
            proxy.NextFault = static () => GuildGrpcManager.CallsInFlight > 0 ? Fault.LostReply : Fault.None;
            game.Mouse.Tap("btnGrave");
            Assert.True(GuildSystem.HasGuild);

            proxy.NextFault = static () => Fault.None;
            player.OpenGuild();
            Assert.False(GuildSystem.HasGuild || GuildChatSystem.IsConnected);
            Assert.False(PDManager.Data.Guild.CheckGuildReJoin(false));
        }, proxy.Address);
    }

    [Fact]
    public void A_founder_pays_once_and_only_a_confirmed_and_accepted_edit_shows()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Play((game, player) =>
        {
            GiveGems(game);
            long gems = ItemSystem.GetAmount((int)eCurrencyType.GEM);
            player.Found("Wrens");
            Assert.Equal(gems - GuildSystem.CreationPrice, ItemSystem.GetAmount((int)eCurrencyType.GEM));

            player.OpenMembers();
            var own = GuildSystem.MyGuildMember;
            game.Mouse.Tap("btnSettings");
            float highest = game.Mouse.Find("sliderStage")!.Get<Slider>()!.Max;
            Assert.NotNull(SpecCall.GetStage(eStageType.NORMAL, (int)highest * 100));
            Pick(tile: 2, () => game.Mouse.Tap("btnUseEmblem"));
            Pick(tile: 5, game.Mouse.Back);

            proxy.RefusedMethod = "UpdateGuildInfo";
            game.Mouse.Tap("btnSave");
            Assert.Equal(stGuildLogo.Default, stGuildLogo.Parse(GuildSystem.MyGuild!.Logo));
            proxy.RefusedMethod = null;

            // A bot has applied meanwhile.
            game.Mouse.Tap("tabJoin/" + "PopupGuild_Auto_Join".Localize());
            game.Mouse.Tap("btnSave");
            Assert.True(Shows(game, "GUILD_DELETE_FAIL".Localize()));
            game.Mouse.Tap("tabJoin/" + "PopupGuild_Permission_Join".Localize());
            game.Mouse.Tap("btnSave");
            Assert.Equal((new stGuildLogo(3, 1, 1), GuildJoinType.Invite), (GuildSystem.GuildLogo, GuildSystem.MyGuild.JoinType));

            game.Mouse.Tap("goEdit");
            game.Mouse.Type("<size=900>Hi");
            game.Mouse.Tap("btnSave");
            player.OpenMembers();
            Assert.Same(own, GuildSystem.MyGuildMembers[0]);
            Assert.False(game.Mouse.Find("<size=900>Hi")!.Get<Label>()!.HasMarkup);

            player.Leave();
            Assert.False(GuildSystem.HasGuild);

            void Pick(int tile, Action close)
            {
                game.Mouse.Tap("btnEmblem");
                game.Mouse.Tap(game.Mouse.ControlsIn(game.Mouse.Find(game.Mouse.Await("tiles/cellLogo"))!.Parent!.Parent!).ElementAt(tile));
                close();
            }
        }, proxy.Address);
    }

    [Fact]
    public void Older_lines_load_at_the_top_and_a_new_one_does_not_move_the_reader()
    {
        Play((_, player) =>
        {
            player.Join(OpenGuild);
            for (int number = 1; number <= 40; number++) player.Say($"line {number}");
        });
        Play((game, player) =>
        {
            player.AwaitRoom();
            game.Mouse.Tap("BtnOpenL");
            game.Mouse.Type("  last  ");
            player.PressEnter();
            player.Hear("last");
            var list = PopupManager.GetOpened<PopupGuildChat_L>()!.Object.GetBelow<GuildChatListUI>()!;
            Assert.True(list.IsShowLastMessage());
            Assert.DoesNotContain("Rowan: line 1", GuildPlayer.ChatLines);

            game.Mouse.Wheel(list.Object, 40);
            player.Hear("line 1");
            GuildChatSystem.SendTeamMessage("Rowan", "meanwhile");
            player.Hear("meanwhile");
            Assert.Equal("line 11", game.Mouse.FindAll("PopupGuildChat_L/txtChat").MaxBy(static line => line.WorldPosition.Y)!.Get<Label>()!.Text);
        });
    }

    [Fact]
    public void Power_saving_leaves_the_room_until_it_ends() => Play((game, player) =>
    {
        player.Join(OpenGuild);
        player.Say("good night");
        PopupManager.Show(ePopupType.POWER_SAVE);
        player.AwaitChat(static () => !GuildChatSystem.IsEnterTeam, "leaving the room");
        _ = GuildSystem.UpdateMemberMetadataAsync(true);
        game.Play(5);
        Assert.False(GuildChatSystem.IsEnterTeam || GuildChatSystem.IsEnterTeamIng || LobbyUI.GuildChatUI!.IsRunning);

        PopupManager.Hide(ePopupType.POWER_SAVE);
        player.Hear("good night");
        Assert.True(Shows(game, "good night"));
    });
}
