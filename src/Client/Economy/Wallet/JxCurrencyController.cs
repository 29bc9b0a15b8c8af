/*
 * Draws the player's amounts in labels keyed by Purse and keeps the static contexts for action
 * points and vigour. OnCreate paints what is known, subscribes, and then sends three requests
 * whose replies reach NetworkProc, which fills those contexts. Between replies the routine
 * ApCountDownProc adds action points, started and stopped by CheckCountDown. A changed currency
 * arrives in UpdateCurrencyById, which rewrites one label or, for ore, schedules the count in
 * LerpNum. Because the contexts are static, they outlive a bar and are shared with the instances
 * that GetInstance hands out.
 */
namespace Fernreach.Client.Economy.Wallet;

/// <summary>The currency bar above the windows. It also regenerates action points between the server's updates.</summary>
public partial class JxCurrencyController : Component
{
    /// <summary>
    /// Handed to CallLater when ore changes, so the count starts a moment after the message.
    /// </summary>
    private const float OreDelay = 0.6f;
    /// <summary>
    /// The length of a count whatever the difference: LerpNum divides the gain by it, so a gain of
    /// 100 runs at 200 a second.
    /// </summary>
    private const float OreSeconds = 0.5f;

    /// <summary>Keeps the client's estimate behind the server's count.</summary>
    private const int CountdownMargin = 5;

    /// <summary>
    /// Replaced as a whole by ForgetPlayer, and so not readonly. A reference taken before that does
    /// not reach the new object.
    /// </summary>
    public static ActionPowerCntx m_actionPowerCntx = new();
    public static readonly TiredCntx m_tiredCntx = new();
    /// <summary>
    /// The live bar, from its OnCreate to its OnDestroy. Null makes YieldGold do nothing.
    /// </summary>
    private static JxCurrencyController? m_self;

    /// <summary>
    /// UpdateAllCurrency draws the purses that have a key here. Write indexes without a check, so
    /// each purse that PurseOf can return, and Tired, needs an entry, as do Gold, Crystal and Ore.
    /// </summary>
    [Bound]
    public Dictionary<Purse, Label> m_labels = [];

    /// <summary>
    /// YieldGold switches the entry for Gold, so that key has to be bound.
    /// </summary>
    [Bound]
    public Dictionary<Purse, SceneObject> m_sets = [];

    [Bound]
    public Slider m_apProgress = null!;

    [Bound]
    public HitBox m_addGoldBtn = null!;

    [Bound]
    public HitBox m_addCrystalBtn = null!;

    [Bound]
    public HitBox m_currencyAddBtn = null!;

    [Bound]
    public Camera m_camera = null!;

    [Bound]
    public Panel m_panel = null!;
    /// <summary>
    /// The ore figure on the label, from which the next count starts.
    /// </summary>
    private int m_startOreNum;
    /// <summary>
    /// True while ApCountDownProc runs. It is the loop's condition, and it keeps CheckCountDown
    /// from starting a second loop that would add the points twice.
    /// </summary>
    private bool m_isApCountDown;

    /// <summary>The amounts that the bar can show.</summary>
    public enum Purse
    {
        Gold,
        Crystal,
        Ap,
        Ore,
        Honor,
        Friendship,
        PvpBook,
        RealPvp,
        Star,
        Points,
        Gacha,
        Guild,
        Shining,
        Supplication,
        Tired,
        Hatch,
    }

    private static JxPlayer Player => JxPlayer.sharedInstance;

    /// <summary>Without a live bar, one that belongs to no window: purchases need only the shared contexts.</summary>
    public static JxCurrencyController GetInstance() => m_self ?? new();

    /// <summary>A large amount in the language's own unit for such.</summary>
    public static string Shorten(int amount) =>
        JxUtils.ParseInt(Localization.Get("Cold_Unit")) is > 0 and var unit && amount >= unit
            ? FormattableString.Invariant($"{Math.Floor(10.0 * amount / unit) / 10}{Localization.Get("Cold_Coin")}")
            : Amounts.Grouped(amount);

    /// <summary>A window's own gold counter takes the place of the bar's.</summary>
    public static void YieldGold(bool isYielded) => m_self?.m_sets[Purse.Gold].SetActive(!isYielded);

