namespace Fernreach.Client.Modes.Pairs;

/// <summary>The versus scene between a room and its battle.</summary>
public sealed class JxTeamPVPInterludeUIRoot : Component
{
    private const float EffectAt = 1.6f,
        HandsOverAt = 6.5f,
        GoneAt = 7.5f;

    // In the order of the players: the own pair, then the opponents. Only the own pair's creatures are shown.
    [Bound]
    private List<SceneObject> m_avatarNodes = [];

    [Bound]
    private List<Label> m_nameLabels = [],
        m_lvLabels = [];

    [Bound]
    private List<Grid> m_selfSlotNodes = [];

    [Bound]
    private SceneObject m_countDownTimeEff = null!;

    [Bound]
    private AlphaTween m_fadeOut = null!;

    private readonly List<SceneObject> m_avatarList = [];
    private Callback? m_finishCallback;

    public static void Create(List<PVPPlayer> playerList, Callback? finishCallBack) =>
        ResourceMgr.CreateUiPrefab<JxTeamPVPInterludeUIRoot>("TeamPVPInterludeUIRoot").Show(playerList, finishCallBack);

    public void Show(List<PVPPlayer> playerList, Callback? finish)
    {
        foreach (var (i, player) in playerList.Take(m_avatarNodes.Count).Index())
            SetPlayerInfo(player, m_nameLabels[i], m_lvLabels[i], m_avatarNodes[i], m_selfSlotNodes.ElementAtOrDefault(i));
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
        materials.ForEach(material => material.Color = material.Color.WithAlpha(1));
    }

    private void SetPlayerInfo(PVPPlayer player, Label nameLabel, Label lvLabel, SceneObject avatarNode, Grid? slotNode)
    {
        (nameLabel.Text, lvLabel.Text) = (player.name, HudParts.LevelText(player.level));
        avatarNode.ShowHero(player.modelName);
        m_avatarList.Add(avatarNode);
        slotNode?.ShowCreatures(player.defCards, player.defCards.Count);
    }

    private void SetEffActive()
    {
        m_countDownTimeEff.SetActive(true);
        m_avatarList.ForEach(avatar => JxUtils.PlayAnimation(avatar.Children.LastOrDefault(), "provoke", false));
    }

    private void CloseWindow()
    {
        m_finishCallback?.Invoke();
        m_avatarList.ForEach(avatar => avatar.SetActive(false));
        m_fadeOut.Enabled = true;
    }

    private void _CloseWindow() => Object.Destroy();
}
