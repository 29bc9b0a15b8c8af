namespace Fernreach.Client.Login.Creation;

/// <summary>The six creatures of the opening, each of which performs when its line begins.</summary>
public sealed class JxLoginOpenMouldLoding : Component
{
    private const string EffectPrefix = "Effects/UI/RB2_Eff_UI_Openinganimation_monster";
    private const int MouthEffectIndex = 4;

    private static readonly string[] StartClips = ["speact", "speact", "snarl", "buffact", "debuffact", "speact"];

    [Bound]
    private List<SceneObject> m_monsterRoots = [];

    [Bound]
    private List<string> m_modelNames = [];

    public void LodingMoulders()
    {
        foreach (var (root, name) in m_monsterRoots.Zip(m_modelNames))
            JxAvatarMgr.SharedInstance.CreateOpenAniAvatar(name)?.AttachTo(root).LocalPosition = new(0, 0, 6);
    }

    /// <param name="index">From 1.</param>
    public void PlayMouldAni(int index)
    {
        if (m_monsterRoots.ElementAtOrDefault(index - 1) is not { } root)
            return;
        root.Add<JxUIOpenAni>(player => player.m_startAni = StartClips[index - 1]);
        ResourceMgr.CreateBuiltIn(EffectPrefix + index)?.AttachTo(root);
        if (index == MouthEffectIndex && root.FindDeep("Mouth") is { } mouth)
            ResourceMgr.CreateBuiltIn(EffectPrefix + index + "_mouth")?.AttachTo(mouth);
    }

    protected override void OnCreate() => Messenger.AddListener<int>(JxMacro.CST_LOGIN_NEXT_INDEX, PlayMouldAni);

    protected override void OnDestroy() => Messenger.RemoveListener<int>(JxMacro.CST_LOGIN_NEXT_INDEX, PlayMouldAni);
}
