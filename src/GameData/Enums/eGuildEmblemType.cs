/*
 * Numbers the guild emblem parts from 1; the default value 0 has no name.
 */
namespace Thornvale.GameData.Enums;

public enum eGuildEmblemType
{
    Bg = 1,
    Main = 2,
    Sub = 3,
}
