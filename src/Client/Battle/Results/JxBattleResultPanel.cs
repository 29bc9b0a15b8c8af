namespace Fernreach.Client.Battle.Results;

/// <summary>The screen that follows a battle.</summary>
public partial class JxBattleResultPanel : Component
{
    public void ShowPveResultPanel(PassLevelSC result, bool isWin, Card? catchCard, bool isSweep) => Pending.Feature();

    public void ShowChampionResultPanel(GetChampionInfoSC result, bool isWin) => Pending.Feature();

    public void ShowCommonResultPanel(bool isWin) => Pending.Feature();

    public void ShowArenaResultPanel(EndChallengeSC result, bool isWin) => Pending.Feature();

    public void ShowRoadMuseumPvpResultPanel(PVPBattleResult result, bool isWin) => Pending.Feature();

    public void ShowRealPvpResultPanel(PVPBattleResult result, bool isWin, int rank) => Pending.Feature();

    public void ShowCionExpResultPanel(GoldExpZoneEndFightSC result, bool isWin) => Pending.Feature();
}
