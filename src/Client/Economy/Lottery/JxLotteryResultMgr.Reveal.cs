/*
 * Plays the opening egg, then fills in the prizes. SetBallGo shows the ball and starts a timer,
 * which activates the hidden result window and hands over to JxLotteryResultRun. SetBgUI fills the
 * single or the tenfold panel from the results in Hub. Close, in the other half of the class,
 * stops the timer and destroys the ball.
 */
namespace Fernreach.Client.Economy.Lottery;

// The egg that opens, and the prizes that come out of it.
public partial class JxLotteryResultMgr
{
    private const float BallSeconds = 3;
    /// <summary>
    /// Half a second longer than the ball, so the lock cannot run out before the timer lifts it.
    /// </summary>
    private const float LockSeconds = 3.5f;

    /// <summary>The creatures of a tenfold summons that have been looked at.</summary>
    private readonly HashSet<long> _viewed = [];
    private SceneObject? _ball;

    /// <summary>
    /// Destroys the ball; does nothing if there is none or it has gone already.
    /// </summary>
    public void ClearDictionaryDate() => _ball.OrNull()?.Destroy();

    public void SetBgUI()
    {
        if (Hub.m_LotteryResultStyle.IsTenfold())
            SetTen();
        else
            SetOne();
        m_JxLotteryResultRun!.OpenSetBg();
    }

    private void SetBallGo()
    {
        ClearDictionaryDate();
        _ball = ResourceMgr.CreateUiPrefab("JxLotteryResultIcon3_2");
        var pool = Hub.m_LotteryResultStyle.Pool();
        _ball
            ?.Child(pool == SummonPool.Gold ? "JxLotteryResultIcon3_Clone1" : "JxLotteryResultIcon3_Clone")
            .SetActive(true);
        // Only a style that belongs to neither pool turns this on; it uses the same clone as the
        // crystal pool.
        _ball?.Child("JxLotteryResultIcon3_Clone/TexiaoPos").SetActive(pool == null);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_LOTTERY);
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);
        JxLockScreenWindow.Create(LockSeconds);
        // Close stops this timer before it clears m_JxLotteryResultRun, so the field is still set
        // here. Init left the window inactive, and it is activated before BallGoOverSet runs.
        JxTimerMgr.StartTimer(JxTimerID.E_SUMMON_REVEAL, BallSeconds, () =>
        {
            JxLockScreenWindow.Hide();
            m_JxLotteryResultRun!.SetActive(true);
            m_JxLotteryResultRun!.BallGoOverSet();
        });
    }

    private void SetOne()
    {
        var (panel, result) = (m_JxLotteryResult!.m_onePanel, Hub.m_LotteryMsgOne);
        panel.SetActive(true);
        if (PrizeIcons.Result(result, panel.Child("Pos")) != null)
        {
            var species = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(result.cardId);
            // An item is looked up only when the result is no known creature; the name and text
            // come from whichever was found.
            var item = species == null ? JxItemDataMgr.SharedInstance.GetLocalItemInfo(result.itemId) : null;
            panel.Child<Label>("Name").Text = species?.m_name ?? item?.m_name;
            panel.Child<Label>("Tip").Text = $"{Localization.Get("ITEM_DESC_EX")}\n{species?.m_desc ?? item?.m_desc}";
        }
        if (result.cardId != 0)
        {
            // Set before SetUIData shows the buttons, so that they do nothing until
            // PresentCreature clears it.
            _isCreatureDue = true;
            m_JxLotteryResultRun!.OpenRun2();
        }
        SetUIData();
    }

    private void SetTen()
    {
        m_JxLotteryResult!.m_tenPanel.SetActive(true);
        _viewed.Clear();
        // Pairs places and results in order; places beyond the last result are not touched.
        foreach (var (place, result) in m_DicObjIcon_Tens.Zip(Hub.m_LotteryMsgTen))
        {
            var icon = PrizeIcons.Result(result, place.Child("Icon"));
            place.Child<Label>("Name").Text =
                result.cardId != 0
                    ? JxCharacterDataMgr.SharedInstance.GetLocalCharacter(result.cardId)?.m_name
                    : icon?.Require<JxRegnRun>().m_itemData?.m_localItem.m_name;
            if (result.cardId != 0)
                icon!.OnClick(() => OnClickTenChangNameButton(result.petId));
            // The last place is PosBoss, and it gets the tip only if it holds a prize.
            if (icon != null && place == m_DicObjIcon_Tens[^1])
                Ui.GetResourcesObj("Windows/JxLotteryResultTip", place.Child("TipPos"));
        }
        m_JxLotteryResultRun!.OpenRun1();
    }

    private void OnClickBgButton() => m_JxLotteryResultRun?.Hurry();

    private void OnClickTenChangNameButton(long petId)
    {
        // An id of 0 and a creature already looked at each get their own message. Add returns
        // false for a repeat, so one call both tests and records the view.
        if (petId == 0)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_123");
        else if (!_viewed.Add(petId))
            JxPopupWindow.ShowText("ACTIVITY_TITLE_122");
        else if (Ui.m_JxLightTempleMgr.m_DicCardTen.TryGetValue(petId, out var card))
            JxGetCharacterWindow.Create(card, null, null, null);
    }
}
