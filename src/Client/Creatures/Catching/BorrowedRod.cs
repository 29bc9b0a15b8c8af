/*
 * Takes fishing from the question to its outcome. The public Cast checks team and vigour and asks;
 * on consent the private Cast locks the screen and WaitForABite plays the throw, then sends the
 * request. The reply comes back through Store, which starts Land to end in a battle or a find, or
 * just puts the rod away on a refusal.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>Casts the rod that an angler lends. What bites is fought at once.</summary>
public static class BorrowedRod
{
    private const float CastSeconds = 1.2f;
    private const float PatienceSeconds = 1.2f;
    private const float LandingSeconds = 0.9f;

    /// <summary>
    /// Looked up at each use, so a step that follows a wait or a reply meets the present hero, or
    /// null.
    /// </summary>
    private static JxMainPlayerController? Hero => JxMainPlayerController.SharedInstance.OrNull();

    /// <summary>Null in the saddle, where the rod is held out of sight.</summary>
    private static JxEntityAppearence? Look =>
        Hero is { GetIsRide: false } hero ? hero.GetInChildren<JxEntityAppearence>() : null;

    public static void Cast()
    {
        if (Hero is not { } hero || !JxBattleManager.CheckTeam())
            return;
        if (!JxPlayer.sharedInstance.IsEnoughTiredTrigRB())
        {
            JxPopupWindow.ShowText("VIGOUR_USED_UP");
            return;
        }
        // This amount is just for the question's text; whether there is enough was settled above.
        int vigour = JxUserDataMgr.SharedInstance.GetMinTiredTrigRB();
        JxQueryWindow.Ask("FISHING_CAST", Localization.Format("FISHING_ASK", vigour), () => Cast(hero));
    }

    private static void Cast(JxMainPlayerController hero)
    {
        // The lock lasts 1.2 + 1.2 = 2.4 seconds, the sum of the two waits in WaitForABite. Change
        // the waits and the lock together.
        JxLockScreenWindow.Create(CastSeconds + PatienceSeconds);
        hero.StartRoutine(WaitForABite(hero));
    }

    private static IEnumerator WaitForABite(JxMainPlayerController hero)
    {
        FaceWater(hero);
        // Look is evaluated again at each step, so if the hero mounts midway the remaining
        // animations are skipped, but the request is still sent.
        Look?.AddFishModle();
        Look?.PlayAnimation(JxCharacterAnimName.FISH_FISHINGSTART, false);
        yield return Wait.Seconds(CastSeconds);
        Look?.PlayAnimation(JxCharacterAnimName.FISH_FISHING, true);
        yield return Wait.Seconds(PatienceSeconds);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_FISHINGCS_2041, new FishingCS());
    }

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_FISHINGCS_2041)
            return;
        // The rod has been out since the cast, so a refusal must put it away too; Land does so
        // after a success.
        if (!msg.Accept(out FishingSC bite))
            PutAway();
        else if (Hero is { } hero)
            hero.StartRoutine(Land(bite));
    }

    private static IEnumerator Land(FishingSC bite)
    {
        JxLockScreenWindow.Create(LandingSeconds);
        Look?.PlayAnimation(JxCharacterAnimName.FISH_FISHINGDONE, false);
        yield return Wait.Seconds(LandingSeconds);
        // The rod goes before the battle or the popup begins, so neither starts with it in hand.
        PutAway();
        // The first enemy listed is the one fought. A missing or empty list means no creature bit,
        // and the popup reports itemN.
        if (bite.enemyAppearedSC?.enemy is [var fish, ..])
            JxBattleManager.OnFishingRB(fish);
        else
            JxPopupWindow.ShowText("FISHING_FOUND", bite.itemN);
    }

    private static void PutAway()
    {
        Look?.RemoveFishModle();
        Look?.PlayAnimation(JxAvatarMgr.Idle, true);
    }

    private static void FaceWater(JxMainPlayerController hero)
    {
        // Without map information the list is empty and the hero keeps facing the same way.
        // Otherwise the smallest ground distance wins: of 12, 5 and 9, the water at 5.
        var waters = RbMapDataMgr.LocalMapInfo?.m_WaterInfo.Select(water => Placement.Of(water).Position) ?? [];
        var position = hero.Object.Position;
        if (waters.OrderBy(middle => Vector3.GroundDistance(middle, position)).ToList() is [var nearest, ..])
            hero.LookAtTargetPoint(nearest);
    }
}
