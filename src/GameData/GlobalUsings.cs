global using Thornvale.GameData.Enums;
global using Thornvale.GameData.Rows;
