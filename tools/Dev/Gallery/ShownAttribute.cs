namespace Fernreach.Dev.Gallery;

/// <summary>How far the client has come when a gallery entry is run.</summary>
public enum GalleryStart
{
    /// <summary>Signed in to the entry's save.</summary>
    SignedIn,

    /// <summary>On its first run, with no account.</summary>
    Booted,

    /// <summary>Not booted: the engine with an empty scene.</summary>
    Empty,
}

/// <summary>
/// Makes a static method an entry of <c>./dev gallery</c>, named after its folder and itself. Without parameters it
/// runs inside the client; one that takes a <see cref="Game"/> runs outside and plays its way to the picture.
/// One that returns a bitmap draws the picture itself, with no client.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShownAttribute(GalleryStart start = GalleryStart.SignedIn) : Attribute
{
    public GalleryStart Start => start;
    public PreparedSave Save { get; init; } = PreparedSave.WellStocked;

    /// <summary>Set for a picture of something that fades or lies over the texts of the game.</summary>
    public bool HidesTexts { get; init; }

    /// <summary>Set for loose pieces, and for a window to which nothing leads: their buttons have nothing to do.</summary>
    public bool IsInert { get; init; }

    /// <summary>
    /// Why a window that stays open over midnight cannot be compared with one that is opened after it; empty if it can.
    /// </summary>
    public string NotOvernight { get; init; } = "";

    /// <summary>
    /// Where the window tells of what the entry itself has bought, won or begun, or who has answered it. That belongs to the
    /// day on which it was done, so after midnight an old window rightly tells something else than a new one. Parts of paths.
    /// </summary>
    public string[] OwnDeeds { get; init; } = [];

    /// <summary>Time that passes before the picture is taken.</summary>
    public float Seconds { get; init; } = 1f;
}
