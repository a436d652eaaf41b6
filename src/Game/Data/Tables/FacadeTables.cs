namespace Thornvale.Game.Data.Tables;

/// <summary>Adds the game data manager to <see cref="Facade"/>.</summary>
public static class FacadeTables
{
    extension(Facade)
    {
        public static SpecDataManager? mySpecDataManager => SpecDataManager.Instance;
    }
}
