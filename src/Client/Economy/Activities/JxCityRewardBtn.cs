/*
 * Shows how long remains until the next login reward, then that it can be claimed, and opens the
 * login activity when pressed. OnCreate records the instance and finds the effects; OnStart then
 * passes the values held by JxGetHeroData to SetTime, which other code can also call with new
 * ones. m_leftTime and m_lastTime form a pair, the seconds left as of that real time, and OnUpdate
 * moves both together while time remains.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>The main screen's button that counts down to the next reward for logging in day after day.</summary>
public sealed class JxCityRewardBtn : Component
{
    private const int SecondsPerDay = 86400;
    private static readonly int[] DayKinds = [2, 7, 11, 14];

    private static JxCityRewardBtn? m_self;

    [Bound]
    private Label m_tips = null!,
        m_time = null!;

    [Bound]
    private Picture m_backgound = null!;
    private SceneObject m_Effect_2 = null!,
        m_Effect_7 = null!,
        m_Effect_11 = null!,
        m_Effect_14 = null!;
    private int m_leftTime;
    private float m_lastTime;

    public static JxCityRewardBtn? Instance => m_self.OrNull();

    public static JxCityRewardBtn Create(SceneObject parent)
    {
        var button = ResourceMgr.CreateUiPrefab<JxCityRewardBtn>("LoginReward", parent);
        button.F_SetVisible(false);
        return button;
    }

    /// <param name="lefttime">Seconds until the reward can be taken; -1 when none is running, which hides the button.</param>
    /// <param name="lasttime">The real time at which that was true.</param>
    public void SetTime(int lefttime, float lasttime, int type)
    {
        (m_leftTime, m_lastTime) = (lefttime, lasttime);
        // A hidden button appears only for a listed kind, while one already active stays for an
        // unlisted kind and keeps its picture and effect.
        Object.SetActive(lefttime != JxGetHeroData.NotRunning && (Object.IsActive || DayKinds.Contains(type)));
        ShowLeftTime(lefttime);
        if (!DayKinds.Contains(type))
            return;
        m_backgound.Texture = JxFileUtils.CreateTextureFromFile($"Reward_{type}.png");
        SetEffectVisible(type);
    }

    /// <summary>The button keeps its place in the row of events whether or not the other functions are folded.</summary>
    public void F_SetVisible(bool isVisible) => Object.Parent?.Get<Grid>()?.Arrange();

    public void SetEffectVisible(int day)
    {
        if (!DayKinds.Contains(day))
            return;
        (m_Effect_2.IsActive, m_Effect_7.IsActive) = (day == 2, day == 7);
        (m_Effect_11.IsActive, m_Effect_14.IsActive) = (day == 11, day == 14);
    }

    public void ShowLeftTime(int lefttime)
    {
        m_time.Object.IsActive = lefttime is > 0 and < SecondsPerDay;
        m_tips.Object.IsActive = !m_time.Object.IsActive;
        m_time.Text = Countdown.Format(lefttime);
        // A part day counts as a further day: 90000 seconds gives 90000 / 86400 + 1 = 2, and
        // exactly 86400 also gives 2.
        m_tips.Text =
            lefttime <= 0
                ? Localization.Get("TASK_CANGET")
                : Localization.Format("LEFT_DAYS", lefttime / SecondsPerDay + 1);
    }

    public static void HandleOnClickCb() => JxUISystem.Instance.m_JxActivityIngMgr.OpenActityToContinuLogin();

    protected override void OnCreate()
    {
        m_self = this;
        (m_Effect_2, m_Effect_7) = (Object.Child("RB2_Eff_2"), Object.Child("RB2_Eff_7"));
        (m_Effect_11, m_Effect_14) = (Object.Child("RB2_Eff_11"), Object.Child("RB2_Eff_14"));
        this.OnClick(HandleOnClickCb);
    }

    protected override void OnStart()
    {
        var reward = JxGetHeroData.GetInstance();
        // This has to come before SetTime, which lets an active button stay for a kind outside
        // DayKinds.
        Object.SetActive(reward.m_id != 0);
        SetTime(reward.m_getHeroRemainTime, reward.m_getHerolastTime, reward.m_id);
    }

    protected override void OnUpdate()
    {
        // Only whole seconds are taken off, and m_lastTime advances by the same amount, so the
        // fraction carries over: 2.7 seconds takes off 2 and leaves 0.7 for later. A long gap can
        // take m_leftTime below zero, which ShowLeftTime treats as claimable.
        int passed = (int)(Clock.RealTime - m_lastTime);
        if (passed < 1 || m_leftTime <= 0)
            return;
        (m_leftTime, m_lastTime) = (m_leftTime - passed, m_lastTime + passed);
        ShowLeftTime(m_leftTime);
    }
}
