namespace Fernreach.Client.World.Models;

/// <summary>The model of a person or creature, and the factory that builds it.</summary>
public class JxEntityAppearence : Component
{
    public static JxEntityAppearence? CreateAppearence(string modlename, bool isUI) =>
        CreateAppearence(modlename, 0, true, isUI);

    public static JxEntityAppearence? CreateAppearence(string modlename, int isFlash, bool isPlayer, bool isUI) =>
        JxAvatarMgr.SharedInstance.CreateAvatar(modlename, isFlash, isUI)?.Add<JxEntityAppearence>();

    public void SetOwner(SceneObject owner) => Pending.Feature();

    public void PlayAnimation(string name, bool isLoop) =>
        JxUtils.PlayAnimation(Object.GetInChildren<ClipPlayer>(), name, isLoop);

    public bool IsPlayingAnimation(string name) => Object.GetInChildren<ClipPlayer>()?.IsPlaying(name) == true;
}
