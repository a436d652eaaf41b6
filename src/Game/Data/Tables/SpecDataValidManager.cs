using System.Reflection;

namespace Thornvale.Game.Data.Tables;

/// <summary>A tables manager that can validate its rows.</summary>
public interface ISpecDataManagerValidator : ISpecDataManager
{
    bool Validate();
}

/// <inheritdoc/>
[GeneratorSpecDataManager(EnumSpecDataManagerType.JSON_READER | EnumSpecDataManagerType.VALIDATOR)]
public class SpecDataValidManager : MySpecDataManager, ISpecDataManagerValidator
{
    /// <summary>Runs every <see cref="IValidator{T}"/> over its whole table, so that all faults are logged at once. Needs a completed load.</summary>
    public virtual bool Validate()
    {
        var tables = Lists().ToDictionary();
        bool isValid = true;
        foreach (var (validator, row) in GetValidator())
        {
            if (!tables.TryGetValue(row.Name, out var rows)) continue;
            object check = Activator.CreateInstance(validator)!;
            if (validator.GetMethod(nameof(Validate)) is not { } validate)
            {
                // "The method of this type was removed by stripping."
                Log.Error($"{validator.FullName} 타입 '{nameof(Validate)}' 메소드 removed stripping");
                isValid = false;
                continue;
            }
            foreach (object data in rows) isValid &= (bool)validate.Invoke(check, BindingFlags.DoNotWrapExceptions, null, [data, this], null)!;
        }
        return isValid;
    }

    /// <summary>The validators that the game declares, and the default one of each table that does not declare its own.</summary>
    static IEnumerable<(Type Validator, Type Row)> GetValidator()
    {
        var declared = (
            from type in typeof(SpecDataValidManager).Assembly.GetTypes()
            where type is { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false }
            let contract = type.GetInterfaces().FirstOrDefault(static face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IValidator<>))
            where contract is not null
            select (Validator: type, Row: contract.GetGenericArguments()[0])).ToList();
        var defaults =
            from table in typeof(ISpecDataManager).GetProperties()
            where table.PropertyType.IsGenericType
            let row = table.PropertyType.GetGenericArguments()[1]
            let validator = typeof(DefaultValidator<>).MakeGenericType(row)
            where !declared.Exists(entry => entry.Validator.IsSubclassOf(validator))
            select (validator, row);
        return declared.Concat(defaults);
    }
}
