/*
 * Builds a barrier's model and effect under a parent object, and while enabled turns a click on
 * its own object into an unlock request. Both paths parse the barrier's id from a name, so the
 * object that carries this component must be named with the plain number.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>An obstacle, named after its id, that the player can ask the server to clear.</summary>
public sealed class UIInteractiveBarrier : Component
{
    public static bool IsStone(JxLocalBarrier barrier) => barrier.m_ResName.Contains("Lanlushitou");

    /// <summary>True once the barrier has been cleared.</summary>
    public static bool IsLockBarrier(int id) => JxSceneDataMgr.SharedInstance.UnLockBarriersIds.Contains(id);

    public void LoadBarrierEntity(string name, SceneObject parent)
    {
        if (JxSceneDataMgr.SharedInstance.GetOneBarrierInfo(JxUtils.ParseInt(name)) is not { } barrier)
        {
            Log.Warning($"There is no barrier {name}.");
            return;
        }
        if (MapObjects.Create("Prefabs/Barriers/" + barrier.m_ResName, parent) is not { } model)
            return;
        MapObjects.Create(IsStone(barrier) ? "Effects/Common/1100029" : "Effects/Common/1100027", model);
        // Switching the parent hides the model and its effect together when the id is already
        // among the unlocked ones.
        parent.SetActive(!IsLockBarrier(barrier.m_id));
    }

    protected override void OnEnable() => this.WhileEnabled.Add<SceneObject?>(JxMacro.ON_CLICK_TARGET, OnClickHideObj);

    private void OnClickHideObj(SceneObject? target)
    {
        // The click message carries whichever object was hit, so other targets are ignored here.
        if (target == Object)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_UnlockBarrierCS_2016,
                new UnlockBarrierCS { barrierId = JxUtils.ParseInt(Object.Name) }
            );
    }
}
