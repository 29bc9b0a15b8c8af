/*
 * Routes server messages about wild creatures and incense into the stores and the scene. Where a
 * case's guard calls Accept, a refused reply matches nothing and changes nothing.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>The messages about wild creatures and lures, heard whichever window is open.</summary>
internal static class CatchingCases
{
    private const float GrassPetDelay = 0.02f;

    [CasesOf<JxAppManager>]
    private static void Store(JxAppManager app, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_INSCENSE_DIS_APPEAR_1468 when msg.Accept(out DisappearSC gone):
                JxSceneDataMgr.SharedInstance.SetUnCatchPetList = gone.petIds;
                break;
            // Accept runs before the check for the main screen, so the reply is accepted even when
            // that screen exists and InsInfo is left alone here.
            case ProtocolId.E_INSCENSE_INFO_1461
                when msg.Accept(out IncenseInfoSC incense) && JxCityMainUICtrl.GetInstance() == null:
                JxInsData.GetInstance().InsInfo = incense;
                break;
            // The popup that asked has closed by the time of a refusal.
            case ProtocolId.E_REFRESHGRASSCARD_2019:
                // Called for its handling of a refusal; the result is dropped because there is
                // nothing to store.
                msg.Accept();
                break;
            case ProtocolId.E_GrassCardInfo_2018 when msg.Accept(out GrassCardInfoSC cards):
                // The delay needs a coroutine, and the application manager runs it, so it does not
                // depend on a window staying open.
                app.StartRoutine(DelayUpdateGrassPet(cards));
                break;
        }
    }

    private static IEnumerator DelayUpdateGrassPet(GrassCardInfoSC cards)
    {
        yield return Wait.Seconds(GrassPetDelay);
        JxCharacterControllerMgr.CreateGrassPet(cards);
    }
}
