global using Thornvale.GameData.Enums;
global using Thornvale.GameData.Rows;
global using static Thornvale.Balance.Curves;
