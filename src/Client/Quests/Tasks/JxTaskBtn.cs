/*
 * Shows the child picture that belongs to a state and hides those of the other states, skipping
 * pictures the button lacks.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>Switches a task button between the pictures of its states.</summary>
public static class JxTaskBtn
{
    public const int btnState_nojump = 0;
    public const int btnState_normat = 1;
    public const int btnState_ok = 2;
    public const int btnState_canGet = 3;

    public static void setBtnActive(SceneObject btnObj, int stateIndex)
    {
        for (var state = btnState_nojump; state <= btnState_canGet; state++)
            findStateSprite(btnObj, state)?.SetActive(state == stateIndex);
        // This is the only state that touches usability, and leaving it does not make the button
        // usable again; that takes a call to SetUsable.
        if (stateIndex == btnState_ok)
            SetUsable(btnObj, false);
    }

    /// <summary>
    /// Two digits, so state 3 is the child "state_03".
    /// </summary>
    public static SceneObject? findStateSprite(SceneObject btnObj, int stateIndex) =>
        btnObj.Find($"state_{stateIndex:D2}");

    public static void SetUsable(SceneObject btnObj, bool isUsable)
    {
        btnObj.Get<HitBox>()?.Enabled = isUsable;
        btnObj.Get<Button>()?.Interactable = isUsable;
    }
}
