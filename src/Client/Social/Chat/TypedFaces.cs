namespace Fernreach.Client.Social.Chat;

/// <summary>Shows an emoticon in the place of its code while a player types, and has the input take it for one character.</summary>
public sealed class TypedFaces : Component
{
    private const float FaceSize = 26;

    private readonly List<SceneObject> _faces = [];
    private readonly List<string> _codes = ChatLine.FaceCodes();
    private string _shown = "";

    private TextInput Input => Require<TextInput>();

    protected override void OnStart() => Input.Wholes = _codes;

    protected override void OnLateUpdate()
    {
        string text = Input.Text == "" ? "" : Input.Label.Text;
        if (text == _shown)
            return;
        _shown = text;
        JxUtils.DestroyGoList(_faces);
        foreach (var (start, code) in CodesIn(text))
            _faces.Add(Cover(WidthOf(text[..(start + code.Length)]), code));
    }

    private IEnumerable<(int Start, string Code)> CodesIn(string text) =>
        from code in _codes
        from start in Enumerable.Range(0, text.Length)
        where string.CompareOrdinal(text, start, code, 0, code.Length) == 0
        select (start, code);

    private float WidthOf(string text) => TextLayout.Measure(text, Input.Label.Format, readTags: false).X;

    /// <param name="end">Where the code ends, from the start of the label.</param>
    private SceneObject Cover(float end, string code)
    {
        var label = Input.Label;
        float width = WidthOf(code);
        var cover = new SceneObject("Face", label.Object);
        cover.LocalPosition = new(label.LocalRect.Min.X + end - width / 2, label.LocalRect.Center.Y, 0);
        // The field is white, too.
        cover.Add<Box>().Size = new(width, FaceSize);
        var face = new SceneObject("Icon", cover).Add<Sprite>();
        (face.SpriteName, face.Size) = (code, new(FaceSize));
        return cover;
    }
}
