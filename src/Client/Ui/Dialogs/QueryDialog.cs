namespace Fernreach.Client.Ui.Dialogs;

/// <summary>Names the template of one kind of confirmation.</summary>
public interface IQueryTemplate
{
    static abstract string Template { get; }
}

/// <summary>Asks the player to confirm something. A new question replaces the one on screen, callbacks and all.</summary>
public abstract partial class QueryDialog<TSelf> : QueryDialogBase<TSelf>
    where TSelf : QueryDialog<TSelf>, IQueryTemplate
{
    /// <summary>A text with this much green is too light for paper.</summary>
    private const float LightText = 0.7f;

    /// <summary>The sheet leaves this much room for the shortest text.</summary>
    private const float LeastTextRoom = 126;

    [Bound]
    public ScrollView m_scrollView = null!;

    [Bound]
    public Widget m_darkBackground = null!;

    [Bound]
    public Label m_oneBtnLabel = null!;

    [Bound]
    public SceneObject m_oneBtnGo = null!;

    [Bound]
    public SceneObject m_costNode = null!;

    [Bound]
    public Sprite m_costIcon = null!;

    [Bound]
    public Label m_costNumLabel = null!;

    [Bound]
    public Label m_expendTitleLabel = null!;

    [Bound]
    private HitBox m_cover = null!;

    [Bound]
    private Widget m_sheet = null!;

    [Bound]
    private SceneObject m_header = null!;

    /// <summary>What stands below the text.</summary>
    [Bound]
    private readonly List<SceneObject> m_below = [];

    private Vector3 _checkBoxPlace;
    private Vector3 _costPlace;
    private bool m_isClickBgClose;
    private bool _cancelIsAnswer;

    /// <summary>By how much the sheet is lower than its layout says.</summary>
    private float _cut;

    public enum CostType
    {
        E_GOLD,
        E_CRYSTAL,
    }

    /// <summary>The plain question.</summary>
    /// <param name="deedKey">What confirming does, in a word or two. It is the title and stands on the button.</param>
    public static void Ask(
        string deedKey,
        string? content,
        Callback? confirmCallback,
        Callback? cancelCallback = null
    ) =>
        ShowQueryWindow(
            Localization.Get(deedKey),
            content,
            Localization.Get(deedKey),
            null,
            confirmCallback,
            cancelCallback
        );

    /// <summary>An absent title or button text is replaced by the usual one.</summary>
    public static void ShowQueryWindow(
        string? title,
        string? content,
        string? confirmBtnText,
        string? cancelBtnText,
        Callback? confirmCallback,
        Callback? cancelCallback,
        bool isOneBtn = false,
        bool isBgClose = false
    )
    {
        var dialog = _Create(TSelf.Template);
        dialog._price = null;
        dialog.SetQuestion(
            TextOr(title, "TIP"),
            content,
            confirmBtnText,
            cancelBtnText,
            confirmCallback,
            cancelCallback
        );
        dialog.SetLayout(isOneBtn, isBgClose);
    }

    /// <summary>With a check box. It starts empty: the tick that another question was given is not in force for this one.</summary>
    /// <param name="checkCallback">Hears of a tick, just before the answer that it goes with.</param>
    /// <param name="cancelIsAnswer">The left button is a choice like the other, and the tick goes with it too.</param>
    public static void ShowQueryWindow(
        string? title,
        string? content,
        string? confirmBtnText,
        string? cancelBtnText,
        string? checkText,
        Callback? confirmCallback,
        Callback? cancelCallback,
        Callback<bool>? checkCallback,
        bool isCheck,
        bool isOneBtn,
        bool cancelIsAnswer = false
    )
    {
        ShowQueryWindow(title, content, confirmBtnText, cancelBtnText, confirmCallback, cancelCallback, isOneBtn);
        (m_self!.m_checkBoxLabel.Text, m_self.m_CheckCallback) = (checkText, checkCallback);
        m_self._cancelIsAnswer = cancelIsAnswer;
        m_self.m_CheckBoxGo.SetActive(isCheck);
        m_self.m_Toggle.SetSilently(false);
        // The label has room for the longest text, and a shorter one is to be as central as the buttons.
        float unused = m_self.m_checkBoxLabel.Width - m_self.m_checkBoxLabel.PrintedSize.X;
        SetCheckBoxPos(m_self._checkBoxPlace + new Vector3(unused / 2, 0, 0));
    }

    /// <summary>With a price. Whether the player can pay it is for the caller to find out.</summary>
    public static void ShowQueryWindow(
        string? title,
        string? content,
        string? confirmBtnText,
        string? cancelBtnText,
        Callback? confirmCallback,
        Callback? cancelCallback,
        bool isOneBtn,
        bool isCost,
        int costNum,
        CostType costType,
        string? expendTitle,
        bool isbgClose = false
    )
    {
        ShowQueryWindow(
            title,
            content,
            confirmBtnText,
            cancelBtnText,
            confirmCallback,
            cancelCallback,
            isOneBtn,
            isbgClose
        );
        (m_self!.m_costNumLabel.Text, m_self.m_expendTitleLabel.Text) = ($"{costNum}", expendTitle);
        m_self.m_costIcon.SpriteName = costType == CostType.E_GOLD ? "Gold_Icon" : "common_icon_crystal";
        m_self.m_costNode.SetActive(isCost);
        m_self.CentreCost();
        if (isCost)
            m_self.m_oneBtnGo.Require<HitBox>().Shortcut = Shortcut.None;
    }

    public static void ShowCanDragWindow(
        string? title,
        string? content,
        string? confirmBtnText,
        string? cancelBtnText,
        Callback? confirmCallback,
        Callback? cancelCallback,
        bool isOneBtn
    ) => ShowQueryWindow(title, content, confirmBtnText, cancelBtnText, confirmCallback, cancelCallback, isOneBtn);

    /// <summary>Colours the question that is on screen, and all later ones.</summary>
    public static void SetLabelColor(Color content, Color title, Color titleEffect)
    {
        if (m_self is not { } dialog)
            return;
        (dialog.m_content.Color, dialog.m_title.Color, dialog.m_title.EffectColor) = (content, title, titleEffect);
        dialog.m_darkBackground.Object.SetActive(content.G > LightText);
    }

    public static void SetCheckBoxPos(Vector3 position) => m_self?.m_CheckBoxGo.LocalPosition = position;

    protected override void OnCreate()
    {
        base.OnCreate();
        _checkBoxPlace = m_CheckBoxGo.LocalPosition;
        _costPlace = m_costNode.LocalPosition;
    }

    /// <summary>The words before a price and its digits have room for the longest, most of which stays empty.</summary>
    private void CentreCost()
    {
        float before = m_expendTitleLabel.Width - m_expendTitleLabel.PrintedSize.X;
        float after = m_costNumLabel.Width - m_costNumLabel.PrintedSize.X;
        m_costNode.LocalPosition = _costPlace + new Vector3((after - before) / 2, 0, 0);
    }

    private void SetLayout(bool isOneBtn, bool isBgClose)
    {
        m_isClickBgClose = isBgClose;
        // Escape leaves a question unanswered where it can, and presses a lone button only if that merely closes, or is "Got it".
        m_cover.Shortcut = isBgClose ? Shortcut.Back : Shortcut.None;
        m_twoBtnLeftGo.Require<HitBox>().Shortcut = isBgClose ? Shortcut.None : Shortcut.ByCaption;
        m_oneBtnGo.Require<HitBox>().Shortcut =
            m_confirmCallback == null || m_twoBtnRightLabel.Text == Localization.Get("GOT_IT")
                ? Shortcut.Both
                : Shortcut.Onward;
        m_oneBtnLabel.Text = m_twoBtnRightLabel.Text;
        m_oneBtnGo.SetActive(isOneBtn);
        m_twoBtnLeftGo.SetActive(!isOneBtn);
        m_twoBtnRightGo.SetActive(!isOneBtn);
        m_costNode.SetActive(false);
        m_scrollView.ContentPivot =
            m_content.Height > m_scrollView.Panel.Height - 2 * m_scrollView.Panel.Softness.Y ? Pivot.Top : Pivot.Center;
        m_scrollView.ResetPosition();
        FitSheet();
    }

    /// <summary>Draws header and buttons in on a text that needs less room than there is. The text stays where it is.</summary>
    private void FitSheet()
    {
        float room = m_scrollView.Panel.Height;
        float cut = Math.Max(0, room - Math.Max(LeastTextRoom, m_content.Height + 4 * m_scrollView.Panel.Softness.Y));
        var step = new Vector3(0, (cut - _cut) / 2, 0);
        m_sheet.Height -= cut - _cut;
        m_darkBackground.Height -= cut - _cut;
        m_header.LocalPosition -= step;
        m_below.ForEach(part => part.LocalPosition += step);
        _cut = cut;
    }

    // The dialog goes first, so that the callback can ask the next question.
    private void OnConfirm()
    {
        if (!IsPriceRead())
            return;
        _HideWindowProc();
        PassTickOn();
        m_confirmCallback?.Invoke();
    }

    private void OnCancel()
    {
        _HideWindowProc();
        if (_cancelIsAnswer)
            PassTickOn();
        m_cancelCallback?.Invoke();
    }

    private void PassTickOn()
    {
        if (m_Toggle.Value)
            OnValueChange();
    }

    private void CloseCoverBtnListen()
    {
        if (m_isClickBgClose)
            _HideWindowProc();
    }
}
