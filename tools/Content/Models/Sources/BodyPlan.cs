/*
 * Turns the statements of a body plan into bone parents and playable clips. The constructor adds
 * each track line to the clip last opened above it. Animate resolves a clip's 'like' chain through
 * TracksOf, matches tracks to the figure's bones by plan name, and has Sample add up the tracks of
 * a channel at even steps, with Track.ValueAt deciding what each side of a pair receives.
 */
namespace Fernreach.Content.Models.Sources;

/// <summary>The skeleton and clips that a model takes from the plans it extends, and adds to itself.</summary>
public sealed class BodyPlan
{
    private const int SamplesPerSpan = 2;
    /// <summary>
    /// The order carries meaning: index / 3 gives the ClipChannel and index % 3 the axis. So 'ry'
    /// at 4 gives channel 1, axis Y, and 'sy' at 7 gives channel 2, axis Y.
    /// </summary>
    private static readonly string[] Channels = ["x", "y", "z", "rx", "ry", "rz", "s", "sy"];

    private readonly Dictionary<string, string> _parents = [];
    private readonly Dictionary<string, ClipSource> _clips = [];

    public BodyPlan(IEnumerable<ModelLine> lines)
    {
        ClipSource? clip = null;
        foreach (var line in lines)
        {
            if (line.Verb == "bones")
                foreach (var (bone, parent) in line.Options)
                    _parents[bone] = parent;
            else if (line.Verb == "clip")
                _clips[line[0]] = clip = new(line, []);
            else if (IsTrack(line))
                (clip ?? throw line.Error("a track needs a 'clip' above it")).Tracks.Add(ReadTrack(line));
        }
    }

    /// <summary>Whether the statement is the plan's business and draws nothing.</summary>
    public static bool Owns(ModelLine line) => line.Verb is "bones" or "clip" || IsTrack(line);

    public string ParentOf(string bone, ModelLine user) =>
        _parents.GetValueOrDefault(bone) ?? throw user.Error($"the body plan has no bone '{bone}'");

    /// <summary>Every clip, for the bones that the figure really has, as the compiled model (facing -z) plays it.</summary>
    public Clip[] Animate(IReadOnlyList<FigureBone> bones, float height) =>
        [
            .. _clips.Values.Select(clip =>
            {
                var (tracks, length) = (TracksOf(clip, 0), clip.Heading.Number(clip.Heading[1]));
                var moved =
                    from bone in bones
                    from channel in tracks
                        .Where(track => track.Bone == bone.PlanName)
                        .GroupBy(track => (ClipChannel)(track.Channel / 3))
                    select new ClipTrack(
                        bone.Name,
                        channel.Key,
                        Sample([.. channel], channel.Key, bone.IsMirror, length, height)
                    );
                return new Clip(clip.Heading[0], length, [.. moved])
                {
                    Loops = clip.Heading.Arguments.Contains("loop"),
                };
            }),
        ];

    private static bool IsTrack(ModelLine line) => line.Verb.Contains('.');

    private static Track ReadTrack(ModelLine line)
    {
        var name = line.Verb.TrimEnd('~', '<', '>').Split('.');
        var channel = Array.IndexOf(Channels, name[1]);
        if (channel < 0 || line.Arguments.Count == 0)
            throw line.Error($"a track is BONE.CHANNEL and its values; the channels are {string.Join(' ', Channels)}");
        // Without a sign the last character is the channel's own letter, which matches no side, so
        // both bones of a pair take the track alike. 'leg.rx~' gives '~'.
        return new(name[0], channel, line.Verb[^1], [.. line.Arguments.Select(line.Number)]);
    }

    private List<Track> TracksOf(ClipSource clip, int depth)
    {
        if (!clip.Heading.Options.TryGetValue("like", out var name))
            return clip.Tracks;
        // A chain longer than the number of clips must be a circle, so the depth test ends the
        // recursion.
        if (!_clips.TryGetValue(name, out var model) || depth > _clips.Count)
            throw clip.Heading.Error($"there is no other clip '{name}'");
        var gain = clip.Heading.Option("gain", 1);
        // Gains multiply along the chain: 0.5 on a clip like another with 0.5 leaves a quarter of
        // the first keys. The clip's own tracks are appended, and Sample adds them to the copies
        // instead of replacing them.
        var copies = TracksOf(model, depth + 1).Select(t => t with { Keys = [.. t.Keys.Select(key => key * gain)] });
        return [.. copies, .. clip.Tracks];
    }

    private static Keyframe[] Sample(List<Track> tracks, ClipChannel channel, bool mirror, float length, float height)
    {
        // Three keys make 2 spans, sampled as 4, hence 5 keyframes; a single key still gets a
        // start and an end.
        var spans = Math.Max(1, tracks.Max(track => track.Keys.Length - 1) * SamplesPerSpan);
        var keys = new Keyframe[spans + 1];
        // Facing -z is a half turn about y, which negates x and z; a mirrored bone also reverses x
        // offsets and the turns about y and z.
        var flip = mirror ? -1 : 1;
        for (var i = 0; i <= spans; i++)
        {
            var sum = Vector3.Zero;
            foreach (var track in tracks)
                sum[track.Channel % 3] += track.ValueAt((float)i / spans, mirror);
            // Percentages become factors. A 'sy' of 21 gives a stretch of 1.21 and 1 / 1.1 across,
            // so the volume stays as it was.
            var (grown, stretch) = (1 + sum.X / 100, 1 + sum.Y / 100);
            keys[i] = new(
                length * i / spans,
                channel switch
                {
                    // Offsets are percentages of the height, so one clip suits a beetle and a whale.
                    ClipChannel.Position => sum * new Vector3(-flip, 1, -1) * height / 100,
                    ClipChannel.Rotation => sum * new Vector3(-1, flip, -flip),
                    _ => grown * new Vector3(1 / MathF.Sqrt(stretch), stretch, 1 / MathF.Sqrt(stretch)),
                }
            );
        }
        return keys;
    }

    private sealed record ClipSource(ModelLine Heading, List<Track> Tracks);

    /// <summary>Evenly spaced keys. On a pair, <c>~</c> alternates the sides; <c>&gt;</c> and <c>&lt;</c> move one.</summary>
    private sealed record Track(string Bone, int Channel, char Side, float[] Keys)
    {
        public float ValueAt(float time, bool mirror)
        {
            if (Side == (mirror ? '>' : '<'))
                return 0;
            var curve = new ClipTrack(Bone, default, [.. Keys.Select((key, i) => new Keyframe(i, new(key)))]);
            // The mirrored side of a '~' track runs half a cycle ahead, wrapping at 1: with 5
            // keys, time 0.75 becomes 0.25 and reads key 1.
            return curve.Sample((mirror && Side == '~' ? (time + 0.5f) % 1 : time) * (Keys.Length - 1)).X;
        }
    }
}
