using System.Text.RegularExpressions;

namespace Fernreach.Client.Social.Chat;

/// <summary>One chat line: the sender, then runs of text and emoticons. What does not fit ends in an ellipsis.</summary>
public sealed partial class JxCityLastChatItem : Component
{
    private const float Gap = 6;

    [Bound]
    private Label m_nameLabel = null!,
        Label = null!;

    [Bound]
    private Sprite FacePrefab = null!;

    [Bound]
    private SceneObject m_contextNode = null!;

    [Bound]
    private Widget m_link = null!;

    /// <summary>The emoticon codes, which are also the names of their sprites.</summary>
    private HashSet<string>? Prefabs;
    private float positionX;

    public enum InfoType
    {
        Text,
        Face,
    }

    public static List<LabelType> ParseSymbol(string text) =>
        [
            .. BraceGroup()
                .Split(text)
                .Select((run, index) => new LabelType(run, index % 2 == 0 ? InfoType.Text : InfoType.Face))
                .Where(run => run.info != ""),
        ];

    public void Create(string name, string context)
    {
        Prefabs ??= [.. ChatLine.FaceCodes()];
        (m_nameLabel.Text, m_nameLabel.Object.LocalPosition) = (name + ":", Vector3.Zero);
        m_contextNode.DestroyChildren();
        positionX = m_nameLabel.Width + Gap;
        float end = Require<Panel>().Width - Gap;
        foreach (var run in ParseSymbol(context.ReplaceLineEndings(" ")))
        {
            Widget widget =
                run.type == InfoType.Face && Prefabs.Contains(run.info)
                    ? CreateFace(run.info)
                    : CreateTextLabel(run.info);
            widget.Object.LocalPosition = new(positionX, 0, 0);
            if (positionX + widget.Width > end)
            {
                if (widget is Label text)
                    (text.Overflow, text.Width, text.MaxLines) = (TextOverflow.Clamp, end - positionX, 1);
                else
                    widget.Object.Destroy();
                break;
            }
            positionX += widget.Width;
        }
    }

    /// <summary>Makes the words at the end of the line tappable; with none, nothing is.</summary>
    public void LinkLast(string words, Action<SceneObject> tapped)
    {
        m_link.Object.SetActive(words != "");
        Label.Text = ChatLine.Escape(words);
        m_link.Width = Label.Width;
        m_link.Object.LocalPosition = new(positionX - Label.Width / 2, 0, 0);
        m_link.OnClick(tapped);
    }

    [GeneratedRegex(@"(\{.*?\})")]
    private static partial Regex BraceGroup();

    private Label CreateTextLabel(string text)
    {
        var label = Copy(Label);
        // A label that reads tags would also look its text up as a key.
        (label.Text, label.ReadsTags) = (text, text.Contains('['));
        return label;
    }

    private Sprite CreateFace(string code)
    {
        var face = Copy(FacePrefab);
        face.SpriteName = code;
        return face;
    }

    private T Copy<T>(T template)
        where T : Widget
    {
        var copy = template.Object.ShowCopy(m_contextNode);
        return copy.Require<T>();
    }

    /// <summary>A run of a line.</summary>
    public readonly record struct LabelType(string info, InfoType type);
}
