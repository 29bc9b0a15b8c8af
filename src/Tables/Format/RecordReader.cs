/*
 * Reads protocol-buffers bytes straight into existing records through each record's own Read
 * method, without a type model. Read opens a state over the bytes and passes the root to Whole,
 * which calls the record's Read or, for a list, adds a row for each field 1. ReadPart and the
 * ReadNumbers pair handle nested records and number lists. Errors pass through to
 * LocalDataProtoSerializer.Read, which also keeps empty input away.
 */
using ProtoBuf.Serializers;

namespace Fernreach.Tables.Format;

/// <summary>What the records' own readers share.</summary>
internal static class RecordReader
{
    /// <summary>
    /// Has no state of its own, so one instance can serve all threads.
    /// </summary>
    private static readonly Root Whole = new();

    /// <summary>Merges bytes into a record, or into a list of records as a run of field 1.</summary>
    public static void Read(ReadOnlyMemory<byte> bytes, object root)
    {
        var state = ProtoReader.State.Create(bytes, model: null);
        try
        {
            state.DeserializeRoot(root, Whole);
        }
        finally
        {
            state.Dispose();
        }
    }

    public static T ReadPart<T>(ref ProtoReader.State state, T record)
        where T : ITableRecord
    {
        // Limits the state to the nested record's length, so that its Read stops at its own end.
        // Without the matching end call the outer record could not go on with its next field.
        var part = state.StartSubItem();
        record.Read(ref state);
        state.EndSubItem(part);
        return record;
    }

    public static void ReadNumbers(ref ProtoReader.State state, List<int> numbers)
    {
        // A list may be stored as one length-prefixed run or as a field per number, and both forms
        // are accepted. A run with the bytes 2, 5, 7 has length 2 and adds 5 and 7; in the other
        // form each call adds one number.
        if (state.WireType != WireType.String)
        {
            numbers.Add(state.ReadInt32());
            return;
        }
        var run = state.StartSubItem();
        while (state.HasSubValue(WireType.Varint))
            numbers.Add(state.ReadInt32());
        state.EndSubItem(run);
    }

    public static void ReadNumbers(ref ProtoReader.State state, List<float> numbers)
    {
        // As for integers, but each number takes four bytes, so a run of length 8 adds two.
        if (state.WireType != WireType.String)
        {
            numbers.Add(state.ReadSingle());
            return;
        }
        var run = state.StartSubItem();
        while (state.HasSubValue(WireType.Fixed32))
            numbers.Add(state.ReadSingle());
        state.EndSubItem(run);
    }

    private sealed class Root : ISerializer<object>
    {
        public SerializerFeatures Features => SerializerFeatures.CategoryMessage | SerializerFeatures.WireTypeString;

        public object Read(ref ProtoReader.State state, object root)
        {
            if (root is ITableRecord record)
                record.Read(ref state);
            else
                ReadRows(ref state, (IList)root);
            return root;
        }

        /// <summary>
        /// Writing goes through the model in LocalDataProtoSerializer instead.
        /// </summary>
        public void Write(ref ProtoWriter.State state, object root) => throw new NotSupportedException();

        private static void ReadRows(ref ProtoReader.State state, IList rows)
        {
            // The list's type argument is the row class, which must implement ITableRecord and
            // have a constructor without parameters.
            var type = rows.GetType().GenericTypeArguments[0];
            // A field header of 0 marks the end of the data. Fields other than 1 must be skipped,
            // or their content would be taken for the next header.
            for (int field; (field = state.ReadFieldHeader()) > 0; )
                if (field == 1)
                    rows.Add(ReadPart(ref state, (ITableRecord)Activator.CreateInstance(type)!));
                else
                    state.SkipField();
        }
    }
}
