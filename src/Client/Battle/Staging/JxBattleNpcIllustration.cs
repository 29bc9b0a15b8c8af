/*
 * Plays a trainer's entrance and steps through dialogue lines with a typewriter effect. OnCreate
 * makes two copies of the trainer's avatar; Enter shows one with its entrance clip and then the
 * other as a flat silhouette. UpdateDialog types the first line and queues the rest,
 * DialogFinished brings up the arrow, and a click on it moves on. After the last line the opening
 * dialogue goes through Leave and DialogEnd, while one begun by DoBattleEndDialog closes at once.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>Introduces the trainer of a battle with a pose and some lines, and shows the closing lines afterwards.</summary>
public class JxBattleNpcIllustration : Component
{
    private const string EntranceClip = "prelude";
    private const int SlowestTyping = 20;
    private const float FadeSeconds = 0.5f;
    private static readonly Color Silhouette = new(0, 0.698f, 1);

    [Bound]
    public Label m_contentLabel = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Typewriter m_twEffect = null!;

    [Bound]
    public SceneObject m_arrowGo = null!;

    [Bound]
    public SceneObject m_illustrationTex = null!;

    [Bound]
    public SceneObject m_bgEffect = null!;

    [Bound]
    public SceneObject m_panelRoot = null!;

    [Bound]
    public SceneObject m_avatarRoot = null!;

    [Bound]
    public SceneObject m_fadeCover = null!;
    private SceneObject? m_npcAvatar,
        m_npcOutlineAvatar;
    private List<JxLocalStoryChatInfo> m_currStoryInfoList = [];
    private bool isBattleEndDialog,
        m_isDialogFinished;

    public bool IsDialogEnd() => m_isDialogFinished;

    /// <summary>
    /// The speed follows the length, so a line of 60 characters runs at 60 per second and takes
    /// about one second. Below 20 characters the floor applies: 5 characters take a quarter of a
    /// second.
    /// </summary>
    public void UpdateDialog(string content)
    {
        (m_contentLabel.Text, m_twEffect.CharactersPerSecond) = (content, Math.Max(content.Length, SlowestTyping));
        m_twEffect.Restart();
        // An empty line has nothing to type, so it is finished by hand to let the arrow, which
        // waits for Finished, come up.
        if (content.Length == 0)
            m_twEffect.Finish();
    }

    public void UpdateDialog(List<JxLocalStoryChatInfo>? storyInfoList)
    {
        if (storyInfoList is not { Count: > 0 })
            Log.Error("There are no lines for the opponent to say.");
        // The tail is copied into a new list, so the caller's list stays as it was. Of three lines
        // two remain queued, and each click passes the queue back in here until it is empty. A
        // null or empty list still shows an empty line, so that the dialogue can be clicked to its
        // end.
        m_currStoryInfoList = [.. storyInfoList?.Skip(1) ?? []];
        UpdateDialog(storyInfoList?.FirstOrDefault()?.m_ChatContent ?? "");
    }

    /// <summary>
    /// The opening dialogue leaves the finished flag set and both the panel and the object
    /// inactive, so these are reset before the closing lines begin. The avatars are removed, and
    /// isBattleEndDialog makes the last click skip Leave.
    /// </summary>
    public void DoBattleEndDialog(List<JxLocalStoryChatInfo>? storyInfoList)
    {
        (m_isDialogFinished, isBattleEndDialog) = (false, true);
        JxUtils.ActiveGameObjects([Object, m_panelRoot], true);
        m_bgEffect.SetActive(false);
        UpdateDialog(storyInfoList);
        m_avatarRoot.DestroyChildren();
    }

    protected override void OnCreate()
    {
        m_nameLabel.Text = JxBattleDataMgr.SharedInstance.GetCurrNpcInfo()?.m_name ?? "";
        m_arrowGo.OnClick(DialogFinishedOnClick);
        m_twEffect.Finished += DialogFinished;
        // AvatarMoveFin slides the outline to a place with this same depth of -200, which keeps it
        // apart from the avatar at -400.
        m_npcOutlineAvatar = CreateAvatar(-200);
        m_npcAvatar = CreateAvatar(-400);
    }

    protected override void OnStart() => StartRoutine(Enter);

    private SceneObject? CreateAvatar(float depth)
    {
        // With no trainer or no model the result is null. Enter then stops early, and the dialogue
        // runs without a figure.
        if (
            JxBattleDataMgr.SharedInstance.GetCurrNpcInfo() is not { } npc
            || JxAvatarMgr.SharedInstance.CreateUiAvatar(npc.m_NpcResName) is not { } model
        )
            return null;
        model.AttachTo(m_avatarRoot);
        (model.LocalPosition, model.LocalScale) = (new(0, -400, depth), new(400));
        model.SetActive(false);
        return model;
    }

    private IEnumerator Enter()
    {
        yield return null;
        yield return null;
        if (m_npcAvatar == null)
            yield break;
        m_npcAvatar.SetActive(true);
        var animation = JxUtils.PlayAnimation(m_npcAvatar, EntranceClip, false);
        yield return Wait.While(() => animation != null && animation.IsPlaying(EntranceClip));
        if (m_npcOutlineAvatar != null)
            AvatarMoveFin(m_npcOutlineAvatar);
    }

    private static void AvatarMoveFin(SceneObject outline)
    {
        outline.SetActive(true);
        // Jumping to 99 percent of the clip puts the silhouette in the closing pose that the
        // avatar has just reached.
        JxUtils.PlayAnimation(outline, EntranceClip, false)?[EntranceClip]?.NormalizedTime = 0.99f;
        foreach (var material in outline.GetAllInChildren<ModelRenderer>().Select(part => part.Material))
            (material.Shader, material.MainTexture, material.Shading, material.Color) = (
                "DH/Transparent/SimpleAlphaZon",
                null,
                Shading.Unlit,
                Silhouette
            );
        JxMoveTowards.Create(outline, 20, 10, new(-20, -400, -200));
    }

    private void DialogFinished() => m_arrowGo.SetActive(true);

    /// <summary>A click anywhere completes a line that is still being typed, and then does what the arrow does.</summary>
    private void GoOn()
    {
        if (m_arrowGo.IsActive)
            DialogFinishedOnClick();
        else if (!m_isDialogFinished)
            m_twEffect.Finish();
    }

    private void DialogFinishedOnClick()
    {
        m_arrowGo.SetActive(false);
        if (m_currStoryInfoList.Count > 0)
            UpdateDialog(m_currStoryInfoList);
        else if (!isBattleEndDialog)
            StartRoutine(Leave);
        else
            (m_isDialogFinished, Object.IsActive) = (true, false);
    }

    private IEnumerator Leave()
    {
        JxMoveTowards.Create(m_illustrationTex, 500, 100, new(-160, 0, 0));
        yield return Wait.Seconds(0.25f);
        // The picture first draws back a little, then shoots off the other way. Only this second
        // move carries DialogEnd, so the dialogue ends when the picture arrives.
        JxMoveTowards.Create(m_illustrationTex, 2000, 400, new(1000, 0, 0), DialogEnd);
        m_illustrationTex.TweenAlpha(0.2f, 0.3f);
    }

    private void DialogEnd(SceneObject go)
    {
        // The flag is set before the cover has run its half second, so whoever waits for
        // IsDialogEnd can go on while the cover is still up.
        m_isDialogFinished = true;
        m_panelRoot.SetActive(false);
        Messenger.Broadcast(JxMacro.CST_BATTLE_ACTIVE_UI_CAMERA, true);
        m_fadeCover.SetActive(true);
        CallLater(() => JxUtils.ActiveGameObjects([m_fadeCover, Object], false), FadeSeconds);
    }
}
