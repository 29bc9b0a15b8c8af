namespace Fernreach.Client.Economy.Lottery;

/// <summary>Drives the window that shows the result of a summons, and its two buttons.</summary>
public partial class JxLotteryResultMgr() : JxBaseUIMgr(JxLotteryResult.UIName)
{
    /// <summary>A single summons has brought a creature, which is about to be presented.</summary>
    private bool _isCreatureDue;

    /// <summary>False while a new creature is yet to be kept or released: the buttons wait for that.</summary>
    public bool m_Close => !_isCreatureDue && Scene.Find<JxPetShow>() == null;

    /// <summary>The eleven places of a tenfold summons.</summary>
    public List<SceneObject> m_DicObjIcon_Tens = [];
    public JxLotteryResult? m_JxLotteryResult;

    private JxLotteryResultRun? m_JxLotteryResultRun;
    private LotteryResultStyle m_AgainType;
    private SceneObject? _placeholder;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    private static JxUISystem Ui => JxUISystem.Instance;

    public override void Init()
    {
        var window = Ui.WindowNamed(JxLotteryResult.UIName)!;
        var view = m_JxLotteryResult = new(window);
        (m_JxLotteryResultRun, _isCreatureDue) = (window.Require<JxLotteryResultRun>(), false);
        view.m_CloseButton.OnClick(OnClickCloseButton);
        view.m_again.OnClick(OnClickAgainButton);
        view.m_background.OnClick(OnClickBgButton);
        view.m_background.OnDoubleClick(_ => OnClickBgButton());
        RemovePlaceholder();
        m_DicObjIcon_Tens =
        [
            .. Enumerable.Range(1, SummonPool.Tenfold).Select(place => view.m_tenPanel.Child($"Pos/Pos{place}")),
            view.m_tenPanel.Child("Pos/PosBoss"),
        ];
        SetBallGo();
        window.SetActive(false);
    }

    public override void Close()
    {
        if (m_JxLotteryResult == null)
            return;
        JxTimerMgr.StopTimer(JxTimerID.E_SUMMON_REVEAL);
        JxLockScreenWindow.Hide();
        ClearDictionaryDate();
        (m_JxLotteryResult, m_JxLotteryResultRun) = (null, null);
    }

    public void CloseUI()
    {
        Ui.DelUI(JxLotteryResult.UIName);
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
    }

    /// <summary>Ends the reveal: shows the buttons and the currency bar.</summary>
    public void SetUIData()
    {
        if (m_JxLotteryResult is not { } view)
            return;
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, false);
        m_AgainType = Hub.m_LotteryResultStyle;
        view.m_CloseButton.SetActive(true);
        view.m_again.SetActive(true);
        ShowPrice();
        view.m_again.Object.Child<Label>("BtnName").Text = Localization.Get(
            m_AgainType.IsTenfold() ? "ACTIVITY_TITLE_120" : "ACTIVITY_TITLE_119"
        );
    }

    /// <summary>The price changes with the day and the week, also while the window is open.</summary>
    public void ShowPrice()
    {
        if (m_JxLotteryResult?.m_again is { Object.IsActive: true } again)
            again.Show(m_AgainType);
    }

    /// <summary>Presents the creature of a single summons.</summary>
    public void PresentCreature()
    {
        _isCreatureDue = false;
        if (Ui.m_JxLightTempleMgr.m_DicCardOne.TryGetValue(Hub.m_LotteryMsgOne.petId, out var card))
            JxGetCharacterWindow.Create(card, null, null, null);
    }

    /// <summary>Takes away what covers the temple while a repeated summons is under way.</summary>
    public void RemovePlaceholder() => _placeholder.OrNull()?.Destroy();

    private void OnClickCloseButton()
    {
        if (m_Close)
            CloseUI();
    }

    private void OnClickAgainButton()
    {
        if (!m_Close || !(m_AgainType.IsFree() || CanPayAgain()))
            return;
        // Whoever goes on until the tickets are used up has not noticed that the next one takes crystals.
        if (CrystalPrice() != null && SummonKinds.LastPaid != ItemId.E_CRYSTAL)
            JxQueryWindow.AskToPay(
                m_AgainType.IsTenfold() ? "ACTIVITY_TITLE_120" : "ACTIVITY_TITLE_119",
                CrystalPrice,
                price => Localization.Format("TEMPLE_ASK_CRYSTALS", price),
                _ => AgainButton()
            );
        else
            AgainButton();
    }

    private int? CrystalPrice() =>
        !m_AgainType.IsFree() && m_AgainType.Price() is (ItemId.E_CRYSTAL, var crystals) ? crystals : null;

    /// <summary>Offers what is lacking. Tickets are the price only while the player has them.</summary>
    private bool CanPayAgain() =>
        m_AgainType.Price() switch
        {
            (ItemId.E_GOLD, var gold) => Ui.OpenRechargeGold(gold),
            (ItemId.E_CRYSTAL, var crystals) => Ui.OpenRechargeDiamond(crystals),
            var price => price != null,
        };

    private void AgainButton()
    {
        CloseUI();
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);
        RemovePlaceholder();
        _placeholder = Ui.GetResourcesObj("JxLotteryResultIcon1", Ui.parentTran);
        m_AgainType.Request();
    }
}
