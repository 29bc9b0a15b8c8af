namespace Fernreach.Client.World.Models;

/// <summary>Puts a model back into its idle loop whenever it is shown again.</summary>
public class JxPetAnimationRecovery : Component
{
    private const float CrossFade = 0.2f;

    protected override void OnEnable() =>
        JxGameEntityUtils.PlayAnimation(Object.Get<ClipPlayer>(), JxAvatarMgr.Idle, CrossFade, true, 1f);
}
