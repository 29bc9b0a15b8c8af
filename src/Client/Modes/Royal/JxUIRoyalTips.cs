namespace Fernreach.Client.Modes.Royal;

/// <summary>Counts down the wait of a player who has walked out of a free-for-all.</summary>
public sealed class JxUIRoyalTips : Component
{
    private static int m_LimitTime;

    [Bound]
    private Label m_Content = null!;

    public static void F_Create(int seconds)
    {
        m_LimitTime = seconds;
        ResourceMgr.CreateUiPrefab("UIRotal_Tips");
    }

    protected override void OnStart() => StartRoutine(CountDown);

    private void Close() => Object.Destroy();

    private IEnumerator CountDown()
    {
        do
        {
            m_Content.Text = Localization.Format("ROYAL_ESCAPE_TIPS", --m_LimitTime);
            yield return Wait.Seconds(1);
        } while (m_LimitTime > 0);
    }
}
