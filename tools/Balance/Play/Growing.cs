namespace Thornvale.Balance.Play;

/// <summary>One trained stat: price and value of every level, from its bands.</summary>
sealed class Training
{
    readonly List<double> paid = [0], value = [0];

    public Training(World world, eStat stat, eContentUnlockKey? key = null)
    {
        Key = key;
        double price = 0;
        foreach (var band in world.Data.SpecTrain.All.Where(band => band.theme == eGameTheme.NORMAL && band.stat_type == stat))
        {
            price += band.material_item_base_count;
            for (int level = band.level_start; level <= band.level_end; level++)
            {
                paid.Add(paid[^1] + price);
                value.Add(value[^1] + band.stat_enchant_value);
                price += band.material_item_up_count;
            }
        }
    }

    public eContentUnlockKey? Key { get; }
    public int Level { get; set; }
    public bool IsDone => Level == paid.Count - 1;
    public double Value => value[Level];

    public double Price(int level) => paid[level] - paid[Level];

    /// <summary>The level that the gold pays for, at least the next one, at most 200 more.</summary>
    public int Reach(double gold)
    {
        int low = Math.Min(Level + 1, paid.Count - 1), high = Math.Min(Level + 200, paid.Count - 1);
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (Price(middle) <= gold) low = middle;
            else high = middle - 1;
        }
        return low;
    }
}

/// <summary>The items of one kind by grade: copies raise the level, and five copies at the maximum level merge into the next grade.</summary>
/// <param name="kindsInSlot">The number of such lines that compete for one slot.</param>
sealed class Line(int grades, IReadOnlyList<int> copies, Func<int, int, double> worn, Func<int, int, double> owned, int kindsInSlot = 1)
{
    const double Found = .7;
    const int CopiesToMerge = 5;

    readonly double[] have = new double[grades], seen = new double[grades];
    readonly int[] level = new int[grades];

    public int Best { get; private set; } = -1;

    /// <summary>Expected copies by grade. The highest grades may be missing: those come only by merging.</summary>
    public void Draw(double count, IReadOnlyList<double> odds)
    {
        for (int grade = 0; grade < Math.Min(grades, odds.Count); grade++) Add(grade, count * odds[grade]);
        Grow();
        Best = BestOf(kindsInSlot);
    }

    /// <summary>The best grade found in so many lines like this one: one lucky draw comes long before any single grade that high.</summary>
    public int BestOf(int lines)
    {
        double asGood = 0;
        for (int grade = grades - 1; grade > Best; grade--)
            if ((asGood += lines * seen[grade]) >= Found) return grade;
        return Best;
    }

    void Add(int grade, double count)
    {
        have[grade] += count;
        seen[grade] += count;
    }

    void Grow()
    {
        for (int grade = 0; grade < grades; grade++)
        {
            if (level[grade] == 0 && seen[grade] < Found) continue;
            (level[grade], Best) = (Math.Max(1, level[grade]), Math.Max(grade, Best));
            while (level[grade] <= copies.Count && have[grade] >= copies[level[grade] - 1]) have[grade] -= copies[level[grade]++ - 1];
            if (level[grade] <= copies.Count || grade + 1 == grades) continue;

            int merges = (int)(have[grade] / CopiesToMerge);
            have[grade] -= merges * CopiesToMerge;
            Add(grade + 1, merges);
        }
    }

    public IEnumerable<int> Levels => level;

    public double Worn(int grade) => grade >= 0 && (level[grade] > 0 || grade == Best) ? worn(grade, Math.Max(1, level[grade])) / 1e4 : 0;

    public double WornBest => Worn(Best);

    public IEnumerable<double> BestWorn(int count) => Enumerable.Range(0, grades).Select(Worn).OrderDescending().Take(count);

    /// <summary>A grade that is not to be expected yet counts by the chance of having found it.</summary>
    public double Owned => Enumerable.Range(0, grades)
        .Sum(grade => level[grade] > 0 ? owned(grade, level[grade]) : (1 - Math.Exp(-seen[grade])) * owned(grade, 1)) / 1e4;
}

/// <summary>Upgrades that share one currency. The lowest is raised first, and the level is their mean.</summary>
sealed class Track(int things, IReadOnlyList<double> prices)
{
    double purse;

    public int Bought { get; private set; }
    public double Level => (double)Bought / things;

    public void Pay(double amount)
    {
        purse += amount;
        while (Bought < things * prices.Count && purse >= prices[Bought / things]) purse -= prices[Bought++ / things];
    }
}
