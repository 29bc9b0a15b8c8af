namespace Fernreach.Client.Net.Requests;

/// <summary>What a request asked for, as the log tells it: its numbers, and never a text, which may be a secret or private.</summary>
internal static class RequestNumbers
{
    private const int Most = 6;

    /// <summary>" (itemId 100200004, itemCount 3)", or nothing for a request without numbers.</summary>
    public static string Describe(object? request)
    {
        string[] told = request switch
        {
            null or 0 => [],
            int or long => [$"{request}"],
            _ =>
            [
                .. request
                    .GetType()
                    .GetProperties()
                    .Where(field => field.PropertyType == typeof(int) || field.PropertyType == typeof(long))
                    .Take(Most)
                    .Select(field => $"{field.Name} {field.GetValue(request)}"),
            ],
        };
        return told is [] ? "" : $" ({string.Join(", ", told)})";
    }
}
