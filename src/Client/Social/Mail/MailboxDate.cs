namespace Fernreach.Client.Social.Mail;

/// <summary>One letter, as the mailbox keeps it.</summary>
public sealed class MailboxDate(MailMsg mail)
{
    /// <summary>The kind that is listed but neither counted nor announced.</summary>
    public const int SilentKind = 8;

    /// <summary>The kind that delivers <see cref="m_Card"/>.</summary>
    public const int CreatureKind = 9;

    public readonly long msgId = mail.msgId;

    /// <summary>Unix milliseconds.</summary>
    public readonly long msgTime = mail.msgTime;
    public readonly string title = mail.title;
    public readonly string msgStr = mail.msgStr ?? "";
    public readonly int sendID = mail.sendID;
    public readonly int recvID = mail.recvID;
    public readonly MailboxPlay m_playData = new(mail.playerInfo ?? new());
    public readonly int mailType = mail.mailType;

    /// <summary>The seconds that it has left.</summary>
    public readonly int liveTime = mail.liveTime;
    public readonly int award_state = mail.award_state;

    /// <summary>The attached items and their counts, by position.</summary>
    public readonly Dictionary<int, int> award_listId = mail
        .award_list.Index()
        .ToDictionary(at => at.Index, at => at.Item.itemId);
    public readonly Dictionary<int, int> award_listNum = mail
        .award_list.Index()
        .ToDictionary(at => at.Index, at => at.Item.itemCount);
    public readonly Card? m_Card = mail.card;

    public bool HasGift => award_listId.Count > 0 || m_Card != null;

    /// <summary>Whether it keeps the red dot on the mail button.</summary>
    public bool IsNews => mailType != SilentKind && (HasGift || !ReadLetters.Contain(msgId));

    public IEnumerable<ItemMsg> Attachments =>
        Enumerable
            .Range(0, award_listId.Count)
            .Select(at => new ItemMsg { itemId = award_listId[at], itemCount = award_listNum[at] });
}

/// <summary>The sender of a letter.</summary>
public sealed class MailboxPlay(PlayerInfo sender)
{
    public readonly int m_id = sender.id;
    public readonly string m_name = sender.name ?? "";
    public readonly int m_lv = sender.lv;
    public readonly int m_vipLv = sender.vipLv;
    public readonly string m_iconUrl = JxAppManager.IsApCheck() ? JxAppManager.GetReviewPortrait() : sender.modelName;
    public readonly int m_iconFrame = sender.iconFrame;
    public readonly int m_fightingCapacity = sender.fightingCapacity;
}
