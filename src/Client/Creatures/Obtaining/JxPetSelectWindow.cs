/*
 * Takes a new player from the click on an orb to the arrival of the first creature.
 * OnHandleSelectBall starts OpenBall, which plays the opening and then shows the starter in an
 * info window; its choice comes back to OnSelectPet, which sends the request. NetworkProc waits
 * for the card list that adds the creature and presents it, and confirming there runs AutoDoTask,
 * which removes this window and sets off on the first task.
 */
namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>The three orbs from which a new player chooses their first creature.</summary>
public sealed class JxPetSelectWindow : Component
{
    /// <summary>
    /// Longer than the 1.7 + 0.3 + 0.7 = 2.7 seconds after which OpenBall lifts the lock itself.
    /// </summary>
    private const float OpeningLockSeconds = 10;

    [Bound]
    private List<SceneObject> BallGroup = [];

    private bool isOpenGet;

    public static void Create() => ResourceMgr.CreateUiPrefab("JxPetSelectWindow");

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    protected override void OnStart() => ResourceMgr.LoadUIEffect("1100055")?.AttachTo(Object.Child("Air"));

    private static void OnSelectPet(int petId) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CREATE_PLAYER_1006,
            new SelectRoleCS { selectedFormationIds = { petId } }
        );

    private static IEnumerator OpenBall(ClipPlayer ball, int petId)
    {
        JxLockScreenWindow.Create(OpeningLockSeconds);
        Sparkle("1100056", 1.7f);
        JxGameEntityUtils.PlayAnimation(ball, "jitter", 0.3f, true, 1f);
        yield return Wait.Seconds(1.7f);
        JxGameEntityUtils.PlayAnimation(ball, "open", 0.3f, false, 1f);
        yield return Wait.Seconds(0.3f);
        Sparkle("RB_Eff_UIEff_open", 0.7f);
        yield return Wait.Seconds(0.7f);
        JxLockScreenWindow.Hide();
        JxPetSelectInfoWindow.Create(petId, OnSelectPet);
        yield return Wait.Seconds(1);
        JxGameEntityUtils.PlayAnimation(ball, JxAvatarMgr.Idle, 0, true, 1f);

        void Sparkle(string effectName, float seconds)
        {
            var effect = ResourceMgr.LoadUIEffect(effectName);
            effect?.AttachTo(ball.Object);
            effect?.Destroy(seconds);
        }
    }

    private void OnHandleSelectBall(int index)
    {
        // An orb without an offer or without a clip player ignores the click.
        if (
            JxUserDataMgr.SharedInstance.GetPetSelectInfo(index) is { } offer
            && BallGroup[index].GetInChildren<ClipPlayer>() is { } ball
        )
            StartRoutine(OpenBall(ball, offer.m_petId));
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_CREATE_PLAYER_1006)
            msg.Accept();
        // The order of the tests matters: Accept is reached only for a card list, and no longer
        // once isOpenGet is set, so later lists are not taken here.
        if (
            msg.msgType != ProtocolId.E_GET_CHARACTER_LIST_1401
            || isOpenGet
            || !msg.Accept(out GetCardsSC list)
            || !list.isAdd
        )
            return;
        foreach (var card in list.cards)
        {
            isOpenGet = true;
            JxGetCharacterWindow.CreateAndHideFreeBtn(card, card.name ?? "", AutoDoTask);
        }
    }

    private void AutoDoTask()
    {
        Object.Destroy();
        // A null or empty task list does not match the pattern, and then only the window closes.
        if (JxTaskController.GetInstance().GetCityShowAllTask() is [var first, ..])
            JxMainPlayerController.SharedInstance?.TaskPathFinding(first);
    }
}
