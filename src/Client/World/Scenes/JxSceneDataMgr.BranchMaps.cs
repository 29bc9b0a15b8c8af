/*
 * Sends the player out of a branch map when its time is up. UpdateBranchMap looks up the current
 * scene, so m_CurrentSceneId must be set before it is called; it starts a check each second in a
 * branch map and stops it elsewhere.
 */
namespace Fernreach.Client.World.Scenes;

// Watching over the player's time in a branch map.
public partial class JxSceneDataMgr
{
    private const float BranchMapCheckSeconds = 1f;

    private int mDefaultScene;
    private bool _isLeavingBranchMap;

    public FeederLineMap? CurrentFeederLineMap { get; private set; }

    public void UpdateBranchMap()
    {
        CurrentFeederLineMap = JxBranchMapDataMgr.Instance.GetBranchMapInfo(m_CurrentSceneId);
        if (CurrentFeederLineMap != null)
            TimerMgr.StartTimer(CheckMapTimeOut, BranchMapCheckSeconds, repeat: true);
        else
            TimerMgr.StopTimer(CheckMapTimeOut);
    }

    /// <summary>A group's creatures: shining ones first, then the rarer.</summary>
    [Unused]
    public List<BranchMapPetInfo> GetAppearPetByGroupId(int groupId)
    {
        var creatures = JxCharacterDataMgr.SharedInstance;
        List<BranchMapPetInfo> group = [];
        foreach (var row in GetAppearPetListByGroupId(groupId))
        {
            // Rows whose enemy or species is unknown are left out.
            if (
                creatures.GetLocalEnemyInfo(row.m_id) is { } enemy
                && creatures.GetLocalCharacter(enemy.m_petId) is { } species
            )
                group.Add(new(enemy.m_lv, species));
        }
        // A shining creature of rarity 1 comes before a plain one of rarity 5; equals keep the
        // table's order.
        return [.. group.OrderByDescending(pet => pet.IsFlash).ThenByDescending(pet => pet.Rare)];
    }

    private void CheckMapTimeOut()
    {
        // Leaving is only put off here, as the timer asks again a second later.
        if (
            CurrentFeederLineMap is not { } map
            || _isLeavingBranchMap
            || JxSceneMgr.Instance == null
            || !Attention.IsPlayerFree
            // A partner stays with the captain, and only the captain can lead them out.
            || JxMainPlayerController.SharedInstance.OrNull()?.IsTeamMember() == true
        )
            return;
        // With 30 seconds left on arrival, 29.9 elapsed counts as 29 and the player stays; at 30
        // they leave. A map no longer opening is left whatever its time.
        if (map.opening && map.remainingTime - (int)(Clock.RealTime - JxBranchMapDataMgr.Instance.LastTealTime) >= 1)
            return;

        // 0 means not looked up yet; the result is kept for later.
        if (mDefaultScene == 0)
        {
            var row = JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.BranchMapReturnScene);
            mDefaultScene = row == null ? CST_FIRST_SCENE_ID : JxUtils.ParseInt(row.m_nums);
        }
        // Keeps the following ticks from asking for the same move again.
        _isLeavingBranchMap = true;
        TransmitToTargetForSceneId(mDefaultScene);
    }
}
