/*
 * Checks how text is read, ordered, measured, wrapped and fitted, partly through static calls on
 * RichText, TextLayout and Localization and partly through a Label placed in the window that
 * WindowTest opens. Text and layout answer at once, so those tests compare results without running
 * a frame. The typewriter needs time, so its test advances the game loop and collects the finish
 * in Heard.
 */
namespace Fernreach.Widgets.Tests.Runtime;

public sealed class LabelTests : WindowTest
{
    [Theory]
    [InlineData("[FF8800]a[11223344]b[-][-][-][u]c[/u]", "abc")]
    [InlineData("[Guild] [12345] [", "[Guild] [12345] [")]
    [InlineData("[[b]x]", "[x]")]
    public void Only_real_tags_are_taken_out(string text, string read) => Assert.Equal(read, RichText.Strip(text));

    /// <summary>
    /// Letters of a right-to-left run are reversed while digits keep their own order, so 12 is
    /// still drawn as 12. In the last row U+10FFFD becomes a box and the variation selector behind
    /// it leaves no mark.
    /// </summary>
    [Theory]
    [InlineData("Moss 12", "Moss 12")]
    [InlineData("Odo: \u05D0\u05D1 12, \u05D2!", "Odo: \u05D2 ,12 \u05D1\u05D0!")]
    [InlineData("\u05D0\u05D1 (moss) \u05D2!", "!\u05D2 (moss) \u05D1\u05D0")]
    [InlineData("a \U0010FFFD\uFE0F b", "a □ b")]
    public void A_line_is_drawn_in_the_order_in_which_it_is_read(string text, string drawn)
    {
        var (runes, layout) = (new List<StyledRune>(), new TextLayout());
        RichText.Parse(text, readTags: true, runes);
        layout.Arrange(runes, new(Size: 20));
        Assert.Equal(drawn, string.Concat(layout.Runes.OrderBy(rune => rune.X).Select(rune => rune.Style.Rune)));
    }

    [Fact]
    public void A_picture_made_of_several_is_one_mark_whether_or_not_tags_are_read()
    {
        const string Man = "\U0001F468";
        var label = Place<Label>(Window, width: 400);
        (label.Text, label.ReadsTags) = (Man + "\u200D\U0001F469\u200D\U0001F467", false);
        Assert.Equal(TextLayout.Measure(Man, label.Format), label.PrintedSize);
        label.ReadsTags = true;
        Assert.Equal(TextLayout.Measure(Man, label.Format), label.PrintedSize);
    }

    [Theory]
    [InlineData("Tide Heart Rune II", "Tide Heart\nRune II")]
    [InlineData("Tide Heart Rune Box", "Tide Heart Rune\nBox")]
    [InlineData("Moonglowstone VI", "Moonglowstone\nVI")]
    public void A_numeral_at_the_end_stays_with_its_word(string text, string shown)
    {
        // The line is just wide enough for three words, so a plain break would fall before II. The
        // numeral pulls Rune down with it, while Box does not. Moonglowstone VI has no earlier
        // space, so it is split all the same.
        var format = new TextFormat(Size: 20, MaxWidth: TextLayout.Measure("Tide Heart Rune", new(Size: 20)).X);
        Assert.Equal(shown, TextLayout.Wrap(text, format));
    }

    [Theory]
    [InlineData(TextOverflow.Grow, "Moss grows on stones", false)]
    [InlineData(TextOverflow.GrowHeight, "Moss grows\non stones", false)]
    [InlineData(TextOverflow.Shrink, "Moss grows on stones", false)]
    [InlineData(TextOverflow.Clamp, "Moss grows…", true)]
    public void A_text_that_is_too_long_is_handled_at_once_even_while_hidden(
        TextOverflow overflow,
        string shown,
        bool isCut
    )
    {
        var label = Place<Label>(Window, width: 136, height: 26);
        label.SetActive(false);
        (label.Overflow, label.Text) = (overflow, "Moss [00FF00]grows[-] on stones");
        // No frame has run since the text was set on the hidden label, so the fitting cannot
        // depend on an update.
        Assert.Equal((shown, isCut), (label.WrappedText, label.IsCut));
        Assert.True(label.PrintedSize.X <= label.Width && label.PrintedSize.Y <= label.Height);
    }

    [Theory]
    [InlineData(0xFFFFFF, 0x24303F)]
    [InlineData(0x000000, 0x000000)]
    [InlineData(0x004BFF, 0x000000)]
    [InlineData(0x50FF48, 0x000000)]
    [InlineData(0xFFFFFF, 0xFFC954)]
    public void Any_colour_stands_out_on_a_known_ground(uint letters, uint outline)
    {
        float On(TextGround ground) =>
            TextGrounds.Lightness(ground.Shade(Color.FromRgb(letters), Color.FromRgb(outline)));
        Assert.InRange(On(TextGround.Light), 0, 0.4f);
        Assert.InRange(On(TextGround.Dark), 0.6f, 1.01f);
    }

    [Fact]
    public void A_key_follows_the_table_also_in_a_copy_until_a_text_is_set()
    {
        // The later A wins over the earlier one, only its first equals sign divides key from
        // value, and the written \n becomes a line break. The line without a key is passed over,
        // and B with nothing behind it does not count as present.
        Localization.Install("Test", Localization.Parse("\uFEFF// A = no\r\n\tA = one\n=x\nB=\nA = a=b\\nc \n"u8));
        var label = Place<Label>(Window, width: 77);
        label.Key = "A";
        var copy = label.Instantiate(Window);
        Assert.Equal(("a=b\nc", 77, false), (copy.Text, copy.Width, Localization.Has("B")));
        // Setting a text cuts the label loose from its key. After the next table it still reads A,
        // while the copy, which has kept the key, turns to new.
        label.Text = "A";
        Localization.Install("Test", new() { ["A"] = "new" });
        Assert.Equal(("A", "new"), (label.PlainText, copy.Text));
        Localization.Install("", []);
    }

    [Fact]
    public void A_typewriter_finishes_once_whether_waited_for_or_cut_short()
    {
        var label = Place<Label>(Window, width: 400);
        label.Text = "Welcome to the valley";
        var typewriter = label.Object.Add<Typewriter>(added => added.Finished = () => Heard.Add("done"));
        GameLoop.StepFor(0.2f);
        Assert.InRange(label.VisibleCharacters, 1, 20);
        typewriter.Finish();
        // The restarted run ends by itself within the two seconds, so the second Finish has
        // nothing left to report and Heard holds two entries, not three.
        typewriter.Restart();
        GameLoop.StepFor(2);
        typewriter.Finish();
        Assert.Equal(["done", "done"], Heard);
    }
}
