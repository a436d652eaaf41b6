/*
 * Gives a season reward one of three signed values, zero being Normal.
 */
namespace Thornvale.Game.Ui.Rewards;

public enum eSeasonRewardType
{
    Up = -1,
    Normal = 0,
    Down = 1,
}
