namespace Fernreach.Client.Util.Helpers;

/// <summary>Whether a text is too long for one line, and the part of it that fits.</summary>
public record JxComputeResults(bool mIsWrap, string mStrOut);

/// <summary>Measures whether a text fits into one line.</summary>
[Unused]
public static class JxComputeStringLength
{
    public static JxComputeResults Compute(string text, int fontSize, int width)
    {
        var lines = TextLayout.Wrap(text, new TextFormat(fontSize, MaxWidth: width)).Split('\n');
        return new JxComputeResults(lines.Length > 1, lines[0]);
    }
}
