/*
 * Draws one activity's page: its banner, a header with the player's standing, and rows or meal
 * cards with claim buttons. Begin has to come first, as it clears the old page and sets the
 * activity; ShowGoTo, ShowTiers or ShowMeals then adds the content. Progress is not kept here but
 * looked up in the shared records at each use, so after a claim is booked, Refresh is enough to
 * show it. Presses go to the callback given to Begin, with the button as argument.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>One activity's page, in the activity centre and the welfare window alike. A claim redraws it in place.</summary>
public sealed class ActivityPage : Component
{
    /// <summary>
    /// An activity has three times of day, and the sprites and texts are numbered 0 to 2 to match.
    /// A higher count would run past the array of times in ShowMeals.
    /// </summary>
    private const int MealCount = 3;

    [Bound]
    public ActivityBanner m_banner = null!;

    /// <summary>Where a page's content goes, for a panel that brings its own.</summary>
    [Bound]
    public SceneObject m_body = null!;

    [Bound]
    public SceneObject m_goToBtn = null!,
        m_rankBtn = null!;

    [Bound]
    public Button m_buyBtn = null!;

    [Bound]
    public SceneObject m_hasBuyBtn = null!;

    [Bound]
    private Label m_standing = null!,
        m_note = null!;

    [Bound]
    private SceneObject m_header = null!,
        m_goTo = null!,
        m_row = null!,
        m_card = null!,
        m_meal = null!;

    [Bound]
    private Grid m_rows = null!,
        m_cards = null!,
        m_meals = null!;

    [Bound]
    private ScrollView m_rowView = null!,
        m_cardView = null!;

    private readonly List<TierRow> _tiers = [];
    /// <summary>
    /// A button's position is its meal's number, which Refresh hands on as the tier, so buttons
    /// must be added in the order of the meals.
    /// </summary>
    private readonly List<ClaimButton> m_DicTili = [];
    private Action<ClaimButton>? _press;

    /// <summary>
    /// Null before Begin and after Clear; the methods that draw content from it return early then.
    /// </summary>
    public ActivityIngXml_1? Activity { get; private set; }

    /// <summary>
    /// Null if no progress is stored for the activity. Without an activity, id 0 is looked up.
    /// </summary>
    private ActivityIngXml_3? State => JxUISystem.Instance.m_JxActivityIngMgr.StateOf(Activity?.XnlDate_1 ?? 0);

    /// <summary>
    /// Empties the lists together with the grids, so that a later Refresh cannot reach rows that
    /// have been destroyed.
    /// </summary>
    public void Clear()
    {
        Activity = null;
        _tiers.Clear();
        m_DicTili.Clear();
        foreach (var grid in (Grid[])[m_rows, m_cards, m_meals])
            grid.Object.DestroyChildren();
        m_header.IsActive = m_goTo.IsActive = m_rowView.Object.IsActive = m_cardView.Object.IsActive = false;
    }

    /// <summary>Starts a page that has only its banner so far.</summary>
    public void Begin(ActivityIngXml_1 activity, Action<ClaimButton> press)
    {
        Clear();
        (Activity, _press) = (activity, press);
        m_banner.Show(activity.XnlDate_5, activity.XnlDate_4, activity.XnlDate_12, activity.Period);
    }

    public void ShowGoTo() => m_goTo.SetActive(true);

    /// <summary>Lists the tiers, scrolled to the first that is not claimed.</summary>
    /// <param name="isStrip">Lays them side by side.</param>
    public void ShowTiers(bool isStrip = false)
    {
        if (Activity is not { } activity || State == null)
            return;
        var (view, grid) = isStrip ? (m_cardView, m_cards) : (m_rowView, m_rows);
        view.SetActive(true);
        // A single-reward page has one row, tier 0, with its goods taken from XnlDate_15.
        // Elsewhere a tier has a row if its requirement is not 0, so tiers 0, 1 and 3 may stand at
        // positions 0, 1 and 2 of _tiers.
        if (activity.XnlDate_19 == ActivityIngXml_1.SingleRewardPage)
            AddTier(m_row, grid, 0, PvpViews.GoodsOf(activity.XnlDate_15));
        else
            foreach (int tier in activity.Tiers)
                AddTier(isStrip ? m_card : m_row, grid, tier, activity.XnlDate_16[tier]?.rewardItems ?? []);
        // Has to run before the search below, which reads the states of the buttons.
        Refresh();
        grid.Arrange();
        view.ResetPosition();
        // A position in the list, not a tier number. It is -1 when every row is claimed, and the
        // list then stays at its start.
        int first = _tiers.FindIndex(row => row.m_button.State != ClaimState.Claimed);
        var region = view.Panel.ClipRegion;
        // The number of rows that do not fit. Ten rows of height 100 in a view of 400 leave 6, so
        // a first unclaimed row at 3 scrolls to 0.5, and one at 8 is capped at 1. At 0 or less
        // everything fits and nothing is scrolled.
        float beyond = _tiers.Count - (isStrip ? region.Z / grid.CellWidth : region.W / grid.CellHeight);
        if (first <= 0 || beyond <= 0)
            return;
        float amount = Math.Min(1, first / beyond);
        view.SetAmount(isStrip ? amount : 0, isStrip ? 0 : amount);
    }

    public void ShowMeals()
    {
        if (Activity is not { } activity)
            return;
        string[] times = [activity.XnlDate_9, activity.XnlDate_10, activity.XnlDate_11];
        for (int meal = 0; meal < MealCount; meal++)
        {
            var card = m_meals.AddRow(m_meal, $"{meal}");
            card.Child<Sprite>("Bg3").SpriteName = $"active_power_{meal}";
            card.Child<Label>("Name").Text = Localization.Get($"ACTIVE_TILI_EAT{meal}");
            card.Child<Label>("Time").Text = times[meal];
            // The three cards show the same goods, as the activity names just one set for its
            // meals.
            card.Child<Grid>("Pos").ShowRewards(PvpViews.GoodsOf(activity.XnlDate_15));
            m_DicTili.Add(Wire(card.Child<ClaimButton>("GetButton")));
        }
        Refresh();
    }

    /// <summary>Brings the buttons and figures up to the stored state.</summary>
    public void Refresh()
    {
        if (Activity is not { } activity || State is not { } state)
            return;
        _tiers.ForEach(row => row.Refresh(state));
        foreach (var (meal, button) in m_DicTili.Index())
            button.Show(activity, state, meal);
        // Meal cards are not in _tiers, so a page of meals keeps its header hidden.
        if (_tiers.Count > 0)
            ShowHeader(activity, state);
    }

    /// <summary>
    /// The first arm that fits wins, so the unranked case has to stand before the general one for
    /// rankings. Login days stop at the highest requirement: after 9 days with a last tier of 7,
    /// the text says 7.
    /// </summary>
    private static string Standing(ActivityIngXml_1 activity, ActivityIngXml_3 state) =>
        activity.XnlDate_2 switch
        {
            ActivityKind.TopUpTotal => Localization.Format("REDAY_CONT_SHUIJING", Amounts.Grouped(state.XnlDate_2)),
            ActivityKind.CrystalsSpent => Localization.Format("ACTIVITY_TITLE_946", Amounts.Grouped(state.XnlDate_2)),
            ActivityKind.Summons => Localization.Format("ACTIVITY_TITLE_948", state.XnlDate_2),
            ActivityKind.LoginDays => Localization.Format(
                "ACTIVITY_DAYS",
                Math.Min(state.XnlDate_2, activity.XnlDate_17.Max())
            ),
            ActivityKind.Ranking when JxUtils.ParseInt(state.OtherAt(0)) == 0 => Localization.Get("ACTIVITY_UNRANKED"),
            ActivityKind.Ranking => Localization.Format("ARENA_TITLE_16", state.OtherAt(0)),
            ActivityKind.TopUpLoop => Localization.Format("VIP_Activity_3", state.XnlDate_4, activity.XnlDate_15),
            _ when activity.IsFund || activity.XnlDate_2 == ActivityKind.Levels => Localization.Format(
                "ACTIVITY_OWN_LEVEL",
                state.XnlDate_2
            ),
            _ when activity.IsPointsExchange => Localization.Format(
                "ACTIVE_CAN_USE_JIFEN",
                Amounts.Grouped(state.XnlDate_4)
            ),
            _ => Localization.Get(activity.IsExchange ? "ACTIVITY_EXCHANGES" : "ACTIVITY_REWARDS"),
        };

    private static string Note(ActivityIngXml_1 activity, ActivityIngXml_3 state)
    {
        // Worked out for every type, also where XnlDate_15 is 0, hence the guard against dividing
        // by zero. Whole-number division drops any remainder.
        int rate = activity.XnlDate_15 == 0 ? 0 : ActivityKind.WholeRate / activity.XnlDate_15;
        // For rankings, Other holds the rank first and then the score: "5_120" gives rank 5 in
        // Standing and 120 here. Rankings of any other sort show the team's power instead.
        return (activity.XnlDate_2, activity.XnlDate_15) switch
        {
            (ActivityKind.SpendingPoints, _) => Localization.Format("ACTIVITY_TITLE_1065", rate),
            (ActivityKind.TopUpPoints, _) => Localization.Format("ACTIVITY_TITLE_1066", rate),
            (ActivityKind.Ranking, ActivityKind.RankedBySpecies) => Figure("ACTIVITY_TITLE_638", state.OtherAt(1)),
            (ActivityKind.Ranking, 1) => Figure("ACTIVE_BATTLE_JIFEN", state.OtherAt(1)),
            (ActivityKind.Ranking, _) => Figure("ACTIVITY_TITLE_634", Amounts.Grouped(JxTeamsData.TeamPower)),
            _ => "",
        };

        // With no value yet, the label stands alone, without a colon.
        static string Figure(string key, string value) => Localization.Get(key) + (value == "" ? "" : $": {value}");
    }

    private void ShowHeader(ActivityIngXml_1 activity, ActivityIngXml_3 state)
    {
        m_header.SetActive(true);
        (m_standing.Text, m_note.Text) = (Standing(activity, state), Note(activity, state));
        m_rankBtn.SetActive(activity.XnlDate_2 == ActivityKind.Ranking);
        // For a fund, 0 in XnlDate_4 means not bought, the same test by which StateOf reports
        // Unbought. The buy button and the bought sign therefore never show together.
        m_buyBtn.SetActive(activity.IsFund && state.XnlDate_4 == 0);
        // Grey is only the look; BuyFund checks the VIP level for itself.
        m_buyBtn.Require<Sprite>().Grey = activity.IsLocked;
        m_buyBtn.Text = Localization.Format(
            "ACTIVITY_TITLE_773",
            JxStringUtils.GetRealCurrencyVal(activity.goodsPrice)
        );
        m_hasBuyBtn.SetActive(activity.IsFund && state.XnlDate_4 != 0);
    }

    private void AddTier(SceneObject pattern, Grid grid, int tier, IEnumerable<ItemMsg> rewards)
    {
        var row = grid.AddRow(pattern, $"{tier}").Require<TierRow>();
        // Activity cannot be null here, because ShowTiers has checked it before adding rows.
        row.Show(Activity!, tier, rewards);
        Wire(row.m_button);
        _tiers.Add(row);
    }

    private ClaimButton Wire(ClaimButton button)
    {
        // The callback is looked up at the press, not when the button is wired.
        button.OnClick(() => _press?.Invoke(button));
        return button;
    }
}
