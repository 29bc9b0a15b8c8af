namespace Fernreach.Client.Login.Creation;

/// <summary>
/// The six creatures of the opening. Each comes to the front and performs when its line begins, and steps back to its
/// own place for the next.
/// </summary>
public sealed class JxLoginOpenMouldLoding : Component
{
    private const string EffectPrefix = "Effects/UI/RB2_Eff_UI_Openinganimation_monster";
    private const int MouthEffectIndex = 4;
    private const float EnterSeconds = 0.5f;
    private const float StepBackSeconds = 0.9f;

    private static readonly string[] StartClips = ["speact", "speact", "snarl", "buffact", "debuffact", "speact"];

    [Bound]
    private List<SceneObject> m_monsterRoots = [];

    [Bound]
    private List<string> m_modelNames = [];

    /// <summary>The creatures with the ground that they stand on, which all start at the front.</summary>
    [Bound]
    private List<SceneObject> m_stands = [];

    /// <summary>Where each of them goes, and how large it is there.</summary>
    [Bound]
    private List<SceneObject> m_places = [];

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
        StepBack(index - 1);
        Enter(m_stands[index - 1], m_modelNames[index - 1]);
        root.Add<JxUIOpenAni>(player => player.m_startAni = StartClips[index - 1]);
        ResourceMgr.CreateBuiltIn(EffectPrefix + index)?.AttachTo(root);
        if (index == MouthEffectIndex && root.FindDeep("Mouth") is { } mouth)
            ResourceMgr.CreateBuiltIn(EffectPrefix + index + "_mouth")?.AttachTo(mouth);
    }

    /// <summary>Clears the front for somebody else.</summary>
    public void MakeRoom() => StepBack(m_stands.Count);

    protected override void OnCreate() => this.WhileAlive.Add<int>(JxMacro.CST_LOGIN_NEXT_INDEX, PlayMouldAni);

    private static void Enter(SceneObject stand, string modelName)
    {
        stand.SetActive(true);
        stand.LocalScale = Vector3.Zero;
        stand.TweenScale(Vector3.One, EnterSeconds, Ease.OutBack);
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(modelName) is { } species)
            JxSoundMgr.PlaySeByBigPackage($"{species.m_petVoice:d3}", "shout");
    }

    /// <param name="index">From 1.</param>
    private void StepBack(int index)
    {
        if (index < 1)
            return;
        var (stand, place) = (m_stands[index - 1], m_places[index - 1]);
        stand.TweenPosition(place.LocalPosition, StepBackSeconds, Ease.InOut);
        stand.TweenScale(place.LocalScale, StepBackSeconds, Ease.InOut);
        // Whoever takes to the air would take the ground's shadow along.
        if (place.LocalPosition.Y > 0)
            stand.GetInChildren<BlobShadow>()?.Enabled = false;
    }
}
