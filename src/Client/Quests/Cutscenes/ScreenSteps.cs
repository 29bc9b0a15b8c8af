/*
 * Scene steps that work on the screen: a timed effect, the cameras of the windows, and the overlay
 * with the bars. F_Execute does the work and reports through Finish, at once or when a timer ends,
 * and F_Cancel reverses it on a skip. The overlay step also hides and shows the windows through
 * ActionControl_UISet, so both share one static list of cameras.
 */
namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>Holds the scene for as long as the effect lives.</summary>
public sealed class ActionControl_EffectPlay(ActionMode_EffectPlay step) : ActionControl
{
    /// <summary>
    /// Stays null for an effect without a positive live time, which is then left alone by F_Cancel.
    /// </summary>
    private SceneObject? m_EffectObj;

    public override void F_Execute()
    {
        if (BuiltInAssets.Load<Template>(step.v_EffectPath) is not { } template)
        {
            Complain($"there is no effect {step.v_EffectPath}.");
            return;
        }
        var effect = template.Instantiate();
        effect.Position = step.v_Pos;
        if (step.v_LiveTime <= 0)
        {
            Finish();
            return;
        }
        m_EffectObj = effect;
        Timing.F_Timing(step.v_LiveTime, TimingCallBack);
    }

    public override void F_Cancel() => DestroyEffect();

    private void TimingCallBack()
    {
        DestroyEffect();
        Finish();
    }

    /// <summary>
    /// May run twice: on a cancel, and again when the timer, which a cancel does not stop, runs
    /// out.
    /// </summary>
    private void DestroyEffect() => m_EffectObj.OrNull()?.Destroy();
}

/// <summary>Switches every camera but the world's off, which hides and deafens all windows, or on again.</summary>
public sealed class ActionControl_UISet(ActionMode_UISet step) : ActionControl
{
    /// <summary>
    /// The cameras switched off so far, so that showing restores just these. After two hides, one
    /// show brings them all back.
    /// </summary>
    private static readonly List<Camera> m_SetCameraList = [];

    public static void SetVisible(bool visible)
    {
        // The overlay's own camera stays on, or there would be no way to skip.
        if (!visible)
            m_SetCameraList.AddRange(
                Camera.All.ToArray().Where(camera => camera != WorldCamera && camera.GetInParents<UICinema>() == null)
            );
        foreach (var camera in m_SetCameraList)
            camera.OrNull()?.Enabled = visible;
        if (visible)
            m_SetCameraList.Clear();
    }

    public override void F_Execute()
    {
        SetVisible(step.v_IsVisible);
        Finish();
    }

    public override void F_Cancel() => SetVisible(!step.v_IsVisible);
}

/// <summary>
/// Finishes at once, without waiting for the overlay to fade.
/// </summary>
public sealed class ActionControl_UICinema(ActionMode_UICinema step) : ActionControl
{
    public override void F_Execute()
    {
        SetUI(step.v_IsOpen);
        Finish();
    }

    public override void F_Cancel() => SetUI(!step.v_IsOpen);

    private static void SetUI(bool open)
    {
        ActionControl_UISet.SetVisible(!open);
        if (open)
            UICinema.F_Create(DialogueMgr.Instance.F_Exit);
        else
            UICinema.F_Close();
    }
}
