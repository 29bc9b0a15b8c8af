namespace Fernreach.Content.Sounds;

/// <summary>One sound or tune as its source gives it.</summary>
/// <param name="Group">Where it ships: "ui", "base" or "shout".</param>
/// <param name="Names">Every name under which the game may ask for it.</param>
/// <param name="Seconds">Up to the end of the last note, not counting its ring.</param>
/// <param name="Loudness">What it is levelled to, in LUFS.</param>
public sealed record Score(
    string Group,
    string[] Names,
    List<Note> Notes,
    double Seconds,
    bool Loops,
    double Echo,
    double Loudness
);

/// <summary>Times are in seconds. The pitch, in semitones with middle C at 60, glides from one value to the other.</summary>
public readonly record struct Note(
    Instrument Instrument,
    double Volume,
    double Start,
    double Length,
    double Pitch,
    double EndPitch
);
