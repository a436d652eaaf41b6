global using Thornvale.Engine.Storage;
