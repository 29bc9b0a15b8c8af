/*
 * Keeps the letters of the open mailbox by position and sends the requests to list, claim and
 * delete them. Init subscribes to replies and asks for the list; Store fills the dictionary from
 * the reply and has the window redraw. Successful claims, deletions and news of mail do not patch
 * the dictionary but fetch the whole list again. Close stops the listening and drops the letters.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Social.Mail;

/// <summary>The letters and the requests about them. It listens only while the mailbox is open.</summary>
public sealed class JxMailboxMgr
{
    // The requests of SetResp.
    public const int ListRequest = 1;
    public const int ClaimRequest = 2;
    public const int DeleteRequest = 6;

    // The outcomes of a claim.
    private const int Claimed = 0;
    private const int NotClaimed = 1;

    private static JxMailboxMgr? m_instance;

    private readonly Dictionary<int, MailboxDate> m_mailboxData = [];

    /// <summary>The creatures that have been announced since the mailbox opened.</summary>
    private readonly Dictionary<long, Card> m_DicCard = [];
    /// <summary>
    /// Filled by Init and emptied by Close, so replies reach OnMailboxResp only between the two.
    /// </summary>
    private readonly BusListeners _listeners = new();
    private int m_mailboxNum;
    /// <summary>
    /// Set when a claim is sent and needed if it is refused, since CloseMailbox deletes by this id
    /// and the refusal is handled without one.
    /// </summary>
    private long m_mailBoxId;

    /// <summary>By position in the server's list.</summary>
    public Dictionary<int, MailboxDate> MailBoxData => m_mailboxData;

    /// <summary>How many of the letters count.</summary>
    public int MailBoxNum => m_mailboxNum;

    /// <summary>The letter that was last claimed.</summary>
    [Unused]
    public long MailBoxId => m_mailBoxId;

    public static JxMailboxMgr GetInstance() => m_instance ??= new();

    public void Init()
    {
        // Closing first keeps a second Init from registering the handler twice.
        Close();
        _listeners.AddReplies(OnMailboxResp);
        m_DicCard.Clear();
        m_mailBoxId = 0;
        SetResp(ListRequest, 0);
    }

    public void Close()
    {
        _listeners.Clear();
        ClearDictionaryDate();
    }

    public void ClearDictionaryDate()
    {
        m_mailboxData.Clear();
        m_mailboxNum = 0;
    }

    /// <param name="ItemId">For a claim a position in the list, for a deletion a letter's id.</param>
    public void SetResp(int id, long ItemId)
    {
        switch (id)
        {
            case ListRequest:
                HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_MAILBOX_MSG_5101, new GetMailCS());
                break;
            // A claim names a position, which is turned into the letter's id here. If the position
            // is not in the dictionary, no case matches and nothing is sent.
            case ClaimRequest when m_mailboxData.TryGetValue((int)ItemId, out var letter):
                m_mailBoxId = letter.msgId;
                HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_MAILBOX_MSG_5104, new GetMailExtCS { msgId = letter.msgId });
                break;
            case DeleteRequest:
                HttpMgr.HttpCmdRequest(E_RECHARGE_MAILBOX_MSG_5103, new CloseMsgCS { msgId = ItemId });
                break;
        }
    }

    /// <summary>Deletes the letter that could not be claimed.</summary>
    public void CloseMailbox() => SetResp(DeleteRequest, m_mailBoxId);

    public void OnMailboxResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_RECHARGE_MAILBOX_MSG_5101 when msg.Accept(out GetMailSC list):
                Store(list.mailList);
                break;
            case E_RECHARGE_MAILBOX_MSG_5104 when msg.Accept(out GetMailExtSC claim):
                // A claim that succeeded changes the list, so it is fetched again. A refused one
                // may lead to an offer to delete, and any other code is passed over.
                if (claim.code == Claimed)
                    ListAgain();
                else if (claim.code == NotClaimed)
                    OfferToDelete(claim.error);
                break;
            case E_RECHARGE_MAILBOX_MSG_5103 or E_RECHARGE_MAILBOX_MSG_5105 when msg.Accept():
            case E_RECHARGE_MAILBOX_MSG_5106 when msg.Ok:
                ListAgain();
                break;
            // Only cards flagged as additions are announced; a plain listing of creatures comes
            // under the same message type.
            case E_GET_CHARACTER_LIST_1401 when msg.Ok && msg.Read<GetCardsSC>() is { isAdd: true } arrivals:
                arrivals.cards.ForEach(Announce);
                break;
        }
    }

    private void ListAgain()
    {
        // Emptied before the request, so that until the new list comes a claim by an old position
        // finds no letter and is not sent.
        ClearDictionaryDate();
        SetResp(ListRequest, 0);
    }

    private void Store(List<MailMsg> letters)
    {
        ClearDictionaryDate();
        foreach (var (position, letter) in letters.Index())
            m_mailboxData[position] = new(letter);
        // Silent letters keep their position but are left out of the count: five letters of which
        // one is silent give five entries in MailBoxData and a MailBoxNum of 4.
        m_mailboxNum = letters.Count(letter => letter.mailType != MailboxDate.SilentKind);
        JxMailboxWindow.GetInstance()?.SetMailData();
    }

    public void NoteRead(MailboxDate letter)
    {
        // The ids of the letters present go along so that ReadLetters can drop those no longer
        // listed, which keeps the stored text from growing without end.
        ReadLetters.Add(letter.msgId, m_mailboxData.Values.Select(other => other.msgId));
        StoreChanges.Note();
    }

    private void OfferToDelete(int error)
    {
        // Only these two errors lead to the question; after any other the letter stays and nothing
        // is asked.
        if (error is 1 or 2)
            JxQueryWindow.Ask(
                "MAILBOX_DELETE",
                Localization.Get(error == 1 ? "MAILBOX_TITLE_13" : "MAILBOX_TITLE_14"),
                CloseMailbox
            );
    }

    private void Announce(Card card)
    {
        // TryAdd fails for an id already noted, so a creature that is reported twice gets one
        // window per opening of the mailbox.
        if (m_DicCard.TryAdd(card.id, card) && JxMailboxWindow.GetInstance() != null)
            JxGetCharacterWindow.Create(card, JxCharacterDataMgr.SpeciesOf(card)?.m_name, null, null);
    }
}
