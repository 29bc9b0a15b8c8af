/*
 * Builds clips from the texts of the KeyedTrack components at and below a player, when that player
 * is created. AddClipsTo groups the components by clip name, TracksBelow turns the three movement
 * texts of each into tracks, and Entries splits those texts and the events alike. The texts are
 * read only then, so changing them later does not alter a clip already built.
 */
using System.Globalization;

namespace Fernreach.Engine.Animation;

/// <summary>
/// Declares, in a template, how its object moves in a clip of the nearest <see cref="ClipPlayer"/> at or above it. Keys are
/// written as "0: 0 0 0; 0.4: 0 1 0", with one number standing for all three. The clip lasts until its last key or event.
/// </summary>
public sealed class KeyedTrack : Component
{
    private const StringSplitOptions Tidy = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;

    public string Clip { get; set; } = "";
    public string Move { get; set; } = "";
    public string Turn { get; set; } = "";
    public string Grow { get; set; } = "";

    /// <summary>Messages for the player's object, as "1.2: PlayShakeFinished".</summary>
    public string Events { get; set; } = "";
    public bool Loops { get; set; }

    internal static void AddClipsTo(ClipPlayer player)
    {
        // Where players are nested, each takes only the components whose nearest player it is.
        var declared = player
            .GetAllInChildren<KeyedTrack>(includeInactive: true)
            .Where(track => track.GetInParents<ClipPlayer>() == player);
        // Components on several objects that name the same clip become one clip. If the player
        // already has a clip of that name, that one stands and the declared parts are passed over.
        foreach (var parts in declared.GroupBy(track => track.Clip).Where(parts => !player.Has(parts.Key)))
        {
            var tracks = parts.SelectMany(part => part.TracksBelow(player.Object)).ToArray();
            var events = parts
                .SelectMany(part => Entries(part.Events))
                .Select(entry => new ClipEvent(entry.Time, entry.Value))
                .ToArray();
            // Reading the last key is possible because TracksBelow drops tracks without any. Keys
            // up to 0.4 and an event at 1.2 give a length of 1.2; with neither, the length is 0.
            float length = tracks
                .Select(track => track.Keys[^1].Time)
                .Concat(events.Select(entry => entry.Time))
                .DefaultIfEmpty()
                .Max();
            // One looping part makes the whole clip loop.
            player.Clips.Add(
                new Clip(parts.Key, length, tracks) { Loops = parts.Any(part => part.Loops), Events = events }
            );
        }
    }

    private IEnumerable<ClipTrack> TracksBelow(SceneObject root)
    {
        // The path from the player down: under a root at "A/B", an object at "A/B/C/D" gives
        // "C/D", and the player's own object gives an empty path.
        string path = Object.Path[root.Path.Length..].TrimStart('/');
        (ClipChannel Channel, string Keys)[] channels =
        [
            (ClipChannel.Position, Move),
            (ClipChannel.Rotation, Turn),
            (ClipChannel.Scale, Grow),
        ];
        return channels
            .Select(channel => new ClipTrack(
                path,
                channel.Channel,
                [.. Entries(channel.Keys).Select(entry => new Keyframe(entry.Time, ParseVector(entry.Value)))]
            ))
            .Where(track => track.Keys.Length > 0);
    }

    /// <summary>
    /// Empty entries vanish, so a closing semicolon does no harm and an empty text yields nothing.
    /// The written order is kept, and ClipTrack.Sample relies on times that rise.
    /// </summary>
    private static IEnumerable<(float Time, string Value)> Entries(string text) =>
        text.Split(';', Tidy)
            .Select(entry =>
                entry.Split(':', Tidy) is [var time, var value]
                    ? (ParseNumber(time), value)
                    : throw new FormatException($"'{entry}' is not 'time: value'.")
            );

    /// <summary>
    /// Spaces and commas both separate: "2" becomes 2 2 2 and "0, 1, 0" becomes 0 1 0, while two
    /// numbers throw.
    /// </summary>
    private static Vector3 ParseVector(string text) =>
        Array.ConvertAll(text.Split([' ', ','], Tidy), ParseNumber) switch
        {
            [var all] => new(all),
            [var x, var y, var z] => new(x, y, z),
            _ => throw new FormatException($"'{text}' is not one or three numbers."),
        };

    /// <summary>
    /// The invariant culture keeps "0.4" the same number on systems that write decimals with a
    /// comma.
    /// </summary>
    private static float ParseNumber(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
