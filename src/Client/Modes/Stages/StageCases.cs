/*
 * Stores the chapter list from an Ok answer before broadcasting InstancePrepareUpdateNpc, so that
 * listeners find the new list, and hands the reward of an accepted chest claim to ItemCases
 * together with its message.
 */
namespace Fernreach.Client.Modes.Stages;

/// <summary>The messages about the story stages, heard whichever window is open.</summary>
internal static class StageCases
{
    [CasesOf<JxAppManager>]
    private static void InstanceDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHAPTERS_1201 when msg.Ok:
                JxInstanceDataMgr.SharedInstance.SetPbChapterList(msg.Read<GetChaptersSC>());
                Messenger.Broadcast(JxMacro.InstancePrepareUpdateNpc);
                break;
            case ProtocolId.E_RECEIVE_CHAPTER_REWARD_1211 when msg.Accept(out ReceiveChapterRewardSC chest):
                ItemCases.TakeUnannounced(chest.reward, msg);
                break;
        }
    }
}
