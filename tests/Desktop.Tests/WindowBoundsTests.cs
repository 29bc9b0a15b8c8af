/*
 * Checks the size and place of a first window and whether a stored place is still usable,
 * comparing the bounds as text.
 */
using Fernreach.Desktop.Windowing;

namespace Fernreach.Desktop.Tests;

public sealed class WindowBoundsTests
{
    /// <summary>
    /// A scale of 1.25 turns 1280 by 720 into 1600 by 900, centred at (1920 - 1600) / 2 = 160.
    /// </summary>
    [Theory]
    [InlineData(1024, 600, 1, "77 55 870 490")]
    [InlineData(1920, 1080, 1, "320 180 1280 720")]
    [InlineData(1920, 1080, 1.25f, "160 90 1600 900")]
    [InlineData(3840, 2160, 1, "640 360 2560 1440")]
    public void The_first_window_suits_the_display(int width, int height, float scale, string expected) =>
        Assert.Equal(expected, $"{WindowBounds.Suiting(new(0, 0, width, height), scale)}");

    /// <summary>
    /// 1300 + 1000 passes the right edge at 1920, so x becomes 920. Null prints as an empty string.
    /// </summary>
    [Theory]
    [InlineData("-1200 40 800 450", "-1200 40 800 450")]
    [InlineData("1300 700 1000 600", "920 480 1000 600")]
    [InlineData("2500 100 800 450", "")]
    [InlineData("-1280 0 1600 900", "")]
    [InlineData("10 10 0 0", "")]
    [InlineData("nonsense", "")]
    public void A_remembered_place_is_taken_only_where_it_can_be_seen(string stored, string expected) =>
        Assert.Equal(
            expected,
            $"{WindowBounds.Parse(stored)?.KeptOn([new(0, 0, 1920, 1080), new(-1280, 0, 1280, 720)])}"
        );
}
