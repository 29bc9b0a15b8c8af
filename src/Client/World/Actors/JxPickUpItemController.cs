/*
 * Offers an item to a player who steps into its trigger, and handles the click that may follow.
 * Entering broadcasts SetInteractive with this object, leaving withdraws it with false and null,
 * and ON_CLICK_TARGET brings the click to OnPickUpItem while the component is enabled.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>An item that lies in the world.</summary>
public class JxPickUpItemController : Component
{
    /// <summary>Where the plate hangs that carries the item's buttons.</summary>
    public SceneObject? m_showPoint;

    private JxShowNameController? m_titleController;

    public virtual void OnPickUpItem(SceneObject? item)
    {
        // The click message reaches every enabled item, so each one drops clicks meant for another
        // object, and also those that come while no scene manager exists.
        if (item != Object || JxSceneMgr.Instance is not { } scene)
            return;
        var id = scene.GetPickUpItemId(Object);
        if (!JxSceneDataMgr.SharedInstance.GetPickItemIsLock(id))
            JxPopupWindow.ShowText("BARRIER_REWARD_ITEM_TIPS");
        else if (id != 0)
            JxMainPlayerController.SharedInstance?.OnHandlePickUpItem(id, Object);
    }

    protected void WithdrawOffer()
    {
        m_titleController?.HideInteractionBtn(true);
        Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, false, null);
    }

    protected override void OnStart() =>
        m_titleController = JxShowNameController.ShowPlayerName("", m_showPoint ?? Object, 0, false, 0);

    protected override void OnEnable() => this.WhileEnabled.Add<SceneObject?>(JxMacro.ON_CLICK_TARGET, OnPickUpItem);

    protected override void OnTriggerEnter(Collider other)
    {
        // With no main player controller the comparison with false fails, so no offer is made; nor
        // is one made to a player who is only passing on a planned path.
        if (
            other.Object.Tag == JxTagLayer.PlayerTag
            && JxMainPlayerController.SharedInstance?.CheckState(CharacterState.PATHFINDING) == false
        )
            Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, true, Object);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == JxTagLayer.PlayerTag)
            WithdrawOffer();
    }
}
