/*
 * Spawns a gold or chest model with two effects, one shown while it lies there and one held back
 * for the pick-up. The timed pick-up, the clear message and direct calls all end in DoPickUp,
 * which acts once per drop. It broadcasts gold at once or opens the window for a chest's item
 * through HandOver, and starts DoDisappearAnim alongside, which sees to the object's destruction.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>A heap of gold or a chest that lies on the field until it is picked up.</summary>
public class JxBattleDroppingItem : Component
{
    private const float RiseHeight = 3;

    private DroppingType m_droppingType = DroppingType.E_GOLD;
    private int m_amount;
    private ItemMsg m_itemInfo = null!;
    private SceneObject? m_dropEff;
    private SceneObject? m_takeEff;
    private bool isClearing;

    /// <summary>Which counter a drop goes to.</summary>
    public enum DroppingType
    {
        E_NONE = 0,
        E_GOLD = 1,
        E_ITEM = 2,
        E_CARD = 3,
        E_MAX = 4,
    }

    private bool IsGold => m_droppingType == DroppingType.E_GOLD;

    private Material Skin => GetInChildren<SurfaceRenderer>()!.Material;

    /// <summary>The caller places it. Whatever is not gold comes in a chest.</summary>
    public static SceneObject Create(DroppingType type, ItemMsg info, int amount)
    {
        var model = JxUtils.CreateGameObject(
            type == DroppingType.E_GOLD ? "Prefabs/Item/Models/Gold" : "Prefabs/Item/Models/Chest",
            null
        )!;
        model.Add<JxBattleDroppingItem>().Show(type, info, amount);
        return model;
    }

    public void Show(DroppingType type, ItemMsg info, int amount)
    {
        (m_droppingType, m_itemInfo, m_amount) = (type, info, amount);
        string effect = IsGold ? "Effects/UI/QZ_Eff_SceneModel_Gold" : "Effects/UI/QZ_Eff_SceneModel_Chest";
        m_dropEff = JxUtils.CreateGameObject($"{effect}_01", Object);
        m_takeEff = JxUtils.CreateGameObject($"{effect}_02", Object);
        m_takeEff?.SetActive(false);
    }

    /// <summary>Leaves it on the field for so long, for all to see.</summary>
    public void PickUpLater(float seconds) => CallLater(PickUp, seconds);

    /// <summary>
    /// The flag matters for a chest only, where it is passed on to the pick-up window.
    /// </summary>
    public void DoPickUp(bool needFlying = true)
    {
        if (isClearing)
            return;
        // Set before anything starts, so that a clear message arriving after a timed pick-up
        // cannot pay out the same drop twice.
        isClearing = true;
        if (IsGold)
            Messenger.Broadcast(JxMacro.CST_BATTLE_REWARD_ITEM, m_droppingType, m_amount);
        else
            StartRoutine(HandOver(needFlying));
        StartRoutine(DoDisappearAnim);
    }

    public void ClearDroppingItem(bool showFlyingAnim) => DoPickUp(showFlyingAnim);

    public void HideItem(bool hide, bool hideDroppingItem)
    {
        // Without the second flag the message does not concern drops, whether it hides or shows.
        if (!hideDroppingItem)
            return;
        Skin.Color = new Color(1, 1, 1, hide ? 0 : 1);
        Object.Find("Shadow")?.SetActive(!hide);
        m_dropEff?.SetActive(!hide);
    }

    public IEnumerator DoDisappearAnim()
    {
        JxUtils.PlayAnimation(Object, "Get", false);
        m_takeEff?.SetActive(true);
        if (!IsGold)
        {
            // One second outlasts the half second that HandOver waits on this same object. A delay
            // shorter than that would destroy the object before the item's window opens.
            JxGOKillSelf.Create(Object, 1);
            yield break;
        }
        Object.Find("Shadow")?.SetActive(false);
        // The height serves as the speed too, so the rise takes about as long as the one-second
        // fade below.
        JxMoveTowards.Create(Object, RiseHeight, 0, Object.LocalPosition + Vector3.UnitY * RiseHeight, DestroySelf);
        // The starting colour is kept because each step scales its alpha afresh: from 0.8, a t of
        // 0.25 gives 0.6. Scaling the current colour instead would compound the fade.
        var color = Skin.Color;
        for (float t = 0; t <= 1; )
        {
            t += Clock.Delta;
            Skin.Color = color with { A = color.A * Math.Max(1 - t, 0) };
            yield return null;
        }
    }

    public void DestroySelf(SceneObject go) => Object.Destroy();

    protected override void OnCreate()
    {
        this.WhileAlive.Add<bool>(JxMacro.CST_BATTLE_CLEAR_DROPPING_ITEM, ClearDroppingItem)
            .Add<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI_AND_MAP, HideItem)
            .Add<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI, HideItem);
        JxUtils.PlayAnimation(Object, "Drop", false);
    }

    private void PickUp() => DoPickUp();

    private IEnumerator HandOver(bool needFlying)
    {
        yield return Wait.Seconds(0.5f);
        var camera = Scene.Find("MainCamera")?.Get<Camera>();
        // The battle may have been left meanwhile.
        if (camera != null)
            JxDroppingItemPickUpWindow.Create(m_itemInfo, JxUtils.GetScreenPos(camera, Object.Position), needFlying);
    }
}
