/*
 * Checks that confirmed work survives a killed server and that a retried request is paid once.
 * Each Saver keeps its own account of confirmed steps. The test starts the server as a process of
 * its own, lets the savers play, kills it at a varying moment and starts it again on the same
 * data. At the end Check compares the stored saves and balances with what the savers remember.
 */
using System.Diagnostics;
using Grpc.Core;

namespace Thornvale.Server.Tests;

/// <summary>Kills the server process while many clients earn and save, whose calls it commits together.</summary>
public class CrashTests : ServerTest
{
    const int Lives = 4, Clients = 50;

    sealed class Saver(int number)
    {
        readonly string login = $"survivor {number}";
        string? token;
        /// <summary>
        /// The step to do next and the sum of the confirmed ones. Both change only after a whole
        /// step was answered, so an interrupted step is repeated under its old number.
        /// </summary>
        int uid, next = 1, earned;

        public int Steps => next;

        /// <summary>Plays until the server dies.</summary>
        public async Task Play(Uri address)
        {
            using var client = await Connect(address);
            try
            {
                while (true) await Step(client);
            }
            catch (RpcException)
            {
                // The reply was lost; the request is retried after the restart.
            }
        }

        public async Task Check(Uri address)
        {
            using var client = await Connect(address);
            client.RequestId = null;
            var saves = (await client.Ask<UserDataLoadResponse>(new UserDataLoadRequest { Categories = { "Currency" } })).UserDataInfos;
            // The last one may have been stored without a reply.
            if (next > 1) Assert.Contains(Assert.Single(saves).Data, (string[])[SaveOf(next - 1), SaveOf(next)]);

            // Finishes the open step under its old request id. With next at 4 the balance must
            // then be 1 + 2 + 3 + 4 = 10, whether or not the 4 had been credited before the crash.
            await Step(client);
            client.RequestId = null;
            Assert.Equal(earned, (await client.Balances()).Jewel);
        }

        /// <summary>Earns one gem more than the last time, and saves.</summary>
        async Task Step(TestClient client)
        {
            client.RequestId = $"{next}";
            await client.Earn(next);
            await client.Save("Currency", SaveOf(next));
            earned += next++;
        }

        static string SaveOf(int step) => JourneyTests.Pack($$"""{"Step":{{step}}}""");

        async Task<TestClient> Connect(Uri address)
        {
            var client = new TestClient(address, login);
            if (token is null) await client.Login();
            else client.Resume(token, uid);
            (token, uid) = (client.Token, client.Uid);
            return client;
        }
    }

    [Fact]
    public async Task Nothing_confirmed_is_lost_and_nothing_is_paid_twice()
    {
        Saver[] savers = [.. Enumerable.Range(0, Clients).Select(static number => new Saver(number))];
        using (var first = StartProcess(out var address))
        {
            // Logs everybody in and completes one step before the first kill, so that the later
            // lives can resume with a stored token.
            await Task.WhenAll(savers.Select(saver => saver.Check(address)));
            await Kill(first);
        }

        // The fixed seed gives the same series of limits in each run.
        var random = new Random(1);
        for (int life = 0; life < Lives; life++)
        {
            using var process = StartProcess(out var address);
            var work = Task.WhenAll(savers.Select(saver => saver.Play(address)));
            // Kills after 0 to 499 further steps of all savers together, which is up to about ten
            // for each.
            int end = savers.Sum(static saver => saver.Steps) + random.Next(10 * Clients);
            while (!work.IsCompleted && savers.Sum(static saver => saver.Steps) < end) await Task.Delay(1);
            await Kill(process);
            await work;
        }

        using var last = StartProcess(out var lastAddress);
        await Task.WhenAll(savers.Select(saver => saver.Check(lastAddress)));
        await Kill(last);
    }

    static async Task Kill(Process process)
    {
        process.Kill();
        await process.WaitForExitAsync();
    }

    Process StartProcess(out Uri address)
    {
        string[] arguments = [typeof(CrashTests).Assembly.Location, Path.Combine(DataFolder, "..", "crash"), ContentFolder];
        var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        // Waits for the first line of output, which is the address. The data folder is the same
        // for each start, so a new process finds what the killed one left.
        address = new Uri(process.StandardOutput.ReadLine()!);
        return process;
    }
}
