/*
 * Two client requests are answered here, both against the stage state that StageProgress edits.
 * Opening a chest checks the stars and the chapter's three marks, sets one mark and grants the
 * drop. Buying attempts counts the purchase on the stage and charges the price listed for that
 * count.
 */
namespace Fernreach.Server.Modes.Stages;

/// <summary>Opens star chests and sells further attempts at the stages that limit them.</summary>
public sealed class StageRewards : Feature
{
    private StageProgress Progress => Get<StageProgress>();

    [Handles(ProtocolId.E_RECEIVE_CHAPTER_REWARD_1211)]
    private ReceiveChapterRewardSC OpenChest(ReceiveChapterRewardCS request)
    {
        int? rewardId = Tables.Area(request.chapterId)?.m_AreaRewardId;
        // Steps count from 1, so step 1 reads index 0. A missing reward row and a step outside its
        // list both give null and end in this refusal.
        var chest = Tables
            .Scene.m_areaRewardList.Find(row => row.m_areaRewardId == rewardId)
            ?.m_resetItemList.ElementAtOrDefault(request.step - 1)
            ?? throw new Refusal("There is no such chest.");
        Require(Progress.StarsOf(request.chapterId) >= chest.m_needStars, "You have too few stars.");
        var chapter = Progress.EditChapter(request.chapterId);
        // The array only holds copies of the flags, so the changed mark has to be written back to
        // the chapter.
        bool[] opened = [chapter.receivedReward1, chapter.receivedReward2, chapter.receivedReward3];
        Require(!opened[request.step - 1], "You have opened this chest already.");
        opened[request.step - 1] = true;
        (chapter.receivedReward1, chapter.receivedReward2, chapter.receivedReward3) = (opened[0], opened[1], opened[2]);

        var reply = new ReceiveChapterRewardSC();
        var inventory = Get<Inventory>();
        inventory.Unannounced(() => reply.reward.AddRange(inventory.GrantDrop(chest.m_rewardDropId)));
        return reply;
    }

    [Handles(ProtocolId.E_BUY_NPC_TIMES_1204)]
    private void BuyAttempts(BuyLevelAttackTimesCS request)
    {
        Require(Tables.Npc(request.levelId) is { } npc && !Progress.HasAttempts(npc), "You still have attempts left.");
        int purchase = ++Progress.EditLevel(request.levelId).boughtTimes;
        // The second purchase looks for the row whose m_actionTimes is 2.
        var price = Tables.Vip.m_vipTimeToPriceList.Find(row => row.m_actionTimes == purchase);
        if (price == null || purchase > Get<VipStanding>().Privileges.m_rbHardNpcTimes)
            throw new Refusal("You cannot buy more attempts today.");
        Get<Inventory>().Charge(price.m_rbHardNpcId, price.m_hardNpcPrice);
    }
}
