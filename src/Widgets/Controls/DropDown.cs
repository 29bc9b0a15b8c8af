/*
 * Builds its list afresh on opening, as a child object with a label per item, and destroys it on
 * closing, so changes to the items show at the next opening. A picked row closes the list and then
 * sets the value, whose setter rewrites the label and calls the handler. Items and value are kept
 * untranslated and compared that way; translation happens only where a text is shown.
 */
namespace Fernreach.Widgets.Controls;

/// <summary>Shows one of several texts, and on a click unfolds them all to choose from.</summary>
public sealed class DropDown : Component, IClickHandler
{
    private const int ListDepth = 1000;
    private const float Margin = 6;
    private const float TextInset = 16;
    private const float BlockerSize = 10_000;

    private SceneObject? _list;

    public List<string> Items { get; set; } = [];

    /// <summary>Shows the choice, and lends the list its font size.</summary>
    public Label? Label { get; set; }
    public float RowHeight { get; set; } = 44;

    /// <summary>The sprite behind the list; without one it is a plain box.</summary>
    public string ListSprite { get; set; } = "";
    public Color ListColor { get; set; } = Color.FromRgb(0xFFFAF0);
    public Color TextColor { get; set; } = Color.FromRgb(0x24303F);
    public Color ChosenColor { get; set; } = Color.FromRgb(0x1F8A8A);

    /// <summary>Called on every change, whoever made it, and when the player picks the chosen item again.</summary>
    public Action<string>? Changed { get; set; }

    public bool IsOpen => _list != null;

    /// <summary>
    /// Not checked against the items. It is stored before the handler runs, so the handler already
    /// reads the new value.
    /// </summary>
    public string Value
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            ShowValue();
            Changed?.Invoke(value);
        }
    } = "";

    /// <summary>The place of the value among the items, or -1.</summary>
    public int Index
    {
        get => Items.IndexOf(Value);
        // Throws when the index is outside the items, so the -1 read for an unknown value cannot
        // be written back.
        set => Value = Items[value];
    }

    public void Open()
    {
        if (IsOpen || Items.Count == 0)
            return;
        var header = Require<HitBox>().LocalRect;
        var size = new Vector2(header.Width, Items.Count * RowHeight + 2 * Margin);
        var root = WindowRoot.Of(Object);
        // The list's lower edge would lie at header.Y - size.Y. If that falls below the screen's
        // bottom at 0, the list unfolds upwards; without a window root it unfolds downwards.
        var fitsBelow =
            root is null || root.ToScreen(Object.TransformPoint(new Vector3(0, header.Y - size.Y, 0))).Y >= 0;

        _list = new SceneObject("List", Object);
        _list.PlaceAt(new Vector2(header.Center.X, fitsBelow ? header.Y - size.Y / 2 : header.YMax + size.Y / 2));
        _list.Add<Panel>().Depth = ListDepth;
        // A hit box far larger than the list catches clicks beside the rows and closes it.
        _list
            .Add<HitBox>(blocker =>
                (blocker.Size, blocker.Silent, blocker.KeepsDrag, blocker.Shortcut) = (
                    new Vector2(BlockerSize),
                    true,
                    true,
                    Shortcut.Back
                )
            )
            .OnClick(Close);
        Widget background =
            ListSprite.Length > 0 ? _list.Add<Sprite>(sprite => sprite.SpriteName = ListSprite) : _list.Add<Box>();
        (background.Size, background.Color) = (size, ListColor);
        // Rows run downwards from the top, placed by their centres: three of height 44 make a list
        // 144 high, with rows at 44, 0 and -44.
        for (var i = 0; i < Items.Count; i++)
            AddRow(Items[i], size.Y / 2 - Margin - (i + 0.5f) * RowHeight, size.X);
    }

    public void Close()
    {
        _list.OrNull()?.Destroy();
        _list = null;
    }

    void IClickHandler.OnClick() => Open();

    protected override void OnCreate()
    {
        Object.GetOrAdd<HitBox>();
        ShowValue();
    }

    protected override void OnDisable() => Close();

    private void ShowValue() => Label?.Text = Localization.Translate(Value);

    private void AddRow(string item, float y, float width)
    {
        var label = new SceneObject(item, _list).Add<Label>();
        label.Object.PlaceAt(new Vector2(0, y));
        (label.Text, label.Align, label.FontSize) = (
            Localization.Translate(item),
            TextAlign.Left,
            Label?.FontSize ?? label.FontSize
        );
        (label.Size, label.Bold, label.Color) = (
            new Vector2(width - 2 * TextInset, RowHeight),
            item == Value,
            item == Value ? ChosenColor : TextColor
        );
        label.OnClick(() =>
        {
            // Closes first, so that a handler which opens the list again does not have it closed
            // afterwards.
            Close();
            // The setter ignores an equal value, so a repeated pick is announced here.
            if (item == Value)
                Changed?.Invoke(item);
            Value = item;
        });
        // Stretches the clickable area over the inset at both sides of the text.
        label.Require<HitBox>().Size = new Vector2(width, RowHeight);
    }
}
