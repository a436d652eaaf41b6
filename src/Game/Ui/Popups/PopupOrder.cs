namespace Thornvale.Game.Ui.Popups;

/// <summary>Canvas orders of popups. Those that must be answered during a network wait are above the loading popup.</summary>
public static class PopupOrder
{
    /// <summary>No fixed order: one above the popups that are already open.</summary>
    public const int Stacked = 0;

    public const int IslandAlarm = 5000;
    public const int LevelUp = 5010;
    public const int TotalPower = 5020;
    public const int Toast = 5200;

    /// <summary>Above the tutorial (5300), which may lead to an advert.</summary>
    public const int AdPanel = 5400;

    public const int PowerSave = 15000;
    public const int Loading = 21000;
    public const int SystemSheet = 21050;
    public const int MessageBox = 21100;
    public const int NetworkError = 21200;
    public const int Version = 21300;
}
