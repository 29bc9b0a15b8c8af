/*
 * Shows one bubble for a time that grows with its number of lines, then calls back and removes
 * itself. F_Create makes the bubble and SetMode fills and measures it, after which the ShowTime
 * routine does the waiting.
 */
using System.Collections;

namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>What a character of a scripted scene says, in a bubble over its head.</summary>
public sealed class UIDialoguePopup : Component
{
    private const int Margin = 40;

    public static UIDialoguePopup? m_inst;

    [Bound]
    public Label m_Context = null!;

    [Bound]
    public Sprite m_BG = null!;

    private Callback? m_Callback;
    private JxCharacterControllerBase? m_EntityControl;

    /// <param name="showTime">Milliseconds for each line that the label has room for.</param>
    public static void F_Create(JxCharacterControllerBase? entity, string context, int showTime, Callback? callback)
    {
        m_inst = ResourceMgr.CreateUiPrefab<UIDialoguePopup>(nameof(UIDialoguePopup), null);
        m_inst.SetMode(entity, context, showTime, callback);
        JxCommon.ChangedAllChildrenLayer(m_inst.Object, JxTagLayer.Layer_Player);
    }

    /// <summary>
    /// Called from outside, this ends the bubble early and the callback is not invoked.
    /// </summary>
    public void F_Clear()
    {
        StopAllRoutines();
        Object.Destroy();
    }

    protected override void OnDestroy()
    {
        // A newer bubble may have taken over m_inst by now, and its reference must survive.
        if (ReferenceEquals(m_inst, this))
            m_inst = null;
    }

    private void SetMode(JxCharacterControllerBase? entity, string context, int showTime, Callback? callback)
    {
        (m_EntityControl, m_Context.Text, m_Callback) = (entity, context, callback);
        m_BG.Height = m_Context.Height + Margin;
        // The text has to be set before its height is read. A height of 60 at font size 20 makes 3
        // lines, and a showTime of 1500 then gives 4.5 seconds.
        var lines = (int)(m_Context.Height / m_Context.FontSize);
        StartRoutine(ShowTime(showTime * lines / 1000f));
    }

    private IEnumerator ShowTime(float time)
    {
        yield return null;
        // Without a name plate the bubble stays unattached, but the wait and the callback still
        // follow, so the scene goes on.
        if (m_EntityControl.OrNull()?.GetNameController is { } plate)
        {
            Object.AttachTo(plate.Object);
            Object.LocalEulerAngles = new(-3, 0, 0);
        }
        yield return Wait.Seconds(time);
        m_Callback?.Invoke();
        F_Clear();
    }
}
