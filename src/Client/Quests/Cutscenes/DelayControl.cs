/*
 * Each call gets a scene object of its own to carry the timer, destroyed once the delay ends or by
 * F_Stop if that comes first.
 */
namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>A delayed call that fires only while the cinema overlay exists.</summary>
public sealed class DelayControl : Component
{
    public static DelayControl F_Create(float delay, Callback? callback)
    {
        var control = new SceneObject("DelayControl_延时控件").Add<DelayControl>();
        control.CallLater(
            () =>
            {
                // Tested when the delay ends, not at creation, so a callback that comes due after
                // the overlay has gone is dropped.
                if (UICinema.GetUICinema != null)
                    callback?.Invoke();
                control.Object.Destroy();
            },
            delay
        );
        return control;
    }

    public void F_Stop()
    {
        CancelAllCalls();
        Object.Destroy();
    }
}
