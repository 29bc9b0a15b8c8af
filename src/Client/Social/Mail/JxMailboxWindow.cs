/*
 * Shows the mailbox window and passes the player's claims and deletions to JxMailboxMgr. SetData
 * registers the window and starts the store; each list that arrives calls SetMailData, which leads
 * through SetMainbox to the letter on show and the scrolling rows. The selection follows a
 * letter's id, since its position can change with each list. Closing or destroying the window also
 * stops the store.
 */
namespace Fernreach.Client.Social.Mail;

/// <summary>The mailbox: the letters on the left, the chosen one on the right.</summary>
public partial class JxMailboxWindow : WindowPopupBase
{
    private const int Capacity = 50;
    private const int RowsShown = 6;
    /// <summary>
    /// Positions start at 0, so -1 cannot be mistaken for one.
    /// </summary>
    private const int Gone = -1;

    /// <summary>Whoever deletes a letter that has only just taken the place of another has not read it.</summary>
    private const float ReadingSeconds = 2;

    /// <summary>
    /// The store redraws through this reference; it is set in SetData and cleared in LeaveStore.
    /// </summary>
    private static JxMailboxWindow? m_inst;

    [Bound]
    public SceneObject m_CloseButton = null!,
        m_hasEmail = null!,
        m_noEmail = null!,
        m_getBtn = null!,
        m_hasAward = null!,
        m_noAward = null!;

    [Bound]
    public Label m_mailNumLb = null!,
        m_mailTitle = null!,
        m_mailContent = null!;

    [Bound]
    private Label _enclosed = null!;

    [Bound]
    public Grid m_rightItemGrid = null!;

    [Bound]
    public ScrollView m_rightScrollView = null!,
        m_textScrollView = null!;

    private JxEndlessScrollView? m_endLessView;
    private int m_curSelectIndex;
    private MailboxDate? mCurrMailData;
    /// <summary>
    /// The letter that moved up by itself and the time until which deleting it needs a
    /// confirmation; the default value protects none.
    /// </summary>
    private (long Letter, float Until) _unread;

    private static JxMailboxMgr Store => JxMailboxMgr.GetInstance();

    public static JxMailboxWindow? GetInstance() => m_inst;

    public override void SetData(WindowPopupModeBase data)
    {
        // Set before Init sends the request, because the store hands the arriving list to whatever
        // window GetInstance returns.
        m_inst = this;
        Store.Init();
        m_CloseButton.OnClick(OnClickCloseButton);
        m_getBtn.OnClick(OnClickGetButton);
    }

    public void SetMailData()
    {
        m_mailNumLb.Text = $"{Localization.Get("MAILBOX_TITLE_16")} {Store.MailBoxNum}/{Capacity}";
        // The count leaves out silent letters, so a mailbox with nothing else shows as empty and
        // its rows are not drawn.
        m_hasEmail.SetActive(Store.MailBoxNum > 0);
        m_noEmail.SetActive(Store.MailBoxNum == 0);
        if (Store.MailBoxNum > 0)
            SetMainbox();
    }

    public void SetMainbox()
    {
        // A letter that arrives must not take away the one that is being read.
        int place = Store
            .MailBoxData.Where(entry => entry.Value.msgId == mCurrMailData?.msgId)
            .Select(entry => entry.Key)
            .FirstOrDefault(Gone);
        // If the letter being read was at position 2 and a new one goes in ahead of it, place is 3
        // and the selection moves along. If it has gone, the first letter is chosen.
        m_curSelectIndex = Math.Max(place, 0);
        // True only when a letter was on show and has vanished from the list. On first opening
        // mCurrMailData is null, so the first letter gets no protection.
        if (place == Gone && mCurrMailData != null && Store.MailBoxData.TryGetValue(0, out var next))
        {
            // This has to be settled before ShowMailContent, which notes the letter as read and
            // would make every successor look already seen.
            _unread = ReadLetters.Contain(next.msgId) ? default : (next.msgId, Clock.UnscaledTime + ReadingSeconds);
            m_getBtn.Require<HitBox>().Rest();
        }
        ShowMailContent(m_curSelectIndex, m_curSelectIndex + 1);
        // At least six lines are laid out even for fewer letters; CreateMailItem leaves the
        // surplus ones bare.
        int rows = Math.Max(Store.MailBoxData.Count, RowsShown);
        if (m_endLessView != null)
        {
            // While the letter remains, the scroll offset is kept; when another takes its place,
            // the list goes back to the top.
            m_endLessView.Refresh(rows, startLine: place == Gone ? 0 : -1, resetClipOffset: place == Gone);
            return;
        }
        var shape = new JxEndlessScrollView.Info
        {
            m_maxSubItem = rows,
            m_maxColShow = 1,
            m_maxRowShow = RowsShown,
            m_itemHeight = 96,
            m_subItemWidth = 500,
            m_clipRegion = new(122, -6, 264, 456),
            m_uiPanelDepth = 11,
            m_onSubItemUpate = CreateMailItem,
        };
        // The list is built once per window; later calls leave through the Refresh above.
        var list = JxEndlessScrollView.Create(shape, Object, new(-362, -22, 0), Vector3.One);
        list.SetParent(m_hasEmail, keepWorld: true);
        m_endLessView = list.Require<JxEndlessScrollView>();
    }

