using Thornvale.Server;

var server = await GameServer.Start(new ServerSettings { DataFolder = args[0], ContentFolder = args[1] });
Console.WriteLine(server.Address);
await Task.Delay(Timeout.Infinite);
