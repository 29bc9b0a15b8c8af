namespace Fernreach.Protocol.Wire;

/// <summary>Gives the many ways in which the encoding library rejects bytes one exception type.</summary>
public static class Malformed
{
    public static bool Explains(Exception error) =>
        error is ProtoException or IOException or InvalidOperationException or OverflowException or ArgumentException;

    public static InvalidDataException Record(object record, Exception error) =>
        new($"Malformed {record.GetType().Name}: {error.Message}", error);
}
