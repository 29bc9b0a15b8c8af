namespace Fernreach.Tables.Format;

/// <summary>A record of the tables. The build writes this method for each: see <c>tools/TableReaders</c>.</summary>
internal interface ITableRecord
{
    /// <summary>Merges the fields that come next.</summary>
    void Read(ref ProtoReader.State state);
}
