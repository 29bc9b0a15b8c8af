namespace Fernreach.Content.Sounds;

/// <summary>A timbre: a wave and the envelope around it.</summary>
/// <param name="Wave">From the phase in turns, the seconds since the note began, and noise filtered at the note's pitch.</param>
/// <param name="Decay">How fast the note dies away by itself, per second.</param>
/// <param name="Release">The seconds that it rings on after its written length.</param>
/// <param name="Vibrato">In semitones.</param>
public sealed record Instrument(
    Func<double, double, double, double> Wave,
    double Attack,
    double Decay,
    double Release,
    double Vibrato = 0,
    double VibratoRate = 5.5
)
{
    public static IReadOnlyDictionary<string, Instrument> ByName { get; } =
        new Dictionary<string, Instrument>
        {
            ["flute"] = new(
                (p, _, noise) => Sin(p) + 0.22 * Sin(2 * p) + 0.08 * Sin(3 * p) + 0.04 * noise,
                0.04,
                0.3,
                0.12,
                0.1
            ),
            ["reed"] = new((p, _, _) => 0.8 * Sin(p) + 0.3 * Sin(3 * p) + 0.12 * Sin(5 * p), 0.015, 0.8, 0.06, 0.06),
            ["horn"] = new((p, t, _) => Sin(p + Math.Min(0.22, 0.05 + t * 3) * Sin(p)), 0.02, 0.6, 0.1, 0.05),
            ["harp"] = new(
                (p, t, _) => Sin(p) + Math.Exp(-7 * t) * (0.5 * Sin(2 * p) + 0.2 * Sin(3 * p)),
                0.004,
                3.5,
                0.5
            ),
            ["bell"] = new((p, t, _) => Sin(p) + 0.35 * Math.Exp(-6 * t) * Sin(4 * p), 0.002, 4.5, 0.6),
            ["wood"] = new((p, t, _) => Sin(p) + 0.4 * Math.Exp(-40 * t) * Sin(3.9 * p), 0.002, 16, 0.15),
            ["pad"] = new((p, _, _) => 0.5 * (Sin(p * 1.003) + Sin(p * 0.997)) + 0.15 * Sin(2 * p), 0.35, 0.1, 0.5),
            ["bass"] = new((p, t, _) => Sin(p) + 0.4 * Math.Exp(-4 * t) * Sin(2 * p), 0.008, 1.8, 0.08),
            ["drum"] = new((p, t, noise) => Sin(p + 3 * (1 - Math.Exp(-45 * t))) + 0.5 * noise, 0.001, 16, 0.15),
            ["hiss"] = new((_, _, noise) => noise, 0.001, 22, 0.1),
            ["wind"] = new((_, _, noise) => noise, 0.07, 1.5, 0.15),
            ["chirp"] = new((p, _, _) => Sin(p) + 0.15 * Sin(2 * p), 0.01, 1, 0.04, 0.5, 24),
            ["bleat"] = new((p, _, _) => Sin(p + 0.25 * Sin(2 * p)), 0.02, 1, 0.07, 0.7, 11),
            ["growl"] = new(
                (p, t, noise) => (Sin(p + 0.4 * Sin(p / 2)) + noise) * (0.7 + 0.3 * Sin(31 * t)),
                0.03,
                1,
                0.12,
                0.4,
                8
            ),
            ["buzz"] = new((p, t, _) => Sin(p + 0.5 * Sin(p)) * (0.6 + 0.4 * Sin(55 * t)), 0.01, 1, 0.05),
        };

    private static double Sin(double turns) => double.SinPi(2 * turns);
}
