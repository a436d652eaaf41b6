using System.Diagnostics;
using Grpc.Core;

namespace Thornvale.Server.Tests;

/// <summary>Kills the server process while a client is earning currency.</summary>
public class CrashTests : ServerTest
{
    [Fact]
    public async Task Nothing_confirmed_is_lost_and_nothing_is_paid_twice()
    {
        const string login = "survivor";
        var random = new Random(1);
        int next = 1, earned = 0;
        for (int life = 0; life < 4; life++)
        {
            using var process = StartProcess(out var address);
            using var client = new TestClient(address, login);
            if (life == 0) await client.Login();
            else client.Resume(token!, uid);
            (token, uid) = (client.Token, client.Uid);

            var death = Task.Delay(random.Next(50, 300)).ContinueWith(_ => process.Kill(), TaskScheduler.Default);
            try
            {
                while (true)
                {
                    client.RequestId = next.ToString();
                    await client.Earn(next);
                    earned += next++;
                }
            }
            catch (RpcException)
            {
                // The reply was lost; the request is retried after the restart.
            }
            await death;
            await process.WaitForExitAsync();
        }

        using var last = StartProcess(out var lastAddress);
        using var survivor = new TestClient(lastAddress, login);
        survivor.Resume(token!, uid);
        survivor.RequestId = next.ToString();
        await survivor.Earn(next);
        Assert.Equal(earned + next, (await survivor.Balances()).Jewel);
        last.Kill();
        await last.WaitForExitAsync();
    }

    string? token;
    int uid;

    Process StartProcess(out Uri address)
    {
        string[] arguments = [typeof(CrashTests).Assembly.Location, Path.Combine(DataFolder, "..", "crash"), ContentFolder];
        var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        address = new Uri(process.StandardOutput.ReadLine()!);
        return process;
    }
}
