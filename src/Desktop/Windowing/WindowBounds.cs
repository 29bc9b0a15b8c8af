using System.Globalization;

namespace Fernreach.Desktop.Windowing;

/// <summary>A window or a monitor on the desktop, from the top left.</summary>
public readonly record struct WindowBounds(int X, int Y, int Width, int Height)
{
    private const float LeastShare = 2 / 3f;

    /// <summary>The rest is for the title bar and the desktop's own bars.</summary>
    private const float GreatestShare = 0.85f;

    /// <summary>The design size at the display's scale, but neither lost on the monitor nor too large for it.</summary>
    public static WindowBounds Suiting(WindowBounds monitor, float displayScale)
    {
        float filling = Math.Min(
            (float)monitor.Width / Screen.DesignWidth,
            (float)monitor.Height / Screen.DesignHeight
        );
        float scale = Math.Clamp(displayScale, filling * LeastShare, filling * GreatestShare);
        var (width, height) = (
            Maths.RoundToInt(Screen.DesignWidth * scale),
            Maths.RoundToInt(Screen.DesignHeight * scale)
        );
        return new(monitor.X + (monitor.Width - width) / 2, monitor.Y + (monitor.Height - height) / 2, width, height);
    }

    public static WindowBounds? Parse(string text)
    {
        var numbers = new List<int>();
        foreach (var part in text.Split(' '))
            if (int.TryParse(part, CultureInfo.InvariantCulture, out int number))
                numbers.Add(number);
        return
            numbers
                is [
                    var x,
                    var y,
                    >= GameWindow.SmallestWidth
                    and var width,
                    >= GameWindow.SmallestHeight
                    and var height,
                ]
            ? new(x, y, width, height)
            : null;
    }

    /// <summary>Moved wholly onto the monitor that has its middle; null if that monitor is gone or now too small.</summary>
    public WindowBounds? KeptOn(IEnumerable<WindowBounds> monitors)
    {
        foreach (var monitor in monitors)
            if (monitor.Has(X + Width / 2, Y + Height / 2) && Width <= monitor.Width && Height <= monitor.Height)
                return this with
                {
                    X = Math.Clamp(X, monitor.X, monitor.X + monitor.Width - Width),
                    Y = Math.Clamp(Y, monitor.Y, monitor.Y + monitor.Height - Height),
                };
        return null;
    }

    public override string ToString() => FormattableString.Invariant($"{X} {Y} {Width} {Height}");

    private bool Has(int x, int y) => x >= X && x < X + Width && y >= Y && y < Y + Height;
}
