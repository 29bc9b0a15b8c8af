/*
 * Shows its name from the start and, after a battle fought for a task, says the lines that follow
 * from it.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>An NPC who stands in nobody's way.</summary>
public sealed class JxNormalNpcController : JxNpcControllerBase
{
    protected override void OnStart()
    {
        base.OnStart();
        ShowName(true);
    }

    protected override void OnReset(RbMapNpcInfo mapNpcInfo) => ShowName(true);

    protected override void BattleOver()
    {
        base.BattleOver();
        if (m_taskModel is not { IsBattle: true } model)
            return;
        // Only a lost BeatNpc task brings the defeat lines; other battle tasks go on to
        // questDialogBefore, won or lost.
        if (model.conditionType == TaskConditions.BeatNpc && !JxBattleDataMgr.SharedInstance.m_battleIsWin)
            Say(Chat(m_localNpcInfo.m_battleFailChatAfter));
        else
            Discuss(model.questDialogBefore);
    }
}