    public void UpdateAllCurrency()
    {
        foreach (var purse in m_labels.Keys)
            Write(purse);
        // Must follow the loop above, which has just written gold and crystal in their grouped
        // form; this puts the short form in its place.
        foreach (var purse in new[] { Purse.Gold, Purse.Crystal })
            m_labels[purse].Text = Shorten(AmountOf(purse));
        // The ore label now shows the full amount, so a later count has to begin there and not at
        // an older figure.
        m_startOreNum = Player.GetCityOre();
    }

    /// <summary>
    /// Redraws what one item's change touches. An id for which PurseOf has no purse changes no
    /// label. The old value is part of the message's signature and is not needed here.
    /// </summary>
    public void UpdateCurrencyById(ItemId id, int oldValue)
    {
        // Ore is caught before PurseOf is asked, because its label is counted up by LerpNum
        // instead of being written at once.
        if (id == ItemId.E_CITY_ORE)
            CallLater(DelayLerpNum, OreDelay);
        else if (PurseOf(id) is { } purse)
            Write(purse);
        // The change may have filled the points or taken them below the maximum, so the
        // regeneration has to stop or start.
        if (id == ItemId.E_ACTION_POWER)
            CheckCountDown();
    }

    public void UpdateTired() => Write(Purse.Tired);

    public void HidePanel(bool hide)
    {
        // Hiding changes the alpha and the three hit boxes, not whether the object is active.
        // ArePursesHidden passes the same state on to the popup windows.
        m_panel.Alpha = hide ? 0 : 1;
        JxPopupWindow.ArePursesHidden = hide;
        m_addGoldBtn.Enabled = m_addCrystalBtn.Enabled = m_currencyAddBtn.Enabled = !hide;
    }

