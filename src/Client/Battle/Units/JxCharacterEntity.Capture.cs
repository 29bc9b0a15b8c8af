/*
 * Stages the throw of a ball at a unit, from a result that is known before the first frame.
 * ChangeToBeCatchedState stores that result and enters the state; BeCaught plays the part common
 * to both outcomes and then continues with StayInBall or BreakFree. StayInBall waits for
 * m_isCatchedProcFinished, which RenameRB and FreeRB set when the player answers the window, and
 * only then takes the unit out of the battle. BreakFree shows the unit again and returns it to its
 * previous state.
 */
using static Fernreach.Client.Battle.Staging.JxMainCameraController;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const int BallShakes = 3;

    /// <summary>Up to this player level, a caught creature cannot be released on the spot.</summary>
    private const int LastLevelWithoutRelease = 5;

    /// <summary>Plays out a throw whose outcome the server has already decided.</summary>
    public void ChangeToBeCatchedState(CatchPetSC catchInfo, PetBallId ballId)
    {
        (m_catchRbInfo, m_currCatchBallId) = (catchInfo, ballId);
        m_stateMachine.ChangeState(new JxCharacterEntity_BeCatchedState());
    }

    /// <summary>
    /// Before a throw there is no result, so both this and HasBrokenFree are false.
    /// </summary>
    public bool IsBeCatched() => m_catchRbInfo?.catchRs == true;

    /// <summary>An orb has been thrown at it in vain.</summary>
    public bool HasBrokenFree => m_catchRbInfo?.catchRs == false;

    public void RenameRB()
    {
        m_isCatchedProcFinished = true;
        if (m_catchRbInfo?.cardInfo is { } card && !JxTeamsData.SharedInstance.IsInPveFormation(card.id))
            JxPopupWindow.ShowText("CATCH_STORED", m_characterName);
    }

    public void FreeRB() => m_isCatchedProcFinished = true;

    /// <summary>The player's own creature keeps out of the picture while a ball is thrown.</summary>
    public void DoCameraAnimation(AnimationType type, int userData)
    {
        if (!IsPlayers || IsInDeadState)
            return;
        if (type is AnimationType.E_CATCH_RB_SUCC_START or AnimationType.E_CATCH_RB_FAIL_START)
            StartRoutine(MakeWayForThrow);
        else if (type is AnimationType.E_CATCH_RB_SUCC_END or AnimationType.E_CATCH_RB_FAIL_END)
            Hide(false);
    }

    private IEnumerator MakeWayForThrow()
    {
        Hide(true);
        yield return Wait.Seconds(2.13f);
        Hide(false);
    }

    private IEnumerator BeCaught()
    {
        // Read once, so that the opening and closing camera animations and the branch between them
        // agree.
        bool isCaught = IsBeCatched();
        MoveCamera(
            isCaught ? AnimationType.E_CATCH_RB_SUCC_START : AnimationType.E_CATCH_RB_FAIL_START,
            (int)m_currCatchBallId
        );
        yield return Wait.Seconds(0.9f);
        PlaySound("RB_SE_Petball_Catch_Throw");
        yield return Wait.Seconds(0.8f);
        yield return FadeOut("Character/RampAndFresnel(Alpha)", (material, alpha) =>
            material.SetFloat(Material.AlphaProperty, alpha)
        );
        Hide(true);
        yield return Wait.Seconds(1);
        if (isCaught)
            ShowHpBar(false);
        // Whatever the outcome, 6.5 seconds of waiting lie between hiding the unit and the result:
        // 1 and 2.5 here, then one for each of the three shakes.
        yield return Wait.Seconds(2.5f);
        for (int shake = 0; shake < BallShakes; shake++)
        {
            PlaySound("RB_SE_Petball_Shake");
            yield return Wait.Seconds(1);
        }
        yield return isCaught ? StayInBall() : BreakFree();
        MoveCamera(
            isCaught ? AnimationType.E_CATCH_RB_SUCC_END : AnimationType.E_CATCH_RB_FAIL_END,
            (int)m_currCatchBallId
        );
        JxLockScreenWindow.Hide();
    }

    private IEnumerator StayInBall()
    {
        PlaySound("RB_SE_Petball_Catch_Succ");
        yield return Wait.Seconds(1);
        TipAlone("BATTLE_DLG_023");
        // Lifted ahead of the wait on the window's buttons; the call at the end of BeCaught comes
        // only after that wait.
        JxLockScreenWindow.Hide();
        // No window opens in these cases, so no button could set the flag, and the wait below
        // would not end.
        if (IsInSafari || m_catchRbInfo?.cardInfo is not { } card)
            m_isCatchedProcFinished = true;
        else if (JxPlayer.sharedInstance.GetLv() > LastLevelWithoutRelease)
            JxGetCharacterWindow.Create(card, m_characterName, RenameRB, FreeRB, m_catchRbInfo.isToMail);
        else
            JxGetCharacterWindow.CreateAndHideFreeBtn(card, m_characterName, RenameRB);
        yield return Wait.Until(() => m_isCatchedProcFinished);

        // The unit is out of the queue and stripped of its statuses before listeners hear that it
        // is gone, and the avatar is destroyed last.
        LeaveQueue();
        RemoveFromEntityList();
        ClearAllBuffers();
        Messenger.Broadcast(JxMacro.CST_I_AM_DEAD, this);
        m_avatar.Destroy(7);
    }

    private IEnumerator BreakFree()
    {
        PlaySound("RB_SE_Petball_Catch_Fail");
        yield return Wait.Seconds(0.5f);
        Hide(false);
        m_stateMachine.ChangeToPrevState();
        BattleTips.Show("BATTLE_DLG_026");
        foreach (var material in m_SMRendererArr.Select(renderer => renderer.Material))
        {
            string name = material.Name;
            // "Body" outweighs the other words: a material named "Wing" gets the transparent
            // shader, one named "Body_Wing" the ordinary one. The shaders are set here because the
            // fade-out in BeCaught ran on an alpha shader.
            bool isCutOut =
                !name.Contains("Body") && (name.Contains("Eye") || name.Contains("Mouth") || name.Contains("Wing"));
            material.Shader = isCutOut ? TransparentShader : "Character/RampAndFresnel";
        }
        yield return Wait.Seconds(1);
        Messenger.Broadcast(JxMacro.BATTLE_PLAYER_SKIP_THIS_TURN);
    }
}
