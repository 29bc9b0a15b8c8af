using System.Collections;

namespace Fernreach.Client.World.Actors;

// Meeting wild creatures: hidden ones by chance in tall grass, visible ones by walking into them.
public sealed partial class JxMainPlayerController
{
    /// <summary>Visible creatures leave the player alone this long after a battle, and after one was asked for.</summary>
    private const float PeaceAfterBattle = 4f,
        PeaceAfterRequest = 2f;

    private static readonly Wait mDieTipsSecond = Wait.Seconds(4f);

    /// <summary>The grass area in which the player stands; 0 outside.</summary>
    private int m_appearAreaId;
    private bool m_absolute;
    private bool mIsShowDieTips;
    private SceneObject? m_LastMeetPetObj;
    private float m_LastRequestFightTime;

    public bool IsEncounterForced => m_absolute;

    /// <summary>Makes the next step into tall grass an encounter, come what may.</summary>
    public void AbsoluteTriggerPet() => m_absolute = true;

    public bool CheckInGrass(int grassId) => grassId == m_appearAreaId;

    public void StopFormationUnusableTips() => StopRoutine(ShowPetDieTips);

    private void TriggerGrassArea(int grassId, bool enter)
    {
        if (enter)
        {
            m_appearAreaId = grassId;
            if (
                m_seekInfo.GetCurrentType() == JxSeekInfo.SeekInfoType.Grass
                && m_seekInfo.GetCurrentSeekId() == grassId
            )
                StartRoutine(SayArrived);
        }
        else if (CheckInGrass(grassId)) // The next area may have been entered already.
            LeaveGrass();
    }

    /// <summary>
    /// The walk goes on into the grass, and who is told at its edge stops there. After a journey the sign with the area's name comes
    /// first, since both stand in the same place.
    /// </summary>
    private IEnumerator SayArrived()
    {
        yield return Wait.While(() =>
            CheckState(CharacterState.PATHFINDING)
            || IsCallPending(NameArea)
            || JxCheckPointTips.SharedInstance?.IsDisPlay() == true
        );
        if (m_appearAreaId != 0 && !JxBattleManager.IsInBattleScene())
            JxPopupWindow.ShowText("TASK_REACH");
    }

    private void LeaveGrass()
    {
        (m_appearAreaId, mIsShowDieTips) = (0, false);
        StopFormationUnusableTips();
    }

    private void TriggerGrass(SceneObject tuft)
    {
        if (!m_absolute && currentState is CharacterState.PATHFINDING or CharacterState.BATTLE)
            return;
        if (!JxTeamsData.IsPveFormationUsable())
        {
            if (!mIsShowDieTips)
                StartRoutine(ShowPetDieTips);
        }
        else if (
            tuft.Get<GrassInfoMode>()?.v_GrassMode?.m_obvious != true
            && m_finishInit
            && m_appearAreaId != 0
            && RateEncounterEnemy()
        )
            Encounter(null);
    }

    private bool RateEncounterEnemy()
    {
        (var isForced, m_absolute) = (m_absolute, false);
        return Rng.Value < JxSceneMgr.EncounterRate || isForced;
    }

    private void TriggerGrassPet(SceneObject creature)
    {
        if (
            JxBattleManager.IsInBattleScene()
            || creature == m_LastMeetPetObj
            || Clock.Time - JxBattleManager.v_LastGrassFinishTime < PeaceAfterBattle
            || Clock.Time - m_LastRequestFightTime < PeaceAfterRequest
            || m_appearAreaId == 0
            || !JxTeamsData.IsPveFormationUsable()
            || Attention.IsWorldCovered
            || Attention.IsPlayerArriving
        )
            return;
        (m_LastRequestFightTime, m_LastMeetPetObj) = (Clock.Time, creature);
        Encounter(creature.Get<GrassPetMode>()?.v_GrassCard);
    }

    private void Encounter(GrassCard? card)
    {
        StopMove(CharacterState.BATTLE);
        if (!JxBattleManager.OnTriggerRB(m_appearAreaId, card))
            LeaveBattle();
    }

    /// <summary>There is no battle after all. The creature that was touched may be touched again.</summary>
    private void LeaveBattle()
    {
        m_LastMeetPetObj = null;
        if (CheckState(CharacterState.BATTLE))
            SwitchState(CharacterState.IDLE);
    }

    /// <summary>The player has stopped for a battle or a journey that the server then refuses.</summary>
    private void ResumeIfRefused(RspMsgCntx msg)
    {
        if (msg.Ok)
            return;
        if (msg.msgType is ProtocolId.E_APPEAR_PET_2007 or ProtocolId.E_START_BATTLE_1202)
            LeaveBattle();
        else if (msg.msgType == ProtocolId.E_EnterSceneCS_2005)
            LeaveTransmit();
    }

    private IEnumerator ShowPetDieTips()
    {
        while (m_appearAreaId != 0 && !JxTeamsData.IsPveFormationUsable())
        {
            JxPopupWindow.ShowPopupWindow(JxTeamsData.RemarkOnHealth("PVE_FORMATION_USABLE_TIPS"));
            mIsShowDieTips = true;
            yield return mDieTipsSecond;
        }
    }
}
