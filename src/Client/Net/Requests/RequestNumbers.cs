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
                    .Select(field => (field.Name, Numbers: NumbersIn(field.GetValue(request))))
                    .Where(field => field.Numbers != "")
                    .Take(Most)
                    .Select(field => $"{field.Name} {field.Numbers}"),
            ],
        };
        return told is [] ? "" : $" ({string.Join(", ", told)})";
    }

    private static string NumbersIn(object? value) =>
        value switch
        {
            int or long => $"{value}",
            List<int> many => Shorten(many),
            List<long> many => Shorten(many),
            _ => "",
        };

    private static string Shorten<T>(List<T> many) =>
        string.Join(' ', many.Take(Most)) + (many.Count > Most ? $" and {many.Count - Most} more" : "");
}
