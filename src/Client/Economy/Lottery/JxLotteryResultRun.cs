namespace Fernreach.Client.Economy.Lottery;

/// <summary>The timed steps of a reveal. They run on the application, because a new creature's panel may hide this window.</summary>
public class JxLotteryResultRun : JxUIWindow
{
    private const float UsualPause = 0.25f;
    private const float HurriedPause = 0.05f;
    private const float PopSeconds = 0.2f;
    private const float PopScale = 2;

    private Routine? _prizes,
        _creature,
        _title;

    /// <summary>The pause between two prizes of a tenfold summons.</summary>
    private float m_TenSpeed = UsualPause;

    private static JxLotteryResultMgr Manager => JxUISystem.Instance.m_JxLotteryResultMgr;

    public void OpenRun1() => _prizes = Begin(Runing1());

    public void CloseRun1() => _prizes?.Stop();

    public void OpenRun2() => _creature = Begin(Runing2());

    public void CloseRun2() => _creature?.Stop();

    public void OpenSetBg() => _title = Begin(SetResultBg());

    public void CloseSetBg() => _title?.Stop();

    public void Hurry() => m_TenSpeed = HurriedPause;

    public void BallGoOverSet()
    {
        Manager.ClearDictionaryDate();
        Manager.SetBgUI();
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_TEMPLE_CHARACTER_SUMMON_02);
    }

    protected override void OnStart() => CallRepeating(Manager.ShowPrice, 1, 1);

    protected override void OnEnable() => Messenger.Broadcast(JxMacro.CAST_SHOW_INTEGRAL_AND_QUAN, true);

    /// <summary>The temple underneath is on show again by now, and wants its own purse.</summary>
    protected override void OnDisable()
    {
        Messenger.Broadcast(JxMacro.CAST_SHOW_INTEGRAL_AND_QUAN, false);
        JxUISystem.Instance.m_JxLightTempleMgr.ShowPurse();
    }

    protected override void OnDestroy()
    {
        CloseRun1();
        CloseRun2();
        CloseSetBg();
    }

    private static IEnumerator SetResultBg()
    {
        yield return Wait.Seconds(0.5f);
        Manager.m_JxLotteryResult?.m_title.SetActive(true);
    }

    private static IEnumerator Runing2()
    {
        yield return Wait.Seconds(1);
        Manager.PresentCreature();
    }

    /// <summary>Pops the prizes of a tenfold summons in, one after another.</summary>
    private IEnumerator Runing1()
    {
        foreach (var place in Manager.m_DicObjIcon_Tens)
        {
            JxUISystem.Instance.AddTweenSprintNew(place, PopSeconds, new(PopScale), Vector3.One);
            place.SetActive(true);
            yield return Wait.Seconds(m_TenSpeed);
        }
        Manager.SetUIData();
    }

    private static Routine Begin(IEnumerator steps) => JxAppManager.v_Instance!.StartRoutine(steps);
}