    public SceneObject CreateMailItem(SceneObject line, int wrapIndex, int realIndex, int index, Vector3 position)
    {
        // Lines beyond the last letter come back as they are, without a row or a click handler.
        if (!Store.MailBoxData.TryGetValue(index, out var letter))
            return line;
        var row = ResourceMgr.CreateUiPrefab("JxMailboxSubkey")!.AttachTo(line);
        row.LocalPosition = position;
        new JxMailBoxItem(row).SetData(letter, index + 1);
        row.OnClick(OnClickMailboxButton);
        row.Require<Toggle>().Value = index == m_curSelectIndex;
        return line;
    }

    public void OnClickMailboxButton(SceneObject row)
    {
        // A letter that the player picks was not put there by chance, so the protection against
        // hasty deletion ends.
        _unread = default;
        m_curSelectIndex = JxParamsBinder.GetParam<int>(row, 1);
        row.Require<Toggle>().Value = true;
        ShowMailContent(m_curSelectIndex, JxParamsBinder.GetParam<int>(row, 0));
        m_endLessView?.ShowWhole(m_curSelectIndex);
    }

    /// <param name="Key">The letter's position in the list.</param>
    /// <param name="Tiemes">The same, counted from 1.</param>
    public void ShowMailContent(int Key, int Tiemes)
    {
        if (!Store.MailBoxData.TryGetValue(Key, out var letter))
            return;
        // Compared before mCurrMailData is replaced. A redraw of the same letter then skips the
        // scroll reset at the end and the reader keeps their place.
        bool isOther = letter.msgId != mCurrMailData?.msgId;
        mCurrMailData = letter;
        (m_mailTitle.Text, m_mailContent.Text) = (letter.title, letter.msgStr);
        Store.NoteRead(letter);
        bool hasAward = letter.HasGift;
        m_hasAward.SetActive(hasAward);
        m_noAward.SetActive(!hasAward);
        // Narrower than hasAward: a letter with only a creature gets the gift icon and gold
        // button, but the "CONFIRM" label and its own question.
        bool hasItems = letter.award_listId.Count > 0;
        m_getBtn.Child("Name").Require<Label>().Text = Localization.Get(hasItems ? "RECEIVE_REWARD" : "CONFIRM");
        // The question that "Confirm" answers.
        _enclosed.Key = hasItems ? "MAILBOX_ENCLOSED" : "MAILBOX_CREATURE_ENCLOSED";
        m_getBtn.Child<Sprite>("Icon").SpriteName = hasAward ? "icon_gift" : "icon_trash";
        m_getBtn.Require<Button>().NormalSprite = hasAward ? "button_gold" : "button_sand";
        // The button carries the place counted from 1, and OnClickGetButton takes 1 off again:
        // place 3 claims position 2.
        JxParamsBinder.BindParams(m_getBtn, Tiemes);

        var shelf = m_rightItemGrid.Object;
        // The shelf is filled anew on each call, so what the previous letter held must go first.
        shelf.DestroyChildren();
        if (letter.mailType == MailboxDate.CreatureKind)
            JxUICharacterReviewSlot.CreateByCardInfo(letter.m_Card, hideName: true, shelf);
        else
        {
            foreach (var stack in letter.Attachments)
                JxRegnRun.Create(shelf, stack);
        }
        m_rightItemGrid.Arrange();
        if (!isOther)
            return;
        m_rightScrollView.ResetPosition();
        m_textScrollView.ResetPosition();
    }

    public void OnClickGetButton(SceneObject button)
    {
        if (!CheckCanReceive())
            return;
        // Only a letter without a gift can raise a question, and only if WhyToKeep names a reason.
        // On consent it is deleted by the id captured here, so a list that changes meanwhile
        // cannot shift the choice to another letter. Everything else goes out as a claim, even a
        // letter that holds nothing.
        if (mCurrMailData is { HasGift: false } letter && WhyToKeep(letter) is { } key)
            JxQueryWindow.Ask("MAILBOX_DELETE", Localization.Format(key, letter.title), () =>
                Store.SetResp(JxMailboxMgr.DeleteRequest, letter.msgId)
            );
        else
            Store.SetResp(JxMailboxMgr.ClaimRequest, JxParamsBinder.GetParam<int>(button, 0) - 1);
    }

    /// <summary>The button for codes has gone, because the player has entered one.</summary>
    private static bool HasEnteredCode =>
        JxLocalActivityDataMgr
            .Instance()
            .GetActivitySwitchInfo()
            ?.actSwitchInfo.Exists(info =>
                info is { type: (int)ActivityType.E_InvitationCode, isOpen: true, isShow: false }
            )
            is true;

    /// <returns>The question before a letter is thrown away; null for one that has been read.</returns>
    private string? WhyToKeep(MailboxDate letter) =>
        letter.title == LetterTitles.InvitationCode && !HasEnteredCode ? "MAILBOX_CODE"
        : letter.msgId == _unread.Letter && Clock.UnscaledTime < _unread.Until ? "MAILBOX_UNREAD"
        : null;

    public void OnClickCloseButton(SceneObject button)
    {
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_COMMON_WINDOW_CLOSE);
        CloseUI();
    }

    public override void F_Close() => CloseUI();

    public void CloseUI()
    {
        // Object.Destroy leads to OnDestroy and a second LeaveStore, which then returns at once
        // because m_inst is already null.
        LeaveStore();
        Object.Destroy();
    }

    // A change of scene or a logout takes the window without closing it.
    protected override void OnDestroy() => LeaveStore();

    private void LeaveStore()
    {
        // A window that has been replaced by a newer one must not stop the store, which by then
        // serves its successor.
        if (!ReferenceEquals(m_inst, this))
            return;
        m_inst = null;
        Store.Close();
    }
}
