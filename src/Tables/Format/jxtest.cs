namespace Fernreach.Tables.Format;

/// <summary>A probe for reading and writing enumerations; no record has a field of this type.</summary>
public enum @jxtest
{
    Test1 = 1500,
    Test2 = 1501,
}
