namespace Fernreach.Client.World.Actors;

/// <summary>An object that can be collected only while a task asks for it.</summary>
public sealed class JxTaskPickUpItemController : JxPickUpItemController
{
    private const float CollectSeconds = 2f;

    public override void OnPickUpItem(SceneObject? item)
    {
        if (item != Object)
            return;
        WithdrawOffer();
        JxMainPlayerController.SharedInstance?.F_PickUpTaskItem(Object);
        CallLater(ClearPickUp, CollectSeconds);
    }

    public void ClearPickUp() => Object.SetActive(false);
}
