namespace Fernreach.Client.Ui.Dialogs;

/// <summary>One announcement on its way across the band. It removes itself once it is out of sight, and the next one follows.</summary>
public class JxMarqueeItem : Component
{
    public const float HalfBandWidth = 250;
    private const float StepPerFrame = 2;

    /// <summary>A line that something covers waits, and is read afterwards if it is still news.</summary>
    protected override void OnUpdate()
    {
        if (JxMarqueeWindow.m_self?.IsShown != false)
            MarqueeMove();
        else if (JxMarqueeWindow.IsOldNews)
            Leave();
    }

    private void MarqueeMove()
    {
        Object.LocalPosition += Vector3.Left * StepPerFrame;
        if (Object.LocalPosition.X > -(Require<Label>().Width + HalfBandWidth))
            return;
        Leave();
    }

    private void Leave()
    {
        Object.Destroy();
        JxMarqueeWindow.m_self?.SecondStartMarquee();
    }
}
