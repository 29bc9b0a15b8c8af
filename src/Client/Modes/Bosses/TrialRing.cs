namespace Fernreach.Client.Modes.Bosses;

/// <summary>Asks for the next floor of the trial of beasts, says what awaits there, and fights it with the team of the adventures.</summary>
public static class TrialRing
{
    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    public static void Enter()
    {
        var request = new DogzTrialStartBattleCS();
        request.petIs.AddRange(JxTeamsData.SharedInstance.GetPveTeamCardList().Select(card => card.id));
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DEVICE_ANIMAT_22010, request);
    }

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_DEVICE_ANIMAT_22010 && msg.Accept(out DogzTrialStartBattleSC trial))
            Attention.WhenFree(() => Offer(trial));
    }

    private static void Offer(DogzTrialStartBattleSC trial)
    {
        var omens = trial.buffIds.Select(id => JxLocalDataMgr.Instance.F_GetAnimalTrailBuffInfo(id)?.m_buffDesc);
        JxQueryWindow.Ask(
            "BEAST_TRIAL_ENTER",
            Localization.Format(
                "BEAST_TRIAL_ASK",
                trial.floor,
                trial.enemy.Count,
                trial.enemy[0].level,
                string.Join(' ', omens)
            ),
            () => Fight(trial)
        );
    }

    /// <summary>The trial's own team is only set while the battle is launched: whoever is in a team cannot be let go.</summary>
    private static void Fight(DogzTrialStartBattleSC trial)
    {
        string noTeam = Hub.GetFormationAnimat().m_FormationInfo;
        Hub.SetFormationAnimat(Hub.GetFormationPVE().m_FormationInfo);
        Hub.m_animalTrialFloor = trial.floor;
        JxBattleManager.OnMythicalAnimalTrialBattle(trial);
        Hub.SetFormationAnimat(noTeam);
    }
}
