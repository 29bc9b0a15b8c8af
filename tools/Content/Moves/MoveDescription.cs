/*
 * Builds a move's description out of its note, traits, statuses and accuracy. Of collects
 * candidate sentences in a fixed order, drops the empty ones and falls back to a plain line when
 * none is left. Sentences groups the statuses, Phrase words each group, and Sentence states the
 * phrase as a certain effect or a chance.
 */
namespace Fernreach.Content.Moves;

/// <summary>Puts what a move does into words, so that its description cannot drift from its numbers.</summary>
internal static class MoveDescription
{
    /// <summary>
    /// Sentences follow the order of this array, not that of the words in the source.
    /// </summary>
    private static readonly (string Trait, string Sentence)[] TraitSentences =
    [
        ("knockout", "Knocks the target out at once if it lands. Fails on higher levels unless sure to hit."),
        ("keen", "Lands critical hits more often."),
        ("drain", "The user regains part of the damage as health."),
        ("eject", "Drives the target from the field. A lone wild creature runs off, and nothing is won."),
    ];

    public static string Of(MovePlan move)
    {
        // A part that does not apply yields an empty string, removed below. 'untold' silences the
        // statuses but not the trait sentences.
        List<string> sentences =
        [
            move.Source.Note,
            .. TraitSentences.Where(entry => move.Has(entry.Trait)).Select(entry => entry.Sentence),
            Hits(move),
            .. Sentences(move.Has("untold") ? [] : move.Statuses),
            SparesLeaf((SkillId)move.Source.Row.m_id) ? "Not on Leaf creatures." : "",
            move.Values("priority") switch
            {
                [> 0] => "Goes early in the turn.",
                [< 0] => "Goes late in the turn.",
                _ => "",
            },
            move.IsDamaging && move.Source.Accuracy == 0 ? "Never misses a target within reach." : "",
        ];
        sentences.RemoveAll(sentence => sentence.Length == 0);
        if (sentences.Count > 0)
            return string.Join(' ', sentences);
        return move.Has("contact") ? "A straightforward blow at close range." : "A straightforward attack from afar.";
    }

    /// <summary>The dust that makes Fire moves blow up spares them too, but by a condition of its own.</summary>
    private static bool SparesLeaf(SkillId move) => move == SkillId.Powder || MoveFamilies.SparesLeaf(move);

    /// <summary>Stats that move together share a sentence.</summary>
    public static IEnumerable<string> Sentences(IEnumerable<StatusUse> statuses) =>
        statuses
            .Where(use => use.Status.IsStat || use.Status.Phrase.Length > 0)
            .GroupBy(use => (use.Status.IsStat ? "" : use.Status.Word, use.Stages, use.Chance, use.OnUser))
            .Select(uses => Sentence(Phrase([.. uses]), uses.Key.Chance));

    /// <summary>
    /// 'hits' is preferred to 'strikes'. The values 2 and 5 give 'Strikes 2 to 5 times.', while a
    /// missing trait gives an empty array and no sentence.
    /// </summary>
    private static string Hits(MovePlan move) =>
        (move.Has("hits") ? move.Values("hits") : move.Values("strikes")) switch
        {
            [var least, var most] => $"Strikes {least} to {most} times.",
            [2] => "Strikes twice.",
            [var count] => $"Strikes {count} times.",
            _ => "",
        };

    private static string Phrase(List<StatusUse> uses)
    {
        // The grouping in Sentences gives the whole list the same stages, chance and side, so the
        // first use stands for the rest.
        var first = uses[0];
        if (!first.Status.IsStat)
            return first.Status.Phrase;
        var names = uses.ConvertAll(use => use.Status.Name);
        var stats = names.Count == 1 ? names[0] : $"{string.Join(", ", names[..^1])} and {names[^1]}";
        var whose = first.OnUser ? "user" : "target";
        return $"{(first.Stages > 0 ? "raise" : "lower")} the {whose}'s {stats} by {Math.Abs(first.Stages)}";
    }

    private static string Sentence(string phrase, int chance)
    {
        if (chance < StatusUse.Certain)
            return $"{chance}% chance to {phrase}.";
        // The phrase must start with a plain verb and a space: 'lower the target's speed by 1'
        // becomes 'Lowers the target's speed by 1.' Without a space the slice would throw.
        var verbEnd = phrase.IndexOf(' ');
        return $"{char.ToUpperInvariant(phrase[0])}{phrase[1..verbEnd]}s{phrase[verbEnd..]}.";
    }
}
