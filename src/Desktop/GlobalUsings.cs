global using Thornvale.Engine;
global using Thornvale.Engine.Storage;
global using Thornvale.Engine.Timing;
