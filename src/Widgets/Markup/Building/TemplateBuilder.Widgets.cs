/*
 * Sets up the components of an element and tells its box how to measure itself. SetUpContainer
 * handles elements that hold others, SetUpComponent handles labels, sprites and pictures.
 * Measuring is left to functions stored in the box, so they read the sprite, text and width as
 * they are when the layout asks.
 */
using static Fernreach.Widgets.Markup.Layout.LayoutBox;

namespace Fernreach.Widgets.Markup.Building;

internal sealed partial class TemplateBuilder
{
    /// <summary>Spare width for a measured text, so that rounding never makes it wrap.</summary>
    private const float TextSlack = 2;

    private void SetUpContainer(Element element, bool isOwner)
    {
        var (node, box) = (element.Node, element.Box!);
        box.Stretches[X] = true;
        box.Stretches[Y] = box.Flow == Flow.Stack || node["sprite"] != null;
        if (node.Take("scroll") is { } scroll)
            box.ScrollAxis = scroll.Text == "x" ? X : Y;
        if (node["sprite"] != null)
            AddBackground(element);
        else if (isOwner && node.Tag is "Stack" or "Row" or "Column")
            Attach(element, typeof(Widget));
        if (node.Tag is nameof(Panel) or nameof(Table) || (isOwner && node.Tag == nameof(Grid)))
            Attach(element, ScriptTypes.Find(node.Tag)!);
    }

    /// <summary>A see-through background is a child of its own, because a widget's alpha also fades what is below it.</summary>
    private void AddBackground(Element element)
    {
        var node = element.Node;
        // The sprite can sit on the element itself if it is opaque, names no colour, or the
        // children go under another object, which its alpha does not concern.
        if (element.Container != element.Object || node["color"] is not { } color || kit.ReadColor(color).A == 1)
        {
            SetUpSprite(element, (Sprite)Attach(element, typeof(Sprite)));
            return;
        }
        var background = new MarkupNode(nameof(Sprite), node.Source);
        background.Attributes["sprite"] = node.Require("sprite");
        background.Attributes["color"] = node.Require("color");
        background.Attributes["dock"] = color.With("fill");
        // Goes in first because things are drawn in hierarchy order, which puts it behind the
        // content.
        node.Children.Insert(0, background);
        Attach(element, typeof(Widget));
    }

    private void SetUpComponent(Element element, Component component)
    {
        if (component is Label label)
            SetUpLabel(element, label);
        else if (component is Sprite sprite)
        {
            SetUpSprite(element, sprite);
            // Without a native size the content measures 0. With one of 200 by 100 and a fixed
            // height of 50, the width becomes 50 * 200 / 100 = 100.
            element.Box!.MeasureContent = axis =>
                NativeExtent(element.Box, sprite.Find(sprite.SpriteName)?.NativeSize, axis);
        }
        else if (component is Picture picture)
        {
            if (element.Node.Take("texture") is { } texture)
                picture.Texture = (Texture)reader.Read(texture, typeof(Texture), element)!;
            element.Box!.MeasureContent = axis => NativeExtent(element.Box, picture.Source?.NativeSize, axis);
        }
    }

    /// <summary>A picture with one given side keeps its shape.</summary>
    private static float NativeExtent(LayoutBox box, Vector2? native, int axis) =>
        native is not { } size ? 0
        : box.Wanted[1 - axis] is { Kind: ExtentKind.Fixed } other ? other.Value * size[axis] / size[1 - axis]
        : size[axis];

    private void SetUpSprite(Element element, Sprite sprite)
    {
        if (element.Node.Take("atlas") is { } atlas)
            sprite.Atlas = (Atlas)reader.Read(atlas, typeof(Atlas), element)!;
        // A missing or empty name is let through, but a name that finds no sprite stops the build.
        if (element.Node.Take("sprite") is not { Text.Length: > 0 } name)
            return;
        sprite.SpriteName = name.Text;
        if (sprite.Find(name.Text) == null)
            throw name.Error($"there is no sprite '{name.Text}'");
    }

    /// <summary>A label is anchored on the side on which its text stands, which follows from where it is put.</summary>
    private static Pivot TextPivot(Element element)
    {
        var (box, around) = (element.Box!, element.Parent?.Box);
        // The label's own alignment wins, then the side it is docked to, then the flow around it.
        // A label with no parent ends up centred.
        var across = box.Align[X]
            ?? (
                box.Dock is { } dock
                    ? LayoutSolver.Side(dock, X)
                    : around?.Flow switch
                    {
                        Flow.Row => Placing.Start,
                        Flow.Column => around.Align[X] ?? Placing.Start,
                        _ => around?.Align[X] ?? Placing.Center,
                    }
            );
        // Text that may fill several lines starts at the top; a single line stands in the middle.
        bool isBlock =
            element.Node["lines"]?.Number > 1
            || element.Node["overflow"]?.Choice<TextOverflow>() == TextOverflow.GrowHeight
            || box.Wanted[Y].Kind == ExtentKind.Share;
        var down = box.Align[Y] ?? (isBlock ? Placing.Start : Placing.Center);
        // Relies on the numeric order of both enums: pivots run in rows of three, so across 1 and
        // down 2 give 1 + 3 * 2 = 7. Placings above 2 count as 2.
        return (Pivot)(Math.Min((int)across, 2) + 3 * Math.Min((int)down, 2));
    }

    private void SetUpLabel(Element element, Label label)
    {
        var (node, box) = (element.Node, element.Box!);
        label.Color = element.Ink;
        label.FontSize = node.Take("font")?.Number ?? label.FontSize;
        label.Bold = node.Take("bold")?.Flag ?? false;
        if (node.Take("outline") is { } outline)
            (label.Effect, label.EffectColor) = (TextEffect.Outline, kit.ReadColor(outline));
        if (node.Take("text") is { } text)
        {
            if (ValueReader.KeyOf(text) is { } key)
                label.Key = key;
            else
                label.Text = text.Text.Replace("\\n", "\n");
        }
        // The sample is only measured and never shown.
        string sample = node.Take("sample")?.Text ?? label.Text;
        float? lines = node.Take("lines")?.Number;
        box.Stretches[X] = true;
        // The height may depend on wrapping at box.Size.X, so the width must be settled before it
        // is asked for. A given line count skips that: 2 lines of height 30 make 60. Otherwise
        // even an empty text keeps one line.
        box.MeasureContent = axis =>
            axis == X
                ? TextLayout.Measure(sample, label.Format).X + TextSlack
                : label.Format.LineHeight * lines
                    ?? Math.Max(
                        label.Format.LineHeight,
                        TextLayout.Measure(sample, label.Format with { MaxWidth = box.Size.X }).Y
                    );

        // Nobody knows how long a text from code will be, so it gets all the room there is.
        if (sample.Length > 0 || box.Wanted[X].Kind != ExtentKind.Unset)
            return;
        // Docked to an edge or the centre, or without a parent, the label grows with its text; in
        // a row or column its box takes the free width instead.
        if (box.Dock is not (null or Dock.Fill) || element.Parent == null)
            label.Overflow = TextOverflow.Grow;
        else if (element.Parent.Box?.Flow is Flow.Row or Flow.Column)
            box.Wanted[X] = Extent.Fill;
    }
}
