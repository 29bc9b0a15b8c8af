using System.Reflection;
using System.Runtime.ExceptionServices;
using Fernreach.Protocol.Wire;
using ProtoBuf.Meta;

namespace Fernreach.Tables.Format;

/// <summary>Turns table records into protocol-buffers bytes and back. Safe to use from any thread.</summary>
public static class LocalDataProtoSerializer
{
    private static readonly RuntimeTypeModel Model = CreateModel();

    /// <summary>Every record class of the tables, nested ones included.</summary>
    public static IEnumerable<Type> KnownTypes =>
        typeof(PbVector3).Assembly.GetExportedTypes().Where(type => type.IsSubclassOf(typeof(Extensible)));

    /// <summary>Writes a record, or a list of records as a run of field 1.</summary>
    /// <exception cref="InvalidOperationException">A row is of a class derived from its record.</exception>
    public static byte[] Write(object root)
    {
        using var bytes = new MemoryStream();
        Call(() => Model.Serialize(bytes, root));
        return bytes.ToArray();
    }

    /// <summary>Merges bytes into a record or a list: scalars are overwritten and lists grow.</summary>
    /// <exception cref="InvalidDataException">The bytes are malformed.</exception>
    public static T Read<T>(ReadOnlyMemory<byte> bytes, T root)
        where T : class
    {
        try
        {
            if (!bytes.IsEmpty)
                RecordReader.Read(bytes, root);
            return root;
        }
        catch (Exception error) when (Malformed.Explains(error))
        {
            throw Malformed.Record(root, error);
        }
    }

    /// <summary>A deep copy of a record.</summary>
    public static T Copy<T>(T record)
        where T : Extensible, new() => Read(Write(record), new T());

    /// <summary>Records check themselves in methods that the model finds by reflection, which wraps what they throw.</summary>
    private static void Call(Action work)
    {
        try
        {
            work();
        }
        catch (TargetInvocationException error) when (error.InnerException is { } refusal)
        {
            ExceptionDispatchInfo.Throw(refusal);
        }
    }

    private static RuntimeTypeModel CreateModel()
    {
        var model = RuntimeTypeModel.Create(nameof(LocalDataProtoSerializer));
        // Only the content compiler writes tables, each once, which takes far less time than compiling writers for hundreds of classes.
        model.AutoCompile = false;
        // Threads wait for each other while the large roots are first prepared.
        model.MetadataTimeoutMilliseconds = 60_000;
        return model;
    }
}
