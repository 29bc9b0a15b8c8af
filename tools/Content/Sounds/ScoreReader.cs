/*
 * Parses sound files line by line into scores whose times are already in seconds. An unindented
 * line opens a sound through ReadHeading, which also sets the length of a beat; the clauses after
 * it are tracks, which AddTrack appends to the latest score. Pitch and ChordTone turn words into
 * semitone numbers. Format errors from any of them surface in Read, which adds the line number.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Content.Sounds;

/// <summary>Reads the note lists of content/sound; docs/sound.md describes the format.</summary>
public static class ScoreReader
{
    private const int BeatsPerBar = 4;
    private const int ChordOctave = 3;

    /// <summary>Effects lie a little above the music.</summary>
    private const double TuneLoudness = -21;
    private const double EffectLoudness = -18;
    /// <summary>
    /// Indexed by letter from A to G, but each value counts semitones above the C of the same
    /// octave: A is 9, B is 11 and C is 0.
    /// </summary>
    private static readonly int[] SemitonesFromA = [9, 11, 0, 2, 4, 5, 7];

    public static List<Score> Read(SourceFile file)
    {
        var scores = new List<Score>();
        var beat = 1.0;
        foreach (var (index, raw) in file.ReadLines().Index())
        {
            // A comment needs a space or the line's start before its #, so the sharp in "F#4"
            // survives.
            var line = Regex.Replace(raw, @"(^|\s)#.*", "");
            try
            {
                foreach (var (position, clause) in line.Split(';').Index())
                {
                    if (string.IsNullOrWhiteSpace(clause))
                        continue;
                    if (position == 0 && !char.IsWhiteSpace(clause[0]))
                        scores.Add(ReadHeading(Words(clause), out beat));
                    else if (scores.Count == 0)
                        throw new FormatException("a track comes before any sound");
                    else
                        scores[^1] = AddTrack(scores[^1], clause, beat);
                }
            }
            catch (FormatException error)
            {
                throw file.Error(index + 1, error.Message);
            }
        }
        // The synthesiser takes a maximum over the notes, which would throw on an empty list, so a
        // silent sound is refused here.
        return scores.Find(score => score.Notes.Count == 0) is { } silent
            ? throw file.Error(1, $"{silent.Names[0]} has no notes")
            : scores;
    }

    private static Score ReadHeading(string[] words, out double beat)
    {
        double Setting(string name, double otherwise) =>
            words.FirstOrDefault(word => word.StartsWith(name + "=")) is { } word
                ? double.Parse(word[(name.Length + 1)..])
                : otherwise;

        string[] names = [.. words.Skip(1).Where(word => word != "loop" && !word.Contains('='))];
        if (words[0] is not ("ui" or "base" or "shout") || names.Length == 0)
            throw new FormatException("a sound begins with ui, base or shout, and its name");
        // Seconds per beat: tempo=120 gives 0.5, and no tempo gives 1.
        beat = 60 / Setting("tempo", 60);
        var loops = words.Contains("loop");
        var loudness = (loops ? TuneLoudness : EffectLoudness) + Setting("level", 0);
        return new(words[0], names, [], 0, loops, Setting("echo", 0), loudness);
    }

    private static Score AddTrack(Score score, string clause, double beat)
    {
        var track = Regex.Match(
            clause,
            @"^\s*(?<instrument>\w+) (?<volume>[\d.]+)( \((?<figure>.*)\))?: (?<notes>.*)$"
        );
        if (!track.Success)
            throw new FormatException("a track is an instrument, a volume, a colon and notes");
        if (!Instrument.ByName.TryGetValue(track.Groups["instrument"].Value, out var instrument))
            throw new FormatException($"there is no instrument \"{track.Groups["instrument"]}\"");
        var volume = double.Parse(track.Groups["volume"].Value);
        // Counted in beats and shared by all calls of Play within the track, so each chord's
        // figure starts where the last one ended.
        var time = 0.0;

        void Play(string notes, Func<string, int> pitchOf)
        {
            // A length holds for the words after it until another is given: "C4:0.5 D4 E4:2" lasts
            // 0.5, 0.5 and 2 beats.
            var length = 1.0;
            foreach (var word in Words(notes))
            {
                if (word == "|")
                {
                    // The remainder is taken to the nearest multiple of four, so a sum of
                    // fractions that lands just under 8 passes as well as one just over.
                    if (Math.Abs(Math.IEEERemainder(time, BeatsPerBar)) > 1e-6)
                        throw new FormatException($"a bar line stands at beat {time}");
                    continue;
                }
                var parts = word.Split(':');
                length = parts.Length > 1 ? double.Parse(parts[1]) : length;
                // "C4+E4>G4" is a steady C with an E that glides to G. A rest adds no note, but
                // time still moves on.
                foreach (
                    var glide in parts[0].Split('+').Where(voice => voice != "-").Select(voice => voice.Split('>'))
                )
                    score.Notes.Add(
                        new(instrument, volume, time * beat, length * beat, pitchOf(glide[0]), pitchOf(glide[^1]))
                    );
                time += length;
            }
        }

        if (track.Groups["figure"].Success)
        {
            foreach (var chord in Words(track.Groups["notes"].Value))
                Play(track.Groups["figure"].Value, step => ChordTone(chord, int.Parse(step)));
        }
        else
        {
            Play(track.Groups["notes"].Value, Pitch);
        }
        // The copy shares its note list with the old score, and Play has already added to it; only
        // the length is new, that of the longest track.
        return score with { Seconds = Math.Max(score.Seconds, time * beat) };
    }

    /// <summary>
    /// Repeats are written out before splitting: "[C4 D4]x2" becomes C4 D4 C4 D4. Brackets cannot
    /// be nested.
    /// </summary>
    private static string[] Words(string text) =>
        Regex
            .Replace(text, @"\[([^\]]*)\]x(\d+)", run =>
                string.Join(' ', Enumerable.Repeat(run.Groups[1].Value, int.Parse(run.Groups[2].Value)))
            )
            .Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static int Pitch(string note)
    {
        if (!Regex.IsMatch(note, @"^[A-G][#b]?\d$"))
            throw new FormatException($"\"{note}\" is not a note");
        var accidental = note[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        // C4 gives 12 * 5 + 0 = 60, and A4 gives 69.
        return 12 * (note[^1] - '0' + 1) + SemitonesFromA[note[0] - 'A'] + accidental;
    }

    /// <summary>Steps 0, 1 and 2 are the root, third and fifth; 3 is the root an octave up, and -3 an octave down.</summary>
    private static int ChordTone(string chord, int step)
    {
        int[] tones = [0, chord.EndsWith('m') ? 3 : 4, 7];
        // Rounds down, not toward zero, so that the index into the tones stays between 0 and 2:
        // step -1 is octave -1 and tone 2, the fifth below the root.
        var octave = (int)Math.Floor(step / 3.0);
        return Pitch(chord.TrimEnd('m') + ChordOctave) + 12 * octave + tones[step - 3 * octave];
    }
}
