/*
 * Makes creature icons from a prefab for display, with long presses turned off.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>A creature icon that is only there to be looked at.</summary>
public class JxUICharacterReviewSlot : JxUICharacterBaseSlot
{
    private const string TemplateName = "UICharacterReviewSlot";

    /// <summary>
    /// The card may be null and is passed on as it is, which is how CreateEmpty gets its icon. The
    /// caller receives the scene object, not the slot.
    /// </summary>
    public static SceneObject CreateByCardInfo(Card? card, bool hideName, SceneObject? parent = null)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterReviewSlot>(TemplateName, parent);
        slot.Create(card);
        slot.HideNameLabel(hideName);
        return slot.Object;
    }

    [Unused]
    public static SceneObject CreateEmpty() => CreateByCardInfo(null, false);

    protected override void Init() => SetLongPressable(false);
}
