/*
 * Introduces the four players before a battle and then makes way for it. Create builds the prefab
 * and calls Show, which fills the players' places, starts the fade-in of the avatars and sets
 * three delayed steps: the effect, the handover with the finish callback, and the removal. Those
 * steps share m_avatarList, which SetPlayerInfo fills.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>The versus scene between a room and its battle.</summary>
public sealed class JxTeamPVPInterludeUIRoot : Component
{
    /// <summary>
    /// Delays counted from Show, not from one another. The gap of 1 between the last two leaves the
    /// fade-out time to play before the object is destroyed.
    /// </summary>
    private const float EffectAt = 1.6f,
        HandsOverAt = 6.5f,
        GoneAt = 7.5f;

    [Bound]
    private SceneObject m_selfAvatarNode1 = null!,
        m_selfAvatarNode2 = null!,
        m_oppositeAvatarNode1 = null!,
        m_oppositeAvatarNode2 = null!,
        m_countDownTimeEff = null!;

    [Bound]
    private Label m_selfNameLabel1 = null!,
        m_selfNameLabel2 = null!,
        m_oppositeNameLabel1 = null!,
        m_oppssiteNameLabel2 = null!,
        m_selflvLabel1 = null!,
        m_selflvLabel2 = null!,
        m_oppositeLvLabel1 = null!,
        m_oppositeLvLabel2 = null!;

    [Bound]
    private Grid m_selfSlotNode1 = null!,
        m_selfSlotNode2 = null!;

    [Bound]
    private AlphaTween m_fadeOut = null!;

    private readonly List<SceneObject> m_avatarList = [];
    private Callback? m_finishCallback;

    public static void Create(List<PVPPlayer> playerList, Callback? finishCallBack) =>
        ResourceMgr.CreateUiPrefab<JxTeamPVPInterludeUIRoot>("TeamPVPInterludeUIRoot").Show(playerList, finishCallBack);

    public void Show(List<PVPPlayer> playerList, Callback? finish)
    {
        // The list needs at least four entries: 0 and 1 are drawn on the own side, 2 and 3 on the
        // opposite one. A shorter list throws.
        SetPlayerInfo(playerList[0], m_selfNameLabel1, m_selflvLabel1, m_selfAvatarNode1, m_selfSlotNode1);
        SetPlayerInfo(playerList[1], m_selfNameLabel2, m_selflvLabel2, m_selfAvatarNode2, m_selfSlotNode2);
        SetPlayerInfo(playerList[2], m_oppositeNameLabel1, m_oppositeLvLabel1, m_oppositeAvatarNode1, null);
        SetPlayerInfo(playerList[3], m_oppssiteNameLabel2, m_oppositeLvLabel2, m_oppositeAvatarNode2, null);
        // Must follow the four calls above, since they fill m_avatarList and the routine looks up
        // the renderers at its start.
        m_avatarList.ForEach(avatar => StartRoutine(DoAnimation(avatar)));
        m_finishCallback = finish;
        CallLater(SetEffActive, EffectAt);
        CallLater(CloseWindow, HandsOverAt);
        CallLater(_CloseWindow, GoneAt);
    }

    private static IEnumerator DoAnimation(SceneObject avatar)
    {
        var materials = avatar.GetAllInChildren<ModelRenderer>(true).Select(part => part.Material).ToList();
        for (float alpha = 0; alpha < 1; alpha += Clock.Delta)
        {
            materials.ForEach(material => material.Color = material.Color.WithAlpha(alpha));
            yield return null;
        }
        // The loop ends before it draws a full alpha: with steps of 0.3 the last value drawn is
        // 0.9, and this line makes the avatar fully opaque.
        materials.ForEach(material => material.Color = material.Color.WithAlpha(1));
    }

    private void SetPlayerInfo(PVPPlayer player, Label nameLabel, Label lvLabel, SceneObject avatarNode, Grid? slotNode)
    {
        (nameLabel.Text, lvLabel.Text) = (player.name, HudParts.LevelText(player.level));
        avatarNode.ShowHero(player.modelName);
        m_avatarList.Add(avatarNode);
        // The opponents are passed without a grid, so their creatures are not shown.
        slotNode?.ShowCreatures(player.defCards, player.defCards.Count);
    }

    private void SetEffActive()
    {
        m_countDownTimeEff.SetActive(true);
        m_avatarList.ForEach(avatar => JxUtils.PlayAnimation(avatar.Children.LastOrDefault(), "provoke", false));
    }

    private void CloseWindow()
    {
        // The callback runs while this scene still exists, so what it opens can stand ready behind
        // the fade-out.
        m_finishCallback?.Invoke();
        m_avatarList.ForEach(avatar => avatar.SetActive(false));
        m_fadeOut.Enabled = true;
    }

    private void _CloseWindow() => Object.Destroy();
}
