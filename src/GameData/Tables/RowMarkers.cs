namespace Thornvale.GameData.Tables;

/// <summary>Marks the row class of a table. The markers in this file describe the tables to tools; the reader does not need them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GeneratorSpecDataAttribute : Attribute;

/// <summary>Marks the column that is the key of its table.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GeneratorIdAttribute(string idName, Type idType) : Attribute
{
    public string IDName => idName;
    public Type IDType => idType;
}

/// <summary>Marks a column that holds another table's key. The row it names is in the member with the column's name plus "ToData".</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GeneratorIdToDataAttribute(string idName, Type targetType) : Attribute
{
    public string IDName => idName;
    public Type TargetType => targetType;
}

/// <summary>Marks a text column that holds a date.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GeneratorDateTimeAttribute(string idName) : Attribute
{
    public string IDName => idName;
}
