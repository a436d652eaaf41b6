namespace Thornvale.Game.Data.Tables;

/// <summary>A rule for the rows of one table, found and run by <see cref="SpecDataValidManager"/>.</summary>
public interface IValidator<TRow>
{
    /// <summary>True when the row passes. A validator logs its own findings.</summary>
    bool Validate(TRow data, ISpecDataManager manager);
}

/// <summary>Accepts every row. A table uses it unless it has a subclass of its own.</summary>
public class DefaultValidator<TRow> : IValidator<TRow>
{
    public virtual bool Validate(TRow data, ISpecDataManager manager) => true;

    public void LogError(string msg) => Log.Error(msg);
}

/// <summary>Every spawn names a monster that exists.</summary>
public sealed class DefaultValidatorSpecSpawn : DefaultValidator<SpecSpawn>
{
    public override bool Validate(SpecSpawn data, ISpecDataManager manager)
    {
        if (manager.SpecMonster.Get(data.monster_id) is not null) return true;
        // "The SpecMonster to which SpecSpawn refers does not exist."
        LogError($"SpecSpawn ({nameof(data.monster_id)})에서 참조하는 SpecMonster값이 없습니다 : {data.monster_id}");
        return false;
    }
}

/// <summary>A second validator of the summon table, which accepts every row.</summary>
public sealed class ValidSummonInfo : IValidator<SpecSummonInfo>
{
    public bool Validate(SpecSummonInfo data, ISpecDataManager manager) => true;
}
