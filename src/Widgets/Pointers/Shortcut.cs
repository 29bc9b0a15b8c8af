namespace Fernreach.Widgets.Pointers;

/// <summary>The keys that stand for a tap on a hit box.</summary>
[Flags]
public enum Shortcut
{
    None = 0,

    /// <summary>Escape: it closes, cancels or goes back.</summary>
    Back = 1,

    /// <summary>Space and Enter: it goes on with a talk, a notice or a result, and costs nothing.</summary>
    Onward = 2,
    Both = Back | Onward,

    /// <summary>Whatever a button's caption stands for: see <see cref="Shortcuts"/>.</summary>
    ByCaption = 4,

    /// <summary>The left arrow: it turns back to what came before.</summary>
    Previous = 8,

    /// <summary>The right arrow: it turns to what comes next.</summary>
    Next = 16,
}
