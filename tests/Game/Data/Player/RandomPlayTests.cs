/*
 * Plays thousands of random moves on a player and makes sure that the records stay consistent and
 * survive a restart. The test gathers the moves of the three lists, draws one at a time and hands
 * it the data current at that moment. After each round StartAnew leaves the dream, saves, checks
 * the invariants, loads and saves again, and compares the two saves. Both dice have fixed seeds
 * and time comes from the test clock, so that a failing sequence can be played again.
 */
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Thornvale.Game.Systems.HeroEffects;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>Calls the operations of the player's records at random and checks their invariants.</summary>
public sealed partial class RandomPlayTests : GameTest
{
    /// <summary>
    /// Gives ten rounds, since 10,000 / 1,000 = 10; the last restart falls on the last move, so no
    /// move goes unchecked.
    /// </summary>
    const int Moves = 10_000, MovesBetweenStarts = 1000;

    /// <summary>Fields in which a negative value means unset.</summary>
    static readonly string[] signed = ["DreamInfo.season"];

    readonly TestClock clock = new("2024-06-12 12:00:00");
    readonly Dice dice = new(seed: 7);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Records_stay_sound_whatever_the_player_does(bool isRealData)
    {
        Loop.Clock = clock;
        // The game's own draws use this static dice. It is seeded like the test's own but separate
        // from it, and replaced by a fresh one at the end for later tests.
        Dice.Rules = new Dice(seed: 7);
        if (isRealData) TestPlayer.NewOnRealData();
        else TestPlayer.New();
        HeroEffectSystem.Init();
        Action<PlayerData>[] moves = [.. ItemMoves(), .. StateMoves(), .. ProgressMoves()];

        for (int move = 1; move <= Moves; move++)
        {
            // Reads PDManager.Data anew for each move, because a move may have switched to the
            // dream's player or a restart may have loaded another.
            dice.Pick(moves)(PDManager.Data);
            if (move % MovesBetweenStarts == 0) StartAnew();
        }
        Dice.Rules = new Dice();
    }

    void StartAnew()
    {
        if (PDManager.Theme == eGameTheme.DREAM) LeaveDream();
        PDManager.Data.Weapon.SelectedIdx = 0; // each start begins with the first weapon
        foreach (var summon in PDManager.Data.Summon.Summons) summon.InitLevel(); // a level filled to the last draw waits for the next
        TestPlayer.Save();
        // A copy is needed, as the save after loading overwrites the server's documents.
        var saved = new Dictionary<eUserData, string>(TestPlayer.Server.Documents);
        CheckSound(PDManager.Data);

        TestPlayer.Load();
        TestPlayer.Save();
        Assert.All(saved, document => Assert.Equal(document.Value, TestPlayer.Server.Documents[document.Key]));
    }

    static void CheckSound(PlayerData player)
    {
        // Includes the dream's records, which belong to the normal player even while the dream is
        // off.
        foreach (var record in player.Dic.Values.Concat(player.Dream.Records.Select(part => part.Record)).OfType<IMessage>()) CheckNotNegative(record);

        Assert.All(player.Weapon.DicItems.Values, weapon => Assert.Equal(weapon.AccAdd - weapon.AccUse, weapon.Amount));
        Assert.All(player.Armor.DicItems.Values, armor => Assert.Equal(armor.AccAdd - armor.AccUse, armor.Amount));
        Assert.All(player.Pet.DicItems.Values, pet => Assert.Equal(pet.AccAdd - pet.AccUse, pet.Amount));
        // Unlocking a costume takes one copy without counting it as used: with 3 added, none used
        // and the costume unlocked, 2 must be left.
        Assert.All(player.Costume.DicItems.Values, costume => Assert.Equal(costume.AccAdd - costume.AccUse - (costume.Unlocked ? 1 : 0), costume.Amount));
        // A differing count would mean that the list and the lookup by key no longer hold the same
        // cards.
        Assert.Equal(player.MonsterCard.Items.Count, player.MonsterCard.DicItems.Count);
        CheckPoints(player);
    }

    static void CheckNotNegative(IMessage message)
    {
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
        {
            object? value = field.Accessor.GetValue(message);
            if (field.IsMap) continue;
            // Treats single and repeated fields alike: a single value becomes a list of one, and
            // an unset message, which is null, an empty list.
            foreach (object one in field.IsRepeated ? ((System.Collections.IList)value).Cast<object>() : value is null ? [] : [value])
            {
                // Descends into nested messages. Of the plain values, those of type int32 and
                // int64 are tested, except fields listed in signed by message and field name.
                if (one is IMessage part) CheckNotNegative(part);
                else if (field.FieldType is FieldType.Int32 or FieldType.Int64 && Convert.ToInt64(one) < 0 && !signed.Contains($"{message.Descriptor.Name}.{field.Name}"))
                    Assert.Fail($"{message.Descriptor.Name}.{field.Name} is {one}.");
            }
        }
    }

    T Any<T>(IEnumerable<T> choices) => dice.Pick([.. choices]);

    T Any<T>() where T : struct, Enum => Any(Enum.GetValues<T>());

    bool Coin() => dice.Next(2) == 0;
}
