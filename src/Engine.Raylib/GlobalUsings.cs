global using System.Numerics;
global using Raylib_cs;
global using Thornvale.Engine.Drawing;
global using Thornvale.Engine.Storage;
global using Color = Thornvale.Engine.Drawing.Color;
global using Window = Raylib_cs.Raylib; // this namespace has the same name
