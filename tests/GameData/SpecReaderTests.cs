/*
 * Feeds small JSON documents to SpecTables.Read and SpecReader.Read, then checks the rows that
 * come out or the place that an error names. Document writes a list for each table of InnerDatas
 * and leaves them empty except the one under test, so that an expected fault comes from the rows a
 * test gives. Tests that need good data go on to query the tables by Get or Rows.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests;

public class SpecReaderTests
{
    [Fact]
    public void Rows_take_numbers_names_and_other_letters_and_pass_over_the_unknown()
    {
        // Both halves round to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4. "NAME" fills
        // name although the case differs, 3e0 reads as 3, and a null sub_type becomes 0.
        var tables = SpecTables.Read(Document("SpecItem", """
            { "id": 7, "Unknown": { "deep": [1] }, "NAME": "Ash", "rarity": 2.5, "sub_rarity": 3.5, "main_type": "PET", "sub_type": null,
                "icon": null },
            { "id": 8, "main_type": 77, "rarity": 3e0 }
            """, unknown: "\"SpecNothing\": [{ \"id\": 1 }],"));

        var (pet, odd) = (tables.SpecItem.Get(7)!, tables.SpecItem.Get(8)!);
        Assert.Equal(("Ash", 2, 4, eItemMainType.PET, 0, null),
            (pet.name, pet.rarity, pet.sub_rarity, pet.main_type, pet.sub_type, pet.icon));
        Assert.Equal(((eItemMainType)77, 3), (odd.main_type, odd.rarity));
        Assert.Null(tables.SpecItem.Get(9));
        // A key that no row has gives null, as 9 does, but asking for key 0 throws.
        Assert.Throws<ArgumentException>(() => tables.SpecItem.Get(0));
    }

    /// <summary>
    /// Each case gives a table, its rows and a piece of the message that must come back. Row
    /// numbers in messages count from 1. 3000000000 is a valid number in JSON but exceeds the
    /// 2147483647 that an int can hold. Null rows leave the whole table out, which differs from an
    /// empty list.
    /// </summary>
    [Theory]
    [InlineData("SpecItem", """{ "id": 5, "rarity": 3000000000 }""", "SpecItem 5, row 1, rarity")]
    [InlineData("SpecItem", """{ "id": 5 }, { "id": 6, "rarity": "high" }""", "SpecItem 6, row 2, rarity: \"high\"")]
    [InlineData("SpecItem", """{ "id": 5, "main_type": "WEPON" }""", "SpecItem 5, row 1, main_type: \"WEPON\"")]
    [InlineData("SpecItem", """{ "id": 5, "name": 12 }""", "SpecItem 5, row 1, name")]
    [InlineData("SpecItem", """{ "id": 5 }, { "id": 6, "name" 12 }""", "SpecItem 6, row 2")]
    [InlineData("SpecItem", "{ \"id\": 5 }, null", "SpecItem, row 2")]
    [InlineData("SpecItem", """{ "id": 5 }, { "id": 5 }""", "SpecItem holds two rows with the key 5")]
    [InlineData("SpecContentsOption", """{ "value": 5 }""", "SpecContentsOption holds a row without a key")]
    [InlineData("SpecSummonInfo", """{ "id": 5, "start_date": "2030-07-01" }""", "SpecSummonInfo 5, row 1: end_date")]
    [InlineData("SpecBossRaidBoss", """{ "id": 5, "weapon_penalty_1": 3, "weapon_penalty_3": 3 }""", "SpecBossRaidBoss 5, row 1")]
    [InlineData("SpecSpawn", """{ "id": 5 }""", "SpecSpawn 5, monster_id")]
    [InlineData("SpecItem", null, "lacks the table SpecItem")]
    public void A_fault_is_named_with_its_place(string table, string? rows, string place)
    {
        // The faults may raise different exception types, so the test accepts any of them and
        // compares the message.
        var error = Assert.ThrowsAny<Exception>(() => SpecTables.Read(Document(table, rows)));

        Assert.Contains(place, error.Message);
    }

    [Fact]
    public void A_misspelt_column_of_our_own_tables_is_named()
    {
        // The same kind of stray column is passed over in the first test; refusesUnknownColumns
        // turns it into a fault that names the columns allowed.
        var document = System.Text.Encoding.UTF8.GetBytes(Document("SpecItem", """{ "id": 5 }, { "id": 6, "rarty": 2 }"""));

        Assert.Contains("SpecItem 6, row 2: There is no column \"rarty\", only id, ",
            Assert.Throws<InvalidDataException>(() => SpecTables.Read(document, refusesUnknownColumns: true)).Message);
    }

    /// <summary>
    /// In turn: a document cut short, a list at the top, two documents in one text, and no text.
    /// </summary>
    [Theory, InlineData("{"), InlineData("[]"), InlineData("{} {}"), InlineData("")]
    public void What_is_no_document_is_refused(string text) => Assert.ThrowsAny<Exception>(() => SpecReader.Read(text));

    [Fact]
    public void Dates_stay_as_written_and_an_event_may_end_at_once()
    {
        // "NONE" as the final end falls back to end_date, which is why the last two values must
        // agree.
        var schedule = SpecTables.Read(Document("SpecEventSchedule", """
            { "id": 1, "start_date": "2030-07-01 05:00:00", "end_date": "2030-07-08 05:00:00", "final_end_date": "NONE" }
            """)).SpecEventSchedule.Get(1)!;

        Assert.Equal(new DateTime(2030, 7, 1, 5, 0, 0), schedule.startDateTimeToUTCDateTime);
        Assert.Equal(schedule.endDateTimeToUTCDateTime, schedule.finalEndDateTimeToUTCDateTime);
    }

    [Fact]
    public void Client_and_server_may_query_the_same_table_at_once()
    {
        // For number 10 the row yields 3 + 10 and the query asks for 13, so each of the parallel
        // queries must find exactly this one row.
        var items = SpecTables.Read(Document("SpecItem", """{ "id": 5, "rarity": 3 }""")).SpecItem;

        // A lambda that captures something is a new query each time.
        Parallel.For(0, 20_000, number => Assert.Single(items.Rows(item => item.rarity + number, 3 + number)));
    }

    /// <summary>A document with the rows of one table; without rows that table is missing.</summary>
    static string Document(string table, string? rows, string unknown = "") =>
        "{" + unknown + string.Join(",", from list in SpecColumns.Of(typeof(InnerDatas))
                                         where list.Name != table || rows != null
                                         select $"\"{list.Name}\": [{(list.Name == table ? rows : "")}]") + "}";
}
