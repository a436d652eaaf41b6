namespace Thornvale.Game.Data.Tables;

[Flags]
public enum EnumSpecDataManagerType { JSON_ENGINE = 1, JSON_READER = 2, VALIDATOR = 4 }

/// <summary>Names the flavour of a tables manager. All flavours read their document with the same reader.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class GeneratorSpecDataManagerAttribute(EnumSpecDataManagerType flag) : Attribute
{
    public GeneratorSpecDataManagerAttribute(bool validates)
        : this(EnumSpecDataManagerType.JSON_ENGINE | (validates ? EnumSpecDataManagerType.VALIDATOR : 0))
    {
    }

    public EnumSpecDataManagerType Flag { get; } = flag;
}
