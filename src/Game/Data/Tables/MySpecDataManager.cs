using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>The tables, usable without a scene.</summary>
public class MySpecDataManager : SpecTables, ISpecDataManager
{
    public bool IsLoaded { get; private set; }

    public bool Load(string json)
    {
        try
        {
            Load(SpecReader.Read(json));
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
        IsLoaded = true;
    }

    public bool LoadFromResource()
    {
        Log.Error("No game data is packed with the program: it comes from the server.");
        return false;
    }
}
