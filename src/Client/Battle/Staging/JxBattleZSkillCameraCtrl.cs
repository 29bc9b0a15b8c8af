/*
 * Times a great move on the main camera: HideGround drops the ground layer and the sky after the
 * delay, and Reset restores them at delay plus time. Meanwhile the second camera, created in
 * OnStart, shows the scenery under its veil.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>Takes the scenery away and darkens the screen while a great move plays.</summary>
public class JxBattleZSkillCameraCtrl : BattleListener
{
    private const int GroundMask = 1 << JxTagLayer.Layer_Ground;

    [Bound]
    public Camera m_mainCamera = null!;
    private JxBattleBigSkillEffctShow? m_mapCameraEff;

    public void EffectShow(float delay, float time)
    {
        // A Reset still pending from an earlier move would otherwise bring the ground back in the
        // middle of this one.
        CancelAllCalls();
        if (delay == 0)
            HideGround();
        else
            CallLater(HideGround, delay);
        m_mapCameraEff?.EffectShow(delay, time);
        CallLater(Reset, delay + time);
    }

    protected override void OnCreate() => Listen<float, float>(JxMacro.CST_BATTLE_BIG_SKILL_SHOW, EffectShow);

    protected override void OnStart() => m_mapCameraEff = JxBattleBigSkillEffctShow.Create(Object, m_mainCamera.Object);

    private void HideGround() =>
        (m_mainCamera.LayerMask, m_mainCamera.Backdrop) = (m_mainCamera.LayerMask & ~GroundMask, Backdrop.None);

    private void Reset()
    {
        (m_mainCamera.LayerMask, m_mainCamera.Backdrop) = (m_mainCamera.LayerMask | GroundMask, Backdrop.Sky);
        m_mapCameraEff?.Close();
    }
}
