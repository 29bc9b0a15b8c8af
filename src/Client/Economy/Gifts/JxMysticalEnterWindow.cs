/*
 * Shows how long the mystical shop stays open and leads into it: enabling the component copies the
 * remaining seconds and their timestamp from the shop data, and a routine redraws the label each
 * frame until none are left.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>Tells that the mystical shop is open, and for how long.</summary>
public class JxMysticalEnterWindow : Component
{
    [Bound]
    public SceneObject m_enterMysticalBtn = null!;

    [Bound]
    public Label m_remainCloseTime = null!;

    /// <summary>Seconds until the shop closes, counted from <see cref="m_lastTime"/> on the real clock.</summary>
    private int remainCloseTime;
    private float m_lastTime;

    /// <summary>
    /// Worked out from the clock and not counted down, so slow frames cost no accuracy: 90 seconds
    /// noted at time 100 leave 60 at 130, and 0 from 190 on.
    /// </summary>
    private float leftTime => Math.Max(remainCloseTime - (Clock.RealTime - m_lastTime), 0);

    public static void Create() => ResourceMgr.CreateUiPrefab("MysticalShopWindow_UIRoot");

    public static string TimeLabel(float Time) => Countdown.Format((int)Time);

    protected override void OnEnable()
    {
        var shop = JxMysticalShopData.GetInstance();
        (remainCloseTime, m_lastTime) = (shop.m_mysticalRemainTime, shop.m_lastMysticalTime);
        StartRoutine(CloseRemainTime);
    }

    private IEnumerator CloseRemainTime()
    {
        while (leftTime > 0)
        {
            m_remainCloseTime.Text = TimeLabel(leftTime);
            yield return null;
        }
        m_remainCloseTime.Text = TimeLabel(0);
    }

    private void OpenMySticalListen()
    {
        Close();
        MysticalWares.Open();
    }

    private void Close() => Object.Destroy();
}
