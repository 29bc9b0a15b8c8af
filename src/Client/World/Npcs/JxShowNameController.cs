/*
 * Declares the calls and button kinds of a name plate, with each method passing straight to
 * Pending.Feature and using none of its arguments.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>The plate above an actor's head.</summary>
public partial class JxShowNameController : Component
{
    public Label m_NameLabel = null!;

    /// <summary>
    /// Has the same members in the same order as the enum nested in the plate class of the Plates
    /// namespace, from None at 0 to TaskSideReceive at 12. The two are still distinct types, so a
    /// value of one needs a cast to serve as the other.
    /// </summary>
    public enum InteractionType
    {
        None,
        Dialog,
        PickUpItem,
        TriggerEvent,
        Fishing,
        AddFriend,
        CheckPlayerInfo,
        InteractionVs,
        CheckPoint,
        TaskUnFinish,
        TaskSideFinish,
        TaskMainFinish,
        TaskSideReceive,
    }

    /// <summary>
    /// The return type allows null, and null is what is passed on here, so callers have to check
    /// before they use the plate.
    /// </summary>
    public static JxShowNameController? ShowPlayerName(
        string name,
        SceneObject showPoint,
        int titleId,
        bool isSelf,
        int playerType
    ) => Pending.Feature<JxShowNameController?>(null);

    public static JxShowNameController? ShowNpcName(string name, SceneObject showPoint, int funcType, bool isPass) =>
        Pending.Feature<JxShowNameController?>(null);

    public void InitPlayerName(string name, int titleId, bool isSelf, int playerType) => Pending.Feature();

    public void ShowPlayerTitle(int titleId) => Pending.Feature();

    public void ShowPlayerHeadTitle(int titleId) => Pending.Feature();

    public void ShowHeadTitle(int resource) => Pending.Feature();

    public void ShowTeamFlag() => Pending.Feature();

    public void ShowInteractionBtn(
        InteractionType type2,
        Callback? callback2,
        InteractionType type1,
        Callback? callback1,
        InteractionType type3,
        Callback? callback3,
        bool isHide,
        bool autoHide
    ) => Pending.Feature();

    public void ShowInteractionOne(InteractionType type, Callback? callback, bool isHide, bool autoHide) =>
        Pending.Feature();

    public void HideInteractionBtn(bool close) => Pending.Feature();

    public void ClickIntercationBtn(SceneObject button) => Pending.Feature();
}
