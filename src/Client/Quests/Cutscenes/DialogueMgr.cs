using System.Text;

namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>Decides whether a scripted scene may play, starts it, and ends every running one on a skip.</summary>
public sealed class DialogueMgr : Component
{
    private static DialogueMgr? m_Instance;

    // Set from a template or a debugger to try a script out.
    public string? v_TextAsset;
    public bool m_isStartText;
    public string v_DialogueTextName = "Dialogue1001";
    public bool m_isStart;
    public string v_ActionText = "";
    public bool m_isActionStart;

    private readonly List<DialogueControl> m_AllDialogueControl = [];
    private List<int> m_HaveUnlockId = [];

    public static DialogueMgr Instance =>
        m_Instance = m_Instance.OrNull()
            ?? Scene.Find<DialogueMgr>()
            ?? new SceneObject(nameof(DialogueMgr)).Add<DialogueMgr>();

    public bool IsPlaying => m_AllDialogueControl.Count > 0;

    /// <summary>A scripted scene has the player.</summary>
    public static bool IsSceneOn => m_Instance.OrNull()?.IsPlaying == true;

    public static void F_SetUILayerVisible(bool isVisible) => ShowLayer(JxTagLayer.Layer_UI, isVisible);

    public static void ShowLayer(int layer, bool isVisible)
    {
        if (ActionControl.WorldCamera is { } camera)
            camera.LayerMask = isVisible ? camera.LayerMask | (1 << layer) : camera.LayerMask & ~(1 << layer);
    }

    /// <summary>The world has gone from under a scene. The windows that outlive it need their cameras back.</summary>
    public static void Abandon()
    {
        ActionControl_UISet.SetVisible(true);
        m_Instance.OrNull()?.FinishDialogue();
    }

    public void F_SetHaveUnlockId(List<int> lockIds) => m_HaveUnlockId = lockIds;

    /// <summary>Plays a scene once. One with a main task plays while that is the current one.</summary>
    public void F_Start(int dialogueId)
    {
        if (m_HaveUnlockId.Contains(dialogueId))
            return;
        if (JxTaskDataMgr.SharedInstance.GetDialogueInfoById(dialogueId) is not { m_ScriptName.Length: > 0 } row)
        {
            Log.Error($"The scene {dialogueId} has no script.");
            return;
        }
        if (row.m_TaskId != 0 && JxTaskController.GetInstance().GetMainTask()?.taskId != row.m_TaskId)
            return;
        // The server's list comes only after the scene has begun.
        m_HaveUnlockId = [.. m_HaveUnlockId, dialogueId];
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_DIALOGUE_2017,
            new UnlockSceneDialogCS { sceneDialogId = dialogueId }
        );
        StartDialogueByName(row.m_ScriptName);
    }

    public void StartDialogueByName(string fileName)
    {
        if (JxFileUtils.ReadFileBytes($"/Xml/RC2/{fileName}.pb") is not { } bytes)
        {
            Log.Missing("scene script", fileName);
            return;
        }
        Log.Info($"The scene {fileName} begins.");
        JxFileUtils.DecryptTextData(bytes);
        F_Start(Encoding.UTF8.GetString(bytes), isFileName: false);
    }

    /// <summary>Starts a built-in script by its name, or the text of a script.</summary>
    public void F_Start(string fileName, bool isFileName)
    {
        // First, because letting go of the stick ends a walk.
        JxMainPlayerController.SharedInstance?.PauseForScene();
        Joystick.SharedInstance?.StopMove();
        if ((isFileName ? LoadLuaFile(fileName) : ParseTxt(fileName)) is { v_Action.Count: > 0 } mode)
            m_AllDialogueControl.Add(new(mode));
    }

    /// <summary>The skip: undoes what the running scenes did and gives the world back to the player.</summary>
    public void F_Exit()
    {
        Log.Info("The scene is skipped.");
        m_AllDialogueControl.ForEach(control => control.F_Exit());
        m_AllDialogueControl.Clear();
        DialogueControl.ReleasePlayer();
    }

    /// <summary>Shows off the camera moves, again and again.</summary>
    [Unused]
    public void StartAction()
    {
        var moves = Enumerable.Range(0, 8).Select(_ => new ActionMode_CameraMove(Vector3.Zero, Rng.Range(1.5f, 3f)));
        _ = new DialogueControl(
            new([new ActionMode_UICinema(true), .. moves, new ActionMode_UICinema(false)], StartAction)
        );
    }

    protected override void OnCreate() => Object.KeepAcrossScenes();

    protected override void OnUpdate()
    {
        if (m_isStartText && v_TextAsset != null)
            F_Start(v_TextAsset, isFileName: false);
        if (m_isStart)
            F_Start(v_DialogueTextName, isFileName: true);
        if (m_isActionStart)
            F_Start(v_ActionText, isFileName: false);
        m_isStartText = m_isStart = m_isActionStart = false;
    }

    private DialogueMode? LoadLuaFile(string fileName)
    {
        var path = "Dialogue/" + fileName;
        if (BuiltInAssets.Load<string>(path) is { Length: > 0 } text)
            return ParseTxt(text);
        Log.Error($"The scene script {path} is missing or empty.");
        return null;
    }

    private DialogueMode? ParseTxt(string txt) => ParseDialogueTxt.F_GetDialogue(txt, FinishDialogue);

    private void FinishDialogue()
    {
        if (IsPlaying)
            Log.Info("The scene ends.");
        ActionControl_CameraRecord.v_RecordPos.Clear();
        ActionControl_NPCCreate.v_AllCloneEntity.Clear();
        PixelCameraFollow.F_SetState(false);
        m_AllDialogueControl.Clear();
    }
}
