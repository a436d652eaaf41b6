global using System.Numerics;
global using Thornvale.Engine.Drawing;
global using Thornvale.Engine.Storage;
global using Thornvale.Engine.Tests;
