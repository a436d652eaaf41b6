namespace Thornvale.Robot;

/// <summary>
/// Chooses among named options, preferring those that were seldom tried and those that led to such options before. That makes
/// random play reach screens that lie five or six taps deep.
/// </summary>
sealed class Curiosity
{
    /// <summary>The share of an option's appeal that is passed on to the option before it.</summary>
    const double Discount = .85;

    /// <summary>The higher, the more strictly the most appealing option is chosen. One choice in eight ignores it.</summary>
    const double Greed = 30;

    readonly Dictionary<string, Option> known = [];
    Option? last;

    public int Tried => known.Values.Count(static option => option.Tries > 0);

    /// <summary>The next options are not the result of the last choice.</summary>
    public void Interrupt() => last = null;

    public string Choose(IReadOnlyList<string> names, Dice dice)
    {
        var options = names.Select(name => known.TryGetValue(name, out var option) ? option : known[name] = new Option()).ToList();
        last?.Outcomes[last.Tries % last.Outcomes.Length] = options;
        Spread();

        double greed = dice.Next(8) == 0 ? 0 : Greed, lot = dice.NextShare() * options.Sum(Weight);
        int index = Math.Max(0, options.FindIndex(option => (lot -= Weight(option)) <= 0));
        last = options[index];
        last.Tries++;
        return names[index];

        double Weight(Option option) => Math.Pow(option.Appeal, greed);
    }

    /// <summary>One round of value iteration. An option that is taken often counts for less, also as a way to others.</summary>
    void Spread()
    {
        foreach (var option in known.Values)
        {
            double best = 0;
            foreach (var outcome in option.Outcomes)
                foreach (var next in outcome) best = Math.Max(best, next.Appeal);
            option.Appeal = Math.Max(1 / Math.Sqrt(1 + 2 * option.Tries), Discount * best / (1 + option.Tries / 400.0));
        }
    }

    sealed class Option
    {
        public int Tries { get; set; }
        public double Appeal { get; set; } = 1;

        /// <summary>What was on offer after the last few tries. One is not enough, because a notice or a slow reply may have hidden it.</summary>
        public List<Option>[] Outcomes { get; } = [[], [], []];
    }
}
