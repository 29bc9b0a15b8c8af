/*
 * Shows one player's grade, portrait, name and team at the settlement, in both kinds of
 * free-for-all. Most of this comes from the result item passed to F_SetInfo, but the creatures are
 * taken from the player list of the current battle.
 */
namespace Fernreach.Client.Modes.Royal;

/// <summary>One player on the settlement of a free-for-all.</summary>
public sealed class PlayerInfoFrame(SceneObject m_SelfObj)
{
    private readonly Sprite m_PlayerIcon = m_SelfObj.Child<Sprite>("Portrait/PlayerPortraitSprite");
    private readonly Label m_PlayerName = m_SelfObj.Child<Label>("Portrait/NameLabel"),
        m_PlayerLevel = m_SelfObj.Child<Label>("Portrait/LevelLabel");
    private readonly Grid m_Grid = m_SelfObj.Child<Grid>("Grid");
    private readonly Sprite m_SpriteRank = m_SelfObj.Child<Sprite>("SpriteRank");

    /// <summary>The SD kind has no points, and shows the score beside the grade.</summary>
    private readonly Label? m_Score = m_SelfObj.Find("FightLabel")?.Require<Label>(),
        m_Royal = m_SelfObj.Find("RoyalLabel")?.Require<Label>();

    public void F_SetVisible(bool visible) => m_SelfObj.SetActive(visible);

    public void F_SetInfo(PVPBattleResultItem info)
    {
        m_SpriteRank.SpriteName = PvpViews.BadgeOf(info.dan);
        m_PlayerIcon.ShowPortrait(info.iconUrl);
        m_PlayerName.Text = info.name;
        m_PlayerLevel.Text = JxUIRoyalSettlement.StandingOf(info);
        m_Score?.Text = $"{info.battleScore}";
        m_Royal?.Text = LevelInfoFrame.ScoreLine(info);

        // The result item is matched to its player by battle index. If several entries share it
        // the last one wins, and if none does the grid is shown with no creatures.
        var team = JxBattleDataMgr
            .Battle.m_allPlayerList.SelectMany(entry => entry.players)
            .LastOrDefault(player => player.battleIndex == info.index)
            ?.defCards;
        m_Grid.ShowCreatures(team ?? [], team?.Count ?? 0);
    }
}
