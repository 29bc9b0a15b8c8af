namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>Performs one step of a scene. A step that cannot be performed never finishes, which leaves only the skip.</summary>
public abstract class ActionControl
{
    public Callback? m_CallBack;

    public static Camera? WorldCamera => CameraMgr.Existing?.Camera.OrNull();

    public abstract void F_Execute();

    /// <summary>Undoes the step when the scene is skipped.</summary>
    public virtual void F_Cancel() { }

    protected static void Complain(string text) => Log.Error($"Cut scene: {text}");

    protected void Finish() => m_CallBack?.Invoke();
}
