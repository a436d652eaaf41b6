/*
 * Pins the exact bytes that Protobuf messages turn into, so that a changed field number, type or
 * presence rule fails here. The table pairs a filled message with its expected hex, and the one
 * test serialises the message and compares.
 */
using Google.Protobuf;

namespace Thornvale.Game.Tests.Net.Protocol;

/// <summary>The wire format: numbers, types and presence of easily confused fields.</summary>
public class WireTests
{
    /// <summary>
    /// Spaces in the hex only set fields apart. A tag is the field number times 8 plus the wire
    /// type, so A806 is 808, field 101 as a varint, and E707 is the value 999. Fields set to zero
    /// or to an empty text must still appear, as in 1000 4A00, because their presence is part of
    /// the format.
    /// </summary>
    public static TheoryData<IMessage, string> Messages => new()
    {
        { new CommonRequestParam { Uid = 0, DeviceId = "abc", Store = Store.GooglePlay, Version = 123 }, "0800220361626328 01307B" },
        { new CheckVersionResponse { IsUnderMaintenance = true, RequireUpdate = CheckVersionResponse.Types.UpdateStatus.Force, ConfigParams = { ["a"] = "1" } }, "10011801 3206 0A0161 120131" },
        { new GuildCreateRequest { ServerId = 0, GuildMetadata = "" }, "1000 4A00" },
        { new GuildMember { Role = GuildMemberRole.Master }, "10E707" },
        { new GuildSearchRequest { GuildId = 5, GuildName = "" }, "1005 1A00" },
        { new BossRaidBattleEndRequest { Difficulty = 3, Time = 0, Strength = 10000 }, "1003 1800 20904E" },
        { new LeagueBattleStartRequest { Id = 3, Type = BattleStartType.BattleStartPaid }, "1003 1802" },
        { new QuestDailyRequest { Ids = { 1001, 1002 }, AddRate = 0 }, "1204E907EA07 1800" },
        { new RankListInfo { EquippedCostumes = { ["a"] = "b" }, EquippedWeapons = { 0, 0, 0 } }, "3A060A0161120162 4203000000" },
        { new ClearStageResponse { HardCurrency = new HardCurrency() }, "1A00" },
        { new AttendanceResponse { HardCurrency = new HardCurrency { GuildCoin = 1 } }, "1A024801" },
        { new PassInfos { PassId = 1, Level = 2, Flag = SPRType.Paid, GroupId = 0 }, "0801 1802 2002 2800" },
        { new ShopPass { ItemId = 1 }, "A80601" },
        { new PlayerMeditation { TrainedIds = { 1, 2 } }, "B206020102" },
        { new SeasonEventSummerPass { Level = 1, Exp = 2, Data = { new PassData() } }, "BA0600 C00601 C80602" },
    };

    /// <summary>
    /// Covers writing only; no bytes are parsed back.
    /// </summary>
    [Theory, MemberData(nameof(Messages))]
    public void Messages_keep_their_form(IMessage message, string bytes) => Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(message.ToByteArray()));
}
