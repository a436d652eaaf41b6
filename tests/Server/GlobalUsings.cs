global using Com.Quillfen.Tech;
global using Com.Quillfen.Thornvalecrest;
global using Thornvale.GameData.Enums;
global using Thornvale.GameData.Rows;
