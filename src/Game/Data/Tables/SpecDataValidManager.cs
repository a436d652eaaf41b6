using System.Reflection;

namespace Thornvale.Game.Data.Tables;

/// <summary>Tables that can check their rows.</summary>
public interface ISpecDataManagerValidator : ISpecDataManager
{
    bool Validate();
}

/// <inheritdoc/>
public sealed class SpecDataValidManager : MySpecDataManager, ISpecDataManagerValidator
{
    /// <summary>Runs every <see cref="IValidator{T}"/> over its whole table, so that all faults are logged at once.</summary>
    public bool Validate()
    {
        bool isValid = true;
        foreach (var (validator, row) in Validators())
        {
            object check = Activator.CreateInstance(validator)!;
            var validate = validator.GetMethod(nameof(IValidator<>.Validate))!;
            foreach (object data in Lists().Single(table => table.Name == row.Name).Rows)
                isValid &= (bool)validate.Invoke(check, BindingFlags.DoNotWrapExceptions, null, [data, this], null)!;
        }
        return isValid;
    }

    static IEnumerable<(Type Validator, Type Row)> Validators() =>
        from type in typeof(SpecDataValidManager).Assembly.GetTypes()
        where type is { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false }
        from contract in type.GetInterfaces()
        where contract.IsGenericType && contract.GetGenericTypeDefinition() == typeof(IValidator<>)
        select (type, contract.GetGenericArguments()[0]);
}
