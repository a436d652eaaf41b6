namespace Thornvale.Game.Data.Tables;

/// <summary>A rule for the rows of one table, found and run by <see cref="SpecDataValidManager"/>.</summary>
public interface IValidator<TRow>
{
    /// <summary>True when the row keeps the rule. Says in the log what is wrong with it.</summary>
    bool Validate(TRow data, ISpecDataManager manager);
}

/// <summary>Every spawn names a monster that exists.</summary>
public sealed class DefaultValidatorSpecSpawn : IValidator<SpecSpawn>
{
    public bool Validate(SpecSpawn data, ISpecDataManager manager)
    {
        if (manager.SpecMonster.Get(data.monster_id) is not null) return true;
        Log.Error($"SpecSpawn ({nameof(data.monster_id)})에서 참조하는 SpecMonster값이 없습니다 : {data.monster_id}");
        return false;
    }
}
