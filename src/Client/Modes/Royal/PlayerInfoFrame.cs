namespace Fernreach.Client.Modes.Royal;

/// <summary>One player on the settlement of a free-for-all.</summary>
public sealed class PlayerInfoFrame(SceneObject m_SelfObj)
{
    public void F_SetVisible(bool visible) => m_SelfObj.SetActive(visible);

    public void F_SetInfo(PVPBattleResultItem info)
    {
        m_SelfObj.Child<Sprite>("SpriteRank").SpriteName = PvpViews.BadgeOf(info.dan);
        m_SelfObj.Child<Sprite>("Portrait/PlayerPortraitSprite").ShowPortrait(info.iconUrl);
        m_SelfObj.Child<Label>("Portrait/NameLabel").Text = info.name;
        m_SelfObj.Child<Label>("Portrait/LevelLabel").Text = HudParts.LevelText(info.level);
        m_SelfObj.Find("FightLabel")?.Require<Label>().Text = $"{info.battleScore}";
        m_SelfObj.Find("RoyalLabel")?.Require<Label>().Text = LevelInfoFrame.ScoreLine(info);

        var team = JxBattleDataMgr
            .Battle.m_allPlayerList.SelectMany(entry => entry.players)
            .LastOrDefault(player => player.battleIndex == info.index)
            ?.defCards;
        m_SelfObj.Child<Grid>("Grid").ShowCreatures(team ?? [], team?.Count ?? 0);
    }
}
