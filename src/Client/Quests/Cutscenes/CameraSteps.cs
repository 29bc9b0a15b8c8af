/*
 * Performs the camera steps of a scene. F_Execute notes where the camera stands, starts the change
 * and reports the end through Finish, at once or as the callback of a longer movement; F_Cancel
 * puts the camera back. Recording and resetting share one static stack, so a record must come
 * before its reset. Without a camera only the move still finishes; the others leave the scene
 * waiting for the skip.
 */
namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>Finishes when the camera has caught up with a character; the following goes on after that.</summary>
public sealed class ActionControl_CameraBind(ActionMode_CameraBind step) : ActionControl
{
    /// <summary>
    /// Null until the following has begun, so that cancelling a step that never got so far leaves
    /// the camera where it is.
    /// </summary>
    private Vector3? m_OldCameraPos;

    public override void F_Execute()
    {
        if (WorldCamera is not { } camera)
        {
            Complain("there is no camera to follow with.");
            return;
        }
        if (DialogueControl.F_GetEntityControl(step.v_BindNpcName) is not { } character)
            return;
        if (character.GetInChildren<NavAgent>() is not { } agent)
        {
            Complain($"{step.v_BindNpcName} cannot walk, so the camera cannot follow.");
            return;
        }
        m_OldCameraPos = camera.Object.Position;
        PixelCameraFollow.F_FollowEntity(camera.Object, agent.Object, Finish);
    }

    public override void F_Cancel()
    {
        // Stopped first, or the following could move the camera away from the restored position.
        PixelCameraFollow.F_Destroy();
        if (m_OldCameraPos is { } position)
            WorldCamera?.Object.Position = position;
    }
}

public sealed class ActionControl_CameraMove(ActionMode_CameraMove step) : ActionControl
{
    private Vector3 m_OldPos;
    private PixelCameraMove? m_MoveControl;

    public override void F_Execute()
    {
        if (WorldCamera is not { } camera)
        {
            Complain("there is no camera to move.");
            Finish();
            return;
        }
        m_OldPos = camera.Object.Position;
        m_MoveControl = PixelCameraMove.F_Move(camera, step.v_TargetPos, step.v_SpendTime, Finish);
    }

    public override void F_Cancel()
    {
        m_MoveControl.OrNull()?.F_Clear();
        WorldCamera?.Object.Position = m_OldPos;
    }
}

/// <summary>Records and resets pair up like brackets.</summary>
public sealed class ActionControl_CameraRecord : ActionControl
{
    /// <summary>
    /// Last in, first out: after records at A and then B, the first reset goes to B and the second
    /// to A.
    /// </summary>
    public static readonly Stack<Vector3> v_RecordPos = [];

    private Vector3 m_RecordPos;

    public override void F_Execute()
    {
        if (WorldCamera is not { } camera)
        {
            Complain("there is no camera.");
            return;
        }
        v_RecordPos.Push(m_RecordPos = camera.Object.Position);
        Finish();
    }

    public override void F_Cancel()
    {
        // Pops only this step's own position. If a reset has taken it already, or a later record
        // lies on top, the stack stays as it is.
        if (v_RecordPos.TryPeek(out var top) && top == m_RecordPos)
            v_RecordPos.Pop();
    }
}

public sealed class ActionControl_CameraReset : ActionControl
{
    private Vector3? m_OldPos;

    public override void F_Execute()
    {
        // The camera is checked before the stack is touched, so a reset that fails for want of one
        // uses up no recorded position.
        if (WorldCamera is not { } camera)
        {
            Complain("there is no camera.");
        }
        else if (!ActionControl_CameraRecord.v_RecordPos.TryPop(out var recorded))
        {
            Complain("the camera has no place to go back to.");
        }
        else
        {
            (m_OldPos, camera.Object.Position) = (camera.Object.Position, recorded);
            Finish();
        }
    }

    public override void F_Cancel()
    {
        if (m_OldPos is { } position)
            WorldCamera?.Object.Position = position;
    }
}
