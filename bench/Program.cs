using Thornvale.Bench;

InventoryBench.Run();
