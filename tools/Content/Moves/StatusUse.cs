using System.Text.RegularExpressions;

namespace Fernreach.Content.Moves;

/// <summary>A status as one move gives it, written "burn@10", "speed-1" or "self.attack+2".</summary>
/// <param name="Chance">In percent.</param>
internal sealed partial record StatusUse(StatusSource Status, int Stages, int Chance, bool OnUser)
{
    public const int Certain = 100;

    /// <summary>Null when the word names no status, or gives stages to anything but a stat.</summary>
    public static StatusUse? Parse(string word, IReadOnlyList<StatusSource> statuses)
    {
        var parts = Form().Match(word).Groups;
        var status = statuses.FirstOrDefault(status => status.Word == parts["status"].Value);
        if (status == null || status.IsStat != parts["stages"].Success)
            return null;
        return new(
            status,
            status.IsStat ? int.Parse(parts["stages"].Value) : 0,
            parts["chance"].Success ? int.Parse(parts["chance"].Value) : Certain,
            parts["self"].Success
        );
    }

    public JxLocalBuffInfo ToRow() => Status.ToRow(Stages, travelsWithHit: !OnUser);

    [GeneratedRegex(@"^(?<self>self\.)?(?<status>[a-z]+)(?<stages>[+-]\d)?(@(?<chance>\d{1,3}))?$")]
    private static partial Regex Form();
}
