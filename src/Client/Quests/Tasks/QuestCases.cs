/*
 * Passes server replies on to the managers that keep or show their content: unlocked dialogues,
 * finished tutorials and the pay of a completed task.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>The messages about tasks, scenes and tutorials, heard whichever window is open.</summary>
internal static class QuestCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_DIALOGUE_2017 when msg.Ok:
                DialogueMgr.Instance.F_SetHaveUnlockId(msg.Read<UnlockSceneDialogSC>().ids);
                break;
            case ProtocolId.E_ALL_FINISHED_GUIDE_LIST_6603 when msg.Ok:
                JxTutorialDataMgr.SharedInstance.UpdateFinishedList(msg.Read<GuideInfoSC>());
                break;
            // Unlike the cases above, this one has no Ok guard: when Accept returns false, ShowPay
            // still runs and gets null.
            case ProtocolId.E_COMPLETE_TASK_8002:
                JxTaskController.GetInstance().ShowPay(msg.Accept(out CompleteTaskSC task) ? task : null);
                break;
        }
    }
}
