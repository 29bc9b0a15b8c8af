/*
 * Shows the entry that JxRankingPanel names by ranking type and place, and hides itself if there
 * is none. F_SetModel only stores the rankings, so F_ShowClickItemInfo has to follow it. The entry
 * and type on view are kept, as the like and look buttons build their requests from them. A like
 * is counted only when JxRankingPanel has accepted the reply and calls CountLike.
 */
namespace Fernreach.Client.Social.Rankings;

/// <summary>A ranked player and their follower, with buttons to like them and to look at their profile.</summary>
public sealed class JxRankingPanel_Right : Component
{
    [Bound]
    private SceneObject m_btnLike = null!,
        m_showPlayerPos = null!,
        m_showPetPos = null!;

    [Bound]
    private Label m_name = null!,
        m_likeLabel = null!;

    private List<RankingsOneTypeListInfo> m_rankInfo = [];
    private RankingsItem? m_curRankItem;
    private RankingPanelEnum _type;

    [Unused]
    public RankingsItem? F_GetCurRankItem() => m_curRankItem;

    /// <summary>
    /// The list is shared with JxRankingPanel and the center, so the likes that CountLike adds are
    /// changes to common entries.
    /// </summary>
    public void F_SetModel(List<RankingsOneTypeListInfo> rankings) => m_rankInfo = rankings;

    public void F_ShowClickItemInfo(RankingPanelEnum type, int index)
    {
        _type = type;
        // ShowHero empties the player's anchor itself, but the follower's is emptied only here;
        // without this, the former follower would stay beside a player who has none.
        m_showPlayerPos.DestroyChildren();
        m_showPetPos.DestroyChildren();
        m_btnLike.SetActive(type is not (RankingPanelEnum.WorldServerLeague or RankingPanelEnum.WorldServerDouble));
        // The index counts the player's own entry as 0. A missing ranking or a place past its end
        // gives null, which hides the whole component, as does an entry without pinfo.
        m_curRankItem = m_rankInfo.Find(ranking => ranking.type == (int)type)?.rankingItems.ElementAtOrDefault(index);
        Object.SetActive(m_curRankItem?.pinfo != null);
        if (m_curRankItem?.pinfo is not { } player)
            return;
        m_showPlayerPos.ShowHero(player.modelName);
        (m_name.Text, m_likeLabel.Text) = (player.name, $"{player.loveNum}");
        var creatures = JxCharacterDataMgr.SharedInstance;
        // A followedId unknown to the character data leaves the follower's place empty.
        if (creatures.GetLocalCharacter(player.followedId) is { } species)
            JxAvatarMgr
                .SharedInstance.CreateUiAvatarWithAnimation(species.m_modelName, species.m_isFlash)
                ?.AttachTo(m_showPetPos).LocalScale = new(
                    creatures.F_GetScaleByCardIdAndUI(species.m_id, enScaleUI.scaleRankingList)
                );
    }

    /// <summary>The server counts no further than the like that it has just taken, which holds in every ranking.</summary>
    public void CountLike()
    {
        if (m_curRankItem?.pinfo is not { } liked)
            return;
        // The same player may stand in several rankings, so entries are matched by id. The entry
        // on view is among them, which is why the label is written after the loop: 7 likes then
        // read 8.
        foreach (var entry in m_rankInfo.SelectMany(ranking => ranking.rankingItems))
            if (entry.pinfo is { } player && player.id == liked.id)
                player.loveNum++;
        m_likeLabel.Text = $"{liked.loveNum}";
    }

    /// <summary>
    /// Only sends the request; the number on view stays as it is until the reply is accepted.
    /// </summary>
    private void OnClickLikeBtn()
    {
        if (m_curRankItem?.pinfo is { } player)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_RECHARGE_ARENAS_MSG_1626,
                new FallInLoveWithCS { playerId = player.id, rankType = (int)_type }
            );
    }

    private void OnClickLookBtn()
    {
        // Without an entry or its pinfo, nothing is asked. The type sent is that of the ranking on
        // view.
        if (m_curRankItem is { pinfo: { } player, serverId: var realm })
            JxPlayerInfoPopup.Ask(
                new SeeOtherPlayerInfoCS
                {
                    playerId = player.id,
                    serverId = realm,
                    isFairFight = _type == RankingPanelEnum.FairBattle,
                    rankingsType = (int)_type,
                }
            );
    }
}
