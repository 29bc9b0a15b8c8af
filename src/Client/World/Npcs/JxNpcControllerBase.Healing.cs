/*
 * Plays the healing ceremony as a state of the NPC: entering CHARACTERCENTRE starts a routine that
 * locks the screen, hides the main screen and names, and builds a holder for the orbs and glows.
 * The nurse turns round, bows once for each card of the PVE team and lays an orb each time.
 * RecoverCharacter from the visiting code then asks the server to heal, she turns back, the holder
 * is destroyed and her closing words lead to the idle state.
 */
namespace Fernreach.Client.World.Npcs;

// The nurse's little ceremony in a healing centre.
public partial class JxNpcControllerBase
{
    /// <summary>
    /// Long enough that in practice the lock ends only through the Hide call at the end of the
    /// ceremony.
    /// </summary>
    private const float UntilLifted = 100_000_000;
    private const int TurnStep = 10,
        AboutFace = 180;
    private const float BallScale = 0.7f,
        GlowHeight = 1.27f,
        TrayDistance = 1.4f;

    /// <summary>The places on the machine's tray, in the space of its holder, where z is up.</summary>
    private static readonly Vector3[] ballPosArray =
    [
        new(-0.57f, -9.27f, 1.4f),
        new(0, -9.27f, 1.4f),
        new(0.58f, -9.27f, 1.4f),
        new(-0.57f, -8.7f, 1.4f),
        new(0, -8.7f, 1.4f),
        new(0.58f, -8.7f, 1.4f),
    ];

    public void ChangeCharacterCentreState() => SwitchState(CharacterState.CHARACTERCENTRE);

    protected override void CharacterCentreStateEnter()
    {
        // Entering the state again restarts the ceremony instead of running two side by side.
        StopRoutine(StartCharacterCentreAnimation);
        StartRoutine(StartCharacterCentreAnimation);
    }

    private static void LoadCharacterCentreEffect(SceneObject holder)
    {
        // All six places glow, however many orbs follow; only the height differs from an orb's,
        // 1.27 instead of 1.4.
        foreach (var place in ballPosArray)
            ResourceMgr.CreateEffectByAb(holder, place.WithZ(GlowHeight), "120002");
        ResourceMgr.CreateEffectByAb(holder, Vector3.Zero, "120004");
    }

    private static void InstanceBall(SceneObject holder, Vector3 position)
    {
        if (ResourceMgr.CreateBuiltIn("Prefabs/CharacterCentre/CharacterCentreBall") is { } ball)
            new Placement(position, Vector3.Zero, new(BallScale)).Apply(ball, holder);
    }

    /// <summary>Her name would cover the orbs, and the player's own would cover her.</summary>
    private void ShowNames(bool show)
    {
        GetNameController?.Object.SetActive(show);
        MainPlayer?.GetNameController?.Object.SetActive(show);
    }

    private IEnumerator StartCharacterCentreAnimation()
    {
        JxLockScreenWindow.Create(UntilLifted);
        // The panel that led here closes first, and would bring the main screen back.
        yield return null;
        HideMainScreen();
        ShowNames(false);
        var holder = new SceneObject("CharacterCentreBall");
        LoadCharacterCentreEffect(holder);
        // Tips the holder so that its z axis points up. This has to come before TransformPoint,
        // which must see the final rotation.
        holder.LocalEulerAngles = new(-90, 0, 0);
        // The tray goes behind the nurse, wherever her counter stands.
        var tray = holder.TransformPoint((ballPosArray[1] + ballPosArray[4]) / 2);
        // The tray's centre lies midway between the middle places of both rows, at (0, -8.985,
        // 1.4) in the holder. Subtracting its offset puts that centre, not the holder's origin,
        // 1.4 behind her; the height is then set to 0.
        holder.Position = (NpcGo.Position - NpcGo.Forward * TrayDistance - tray).WithY(0);

        PlayAnimation(IdleClip, true);
        yield return Turn(from: 0, to: AboutFace);
        var pveCardList = JxTeamsData.SharedInstance.GetPveTeamCardList();
        foreach (var place in ballPosArray.Take(pveCardList.Count))
        {
            PlayAnimation("bow", false);
            // Also ends when the animation is gone, so a lost avatar cannot hold up the ceremony.
            yield return Wait.While(() => m_characterAnimation.OrNull()?.IsPlaying("bow") == true);
            PlayAnimation(IdleClip, true);
            InstanceBall(holder, place);
            yield return Wait.Seconds(0.1f);
        }
        // An empty team sends no request, though she still turns and speaks.
        if (pveCardList.Count > 0)
            RecoverCharacter();
        yield return Turn(from: AboutFace, to: 0);

        holder.Destroy();
        ShowNames(true);
        JxLockScreenWindow.Hide();
        Say([Localization.Get("CHARACTER_CENTRE_STORY_LOG2")], SwitchIdle);
    }

    /// <summary>
    /// Turns by 10 degrees a frame, so 0 to 180 takes 18 frames. The loop ends only on an exact
    /// match, so the two angles must differ by a multiple of TurnStep.
    /// </summary>
    private IEnumerator Turn(int from, int to)
    {
        for (var yaw = from; yaw != to; )
        {
            yaw += TurnStep * Math.Sign(to - from);
            Object.LocalEulerAngles = Vector3.Up * yaw;
            yield return null;
        }
    }
}