    protected override void OnCreate()
    {
        // Has to come before the first drawing, since the action point label and the slider use
        // the maximum. This one follows from the level; the reply to 9101 later replaces it with
        // the server's.
        m_actionPowerCntx.m_maxAp = JxUserDataMgr.SharedInstance.GetCurrLvMaxAp(Player.GetLv());
        UpdateAllCurrency();
        this.WhileAlive.Add<ItemId, int>(JxMacro.CST_UPDATE_CURRENCY, UpdateCurrencyById).AddReplies(NetworkProc);
        foreach (var (happening, listener) in Signals())
            this.WhileAlive.Add(happening, listener);
        foreach (var (happening, listener) in Switches())
            this.WhileAlive.Add(happening, listener);
        // Sent after NetworkProc was subscribed above, so that the replies find their listener.
        HttpMgr.HttpCmdRequest(ProtocolId.E_GET_AP_DATA_9101);
        HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_GETTILI_MSG_7104);
        HttpMgr.HttpCmdRequest(ProtocolId.E_GET_TIRED_INFO_9103);
        JxAppManager.SetCameraViewportRect(m_camera);
        m_self = this;
        // A missing window manager counts as having no open window: the comparison of null with
        // false yields true, and the bar starts hidden.
        HidePanel(
            JxUIWindowMgr.SharedInstance?.IsEmpty() != false
                || JxUIWindowMgr.IsHideCurrencyBar(JxUIWindowMgr.m_staCurrWindowId)
        );
        // Deactivates the object instead of disabling the hit box, because HidePanel(false)
        // enables the hit box again and would bring the button back.
        if (JxAppManager.IsApCheck() && !JxPlatformDataMgr.SharedInstance.IsShowRechargeInReview())
            m_addCrystalBtn.SetActive(false);
    }

    protected override void OnStart() => CheckCountDown();

    protected override void OnDestroy()
    {
        // A newer bar may have registered itself before this one is destroyed. Its reference has
        // to stay.
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }

    /// <summary>
    /// Maps an item to the label that its change rewrites. Null means that the item has no label to
    /// write here.
    /// </summary>
    private static Purse? PurseOf(ItemId id) =>
        id switch
        {
            ItemId.E_GOLD => Purse.Gold,
            ItemId.E_CRYSTAL => Purse.Crystal,
            ItemId.E_ACTION_POWER => Purse.Ap,
            ItemId.E_PVP_BOOK => Purse.PvpBook,
            ItemId.E_FRINDSHIP => Purse.Friendship,
            ItemId.E_REAL_PVP_REWARD => Purse.RealPvp,
            ItemId.E_STAR_CLASTIC => Purse.Star,
            ItemId.E_INTEGRAL => Purse.Points,
            ItemId.E_NIUDAN_QUAN => Purse.Gacha,
            ItemId.E_HATCH_QUAN => Purse.Hatch,
            ItemId.E_SHINNING_ROLL => Purse.Shining,
            ItemId.E_SUPPLICATION => Purse.Supplication,
            ItemId.E_GULID_GX => Purse.Guild,
            _ => null,
        };

    /// <summary>
    /// Reads the amount from the player at the time of the call. Ap has no arm of its own and takes
    /// the default, so a purse added to the enum without an arm here would show action points.
    /// </summary>
    private static int AmountOf(Purse purse) =>
        purse switch
        {
            Purse.Gold => Player.GetGold(),
            Purse.Crystal => Player.GetCrystal(),
            Purse.Ore => Player.GetCityOre(),
            Purse.Honor => Player.GetHonorEle(),
            Purse.Friendship => Player.GetFriendShip(),
            Purse.PvpBook => Player.GetPvpBook(),
            Purse.RealPvp => Player.GetRealPvpMedal(),
            Purse.Star => Player.GetStarClastic(),
            Purse.Points => Player.GetIntegral(),
            Purse.Gacha => Player.GetNiudanQuan(),
            Purse.Guild => Player.GetGulidGx(),
            Purse.Shining => Player.GetShinningRoll(),
            Purse.Supplication => Player.GetSupplication(),
            Purse.Tired => Player.GetTired(),
            Purse.Hatch => Player.GetHatchQuan(),
            _ => Player.GetAp(),
        };

    /// <summary>
    /// The messages that carry no value, each with its listener. OnCreate registers the pairs for
    /// as long as the bar lives.
    /// </summary>
    private (JxMacro, Callback)[] Signals() =>
        [
            (JxMacro.CST_UPDATE_TIRED, UpdateTired),
            (JxMacro.CST_SHOW_BUY_AP_WINDOW, ShowBuyApWindow),
            (JxMacro.CST_BATTLE_OPEN_SCENE, DisableCamera),
            (JxMacro.CST_BATTLE_CLOSE_SCENE, EnableCamera),
        ];

    private void DisableCamera() => m_camera.Enabled = false;

    private void EnableCamera() => m_camera.Enabled = true;

    /// <summary>
    /// Rewrites one label from the player's present amount. With 30 of 120 action points the label
    /// reads "30/120" and the slider stands at 0.25.
    /// </summary>
    private void Write(Purse purse)
    {
        int amount = AmountOf(purse),
            maxAp = m_actionPowerCntx.m_maxAp;
        m_labels[purse].Text = purse == Purse.Ap ? $"{amount}/{maxAp}" : Amounts.Grouped(amount);
        // The slider belongs to the action points alone. A maximum of zero, as in a context that
        // has not been filled, gives 0 instead of a division by zero.
        if (purse == Purse.Ap)
            m_apProgress.Value = maxAp > 0 ? (float)amount / maxAp : 0;
    }

    /// <summary>
    /// Brings the regeneration in line with the points: stopped at or above the maximum, running
    /// below it. Repeated calls are harmless, as the flag tells whether the routine runs already.
    /// </summary>
    private void CheckCountDown()
    {
        if (Player.GetAp() >= m_actionPowerCntx.m_maxAp)
        {
            // A stopped routine does not get to clear its own flag, so that is done here. Left at
            // true, it would block the next start.
            StopRoutine(ApCountDownProc);
            m_isApCountDown = false;
        }
        else if (!m_isApCountDown)
            StartRoutine(ApCountDownProc);
    }

    /// <summary>
    /// Waits for the countdown, adds what Collect returns, and waits again. The time and the
    /// starting point live in the shared context, so a new bar goes on with a countdown that an
    /// earlier one began.
    /// </summary>
    private IEnumerator ApCountDownProc()
    {
        var power = m_actionPowerCntx;
        m_isApCountDown = true;
        // With no time from the server yet, the first wait is a full interval for the player's
        // level.
        if (power.m_countDownTime <= 0)
            power.m_countDownTime = Interval();
        // Zero means that no starting point was set. The wait would otherwise be measured from the
        // clock's own zero and could end at once.
        if (power.m_lastRealTime == 0)
            power.m_lastRealTime = Clock.RealTime;
        while (m_isApCountDown)
        {
            // The condition reads the context at each check, so a reply that sets a new time or
            // starting point takes effect during the wait.
            yield return Wait.Until(() => Clock.RealTime - power.m_lastRealTime >= power.m_countDownTime);
            // Asked again after the wait because the interval depends on the level, which may have
            // changed. Zero ends the routine before it reaches Collect, and clearing the flag lets
            // CheckCountDown start it another time.
            if (Interval() == 0)
            {
                Log.Error("Energy or vigour has no time to come back in, so it no longer does.");
                m_isApCountDown = false;
                yield break;
            }
            // Capped at the maximum: with 118 points, 5 collected and a maximum of 120, the player
            // gets 120.
            Player.SetAp(Math.Min(Player.GetAp() + power.Collect(Clock.RealTime, Interval()), power.m_maxAp));
        }

        static int Interval() => JxUserDataMgr.SharedInstance.GetApRecoverTime(Player.GetLv());
    }

    /// <summary>
    /// Stops a count that is still running, so that two do not write the same label. The new one
    /// goes on from the figure at which the old one stopped.
    /// </summary>
    private void DelayLerpNum()
    {
        StopRoutine(LerpNum);
        StartRoutine(LerpNum);
    }

    /// <summary>Ore counts up to its new amount, and drops to it at once.</summary>
    private IEnumerator LerpNum()
    {
        // From 100 to 200 the speed is 100 / 0.5 = 200 a second, so a frame of 0.02 seconds adds
        // 4.
        float value = m_startOreNum,
            last = Player.GetCityOre(),
            speed = (last - value) / OreSeconds;
        // The body runs at least once, so an equal or lower amount is written too before the
        // condition ends the loop.
        do
        {
            // The minimum keeps the last step from passing the target. A speed of zero or less
            // goes to the target directly.
            value = speed > 0 ? Math.Min(value + speed * Clock.Delta, last) : last;
            // Storing the shown figure in each frame is what lets an interrupted count resume
            // without a jump.
            m_labels[Purse.Ore].Text = Amounts.Grouped(m_startOreNum = (int)value);
            yield return null;
        } while (value < last);
    }

    /// <summary>
    /// Copies the replies into the shared contexts. A reply that Accept refuses matches no case, so
    /// the earlier values stay.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        var (power, tired) = (m_actionPowerCntx, m_tiredCntx);
        switch (msg.msgType)
        {
            // The countdown starts at the moment of the reply, with the margin added: 60 from the
            // server becomes 65 here.
            case ProtocolId.E_GET_AP_DATA_9101 when msg.Accept(out GetActionPowerSC state):
                (power.m_countDownTime, power.m_maxAp, power.m_lastRealTime) = (
                    state.countTime + CountdownMargin,
                    state.maxPower,
                    Clock.RealTime
                );
                Player.SetAp(state.power);
                // The maximum may have changed along with the points, so the labels are drawn
                // again after both are stored.
                UpdateAllCurrency();
                break;
            case ProtocolId.E_RECHARGE_GETTILI_MSG_7104 when msg.Accept(out GetBugPowerInfoSC price):
                (power.m_leftBuyTime, power.m_needCrystal, power.m_sellingApAmount) = (
                    price.buyCount,
                    price.needCrystal,
                    price.addPower
                );
                break;
            // A purchase changes how many are left. The price and the amount on sale keep the
            // values from the reply to 7104.
            case ProtocolId.E_RECHARGE_PHYSICAL_MSG_7103 when msg.Accept(out BugPowerSC bought):
                power.m_leftBuyTime = bought.buyCount;
                break;
            case ProtocolId.E_GET_TIRED_INFO_9103 when msg.Accept(out GetBuyFatigueInfoSC price):
                (tired.v_remindBuyTimes, tired.v_needCrystal, tired.v_addCount) = (
                    price.remainingBuyTimes,
                    price.needCrystal,
                    price.addFatigue
                );
                break;
            case ProtocolId.E_BUY_TIRED_INFO_9104 when msg.Accept(out BugFatigueSC bought):
                tired.Set(bought);
                break;
            // Nothing is read from these replies; Accept is called for its own handling of them.
            case ProtocolId.E_BUY_ORE_MSG_1163 or ProtocolId.E_BUY_GOLD_1224 or ProtocolId.E_CHARACTER_DATA_1400:
                msg.Accept();
                break;
        }
    }

    /// <summary>
    /// A fresh context drops the countdown, the maximum and the purchase terms, so that they do not
    /// carry over to the next player.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => m_actionPowerCntx = new();
}
