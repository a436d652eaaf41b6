namespace Thornvale.Game.Ui.Widgets;

/// <summary>The optional parts of an item cell.</summary>
[Flags]
enum CellPart
{
    None = 0,
    LargeArt = 1 << 0,
    Unknown = 1 << 1,
    Costume = 1 << 2,
    NoGrade = 1 << 3,

    /// <summary>The reward amount.</summary>
    Reward = 1 << 4,

    Level = 1 << 5,

    /// <summary>A relic's level in the place of its amount.</summary>
    RelicLevel = 1 << 6,

    BreakLevel = 1 << 7,
    Smelt = 1 << 8,
    Selection = 1 << 9,

    /// <summary>Items that are not owned are grey and show a lock.</summary>
    Lock = 1 << 10,

    /// <summary>The marks for a level or a merge that can be afforded.</summary>
    Growth = 1 << 11,

    /// <summary>The screen, not the cell, sets greyscale and badge.</summary>
    ScreenMarks = 1 << 12,

    Region = 1 << 13,
    LevelUpResult = 1 << 14,
    MergeResult = 1 << 15,

    /// <summary>The gauge fills towards the cell's own <see cref="CellItemView.subArg"/>.</summary>
    Material = 1 << 16,

    /// <summary>At the highest level the gauge counts towards a merge.</summary>
    MergeGauge = 1 << 17,
}
