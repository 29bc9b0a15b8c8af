/*
 * Runs the dialog for a nickname, from opening to the server's reply. The static methods create
 * the frame and pass the creature's id and present name to SetInfo, which fills the texts and the
 * input. Confirming checks the name and sends a request, and the frame stays open until
 * NetworkProc sees the rename succeed. An unchanged name closes it without a request. While naming
 * is forced, the cancel button is hidden.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>Asks for a creature's nickname.</summary>
public class JxUIPetNameFixed : Component
{
    /// <summary>In characters, of whatever script.</summary>
    private const int NameLimit = 5;
    private static JxUIPetNameFixed? m_Instance;

    [Bound]
    public Label m_TitleLabel = null!;

    [Bound]
    public Label m_ButtonRightLabel = null!;

    [Bound]
    public Label m_limitLabel = null!;

    [Bound]
    public TextInput m_LabelInput = null!;

    [Bound]
    public SceneObject m_cancelButton = null!;

    [Bound]
    public SceneObject m_crystalLabel = null!;

    private Action? m_LeftAction;
    private Action? m_RightAction;
    private long m_Id;
    private string mDefaultName = "";

    /// <summary>The player has typed on past the limit, and may believe that the whole name is there.</summary>
    private bool _isCut;

    public static JxUIPetNameFixed? Instance => m_Instance.OrNull();

    private static bool IsNamingForced => JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_FORCE_RENAME_CHARACTER);

    public static void OpenFor(Card card) =>
        F_Create(
            card.id,
            JxCharacterDataMgr.GetNameByCard(card),
            Localization.Get("SYS_CON15"),
            Localization.Get("ACTIVITY_TITLE_560")
        );

    public static JxUIPetNameFixed F_Create(long id, string petName) =>
        F_Create(id, petName, Localization.Get("SYS_CON15"), Localization.Get("ROSTER_NAME_USE"));

    public static JxUIPetNameFixed F_Create(
        long id,
        string petName,
        string titleName,
        string buttonRightName,
        Action? leftAction = null,
        Action? rightAction = null
    )
    {
        var frame = ResourceMgr.CreateUiPrefab<JxUIPetNameFixed>("ModifyNameFrame");
        frame.SetInfo(id, petName, titleName, buttonRightName, leftAction, rightAction);
        return frame;
    }

    /// <summary>The first nickname is free, but an egg may have brought one.</summary>
    public static bool IsFree(long id) => JxCharacterDataMgr.SharedInstance.GetPbCard(id) is not { name: not "" };

    /// <summary>
    /// IsFree is also true when no card has this id, since its pattern fails only for a card that
    /// carries a name.
    /// </summary>
    public static string PriceText(long id) =>
        Localization.Get(IsFree(id) ? "ROSTER_RENAME_FREE" : "ROSTER_RENAME_PRICE");

    /// <summary>Has the player name a creature that has just been obtained.</summary>
    public static void ForceRenameProc(Card cardInfo, bool useCardsName)
    {
        // Uses the card's own nickname only if asked to and if there is one, and otherwise the
        // species name. If that is missing too, no dialog opens.
        var name = useCardsName && cardInfo.name != "" ? cardInfo.name : JxCharacterDataMgr.SpeciesOf(cardInfo)?.m_name;
        if (IsNamingForced && JxTutorialMgr.m_isTutorialIdle && !string.IsNullOrEmpty(name))
            F_Create(cardInfo.id, name);
    }

    public void SetInfo(
        long id,
        string petName,
        string titleName,
        string buttonRightName,
        Action? leftAction,
        Action? rightAction
    )
    {
        (m_Id, m_LeftAction, m_RightAction) = (id, leftAction, rightAction);
        (m_TitleLabel.Text, m_ButtonRightLabel.Text) = (titleName, buttonRightName);
        m_limitLabel.Text = Localization.Format("ROSTER_NAME_LIMIT", NameLimit);
        // Goes through Follow because the price depends on the stored card, whose name can change.
        this.Follow(() => PriceText(id), price => m_crystalLabel.Require<Label>().Text = price);
        // The limit is on what is typed: a species name may be longer, and would leave no room unless it is selected.
        m_LabelInput.Limit = Math.Max(NameLimit, petName.Length);
        // Assigned while the limit is wide enough: a name of 8 characters goes in whole, and only
        // then does the limit drop to 5. The copy in mDefaultName later tells whether the player
        // has changed anything.
        m_LabelInput.Text = mDefaultName = petName;
        m_LabelInput.Limit = NameLimit;
        m_LabelInput.FocusAndSelect();
        m_cancelButton.SetActive(!IsNamingForced);
    }

    public void F_OnClose() => Object.Destroy();

    protected override void OnCreate()
    {
        m_Instance = this;
        // Any change of the text withdraws the mark, so a further overflow is reported again.
        m_LabelInput.Changed = _ => _isCut = false;
        m_LabelInput.Overflowed = TellLimit;
        m_crystalLabel.SetActive(!JxPlatformDataMgr.SharedInstance.IsDoubleModels());
        this.WhileAlive.AddReplies(NetworkProc);
    }

    private void TellLimit()
    {
        // Typing on past the limit shows the message once, not for each key, until the text
        // changes.
        if (!_isCut)
            JxPopupWindow.ShowText("ROSTER_NAME_TOO_LONG", NameLimit);
        _isCut = true;
    }

    /// <summary>Enter pays for nothing.</summary>
    private void OnSubmitted()
    {
        // Reads and clears the mark in one step. The first Enter after a cut only selects the
        // text, so the player can see what was kept; a second one goes on to the next test.
        if (Interlocked.Exchange(ref _isCut, false))
            m_LabelInput.FocusAndSelect();
        else if (m_LabelInput.Text == mDefaultName || IsFree(m_Id))
            OnConfirmButton();
    }

    private void OnConfirmButton()
    {
        var name = m_LabelInput.Text;
        // Tested before the other rules, so a species name of 8 characters that was left alone
        // closes the frame instead of being refused as too long.
        if (name == mDefaultName)
        {
            F_OnClose();
            return;
        }
        if (name == "")
            JxPopupWindow.ShowText("INPUT_NAME_INVALID");
        else if (m_LabelInput.Length > NameLimit)
            JxPopupWindow.ShowText("ROSTER_NAME_TOO_LONG", NameLimit);
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_CHARACTER_RENAME_1424,
                new CardChangeNameCS { cardId = m_Id, newName = name }
            );
        m_RightAction?.Invoke();
    }

    private void OnCancelButton()
    {
        m_LeftAction?.Invoke();
        F_OnClose();
    }

    /// <summary>
    /// A refused rename leaves the frame open, so another name can be tried.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        // An open creature window reports a refusal itself.
        if (
            msg.msgType == ProtocolId.E_CHARACTER_RENAME_1424
            && (JxCharacterWindow.GetInstance() == null ? msg.Accept() : msg.Ok)
        )
            F_OnClose();
    }
}
