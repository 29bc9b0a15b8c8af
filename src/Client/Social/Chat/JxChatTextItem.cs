using static Fernreach.Client.Social.Chat.JxChattingDataMgr;
using static Fernreach.Client.Social.Chat.JxCityLastChatItem;

namespace Fernreach.Client.Social.Chat;

/// <summary>A row of the chat: who wrote it and when, and a bubble of text and emoticons that may end in a link.</summary>
public sealed class JxChatTextItem : Component
{
    private const float MaxLineWidth = 425,
        LineHeight = 30;

    /// <summary>What the bubble adds around its content, both sides together.</summary>
    private static readonly Vector2 Padding = new(28, 14);

    [Bound]
    private Sprite m_chatPortrait = null!,
        FacePrefab = null!,
        back = null!;

    [Bound]
    private Label m_chatNameLabel = null!,
        m_timeLabel = null!,
        m_vipLabel = null!,
        m_link = null!,
        Label = null!;

    [Bound]
    private SceneObject m_contextNode = null!,
        m_vipGroup = null!;

    private readonly List<SceneObject> m_chatLabelList = [];
    private string m_text = "";
    private int m_id;
    private float positionX,
        positionY,
        _widest;

    /// <summary>How much taller than a row of one line it is.</summary>
    public float ExtraHeight => -positionY;

    /// <summary>What the player wrote. Setting it lays it out anew.</summary>
    public string text
    {
        get => m_text;
        set
        {
            m_text = value;
            Reset();
            ShowSymbol(ParseSymbol(ChatLine.Escape(value)));
        }
    }

    public void Show(ChatMsg msg, PlayerInfo sender, string? shownName, ChattingType channel)
    {
        m_id = msg.sendID;
        bool isOwn = m_id == JxPlayer.sharedInstance.GetId();
        m_chatPortrait.ShowPortrait(sender);
        m_chatNameLabel.Text = shownName;
        m_timeLabel.Text = $"{JxServerTime.ToDateTime((long)msg.chatTime):HH:mm:ss}";
        m_vipLabel.ShowVip(sender.vipLv);
        m_vipGroup.SetActive(channel != ChattingType.E_PRIVATE);
        // Of players of other realms there is no profile.
        if (!isOwn && channel != ChattingType.E_ALLSERVE)
            m_chatPortrait.OnClick(SendCheckOtherPlay);

        var line = ChatLine.Of(msg);
        text = line.Text;
        if (line.SharedName != "")
        {
            m_link.Text = line.LinkMarkup;
            m_link.Object.SetActive(true);
            Place(m_link);
        }
        back.Size = new Vector2(_widest, LineHeight + ExtraHeight) + Padding;
        // The player's own bubble grows away from the portrait on its right.
        if (isOwn)
            back.Object.Parent!.LocalPosition -= Vector3.Right * back.Width;
    }

    public void OnLink(Action<SceneObject>? tapped)
    {
        if (tapped != null)
            m_link.OnClick(tapped);
    }

    private void SendCheckOtherPlay() => JxPlayerInfoPopup.Ask(m_id);

    private void Reset()
    {
        m_chatLabelList.ForEach(piece => piece.Destroy());
        m_chatLabelList.Clear();
        positionX = positionY = _widest = 0;
    }

    private void ShowSymbol(List<LabelType> runs)
    {
        var codes = ChatLine.FaceCodes();
        foreach (var run in runs)
        {
            if (run.type == InfoType.Face && codes.Contains(run.info))
                CreateFace(run.info);
            else
                CreateTextLabel(run.info);
        }
    }

    private void CreateFace(string code)
    {
        var face = FacePrefab.ShowCopy(m_contextNode);
        face.SpriteName = code;
        m_chatLabelList.Add(face.Object);
        Place(face);
    }

    /// <summary>One label for each line that the text reaches into.</summary>
    private void CreateTextLabel(string value)
    {
        while (value != "")
        {
            string line = TextLayout.FirstLine(value, Label.Format with { MaxWidth = MaxLineWidth - positionX });
            bool splitsFirstWord =
                line.Length < value.Length && value[line.Length] != ' ' && !line.Trim().Contains(' ');
            if (positionX == 0 || !splitsFirstWord)
            {
                var label = Label.ShowCopy(m_contextNode);
                label.Text = line;
                m_chatLabelList.Add(label.Object);
                Place(label);
                value = value[line.Length..];
            }
            value = value.TrimStart(' ');
            if (value != "")
                StartLine();
        }
    }

    private void Place(Widget piece)
    {
        if (positionX > 0 && positionX + piece.Width > MaxLineWidth + 1)
            StartLine();
        piece.Object.LocalPosition = new(positionX, positionY, 0);
        positionX += piece.Width;
        _widest = Math.Max(_widest, positionX);
    }

    private void StartLine() => (positionX, positionY) = (0, positionY - LineHeight);
}
