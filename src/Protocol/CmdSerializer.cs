using Fernreach.Protocol.Wire;
using ProtoBuf.Meta;

namespace Fernreach.Protocol;

/// <summary>Turns message records into protocol-buffers bodies and back. Safe to use from any thread.</summary>
public static class CmdSerializer
{
    /// <summary>Scene records nest through their teammates; no honest message comes near this depth.</summary>
    public const int MaxDepth = 32;

    private static readonly RuntimeTypeModel Model = CreateModel();

    /// <summary>Every message and record class of the protocol.</summary>
    public static IEnumerable<Type> KnownTypes =>
        typeof(CmdSerializer).Assembly.GetExportedTypes().Where(type => type.IsSubclassOf(typeof(Extensible)));

    /// <summary>Writes a record, or a bare number or flag as field 1: a request with nothing to say sends 0.</summary>
    public static byte[] Serialize(object message)
    {
        using var body = new MemoryStream();
        Model.Serialize(body, message);
        return body.ToArray();
    }

    /// <summary>Reads a record, or a bare number or flag. An absent or empty body gives the defaults.</summary>
    /// <exception cref="InvalidDataException">The body is malformed.</exception>
    public static T Deserialize<T>(byte[]? body)
        where T : new() => Merge(new T(), body);

    /// <summary>Reads a body into a record: its scalars are overwritten and its lists grow.</summary>
    /// <exception cref="InvalidDataException">The body is malformed.</exception>
    public static T Merge<T>(T target, byte[]? body)
    {
        if (body is null or [])
            return target;
        try
        {
            return (T)Model.Deserialize(target!.GetType(), (ReadOnlyMemory<byte>)body, target);
        }
        catch (Exception error) when (Malformed.Explains(error))
        {
            throw Malformed.Record(target!, error);
        }
    }

    /// <summary>A deep copy of a record. The library's own does not wait for long on a machine that is busy.</summary>
    public static T Copy<T>(T record)
        where T : Extensible, new() => Deserialize<T>(Serialize(record));

    /// <summary>Prepares the library and the largest records, which takes some 200 ms. Call it off the main thread.</summary>
    public static void WarmUp()
    {
        foreach (
            var record in new Extensible[]
            {
                new LoginWSC(),
                new LoginSC(),
                new PlayerSC(),
                new GetCardsSC(),
                new SceneSC(),
                new GetTaskListSC(),
                new MallInfoSC(),
            }
        )
            Serialize(record);
    }

    /// <summary>The library lets any number pass for an enumeration; the protocol allows only declared members.</summary>
    internal static T Declared<T>(T value)
        where T : struct, Enum =>
        Enum.IsDefined(value) ? value : throw new InvalidDataException($"{value} is not a member of {typeof(T).Name}.");

    private static RuntimeTypeModel CreateModel()
    {
        var model = RuntimeTypeModel.Create(nameof(CmdSerializer));
        model.MaxDepth = MaxDepth;
        // Client and server may prepare their records at once, on a machine that is busy.
        model.MetadataTimeoutMilliseconds = 60_000;
        return model;
    }
}
