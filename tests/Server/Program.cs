/*
 * Starts a server on the data and content folders given as arguments, prints its address and waits
 * until it is killed.
 */
using Thornvale.Server;

var server = await GameServer.Start(new ServerSettings { DataFolder = args[0], ContentFolder = args[1], ChecksTables = false });
Console.WriteLine(server.Address);
await Task.Delay(Timeout.Infinite);
