using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>The tables, usable without a scene.</summary>
[GeneratorSpecDataManager(validates: false)]
public class MySpecDataManager : SpecTables, ISpecDataManager
{
    public bool IsLoaded { get; private set; }

    /// <summary>Never throws: a faulty document is logged, and the tables before the fault are already replaced.</summary>
    public bool Load(string? json)
    {
        try
        {
            Load(SpecReader.Read(json ?? throw new InvalidDataException("There is no game data document.")));
            return true;
        }
        catch (Exception error)
        {
            Log.Error("The game data can't be used.", error);
            return false;
        }
    }

    /// <summary>Replaces the loaded document. Throws if it is invalid.</summary>
    public void Load(InnerDatas document)
    {
        OnDeserialize(document);
        OnLoad();
        IsLoaded = true;
    }

    /// <summary>Uses tables that have been read already.</summary>
    public void Load(SpecTables tables)
    {
        Share(tables);
        OnLoad();
        IsLoaded = true;
    }

    public bool LoadFromResource() => Load(SpecDataResourceLoader.LoadSpecData());

    /// <summary>Called when all tables are built and linked.</summary>
    protected virtual void OnLoad() { }
}
